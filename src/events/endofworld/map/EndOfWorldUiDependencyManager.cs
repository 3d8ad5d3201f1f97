using GenericScrollableBackground;

/// <summary>Says what stands where on the way, and gives its nodes what they work with.</summary>
public interface IEndOfWorldUiDependencyManager : IStripSource
{
    void InitDependencies(IEndOfWorldMainView mainView, EndOfWorldLevelNode levelNode);
}

/// <inheritdoc cref="IEndOfWorldUiDependencyManager"/>
public sealed class EndOfWorldUiDependencyManager(IEndOfWorldManager endOfWorldManager, IGameStateMachine gameStateMachine,
    IEndOfWorldAnalytics endOfWorldAnalytics, IFeatureIndicatorManager featureIndicatorManager, IMapNodeIndicatorsController mapNodeIndicators)
    : IEndOfWorldUiDependencyManager
{
    private const string Plain = "default";
    private const string WithMilestone = "default_milestone1";

    private const int LevelsOfItem = 5;

    /// <summary>Whoever plays a lot never sees the end of the way.</summary>
    private const int ItemsAhead = 10;

    public HOKU.Topic LoggingTopic => HOKU.Topic.END_OF_WORLD;

    public int SceneryDepthCount => Season?.GetSceneryDepthCount() ?? 0;

    private IEndOfWorldSeason? Season => endOfWorldManager.GetCurrentSeason(true);

    public int ScrollListItemCount => Season is not { } season ? 0
        : Math.Max(season.ScrollListItemCount, endOfWorldManager.GetProgressingLevelIndex() / LevelsOfItem + ItemsAhead);

    public ISceneryObjectData? GetSceneryObject(int depth, int sceneryObjectIndex) => endOfWorldManager.GetSceneryObject(depth, sceneryObjectIndex);

    public string GetNodePathId(ScrollingItemView item, int firstLevelIndex) =>
        FindMilestone(firstLevelIndex, item.NumLevels) == null ? Plain : WithMilestone;

    public IDeferredStripNode CreateNode(IStripScreen screen, LevelNodeData slot, NodePlace place)
    {
        var mainView = (IEndOfWorldMainView)screen;
        return slot.levelNodeType == LevelNodeType.REWARD_NODE
            ? new DeferredEowMilestoneNode(this, mainView, slot, place, Season?.MilestoneConfigs.ElementAtOrDefault(place.RewardIndex))
            : new DeferredEowLevelNode(this, mainView, slot, place.LevelIndex);
    }

    public void InitDependencies(IEndOfWorldMainView mainView, EndOfWorldLevelNode levelNode) => levelNode.InitDependencies(mainView, endOfWorldManager,
        gameStateMachine, endOfWorldAnalytics, featureIndicatorManager, mapNodeIndicators);

    /// <summary>Behind one of these levels, which begin to count at 1.</summary>
    private IEndOfWorldPlacedMilestoneConfig? FindMilestone(int firstLevelIndex, int levels) => Season is not { } season ? null
        : Array.Find(season.MilestoneConfigs, milestone => milestone.AfterLevelIndex > firstLevelIndex && milestone.AfterLevelIndex <= firstLevelIndex + levels);
}

public sealed class DeferredEowLevelNode(IEndOfWorldUiDependencyManager dependencies, IEndOfWorldMainView mainView, LevelNodeData slot, int levelIndex)
    : DeferredNode<EndOfWorldLevelNode>(slot, LevelNodeType.NORMAL_LEVEL, levelIndex), IEndOfWorldLevelNode
{
    public void ShowAnyIndicatorsOnNode() => Actual.ShowAnyIndicatorsOnNode();

    protected override void Prepare(EndOfWorldLevelNode node) => dependencies.InitDependencies(mainView, node);
}

public sealed class DeferredEowMilestoneNode(IEndOfWorldUiDependencyManager dependencies, IEndOfWorldMainView mainView, LevelNodeData slot, NodePlace place,
    IEndOfWorldMilestoneConfig? config) : DeferredNode<EndOfWorldMilestoneNode>(slot, LevelNodeType.REWARD_NODE, place.LevelIndex), IEndOfWorldMilestoneNode
{
    public IEndOfWorldMilestoneConfig? MilestoneConfig => config;

    public int MilestonePlacementIndex => place.RewardIndex;

    public IEndOfWorldMilestoneNode? PreviousMilestoneNode { get; } = place.PreviousRewardNode as IEndOfWorldMilestoneNode;

    public void ShowAnyIndicatorsOnNode()
    {
    }

    public void CheckPlayRewardObjectAnim(bool isRewarding = false) => Actual.CheckPlayRewardObjectAnim(isRewarding);

    protected override void Prepare(EndOfWorldMilestoneNode node)
    {
        dependencies.InitDependencies(mainView, node);
        node.InitMilestoneDependencies(config, MilestonePlacementIndex, PreviousMilestoneNode);
    }
}
