/// <summary>The clubs' seasons as they are configured, and the one that counts now.</summary>
public interface IClubSeasonalEventDB : IPredictableFeature
{
    bool IsEventActive();

    bool IsFeatureEnabled();

    bool IsSeasonAvailable(IClubSeasonalEventManager manager);

    /// <summary>
    /// Needs the manager because a newly chosen season is passed to its InitSeason.
    /// </summary>
    IClubSeasonalEventSeason? TryGetCurrentSeason(IClubSeasonalEventManager manager);

    /// <summary>Forgets a season in which there is nothing left to do.</summary>
    void ClearInactiveSeason(IClubSeasonalEventManager manager);

    IClubSeasonalEventSeason CreateSeasonFromEventConfig(IClubSeasonalEventConfig eventConfig);

    IClubSeasonalEventConfig? GetActiveEvent();

    IClubSeasonalEventConfig? GetMainEventConfig(string? eventId, bool logErrorIfNotFound);

    IClubSeasonalEventGeneralConfig? GetGeneralConfig(IClubSeasonalEventConfig eventConfig);

    IClubSeasonalEventGeneralConfig? GetGeneralConfig(string? generalConfigId);

    IClubSeasonalEventLevelConfig? GetLevelConfig(IClubSeasonalEventConfig eventConfig);

    IClubSeasonalEventLevelConfig? GetLevelConfig(string? configId);

    IClubSeasonalEventPointsConfig? GetPointsConfig(IClubSeasonalEventConfig eventConfig);

    IClubSeasonalEventPointsConfig? GetPointsConfig(string? configId);

    IClubSeasonalEventLeaderboardConfig? GetLeaderboardConfig(IClubSeasonalEventConfig eventConfig);

    List<IClubSeasonalEventMilestoneConfig> GetOrderedMilestoneConfigs(string? trackId);

    void ClearCache();
}

