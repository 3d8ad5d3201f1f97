using static IslandSelectorDB.IslandSelectorStickerData;

/// <summary>A place in the island selector that can be tapped, with stickers for what waits there.</summary>
public abstract class IslandSelectorBaseItem : Component
{
    private static readonly Dictionary<FeatureIndicatorType, IslandSelectorStickerType> FeatureStickers = new()
    {
        [FeatureIndicatorType.ScavengerHuntLevel] = IslandSelectorStickerType.EVENT_QUEST,
        [FeatureIndicatorType.BingoLevel] = IslandSelectorStickerType.BINGO,
        [FeatureIndicatorType.BingoV2Level] = IslandSelectorStickerType.BINGOV2,
        [FeatureIndicatorType.DozoduVezLevel] = IslandSelectorStickerType.WHACK_A_WIN,
        [FeatureIndicatorType.Tributes] = IslandSelectorStickerType.TRIBUTE,
        [FeatureIndicatorType.MultiplierEvent] = IslandSelectorStickerType.MULTIPLIER,
        [FeatureIndicatorType.PowerStreakLevel] = IslandSelectorStickerType.POWER_STREAK,
        [FeatureIndicatorType.ChainedEvent] = IslandSelectorStickerType.CHAINED_EVENT,
    };

    /// <summary>The row of the stickers.</summary>
    public GameObject? stickerTrackObj;

    /// <summary>Takes the place of single stickers where there are many.</summary>
    [OptionalReference]
    public IndicatorTrayView? indicatorTrayView;

    public abstract bool IsUnlocked(bool showDialogIfLocked);

    public abstract void OnClick();

    protected override void OnEnabled() => Transform.LocalScale = Vector3.one;

    protected void AddMarkerSticker() => AddSticker(LorvaneGlobals.Inst.OrNull()?.islandCfg is { useNewPlayerLevelMarker: true }
        ? IslandSelectorStickerType.WAYPOINT
        : IslandSelectorStickerType.MOKU);

    protected void AddSticker(IslandSelectorStickerType type) =>
        AttachSticker(PrepStickerItem(IslandSelectorController.Inst.OrNull()?.islandSelectorDB?.GetStickerDataByType(type)));

    /// <summary>A feature that fails must not keep the island from showing.</summary>
    protected void AddFeatureStickers(IIslandInfo? islandInfo, bool isEndOfWorld)
    {
        try
        {
            var features = Services.Of<IFeatureIndicatorManager>();
            var wanted = isEndOfWorld ? features.GetIndicatorsForEndOfWorldIslandSelector() : features.GetIndicatorsForIslandSelector(islandInfo!);
            if (wanted.Remove(FeatureIndicatorType.Tributes))
                AddSticker(IslandSelectorStickerType.TRIBUTE);
            if (wanted.Remove(FeatureIndicatorType.MultiplierEvent))
                AddSticker(IslandSelectorStickerType.MULTIPLIER);
            var needsTray = !MapNodeIndicatorsController.DoNotUseIndicatorTrays && features.NeedsToUseIndicatorTray(wanted);
            indicatorTrayView.OrNull()?.GameObject.SetActive(needsTray);
            if (needsTray && indicatorTrayView.Exists())
            {
                indicatorTrayView.Transform.SetAsLastSibling();
                indicatorTrayView.Init(wanted);
            }
            else
                wanted.ForEach(feature => AddSticker(StickerOf(feature)));
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception adding island selector stickers", HOKU.Topic.MISC, exception,
                islandInfo?.GetIslandID().ToString() ?? "null", isEndOfWorld.ToString());
        }
    }

    protected IslandSelectorStickerItem? PrepStickerItem(IslandSelectorDB.IslandSelectorStickerData? stickerData)
    {
        var template = IslandSelectorController.Inst.OrNull()?.worldItemStickerPrefab?.GetComponentInChildren<IslandSelectorStickerItem>(true);
        if (stickerData == null || template == null || !stickerTrackObj.Exists())
            return null;
        var sticker = Instantiate(template, stickerTrackObj.Transform);
        sticker.PopulateStickerData(stickerData);
        return sticker;
    }

    protected void AttachSticker(IslandSelectorStickerItem? sticker)
    {
        if (!sticker.Exists() || !stickerTrackObj.Exists())
            return;
        sticker.Transform.SetParent(stickerTrackObj.Transform, false);
        (sticker.Transform.LocalPosition, sticker.Transform.LocalScale) = (Vector3.zero, Vector3.one);
        sticker.GameObject.SetActive(true);
    }

    private static IslandSelectorStickerType StickerOf(FeatureIndicatorType feature)
    {
        if (FeatureStickers.TryGetValue(feature, out var sticker))
            return sticker;
        HOKU.Error("Unhandled sticker type for indicator", HOKU.Topic.MISC, feature.ToString());
        return IslandSelectorStickerType.MOKU;
    }
}
