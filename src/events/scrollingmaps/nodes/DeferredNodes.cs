namespace GenericScrollableBackground;

public sealed class ScrollableBackgroundDeferredLevelNode(IUiDependencyManager dependencies, IScrollableBackgroundMainView mainView, LevelNodeData slot,
    int levelIndex) : DeferredNode<ScrollableBackgroundLevelNode>(slot, LevelNodeType.NORMAL_LEVEL, levelIndex)
{
    protected override void Prepare(ScrollableBackgroundLevelNode node) => dependencies.InitDependencies(mainView, node);
}

public sealed class ScrollableBackgroundDeferredRewardNode(IUiDependencyManager dependencies, IScrollableBackgroundMainView mainView, LevelNodeData slot,
    NodePlace place) : DeferredNode<ScrollableBackgroundRewardNode>(slot, LevelNodeType.REWARD_NODE, place.LevelIndex), IScrollableBackgroundRewardNode
{
    /// <summary>
    /// Asks the real node, unlike the index and the previous node below, which are known without
    /// it.
    /// </summary>
    public IPlacedRewardConfig? RewardConfig => Actual.RewardConfig;

    public int RewardPlacementIndex => place.RewardIndex;

    /// <summary>
    /// Null for the first reward, or when the previous node is of another kind. Claims follow this
    /// link backwards to pay what was left behind.
    /// </summary>
    public IScrollableBackgroundRewardNode? PreviousRewardNode { get; } = place.PreviousRewardNode as IScrollableBackgroundRewardNode;

    public void CheckPlayRewardObjectAnim(bool isRewarding = false) => Actual.CheckPlayRewardObjectAnim(isRewarding);

    public bool HasValidReward() => Actual.HasValidReward();

    /// <summary>
    /// The real node gets the same previous node and index that are answered here, so both give the
    /// same picture.
    /// </summary>
    protected override void Prepare(ScrollableBackgroundRewardNode node) =>
        dependencies.InitDependencies(mainView, node, PreviousRewardNode, RewardPlacementIndex);
}

public sealed class ScrollableBackgroundDeferredCompletionNode(IUiDependencyManager dependencies, IScrollableBackgroundMainView mainView,
    LevelNodeData slot, int levelIndex, string? completionRewardId)
    : DeferredNode<ScrollableBackgroundCompletionNode>(slot, LevelNodeType.COMPLETION_NODE, levelIndex), IScrollableBackgroundCompletionNode
{
    /// <summary>
    /// Comes straight from the map's data, while whether it is valid is left to the real node.
    /// </summary>
    public string? RewardId => completionRewardId;

    public bool HasValidCompletionReward() => Actual.HasValidCompletionReward();

    public void CheckPlayRewardObjectAnim(bool isRewarding = false) => Actual.CheckPlayRewardObjectAnim(isRewarding);

    protected override void Prepare(ScrollableBackgroundCompletionNode node) => dependencies.InitDependencies(mainView, node, completionRewardId);
}
