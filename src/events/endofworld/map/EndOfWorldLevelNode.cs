using GenericScrollableBackground;

/// <summary>A level behind the last island.</summary>
public class EndOfWorldLevelNode : MapLevelNode, IEndOfWorldLevelNode
{
    protected IEndOfWorldManager endOfWorldManager = null!;
    protected IEndOfWorldAnalytics endOfWorldAnalytics = null!;
    protected IEndOfWorldMainView? endOfWorldMainView;
    private IGameStateMachine gameStateMachine = null!;
    private IFeatureIndicatorManager featureIndicatorManager = null!;
    private IMapNodeIndicatorsController mapNodeIndicators = null!;

    protected override IStripScreen? Screen => endOfWorldMainView;

    protected override int ProgressingLevelIndex => endOfWorldManager.GetProgressingLevelIndex();

    protected override HOKU.Topic LoggingTopic => HOKU.Topic.END_OF_WORLD;

    protected override List<string>? FriendsHere => IslandManager.Inst.OrNull()?.friendsOnTrail?.GetValueOrDefault(LevelNum);

    protected override bool IsMapOpen => gameStateMachine.GetState() == GameStateMachine.State.EndOfWorldMain;

    public static void UpdateZuvsTreasure(IEndOfWorldLevelNode node, IEndOfWorldMainView? mainView)
    {
        if (mainView?.EndOfWorldShowConfig?.ZuvsTreasureLevelMarker is not { } marker)
            return;
        if (marker.InitialIndex == node.LevelIndex)
            mainView.SetZuvsTreasureInitialNode(node);
        if (marker.TargetIndex == node.LevelIndex)
            mainView.SetZuvsTreasureTargetNode(node);
    }

    public void InitDependencies(IEndOfWorldMainView? endOfWorldMainView, IEndOfWorldManager endOfWorldManager, IGameStateMachine gameStateMachine,
        IEndOfWorldAnalytics endOfWorldAnalytics, IFeatureIndicatorManager featureIndicatorManager, IMapNodeIndicatorsController mapNodeIndicators)
    {
        (this.endOfWorldMainView, this.endOfWorldManager, this.gameStateMachine) = (endOfWorldMainView, endOfWorldManager, gameStateMachine);
        (this.endOfWorldAnalytics, this.featureIndicatorManager) = (endOfWorldAnalytics, featureIndicatorManager);
        this.mapNodeIndicators = mapNodeIndicators;
    }

    public override LevelStatusData? GetLevelStatusData() => endOfWorldManager.GetLevelStatusData(LevelIndex);

    public override void Refresh()
    {
        base.Refresh();
        if (IsInProgress())
            endOfWorldMainView?.SetCurrentProgressNode(this);
    }

    public override void RefreshRedStars() => ShowRedStars(player => player.GetEndOfWorldRedStarLevel(LevelIndex));

    /// <summary>A feature that fails must not keep the map from showing.</summary>
    public void ShowAnyIndicatorsOnNode()
    {
        try
        {
            var wanted = featureIndicatorManager.GetIndicatorsForEndOfWorldNode(this);
            if (wanted.Remove(FeatureIndicatorType.MultiplierEvent))
                endOfWorldManager.ShowMultiplierEventMapIndicator(this);
            if (!MapNodeIndicatorsController.DoNotUseIndicatorTrays && featureIndicatorManager.NeedsToUseIndicatorTray(wanted))
                endOfWorldManager.ShowIndicatorTray(this, wanted);
            else
                foreach (var indicator in IslandMapNodeIndicatorManager.SingleIndicators.Where(wanted.Contains))
                    mapNodeIndicators.ShowIndicatorOnNode(this, indicator);
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception adding indicators", HOKU.Topic.MISC, exception);
        }
    }
}