/// <inheritdoc cref="IClubSeasonalEventDB"/>
public sealed class ClubSeasonalEventDbWrapper(IClubSeasonalEventMainConfigAccess _mainConfigAccess, IClubSeasonalEventGeneralConfigAccess _generalConfigAccess,
    IClubSeasonalEventPointsConfigAccess _pointsConfigAccess, IClubSeasonalEventLevelConfigAccess _levelConfigAccess,
    IClubSeasonalEventLeaderboardConfigAccess _leaderboardConfigAccess, IClubSeasonalEventMilestoneConfigAccess _milestoneConfigAccess,
    IClubSeasonalEventSeasonCreator seasonCreator, ICustomLogger customLogger, IClubsCachedDataCenter cachedDataCenter)
    : LiveOpsScriptableObjectConfigWrapper<IClubSeasonalEventConfigDBSO>, IClubSeasonalEventDB
{
    /// <summary>
    /// Serves both the base class and the lookups here, so they all work on the same copied rows.
    /// </summary>
    private readonly ClubSeasonalEventDbCache _configCache = new();

    private IClubSeasonalEventSeason? currentSeason;

    /// <summary>The player's club when the season was chosen.</summary>
    private string clubIdForCurrentSeason = "";

    protected override IClubSeasonalEventConfigDBSO GlobalConfigObject => _configCache;

    /// <summary>
    /// True once there are tables to search; empty ones will do. LeaderboardConfigs isn't asked
    /// for, since a season can go without. IsLoaded stands first so that this check copies no
    /// tables before they are loaded.
    /// </summary>
    private bool CanCheckForConfigs => IsLoaded(true) && _configCache is
    {
        Events: not null, GeneralConfigs: not null, PointConfigs: not null, MilestoneConfigs: not null, LevelConfigs: not null,
    } && IsFeatureEnabled();

    public bool IsEventActive() => GetActiveEvent() != null;

    /// <summary>
    /// When switched on without experiments, it holds for everyone, even players without a club.
    /// With experiments "a" and "b", the player needs a club that is in the "enabled" cohort of at
    /// least one; no club means false.
    /// </summary>
    public bool IsFeatureEnabled() => _configCache.IsEnabled && (_configCache.ClubExperiments is not { Length: > 0 } experiments
        || cachedDataCenter.GetMyClub() is { } club && Array.Exists(experiments, experiment => club.IsInClubCohort(experiment, "enabled")));

    /// <summary>
    /// Also true for a season that hasn't begun but lies within the leeway, unlike IsEventActive.
    /// </summary>
    public bool IsFeatureActiveOrWillBeSoon(IPredictableFeatureLeeway? leeway) =>
        CanCheckForConfigs && _mainConfigAccess.GetActiveOrSoonActiveEvent(_configCache, leeway) != null;

    /// <summary>
    /// More than a question: it may create a season and initialise the manager with it.
    /// </summary>
    public bool IsSeasonAvailable(IClubSeasonalEventManager manager) => TryGetCurrentSeason(manager) != null;

    /// <summary>
    /// Gives the kept season while the player stays in the same club, and otherwise has the creator
    /// make one. A kept season isn't asked whether it still runs; ClearInactiveSeason has to remove
    /// it.
    /// </summary>
    public IClubSeasonalEventSeason? TryGetCurrentSeason(IClubSeasonalEventManager manager)
    {
        if (!IsFeatureEnabled())
            return null;
        var club = cachedDataCenter.GetMyClub();
        // A season chosen in club "A" no longer fits once the player is in "B", so a new one is
        // made and "B" is noted. Without a club the id is null, which matches nothing noted, so
        // the season is sought again at each call.
        if (currentSeason != null && club?.GetId() == clubIdForCurrentSeason)
            return currentSeason;
        currentSeason = seasonCreator.TryCreateSeason(manager, this);
        // Called with null as well, so the manager also learns that there is no season.
        manager.InitSeason(currentSeason);
        if (currentSeason != null && club != null)
            clubIdForCurrentSeason = club.GetId();
        return currentSeason;
    }

    public void ClearInactiveSeason(IClubSeasonalEventManager manager)
    {
        // A running season stays, and so does a finished one while its reward is pending. With no
        // season at all the first test holds too, so IsRewardPending must accept null. The club id
        // goes together with the season it belongs to.
        if (currentSeason?.IsActive() != true && !manager.IsRewardPending(currentSeason))
            (currentSeason, clubIdForCurrentSeason) = (null, "");
    }

    /// <summary>
    /// Expects a config whose general, points and level ids name valid rows: those lookups return
    /// null otherwise, and the ! only quiets the compiler. The leaderboard alone may be missing by
    /// design.
    /// </summary>
    public IClubSeasonalEventSeason CreateSeasonFromEventConfig(IClubSeasonalEventConfig eventConfig) => new ClubSeasonalEventSeason(eventConfig,
        GetGeneralConfig(eventConfig)!, GetPointsConfig(eventConfig)!, GetLevelConfig(eventConfig)!, GetLeaderboardConfig(eventConfig),
        [.. GetOrderedMilestoneConfigs(eventConfig.RewardTrackId)], customLogger);

    public IClubSeasonalEventConfig? GetActiveEvent() => CanCheckForConfigs ? _mainConfigAccess.GetActiveEvent(_configCache) : null;

    public IClubSeasonalEventConfig? GetMainEventConfig(string? eventId, bool logErrorIfNotFound) =>
        CanCheckForConfigs ? _mainConfigAccess.GetEventConfig(_configCache, eventId, logErrorIfNotFound) : null;

    public IClubSeasonalEventGeneralConfig? GetGeneralConfig(IClubSeasonalEventConfig eventConfig) => GetGeneralConfig(eventConfig.GeneralConfigId);

    /// <summary>
    /// Null means either that the tables can't be searched yet, which isn't logged here, or that no
    /// valid row has the id, which the access class logs.
    /// </summary>
    public IClubSeasonalEventGeneralConfig? GetGeneralConfig(string? generalConfigId) =>
        CanCheckForConfigs ? _generalConfigAccess.GetGeneralConfig(_configCache, generalConfigId) : null;

    public IClubSeasonalEventLevelConfig? GetLevelConfig(IClubSeasonalEventConfig eventConfig) => GetLevelConfig(eventConfig.LevelConfigId);

    public IClubSeasonalEventLevelConfig? GetLevelConfig(string? configId) =>
        CanCheckForConfigs ? _levelConfigAccess.GetLevelConfig(_configCache, configId) : null;

    public IClubSeasonalEventPointsConfig? GetPointsConfig(IClubSeasonalEventConfig eventConfig) => GetPointsConfig(eventConfig.PointsConfigId);

    public IClubSeasonalEventPointsConfig? GetPointsConfig(string? configId) =>
        CanCheckForConfigs ? _pointsConfigAccess.GetPointsConfig(_configCache, configId) : null;

    /// <summary>
    /// An empty id is answered at once, before the tables are checked.
    /// </summary>
    public IClubSeasonalEventLeaderboardConfig? GetLeaderboardConfig(IClubSeasonalEventConfig eventConfig) =>
        eventConfig.LeaderboardConfigId is { Length: > 0 } id && CanCheckForConfigs ? _leaderboardConfigAccess.GetLeaderboardConfig(_configCache, id) : null;

    /// <summary>
    /// An empty list can mean an unknown track or tables that can't be searched yet.
    /// </summary>
    public List<IClubSeasonalEventMilestoneConfig> GetOrderedMilestoneConfigs(string? trackId) =>
        CanCheckForConfigs ? _milestoneConfigAccess.GetOrderedMilestoneConfigs(_configCache, trackId) : [];

    /// <summary>
    /// Drops only the copied tables. The current season stays as it was built from the earlier
    /// copies, until the club changes or ClearInactiveSeason lets it go.
    /// </summary>
    public void ClearCache() => _configCache.ClearCache();
}
