/// <summary>The rewards as services ask for them: nothing before the live configuration has been applied.</summary>
public interface IRewardCfgDB
{
    bool IsNormalReward(string rewardId);

    bool IsPrizeMatchReward(string rewardId);

    bool DoesRewardHaveHelpInfo(string nonPrefixedRewardId);

    string GetHelpInfoForReward(string nonPrefixedRewardId);

    IRewardItem? GetSingleReward(string rewardId);

    List<IRewardItem> GetIRewards(string rewardId, bool unwrapRandomItems = true);

    RewardItemsForServer GetRewardItemsForServer(string rewardId);

    string[] GetCollectionChildIds(string rewardId);
}

public sealed class RewardCfgDBWrapper : LiveOpsScriptableObjectConfigWrapper<RewardCfgDB>, IRewardCfgDB
{
    protected override RewardCfgDB? GlobalConfigObject => LorvaneGlobals.Inst?.rewardCfg;

    public bool IsNormalReward(string rewardId) => IsLoaded(true) && RewardCfgDB.IsNormalReward(rewardId);

    public bool IsPrizeMatchReward(string rewardId) => IsLoaded(true) && RewardCfgDB.IsPrizeMatchReward(rewardId);

    public bool DoesRewardHaveHelpInfo(string nonPrefixedRewardId) =>
        Text.Inst.Contains(HelpKey(nonPrefixedRewardId)) || GetSingleReward("rw_" + nonPrefixedRewardId)?.GetRewardType() == RewardType.CHEST;

    public string GetHelpInfoForReward(string nonPrefixedRewardId) => Text.Inst.TranslateIfContains(HelpKey(nonPrefixedRewardId));

    public IRewardItem? GetSingleReward(string rewardId) =>
        IsReady("Tried to get reward for {info1} but config wasn't ready!", rewardId) ? GlobalConfigObject!.GetSingleReward(rewardId) : null;

    public List<IRewardItem> GetIRewards(string rewardId, bool unwrapRandomItems = true) =>
        IsReady("Tried to get irewards for {info1} but config wasn't ready!", rewardId)
            ? GlobalConfigObject!.GetIRewards(rewardId, unwrapRandomItems)
            : [];

    public RewardItemsForServer GetRewardItemsForServer(string rewardId)
    {
        var lists = new RewardItemsForServer();
        foreach (var item in GetIRewards(rewardId))
        {
            lists.RewardTypes.Add(item.GetRewardType().ToString());
            lists.RewardSubtypes.Add(item.GetSubType());
            lists.RewardAmounts.Add(item.GetAmount());
        }
        return lists;
    }

    public string[] GetCollectionChildIds(string rewardId) =>
        IsReady("Tried to GetCollectionChildIds for {info1} but config wasn't ready!", rewardId)
            ? GlobalConfigObject!.GetCollectionChildIds(rewardId)
            : [];

    private bool IsReady(string complaint, string rewardId)
    {
        if (IsLoaded(true))
            return true;
        HOKU.Error(complaint, HOKU.Topic.REWARDS, rewardId);
        return false;
    }

    private string HelpKey(string nonPrefixedRewardId)
    {
        if (IsPrizeMatchReward(nonPrefixedRewardId))
            return "prize_match_help_info";
        if (GetSingleReward("rw_" + nonPrefixedRewardId) is not { } item)
            return "";
        var kind = item.GetRewardType().ToString().ToLowerInvariant();
        return string.IsNullOrEmpty(item.GetSubType()) ? $"{kind}_help_info" : $"{kind}_{item.GetSubType()}_help_info";
    }
}
