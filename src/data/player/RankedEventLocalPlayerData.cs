/// <summary>
/// Keeps the rank the player last saw in an event and the latest one received, and looks up the
/// qualifier goal that belongs to a main goal. UpdateRankForFirstTime requests a rank if the server
/// has sent none in this session, UpdateRankFromServer stores a rank and raises RankUpdated, and
/// UpdateLastSeenInfo records the event and rank seen. The qualifier methods build an id from the
/// main goal's id and ask the sync data found under it.
/// </summary>
public interface IRankedEventLocalPlayerData
{
    string? LastSeenEvent { get; }

    int LastSeenRank { get; }

    int LastUpdatedRanked { get; }

    void UpdateRankFromServer(int rank);

    void UpdateRankForFirstTime(string eventId);

    void UpdateLastSeenInfo(string eventId, int rank);

    bool HasRankUpdatedFromServerThisSession { get; }

    bool NeedsToQualifyForMainGoal(string goalId);

    bool DidCompleteQualifierGoal(string goalId);

    bool IsGoalIdQualifier(string goalId);

    string GetQualifierGoalIdForEvent(string goalId);

    IGoalSpecialEventSyncData? GetQualifierGoalSyncData(string goalId);

    event Action<int>? RankUpdated;
}

/// <summary>The player's place in a race: the one he last saw, and the latest.</summary>
public class RankedEventLocalPlayerData : IStorable, IRankedEventLocalPlayerData
{
    public const string QUALIFIER_SUFFIX = "_qualifier";

    public string? lastSeenEvent;
    public string? lastUpdatedEvent;
    public int lastSeenRank;
    public int lastUpdatedRank;

    public event Action<int>? RankUpdated;

    public string? LastSeenEvent => lastSeenEvent;

    public int LastSeenRank => lastSeenRank;

    public int LastUpdatedRanked => lastUpdatedRank;

    public bool HasRankUpdatedFromServerThisSession => Locator.Inst.GetRequiredService<RankedEventPostScore>().UpdatedThisSession;

    public void UpdateRankFromServer(int rank)
    {
        // Stored before the event is raised, so that handlers reading LastUpdatedRanked find the
        // new rank. The event comes even if the rank is the same as before.
        lastUpdatedRank = rank;
        RankUpdated?.Invoke(rank);
    }

    public void UpdateRankForFirstTime(string eventId)
    {
        if (!HasRankUpdatedFromServerThisSession)
            Services.Of<IRankedEventGetRank>().UpdateFromServer(PlayerData.GetPlayerData().userId ?? "", eventId, null);
    }

    public void UpdateLastSeenInfo(string eventId, int rank) => (lastSeenEvent, lastSeenRank) = (eventId, rank);

    /// <summary>
    /// Also false if no qualifier goal is found, so false alone doesn't mean that the qualifier was
    /// completed.
    /// </summary>
    public bool NeedsToQualifyForMainGoal(string goalId) => GetQualifierGoalSyncData(goalId)?.IsActive() == true;

    public bool DidCompleteQualifierGoal(string goalId) => GetQualifierGoalSyncData(goalId)?.IsComplete() == true;

    public bool IsGoalIdQualifier(string goalId) => goalId.Contains(QUALIFIER_SUFFIX, StringComparison.Ordinal);

    /// <summary>The small quest that comes before a race.</summary>
    public string GetQualifierGoalIdForEvent(string goalId) => goalId + QUALIFIER_SUFFIX;

    /// <summary>
    /// Expects the id of the main goal: "race" is looked up as "race_qualifier". The result is null
    /// if there is no such goal or it isn't a special event.
    /// </summary>
    public IGoalSpecialEventSyncData? GetQualifierGoalSyncData(string goalId) =>
        GoalSyncNamespace.Inst.GetGoalForId(GetQualifierGoalIdForEvent(goalId)) as IGoalSpecialEventSyncData;

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
