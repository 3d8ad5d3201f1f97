public interface IStarBonusStatsSyncData
{
    int GoldStarCount { get; }

    IStarBonusBashEventSyncData BashEventSyncData { get; }

    void DataFlush();
}

/// <summary>How many gold stars count towards the next star chest, and how many chests there were.</summary>
public class StarBonusStatsSyncData : SyncDataPlayerNamespace, IStarBonusStatsSyncData
{
    private static StarBonusStatsSyncData? inst;

    public SyncIntData goldStarCount = new();
    public SyncIntData nonEventChestConsumeCount = new();
    public StarBonusBashEventSyncData bashEventData = new();

    /// <summary>The chest that is full and waits. It stays the player's next one, whatever level he reaches meanwhile.</summary>
    public SyncPrimitiveData<string> fullRewardId = new();

    /// <summary>The stars, the level that they were won on, and whether the chest was full already.</summary>
    public static event Action<int, int, bool>? OnGoldStarCountUpdated;

    public static StarBonusStatsSyncData Inst => Loaded(ref inst);

    public int GoldStarCount => goldStarCount.Data;

    public IStarBonusBashEventSyncData BashEventSyncData => bashEventData;

    public override void GetPriorityInfo(out float secondsBetweenFlushes) => secondsBetweenFlushes = CommonSecondsBetweenFlushesValues.Important;

    public int GetGoldStarCount() => GoldStarCount;

    public void DataFlush() => Flush(null);

    public bool CanTrackStarRewards() => StarRewardsDBCfg.Inst?.StarRewardsFeatureUIEnabled() ?? false;

    /// <summary>A full chest takes no more; one that is nearly full takes them all.</summary>
    public void CollectGoldStarCount(int delta, int currentLevel, bool needFlush)
    {
        if (delta == 0 || !CanTrackStarRewards())
            return;
        if (StarRewardsDBCfg.Inst!.GetCurrentStarReward(true) is not { } reward)
        {
            HOKU.Warn("CollectGoldStarCount(): No star rewards cfg found, but starRewardFeatureEnabled is TRUE...", HOKU.Topic.STAR_REWARD);
            if (StarRewardsHudButtonController.Inst is { IsShowing: true } button && button.Exists())
                button.Hide();
            return;
        }
        var isFull = GoldStarCount >= reward.targetStarCount;
        if (!isFull)
        {
            goldStarCount.ApplyDelta(delta);
            if (GoldStarCount >= reward.targetStarCount)
                fullRewardId.Data = reward.starRewardId;
            UIAnalyticHelper.SendLegacyUIEvent("star_bonus", "", "progress", reward.starRewardId, "", delta, reward.targetStarCount,
                attr36: GoldStarCount.ToString(System.Globalization.CultureInfo.InvariantCulture), attr39: GetStarBonusChainedEventIdIfAny());
            if (needFlush)
                Flush(null);
        }
        OnGoldStarCountUpdated?.Invoke(delta, currentLevel, isFull);
    }

    /// <summary>Takes the stars of an ordinary chest; those above stay for the next one.</summary>
    public bool ConsumeGoldStarCount(int amount, bool needFlush)
    {
        if (!CanTrackStarRewards() || GoldStarCount < amount)
            return false;
        goldStarCount.ApplyDelta(-amount);
        fullRewardId.Data = null;
        nonEventChestConsumeCount.ApplyDelta(1);
        if (needFlush)
            Flush(null);
        return true;
    }

    public bool ConsumeEventChestCount()
    {
        if (!CanTrackStarRewards() || !bashEventData.CanCollectEventChest())
            return false;
        bashEventData.ResetChestCount();
        bashEventData.IncrementEventChestConsumedCount();
        Flush(null);
        return true;
    }

    /// <summary>The chain that the star event belongs to.</summary>
    public string GetStarBonusChainedEventIdIfAny() => ChainedEventsSyncService.Inst.GetCurrentEventId is { Length: > 0 } id
        && Services.Of<IEventHubFeatureConfig>().GetChainedEventConfigForId(id)?.GetChainedEventIdIfFoundQuestAsTuple(bashEventData.EventId) is (true, var chain) ? chain : "";
}
