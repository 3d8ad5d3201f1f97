/// <summary>For each perk event, what the club's place still owes the player, or that it pays nothing. A record stays for good, so nothing comes twice.</summary>
public class ClubLeaderboardSyncData : SyncDataPlayerNamespace
{
    private const string Active = "active", Expiration = "expirationTime", Club = "clubId";

    /// <summary>As they are stored, and as they are told; older documents have the first two as counters, under the name that is told.</summary>
    private static readonly (string Key, string Told)[] Numbers = [("clubRankV2", "clubRank"), ("myRankV2", "myRank"), .. new[] { "leagueId", "bucketRank", "clubRankRewardVersion" }.Select(static key => (key, key))];

    public SyncDictData clubLBRewards = new();

    private static ClubLeaderboardSyncData? inst;

    public static ClubLeaderboardSyncData Inst => Loaded(ref inst);

    /// <summary>The records of events that still have a reward for the player.</summary>
    public List<Dictionary<string, object?>> AllRewardableData =>
    [
        .. Open(false).Select(static one =>
        {
            var told = new Dictionary<string, object?> { ["eventId"] = one.EventId, [Club] = Word(one.Record) };
            foreach (var (key, name) in Numbers)
                told[name] = Number(one.Record, key) ?? Number(one.Record, name) ?? -1;
            return told;
        }).Where(static told => IsRanked((int)told["clubRank"]!, (int)told["myRank"]!, (int)told["bucketRank"]!)),
    ];

    /// <summary>What the player's present club has missed, for some days.</summary>
    public List<Dictionary<string, object?>> AllFailedData =>
    [
        .. Open(true).Where(static one => Word(one.Record) is { } club && club == ClubsCachedDataCenter.Inst.MyClubId && one.Record[Expiration] is SyncTimer { IsExpired: false })
            .Select(static one => new Dictionary<string, object?> { ["eventId"] = one.EventId, [Club] = Word(one.Record) }),
    ];

    public void MarkClubLBReward(string eventId, string clubId, int clubRank, int myRank, int leagueId, int bucketRank, int clubRankRewardVersion)
    {
        if (clubLBRewards.Contains(eventId) || !IsRanked(clubRank, myRank, bucketRank))
            return;
        var record = NewRecord(clubId);
        foreach (var ((key, _), value) in Numbers.Zip([clubRank, myRank, leagueId, bucketRank, clubRankRewardVersion]))
            record.Add(key, new SyncPrimitiveData<int>(value));
        Keep(eventId, record);
    }

    public void MarkClubLBFail(string eventId, string clubId)
    {
        if (clubLBRewards.Contains(eventId))
            return;
        var (record, timer) = (NewRecord(clubId), new SyncTimer());
        timer.AddDay(ClubsCfg.Inst?.expirationDaysForRankFailMsg ?? 0);
        record.Add(Expiration, timer);
        Keep(eventId, record);
    }

    /// <summary>Whether it was a reward or a miss: the player has dealt with it.</summary>
    public void Settle(string? eventId)
    {
        if (eventId == null || !clubLBRewards.TryGetValue(eventId, out var record) || ((SyncDictData)record)[Active] is not SyncIntData active)
            return;
        active.ApplyDelta(1);
        Flush();
    }

    private static bool IsRanked(int clubRank, int myRank, int bucketRank) => ClubLeaguesFeatureConfig.AreLeaguesOn ? bucketRank != -1 : clubRank != -1 && myRank != -1;

    private static SyncDictData NewRecord(string clubId)
    {
        var record = new SyncDictData();
        record.Add(Active, new SyncIntData());
        record.Add(Club, new SyncPrimitiveData<string>(clubId));
        return record;
    }

    private static string? Word(SyncDictData record) => record.TryGetValue(Club, out var found) ? (found as SyncPrimitiveData<string>)?.Data : null;

    private static int? Number(SyncDictData record, string key) => !record.TryGetValue(key, out var found) ? null : found switch
    {
        SyncIntData counter => counter.Data,
        SyncPrimitiveData<int> number => number.Data,
        _ => null,
    };

    private void Keep(string eventId, SyncDictData record)
    {
        clubLBRewards.Add(eventId, record);
        Flush();
    }

    private IEnumerable<(string EventId, SyncDictData Record)> Open(bool isMiss) => clubLBRewards.Keys
        .Where(static id => ClubPerksEventsCfg.Inst.GetEvent(id) != null)
        .Select(id => (id, Record: clubLBRewards[id] as SyncDictData))
        .Where(one => one.Record != null && one.Record.Contains(Expiration) == isMiss && !(Number(one.Record, Active) > 0))
        .Select(static one => (one.id, one.Record!));
}
