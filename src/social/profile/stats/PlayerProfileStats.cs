/// <summary>What a profile counts of a player.</summary>
public interface IPlayerProfileStats
{
    /// <summary>Without a record, the player's own.</summary>
    int NumberOfGoldStarsLifeTime(PlayerModel? playerModel);

    long NumberOfRedStarsCurrentEvent();

    /// <summary>Null as long as there are none.</summary>
    long? NumberOfZudizazsStarsLifeTime();

    /// <summary>
    /// The callback gets null if the player has no entry of this kind. It can run before this
    /// method returns, namely when the stats are cached.
    /// </summary>
    void EventMostRecentlyCompleted(PlayerProfileEventStatsTypesEnum eventType, string tuid, Action<long?>? callback);

    void EventLifeTime(PlayerProfileEventStatsTypesEnum eventType, string tuid, Action<long?>? callback);

    void EventSingleEventHighScore(PlayerProfileEventStatsTypesEnum eventType, string tuid, Action<long?>? callback);
}

public sealed class PlayerProfileStats(IPlayerInfoUtil playerInfoUtil, ILeaderboardV2Manager leaderboardV2Manager, IEndOfWorldManager eowManager,
    IPlayerProfileEventDataService eventData) : IPlayerProfileStats
{
    /// <summary>
    /// The four share one data service, so a load made for one kind serves the others too. A new
    /// kind needs an entry here, or Find logs an error for it.
    /// </summary>
    private readonly Dictionary<PlayerProfileEventStatsTypesEnum, IPlayerProfileEventStats> eventStatsServices = new()
    {
        [PlayerProfileEventStatsTypesEnum.ClubCompetition] = new PlayerProfileEventStatsClubCompetition(eventData),
        [PlayerProfileEventStatsTypesEnum.ClubRace] = new PlayerProfileEventStatsClubRace(eventData),
        [PlayerProfileEventStatsTypesEnum.ClubSeasonalEvent] = new PlayerProfileEventStatsClubSeasonalEvent(eventData),
        [PlayerProfileEventStatsTypesEnum.PerksTributes] = new PlayerProfileEventStatsPerksTributes(eventData),
    };

    public int NumberOfGoldStarsLifeTime(PlayerModel? playerModel) =>
        playerModel == null ? playerInfoUtil.GetGoldStarCount() : playerInfoUtil.GetGoldStarCount(playerModel);

    /// <summary>
    /// Without data for a current event the answer is 0, not null.
    /// </summary>
    public long NumberOfRedStarsCurrentEvent() => leaderboardV2Manager.TryGetOrCreateCurrentEventPlayerData()?.score ?? 0;

    /// <summary>
    /// Both switches must be on; the second isn't asked when the first is off.
    /// </summary>
    public bool EOWApplicable() => eowManager.IsZudizazStarsEnabled(false) && eowManager.IsEnabled(true);

    /// <summary>
    /// The total is read only if EOWApplicable holds. A total of 12 gives 12, and 0 gives null, so
    /// a caller never gets 0 from here.
    /// </summary>
    public long? NumberOfZudizazsStarsLifeTime() => EOWApplicable() && eowManager.GetTotalStarsEarnedInAllSeasonsSoFar() is > 0 and var stars ? stars : null;

    /// <summary>
    /// If Find has no service for the kind, the callback isn't called, not even with null.
    /// </summary>
    public void EventMostRecentlyCompleted(PlayerProfileEventStatsTypesEnum eventType, string tuid, Action<long?>? callback) =>
        Find(eventType, nameof(EventMostRecentlyCompleted))?.MostRecentlyCompleted(tuid, callback);

    public void EventLifeTime(PlayerProfileEventStatsTypesEnum eventType, string tuid, Action<long?>? callback) =>
        Find(eventType, nameof(EventLifeTime))?.LifeTime(tuid, callback);

    public void EventSingleEventHighScore(PlayerProfileEventStatsTypesEnum eventType, string tuid, Action<long?>? callback) =>
        Find(eventType, nameof(EventSingleEventHighScore))?.SingleEventHighScore(tuid, callback);

    /// <summary>
    /// The operation is the caller's own name and serves only the log message.
    /// </summary>
    private IPlayerProfileEventStats? Find(PlayerProfileEventStatsTypesEnum eventType, string operation)
    {
        // On a miss this leaves null in found, which the callers skip with their null check.
        if (!eventStatsServices.TryGetValue(eventType, out var found))
            HOKU.Error(operation + " does not have a stat service", HOKU.Topic.PLAYFIELD_DATA, eventType.ToString());
        return found;
    }
}
