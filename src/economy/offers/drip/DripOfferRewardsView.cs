/// <summary>
/// Fills the slots of one prize with the rewards that belong to a reward id. SetRewards on the view
/// makes the controller on first use and passes the call on; the controller looks up the rewards,
/// checks their number against the limits that the view reports, sorts them and calls back into the
/// view slot by slot. The view does not check indexes itself, so the controller has to keep them
/// below the reported counts.
/// </summary>
public interface IDripOfferRewardsView
{
    void SetRewards(string rewardId, RewardMaterialSetting materialSetting);
}

public interface IDripOfferRewardsView_ForController
{
    int MinRewardTypesCount { get; }

    int MaxRewardTypesCount { get; }

    int MaxRewardDividersCount { get; }

    void SetRewardViewVisibility(int index, bool isVis);

    void SetReward(int index, IRewardItem rewardItem, RewardMaterialSetting materialSetting);

    void SetRewardDividerVisibility(int index, bool isVis);
}

/// <summary>What one prize consists of.</summary>
public class DripOfferRewardsView : Component, IDripOfferRewardsView, IDripOfferRewardsView_ForController
{
    /// <summary>
    /// The least number of rewards that the controller accepts; the greatest is the length of
    /// singleRewardViews.
    /// </summary>
    public int minRewardTypesCount = 1;
    public SingleRewardView[] singleRewardViews = [];
    public GameObject[] rewardDividers = [];

    private DripOfferRewardsController? _controller;

    public int MinRewardTypesCount => minRewardTypesCount;

    public int MaxRewardTypesCount => singleRewardViews.Length;

    public int MaxRewardDividersCount => rewardDividers.Length;

    public void SetRewards(string rewardId, RewardMaterialSetting materialSetting) => (_controller ??= new DripOfferRewardsController(
        Locator.Inst.GetRequiredService<IDripOfferManager>(), this, Locator.Inst.GetRequiredService<IRewardCfgDB>())).SetRewards(rewardId, materialSetting);

    public void SetRewardViewVisibility(int index, bool isVis) => singleRewardViews[index].GameObject.SetActive(isVis);

    public void SetReward(int index, IRewardItem rewardItem, RewardMaterialSetting materialSetting) =>
        singleRewardViews[index].SetReward(rewardItem, materialSetting);

    public void SetRewardDividerVisibility(int index, bool isVis) => rewardDividers[index].SetActive(isVis);
}

public interface IDripOfferRewardsController
{
    void SetRewards(string rewardId, RewardMaterialSetting materialSetting);
}

/// <summary>Rare cards first, coins last.</summary>
public sealed class DripOfferRewardsController(IDripOfferManager dripOfferManager, IDripOfferRewardsView_ForController view, IRewardCfgDB rewardCfgDB)
    : IDripOfferRewardsController
{
    public void SetRewards(string rewardId, RewardMaterialSetting materialSetting)
    {
        var items = rewardCfgDB.GetIRewards(rewardId, false);
        // Both limits are still allowed. With a minimum of 1 and 4 slots, 0 or 5 rewards hide the
        // whole announcement panel and leave the slots here as they were.
        if (items.Count < view.MinRewardTypesCount || items.Count > view.MaxRewardTypesCount)
        {
            var (many, limit, name) = items.Count < view.MinRewardTypesCount
                ? ("few", view.MinRewardTypesCount, "view.MinInitialRewardTypesCount")
                : ("many", view.MaxRewardTypesCount, "view.MaxRewardTypesCount");
            HOKU.Error($"DripOfferRewardsController SetRewardImages called with rewardId with too {many} reward types! rewardId = [info1], "
                + $"rewardItems.Count = [info2], {name} = [info3]", HOKU.Topic.DRIP_OFFER, rewardId, $"{items.Count}", $"{limit}");
            dripOfferManager.HideAnnouncementPanelView();
            return;
        }
        // OrderBy is stable, so rewards of equal rank keep the order of the lookup. Types not
        // named rank 2, between wilds and coins.
        items = [.. items.OrderBy(static item => item.GetRewardType() switch
        {
            RewardType.VOLCANO_CARD => 0,
            RewardType.WILD => 1,
            RewardType.COIN => 3,
            _ => 2,
        })];
        // Runs over the slots and not just the rewards, so that slots filled by a longer earlier
        // prize are hidden again.
        for (var index = 0; index < view.MaxRewardTypesCount; index++)
        {
            view.SetRewardViewVisibility(index, index < items.Count);
            if (index < items.Count)
                view.SetReward(index, items[index], materialSetting);
        }
        // A divider stands between two neighbours: 3 rewards show dividers 0 and 1, and a single
        // reward shows none.
        for (var index = 0; index < view.MaxRewardDividersCount; index++)
            view.SetRewardDividerVisibility(index, index < items.Count - 1);
    }
}
