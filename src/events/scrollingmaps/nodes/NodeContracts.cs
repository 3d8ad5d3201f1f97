namespace GenericScrollableBackground;

/// <summary>A stop with a reward, which opens when the level before it is won.</summary>
public interface IScrollableBackgroundRewardNode : IStripNode
{
    IPlacedRewardConfig? RewardConfig { get; }

    /// <summary>Counts the rewards from the start of the map.</summary>
    int RewardPlacementIndex { get; }

    IScrollableBackgroundRewardNode? PreviousRewardNode { get; }

    void CheckPlayRewardObjectAnim(bool isRewarding = false);

    bool HasValidReward();
}

/// <summary>The end of the map, with the event's last reward.</summary>
public interface IScrollableBackgroundCompletionNode : IStripNode
{
    string? RewardId { get; }

    bool HasValidCompletionReward();

    void CheckPlayRewardObjectAnim(bool isRewarding = false);
}
