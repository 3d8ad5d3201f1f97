using System.Globalization;

/// <summary>The slice on which the wheel will stop.</summary>
public interface ISpinTheWheelChosenReward
{
    int Index { get; }

    string Id { get; }

    /// <summary>First what every spin brings, last what the slice adds.</summary>
    List<IRewardItem> RewardItems { get; }
}

/// <inheritdoc/>
public sealed record SpinTheWheelChosenReward(int Index, string Id, List<IRewardItem> RewardItems) : ISpinTheWheelChosenReward;

/// <summary>Checks the wheel that is on screen, and draws its slice before anybody pays, so that the purchase knows what it brings.</summary>
public interface ISpinTheWheelRewardManager
{
    bool AreAllRewardsValid { get; }

    /// <summary>None on a wheel that isn't valid.</summary>
    ISpinTheWheelChosenReward? ChosenReward { get; }

    string? GuaranteedRewardId { get; }

    /// <summary>What each slice adds.</summary>
    List<IRewardItem> SliceRewardItems { get; }

    /// <summary>A line for each amount, the largest first.</summary>
    string OddsText { get; }

    void Init(SpinTheWheelConfig wheelConfig, IRewardCfgDB rewardDB, int wheelViewSlicesCount);

    /// <summary>Takes the slice that a purchase was made for; without one it draws.</summary>
    void ChooseNewReward(int rewardIndex, string? rewardId, List<IRewardItem>? rewardItems);
}

/// <inheritdoc/>
public sealed partial class SpinTheWheelRewardManager : ISpinTheWheelRewardManager
{
    private SpinTheWheelConfig wheelConfig = new();
    private IRewardCfgDB? rewardDB;
    private int wheelViewSlicesCount;

    public bool AreAllRewardsValid { get; private set; }

    public ISpinTheWheelChosenReward? ChosenReward { get; private set; }

    public string? GuaranteedRewardId { get; private set; }

    public List<IRewardItem> SliceRewardItems { get; } = [];

    public string OddsText { get; private set; } = "";

    public void Init(SpinTheWheelConfig wheelConfig, IRewardCfgDB rewardDB, int wheelViewSlicesCount)
    {
        (this.wheelConfig, this.rewardDB, this.wheelViewSlicesCount) = (wheelConfig, rewardDB, wheelViewSlicesCount);
        Clear();
        AreAllRewardsValid = ValidateRewards();
        if (!AreAllRewardsValid)
            Clear();
        ChooseNewReward(-1, null, null);
        OddsText = BuildOddsText();
    }

    public void ChooseNewReward(int rewardIndex, string? rewardId, List<IRewardItem>? rewardItems)
    {
        if (!AreAllRewardsValid)
            return;
        var ids = wheelConfig.rewardIds;
        if (rewardIndex < 0 || rewardIndex >= ids.Length || string.IsNullOrEmpty(rewardId) || rewardItems is not { Count: > 0 })
        {
            rewardIndex = Chance.Range(0, ids.Length);
            rewardId = ids[rewardIndex];
            rewardItems = rewardDB!.GetIRewards(rewardId);
        }
        ChosenReward = new SpinTheWheelChosenReward(rewardIndex, rewardId, rewardItems);
    }

    private void Clear()
    {
        (GuaranteedRewardId, ChosenReward) = (null, null);
        SliceRewardItems.Clear();
    }

    /// <summary>In whole percent, cut off.</summary>
    private string BuildOddsText() => string.Concat(SliceRewardItems.GroupBy(static item => item.GetAmount()).OrderByDescending(static same => same.Key)
        .Select(same => $"\n{same.First().DisplayText(useIcon: true, useItemName: false, isTMProText: true)}: "
            + string.Format(CultureInfo.CurrentCulture, wheelConfig.oddsPercentFormat, (float)(same.Count() * 100 / wheelViewSlicesCount)) + "%"));
}
