/*
 * Supplies the scrolling strip with its contents and the nodes on it with their services. As a
 * strip source it answers from the map manager how many items and scenery layers there are, which
 * path an item uses and which deferred node fits a slot. Those deferred nodes receive this object,
 * whose InitDependencies overloads pass on the manager, state machine and other services. It keeps
 * no state of its own, so its answers follow whichever map the manager holds.
 */
namespace GenericScrollableBackground;

/// <summary>Gives the parts of an event's map what they work with.</summary>
public interface IUiDependencyManager : IStripSource
{
    void InitDependencies(IScrollableBackgroundMainView mainView, ScrollableBackgroundLevelNode levelNode);

    void InitDependencies(IScrollableBackgroundMainView mainView, ScrollableBackgroundRewardNode levelNode,
        IScrollableBackgroundRewardNode? previousRewardNode, int rewardIndex);

    void InitDependencies(IScrollableBackgroundMainView mainView, ScrollableBackgroundCompletionNode levelNode, string? completionRewardId);
}

/// <inheritdoc cref="IUiDependencyManager"/>
public sealed class UiDependencyManager(IScrollableBackgroundManager manager, IGameStateMachine gameStateMachine, IRedStarAvailability redStarAvailability,
    IRewardCfgDB rewardCfgDB) : IUiDependencyManager
{
    private const string WithRewards = "default_rewards";
    private const string WithCompletion = "default_completion";

    public HOKU.Topic LoggingTopic => manager.LoggingTopic;

    /// <summary>
    /// With no map set the strip is empty instead of failing.
    /// </summary>
    public int ScrollListItemCount => manager.ScrollableBackgroundData?.ScrollListItemCount ?? 0;

    public int SceneryDepthCount => manager.ScrollableBackgroundData?.GetSceneryDepthCount() ?? 0;

    public ISceneryObjectData? GetSceneryObject(int depth, int sceneryObjectIndex) => manager.GetSceneryObject(depth, sceneryObjectIndex);

    /// <summary>
    /// Only the item whose levels end exactly at the map's total gets the completion path. With 20
    /// levels, an item of 5 that starts at index 15 reaches 20 and gets it, while one starting at
    /// 10 reaches 15 and does not. Without a map the comparison is false and the reward path is
    /// used.
    /// </summary>
    public string GetNodePathId(ScrollingItemView item, int firstLevelIndex) =>
        firstLevelIndex + item.NumLevels == manager.ScrollableBackgroundData?.TotalLevels ? WithCompletion : WithRewards;

    public IDeferredStripNode CreateNode(IStripScreen screen, LevelNodeData slot, NodePlace place)
    {
        // The strip knows its screen only by the general interface, so this source works just with
        // screens that are map views; another kind makes the cast throw.
        var mainView = (IScrollableBackgroundMainView)screen;
        // A new node type needs a case here, or building the strip throws as soon as a slot uses
        // it.
        return slot.levelNodeType switch
        {
            LevelNodeType.NORMAL_LEVEL => new ScrollableBackgroundDeferredLevelNode(this, mainView, slot, place.LevelIndex),
            LevelNodeType.REWARD_NODE => new ScrollableBackgroundDeferredRewardNode(this, mainView, slot, place),
            LevelNodeType.COMPLETION_NODE => new ScrollableBackgroundDeferredCompletionNode(
                this, mainView, slot, place.LevelIndex, manager.ScrollableBackgroundData?.CompletionRewardId),
            _ => throw new ArgumentOutOfRangeException(nameof(slot)),
        };
    }

    public void InitDependencies(IScrollableBackgroundMainView mainView, ScrollableBackgroundLevelNode levelNode) =>
        levelNode.InitDependencies(mainView, manager, gameStateMachine, redStarAvailability);

    public void InitDependencies(IScrollableBackgroundMainView mainView, ScrollableBackgroundRewardNode levelNode,
        IScrollableBackgroundRewardNode? previousRewardNode, int rewardIndex)
    {
        // Two arguments select the overload for level nodes, so a reward node gets the common
        // services first and then its own.
        InitDependencies(mainView, levelNode);
        levelNode.InitRewardDependencies(rewardIndex, previousRewardNode, rewardCfgDB);
    }

    public void InitDependencies(IScrollableBackgroundMainView mainView, ScrollableBackgroundCompletionNode levelNode, string? completionRewardId)
    {
        // As with reward nodes, the common services go in before the completion reward.
        InitDependencies(mainView, levelNode);
        levelNode.InitCompletionDependencies(completionRewardId);
    }
}
