using static FeatureIndicatorType;

/// <summary>Marks the levels of an island that features want the player to see.</summary>
public class IslandMapNodeIndicatorManager
{
    /// <summary>Those that are shown alone where a node needs no tray, in their order.</summary>
    internal static readonly FeatureIndicatorType[] SingleIndicators =
        [ScavengerHuntLevel, BingoLevel, BingoV2Level, DozoduVezLevel, PowerStreakLevel, ChainedEvent];

    /// <summary>A feature that fails must not keep the island from showing.</summary>
    public void UpdateIndicators(int trackID, IIslandPanel islandPanel)
    {
        try
        {
            Services.Of<IMapNodeIndicatorsController>().HideAllIndicators();
            ClubPerkTributeIslandUIController.Inst.OrNull()?.HideAll();
            MultiplierEventIslandUIController.Inst.OrNull()?.HideAll();
            foreach (var (node, indicators) in FindWanted(trackID, islandPanel))
                Mark(node, indicators);
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception adding indicators", HOKU.Topic.MISC, exception);
        }
    }

    /// <summary>Changes with what is to be marked: an event may begin or end while the player looks at the island.</summary>
    public static string Describe(int trackID, IIslandPanel islandPanel) =>
        string.Join(' ', FindWanted(trackID, islandPanel).Select(static wanted => $"{wanted.Key.LevelNum}:{string.Join(',', wanted.Value)}"));

    private static Dictionary<IMokuLevelNodeBase, List<FeatureIndicatorType>> FindWanted(int trackID, IIslandPanel islandPanel) =>
        Services.Of<IFeatureIndicatorManager>().GetIndicatorsForIslandMap(trackID, islandPanel, Services.Of<IIslandManager>());

    private static void Mark(IMokuLevelNodeBase node, List<FeatureIndicatorType> indicators)
    {
        var (controller, tributes) = (Services.Of<IMapNodeIndicatorsController>(), ClubPerkTributeIslandUIController.Inst.OrNull());
        var hasBoth = false;
        if (indicators.Remove(MultiplierEvent))
        {
            hasBoth = indicators.Contains(Tributes);
            MultiplierEventIslandUIController.Inst.OrNull()?.Show(node);
        }
        else if (indicators.Remove(Tributes))
            tributes?.Show(node);
        if (indicators.Remove(Wheel))
            controller.ShowIndicatorOnNode(node, Wheel);
        if (!MapNodeIndicatorsController.DoNotUseIndicatorTrays
            && (hasBoth || Services.Of<IFeatureIndicatorManager>().NeedsToUseIndicatorTray(indicators)))
        {
            controller.ShowIndicatorTrayOnNode(node, indicators);
            return;
        }
        foreach (var indicator in SingleIndicators)
            if (indicators.Contains(indicator))
                controller.ShowIndicatorOnNode(node, indicator);
        if (indicators.Contains(Tributes))
            tributes?.Show(node);
    }
}
