/// <summary>The player's league, and what an ended event still owes him. Nothing of it is stored before it is flushed.</summary>
public class LeaderboardV2SyncData : SyncDataPlayerNamespace
{
    private static LeaderboardV2SyncData? inst;

    public SyncBoolData hasSeenV2 = new();

    /// <summary>The last event in which the server heard of a score; empty when none waits.</summary>
    public SyncPrimitiveData<string> eventGroupId = new();
    public SyncPrimitiveData<long> eventEndTime = new();

    /// <summary>When the ended event was first asked for.</summary>
    public SyncPrimitiveData<long> initialCheckingTimestamp = new();
    public SyncPrimitiveData<bool> shouldSaveRewards = new();
    public SyncPrimitiveData<string> prevEventGroupId = new();
    public SyncPrimitiveData<bool> shouldGiveReward = new();
    public SyncPrimitiveData<long> coinRewardAmnt = new();
    public SyncPrimitiveData<string> chestId = new();
    public SyncPrimitiveData<int> myRank = new();
    public SyncPrimitiveData<long> score = new();
    public SyncPrimitiveData<string> bucketId = new();
    public SyncPrimitiveData<string> prevBucketId = new();
    public SyncPrimitiveData<int> myPrevRank = new();
    public SyncPrimitiveData<long> prevScore = new();
    public SyncPrimitiveData<string> curLeagueId = new();
    public SyncPrimitiveData<string> prevLeagueId = new();

    public LeaderboardV2SyncData() => autosaveWhenDataChanged = false;

    public static LeaderboardV2SyncData Inst => Loaded(ref inst);

    public string CurLeagueId
    {
        get
        {
            if (string.IsNullOrEmpty(curLeagueId.Data))
                LeaderboardV2Manager.TryInitLeagueId();
            return curLeagueId.Data ?? "";
        }
        set => curLeagueId.Data = value;
    }

    /// <summary>
    /// An event has ended, and the server hasn't told the places yet. Once it has been silent for too long, the last known place counts: then the
    /// question itself settles the event.
    /// </summary>
    public bool PendingResolve
    {
        get
        {
            if (string.IsNullOrEmpty(eventGroupId.Data))
                return false;
            var (now, asked) = (CurrentTime.Now().Ticks, initialCheckingTimestamp.Corrected(CurrentTime.Now().Ticks));
            var isPatient = asked <= 0 || now - asked <= (LeaderboardV2EventDB.Inst?.errorTimeOut ?? TimeSpan.TicksPerDay);
            if (!isPatient)
                ResolveLocally();
            return isPatient && eventEndTime.Data > 0 && eventEndTime.Data < now;
        }
    }

    public void MarkEventResolved()
    {
        eventGroupId.Data = null;
        initialCheckingTimestamp.Data = eventEndTime.Data = 0;
    }

    /// <summary>The place in a week that has begun meanwhile stays: without one, its end would pay nothing.</summary>
    public void ResetRewardData()
    {
        chestId.Data = null;
        coinRewardAmnt.Data = 0;
        if (string.IsNullOrEmpty(eventGroupId.Data))
            score.Data = myRank.Data = 0;
        shouldGiveReward.Data = shouldSaveRewards.Data = false;
    }

    /// <summary>The reward is that of the league in which the event was played, not of the one that follows.</summary>
    private void ResolveLocally()
    {
        if (shouldSaveRewards.Data)
            (prevLeagueId.Data, prevEventGroupId.Data) = (CurLeagueId, eventGroupId.Data);
        LeaderboardV2Manager.AdjustLeague(CurLeagueId, eventGroupId.Data!, myRank.Data);
        MarkEventResolved();
        Flush(null);
    }
}
