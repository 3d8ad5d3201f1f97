/// <summary>What the guests pay, and the last prize. Their ids stand without "rw_".</summary>
public sealed class MokuBarRewards(IRewardCfgDB rewardCfg, IRewardVisualCfg rewardVisualCfg, IMokuBarConfigWrapper config, IMokuBarSyncData syncData,
    IMokuBarCustomerSyncService customers)
{
    private readonly RewardClaimCenterWrapper center = new();

    public bool IsFinalRewardPaid => syncData.GetEventProgressData() is not { isFinalRewardPaid: false };

    private string EventId => config.GetActiveEventConfig()?.eventId ?? "";

    public IRewardItem? GetRewardItem(string rewardId)
    {
        var item = rewardCfg.GetSingleReward("rw_" + rewardId);
        if (item == null)
            HOKU.Error("MokuBarRewards => no reward item found for ", HOKU.Topic.MOKU_BAR, "rw_" + rewardId);
        return item;
    }

    public IRewardVisualCfgEntry? GetRewardVisualEntry(string rewardId)
    {
        var entry = GetRewardItem(rewardId) is { } item ? rewardVisualCfg.GetConfig(item) : null;
        if (entry == null)
            HOKU.Error("MokuBarRewards => no reward visual found for ", HOKU.Topic.MOKU_BAR, rewardId);
        return entry;
    }

    public IRewardVisualCfgEntry? GetRewardVisualEntryForFinalReward() => config.GetActiveEventConfig() is { } active ? GetRewardVisualEntry(active.finalRewardId) : null;

    public void ClaimAndShow(string rewardId, Action? shown, Action? hidden) =>
        center.ClaimAndShowRewardSequence("rw_" + rewardId, MokuBarConfigWrapper.GAME_MODE_KEY, EventId, hidden, shown);

    public bool AreAllCustomersRewarded() => customers.GetRewardedCustomers()?.Count is >= 1 and var served && served == config.GetTotalCustomersForActiveEvent();

    /// <summary>The last prize, once; at once hidden if it was paid before.</summary>
    public void ClaimFinalReward(Action? shown, Action? hidden)
    {
        if (config.GetActiveEventConfig() is not { } active || IsFinalRewardPaid)
        {
            hidden?.Invoke();
            return;
        }
        NoteFinalRewardPaid();
        ClaimAndShow(active.finalRewardId, shown, hidden);
    }

    public void NoteFinalRewardPaid()
    {
        if (syncData.GetEventProgressData() is not { } progress)
            return;
        progress.isFinalRewardPaid = true;
        syncData.SaveEventProgressData(progress);
    }
}
