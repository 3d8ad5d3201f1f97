/// <summary>
/// Decides which season the player is in and builds it from the live config. GetCurrentSeason
/// returns the kept season while its config version still fits; otherwise it looks first for an
/// ended season with a reward pending, then for the one running now. With graphics asked for and
/// the theme loaded, the result is kept in currentSeason and handed to the manager's InitSeason.
/// ClearInactiveSeason has to be called to let go of a season that is over, as GetCurrentSeason
/// does not check the clock for a kept one.
/// </summary>
public interface IEndOfWorldConfigWrapper : IEndOfWorldSceneryObjectDB, IEndOfWorldMilestoneRewardObjectDB
{
    int ConfigsVersion { get; }

    bool IsEnabled(bool warnIfNotLoaded);

    bool IsSeasonAvailable(IEndOfWorldManager endOfWorldManager);

    bool IsZudizazStarsEnabled(bool warnIfNotLoaded);

    bool IsLeaderboardEnabled(bool warnIfNotLoaded);

    bool SeasonWinnerOnServerEnabled(bool warnIfNotLoaded);

    bool ShouldSendServerProgress(bool warnIfNotLoaded);

    /// <summary>With graphics the season begins for the player, and is kept; none while its theme is still loading.</summary>
    IEndOfWorldSeason? GetCurrentSeason(IEndOfWorldManager endOfWorldManager, bool loadGraphics);

    IEndOfWorldSeasonConfig? TryGetSeasonConfigByTime(DateTime time);

    string? TryGetSeasonNameByTime(DateTime time);

    void ClearInactiveSeason(IEndOfWorldManager endOfWorldManager);

    IEndOfWorldLeaderboardConfig[]? GetLeaderboardConfigs();

    IEndOfWorldLeaderboardConfig? TryGetLeaderboardConfig(IEndOfWorldSeasonConfig? seasonConfig);

    IEndOfWorldSeasonConfig? GetSeasonConfig(string? id);
}

/// <summary>
/// The scenery lookup alone, which is all that EndOfWorldSceneryObjectSelector needs from the
/// config.
/// </summary>
public interface IEndOfWorldSceneryObjectDB
{
    IEndOfWorldSceneryObjectData? GetSceneryObjectData(string? id, IEndOfWorldSeason? season);
}

public interface IEndOfWorldMilestoneRewardObjectDB
{
    IEndOfWorldMilestoneRewardObjectData? GetRewardObjectData(string? id);
}

