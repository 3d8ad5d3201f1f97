public interface IStarRewardCfg
{
    int TargetStarCount { get; }

    EventCardVersion EventCardVersion { get; }

    StarRewardsVisualType StarRewardType { get; }

    string GiftBoxId { get; }
}

public interface IStarRewardsConfig
{
    bool IsFeatureEnabledAndReadyToUse();

    bool IsSpecialEventActive();

    int UnlockLevel { get; }

    IStarRewardCfg? GetCurrentStarReward(bool searchPrereqRewards);
}

public sealed class StarRewardsConfigWrapper : IStarRewardsConfig
{
    public int UnlockLevel => StarRewardsDBCfg.Inst?.playerLevelRequirement ?? int.MaxValue;

    public bool IsFeatureEnabledAndReadyToUse() => StarRewardsDBCfg.Inst?.IsFeatureEnabledAndReadyToUse() ?? false;

    public bool IsSpecialEventActive() => StarRewardsDBCfg.Inst?.IsSpecialEventActive() ?? false;

    public IStarRewardCfg? GetCurrentStarReward(bool searchPrereqRewards) => StarRewardsDBCfg.Inst?.GetCurrentStarReward(searchPrereqRewards);
}