/// <summary>
/// Says which season counts. One that has ended stays until its last milestone is paid, and one that the map shows until the map hides.
/// </summary>
public sealed class EndOfWorldConfigWrapper(ICurrentTimeService currentTimeService, IEndOfWorldSeasonWinnerManager seasonWinnerManager)
    : LiveOpsScriptableObjectConfigWrapper<IEndOfWorldConfigSO>, IEndOfWorldConfigWrapper
{
    /// <summary>
    /// Stands in while there is no config: it has no seasons and its switches are false, so readers
    /// of GlobalConfigObject need no null check.
    /// </summary>
    private static readonly EndOfWorldConfigSO Nothing = new();

    private IEndOfWorldSeason? currentSeason;

    public int ConfigsVersion => GlobalConfigObject.ConfigsVersion;

    protected override IEndOfWorldConfigSO GlobalConfigObject => (IEndOfWorldConfigSO?)LorvaneGlobals.Inst?.EndOfWorldCfg ?? Nothing;

    public bool IsEnabled(bool warnIfNotLoaded) => IsLoaded(warnIfNotLoaded) && GlobalConfigObject.IsEnabled;

    /// <summary>
    /// More than a question: it asks with graphics, so it can start loading the theme, keep a
    /// season and initialise it. It is false while the theme is still loading.
    /// </summary>
    public bool IsSeasonAvailable(IEndOfWorldManager endOfWorldManager) => IsEnabled(true) && GetCurrentSeason(endOfWorldManager, true) != null;

    public bool IsZudizazStarsEnabled(bool warnIfNotLoaded) => IsLoaded(warnIfNotLoaded) && GlobalConfigObject.IsZudizazStarsEnabled;

    public bool IsLeaderboardEnabled(bool warnIfNotLoaded) => IsLoaded(warnIfNotLoaded) && GlobalConfigObject.IsLeaderboardEnabled;

    public bool SeasonWinnerOnServerEnabled(bool warnIfNotLoaded) => IsLoaded(warnIfNotLoaded) && GlobalConfigObject.SeasonWinnerOnServerEnabled;

    public bool ShouldSendServerProgress(bool warnIfNotLoaded) => IsLoaded(warnIfNotLoaded) && GlobalConfigObject.ShouldSendServerProgress;

    public IEndOfWorldSeason? GetCurrentSeason(IEndOfWorldManager endOfWorldManager, bool loadGraphics)
    {
        // With no season kept, the left side is null and never equals a version, so the search
        // runs. A season built under version 3 is built again once the config says 4.
        if (currentSeason?.ConfigsVersion == ConfigsVersion)
            return currentSeason;
        currentSeason = null;
        var season = FindPendingSeason(endOfWorldManager)
            ?? (TryGetSeasonConfigByTime(currentTimeService.Now) is { } running ? CreateSeasonFromConfig(running) : null);
        // Without graphics the season is only looked at and not kept, so each such call builds it
        // anew, with the side effects of CreateSeasonFromConfig.
        if (!loadGraphics || season == null || !GlobalConfigObject.IsThemeLoaded(season.Theme))
            return loadGraphics ? null : season;
        // Set before InitSeason, so that asking for the current season from in there returns this
        // one instead of building another.
        currentSeason = season;
        endOfWorldManager.InitSeason(season);
        return season;
    }

    /// <summary>
    /// The start belongs to a season and the end does not: with seasons from day 1 to 8 and from 8
    /// to 15, day 8 finds the second. Where two overlap, the earlier entry wins.
    /// </summary>
    public IEndOfWorldSeasonConfig? TryGetSeasonConfigByTime(DateTime time) => Array.Find(GlobalConfigObject.SeasonConfigs,
        season => TimeUtils.CompareTimes(season.StartTime, time) <= 0 && TimeUtils.CompareTimes(time, season.EndTime) < 0);

    public string? TryGetSeasonNameByTime(DateTime time) => TryGetSeasonConfigByTime(time)?.SeasonName;

    public void ClearInactiveSeason(IEndOfWorldManager endOfWorldManager)
    {
        // Whether the map is showing is not looked at here, so the caller has to choose the
        // moment.
        if (currentSeason != null && !currentSeason.IsActive(currentTimeService.Now) && !currentSeason.IsRewardPending(endOfWorldManager))
            currentSeason = null;
    }

    /// <summary>
    /// Null means switched off or not loaded, in contrast to an empty array, which means that none
    /// are configured.
    /// </summary>
    public IEndOfWorldLeaderboardConfig[]? GetLeaderboardConfigs() => IsEnabled(true) ? GlobalConfigObject.GetLeaderboardConfigs() : null;

    public IEndOfWorldLeaderboardConfig? TryGetLeaderboardConfig(IEndOfWorldSeasonConfig? seasonConfig) =>
        seasonConfig == null ? null : GlobalConfigObject.GetLeaderboardConfig(seasonConfig.LeaderboardId);

    public IEndOfWorldSeasonConfig? GetSeasonConfig(string? id) => GlobalConfigObject.GetSeasonConfig(id);

    public IEndOfWorldSceneryObjectData? GetSceneryObjectData(string? id, IEndOfWorldSeason? season) => GlobalConfigObject.GetSceneryObjectData(id, season);

    public IEndOfWorldMilestoneRewardObjectData? GetRewardObjectData(string? id) => GlobalConfigObject.GetMilestoneRewardObjectData(id);

    /// <summary>
    /// The filter by id comes before the building, and the chain is lazy, so seasons of other ids
    /// are not built and no winner is requested for them. A season that is still active is left to
    /// the search by time.
    /// </summary>
    private EndOfWorldSeason? FindPendingSeason(IEndOfWorldManager endOfWorldManager) => GlobalConfigObject.SeasonConfigs
        .Where(config => endOfWorldManager.IsCurrentSeason(config.Id)).Select(CreateSeasonFromConfig)
        .FirstOrDefault(season => season.IsRewardPending(endOfWorldManager) && !season.IsActive(currentTimeService.Now));

    private EndOfWorldSeason CreateSeasonFromConfig(IEndOfWorldSeasonConfig config)
    {
        // The answer is not waited for; the winner fields below come from the config.
        if (SeasonWinnerOnServerEnabled(true) && !string.IsNullOrEmpty(config.PreviousSeasonId))
            seasonWinnerManager.GetWinnerFromServer(config.PreviousSeasonId);
        return new EndOfWorldSeason
        {
            Id = config.Id,
            PreviousSeasonId = config.PreviousSeasonId,
            ConfigsVersion = ConfigsVersion,
            StartTime = config.StartTime,
            EndTime = config.EndTime,
            SequencerSeed = config.SequencerSeed,
            TrackConfigs = All(config.TrackConfigIds, GlobalConfigObject.GetTrackConfig),
            MinLevelSeqRepeatGap = config.MinLevelSeqRepeatGap,
            ObjectConfigs = All(config.ObjectConfigIds, GlobalConfigObject.GetObjectConfig),
            MinObjectSeqRepeatGap = config.MinObjectSeqRepeatGap,
            MilestoneConfigs = Place(All(config.MilestoneConfigIds, GlobalConfigObject.GetMilestoneConfig)),
            ScrollListItemCount = config.ScrollListItemCount,
            Theme = config.Theme,
            PreviousWinnerStatus = config.PreviousWinnerStatus,
            PreviousWinnerId = config.PreviousWinnerId,
            SeasonName = config.SeasonName,
            PreviousWinnerScore = config.PreviousWinnerScore,
            LeaderboardConfig = TryGetLeaderboardConfig(config),
        };
    }

    /// <summary>One id that is unknown leaves the whole list empty.</summary>
    private static T[] All<T>(string[] ids, Func<string, T?> find) where T : class
    {
        // Leaving out just the unknown milestone would pull the later ones forward, as Place adds
        // up their distances.
        var found = Array.ConvertAll(ids, id => find(id));
        return found.Contains(null) ? [] : [.. found.OfType<T>()];
    }

    private static IEndOfWorldPlacedMilestoneConfig[] Place(IEndOfWorldMilestoneConfig[] milestones)
    {
        // Each milestone gives its distance from the one before, and the running sum turns it into
        // a place on the track: 5, 10, 10 become 5, 15, 25. The order of the ids in the config
        // therefore matters.
        var afterLevelIndex = 0;
        return Array.ConvertAll(milestones, IEndOfWorldPlacedMilestoneConfig (one) =>
            new EndOfWorldPlacedMilestoneConfig(afterLevelIndex += one.DistanceToMilestone, one));
    }
}
