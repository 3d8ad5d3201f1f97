/// <summary>
/// Decides which share of wins a level's deal aims at: the level's own, or in a new player's session the one for the session's next game.
/// </summary>
public sealed class PredeterminedGameWinRateController(IPredeterminedGameSyncService predetermineGameSyncService,
    IPredeterminedGameDB predetermineGameDb, IPredeterminedGameLevelSettingFinder levelSetting, ICurrentTimeService currentTimeService,
    ILorvaneApp lorvaneApp) : IPredeterminedGameWinRateController
{
    /// <summary>Called on a new day of the login streak.</summary>
    public void InitializeWinRateForUserFirstUserSession()
    {
        // Without a config the call does nothing, not even the reset below.
        if (predetermineGameDb.GetFirstSessionWinRateConfig() is not { } config)
            return;
        // The cap on sessions is checked before the cooldown. With a cap of 3, a count of 3 calls
        // ResetCooldown and starts nothing, while a count of 2 starts a session unless the
        // cooldown is still running.
        if (predetermineGameSyncService.GetOverallTotalSessionsCount() >= config.GetOverallTotalSessionsCap())
            predetermineGameSyncService.ResetCooldown();
        else if (!IsCoolingDown(config))
            predetermineGameSyncService.InitializeNewWinRateSession();
    }

    /// <summary>
    /// While a first-user session applies, the target comes from the games counted so far,
    /// otherwise from the level's entry in the config. Null means that no target was found for this
    /// level.
    /// </summary>
    public PredeterminedGameLevelSetting? GetPredeterminedSettingForCurrentLevel(LevelStatusData lsd, TrackAndLevel trackLevelFromCurrentLevelData,
        TrackAndLevel? trackLevelFromPlayfieldData)
    {
        // A true answer means that a config was found, which the lookup after it relies on. If
        // only new levels are wanted, a completed level gets null at once and doesn't fall back to
        // its own entry.
        if (ShouldApplyTargetWinRatesForFirstUserSession())
            return predetermineGameDb.GetFirstSessionWinRateConfig()!.ShouldOnlyApplyForNewLevels() && lsd.completed
                ? null
                : new PredeterminedGameLevelSetting(GetTargetWinRateForNextLevelInSession());
        // With calculations on for all levels, a completed level is looked up as if it were played
        // for the first time.
        var isNew = levelSetting.AreSimCalculationsEnabledForAllLevels() || !lsd.completed;
        // The level from the playfield data wins only if calculations outside of the band are on.
        // If they are off, or it is null, the current level is used.
        var level = levelSetting.AreSimCalculationsEnabledOutsideOfBand() ? trackLevelFromPlayfieldData : null;
        return levelSetting.GetSetting(level ?? trackLevelFromCurrentLevelData, isNew);
    }

    /// <summary>
    /// The number of games isn't tested here, so a session that has used up its games still applies
    /// until CheckAndResetCurrSessionWinRateStates ends it.
    /// </summary>
    public bool ShouldApplyTargetWinRatesForFirstUserSession() =>
        IsFirstWinRateSessionEligible() && predetermineGameDb.GetFirstSessionWinRateConfig() is { } config && !HasSessionTimePassed(config);

    /// <summary>After the time cap too, until the session is ended.</summary>
    public void CheckAndUpdateCurrSessionGamesCount()
    {
        if (IsFirstWinRateSessionEligible())
            predetermineGameSyncService.IncrementCurrentSessionGamesPlayed();
    }

    /// <summary>
    /// Needs a config, so ShouldApplyTargetWinRatesForFirstUserSession has to be true first. The
    /// count moves on in CheckAndUpdateCurrSessionGamesCount, so calls before and after it may give
    /// different rates.
    /// </summary>
    public float GetTargetWinRateForNextLevelInSession() =>
        predetermineGameDb.GetFirstSessionWinRateConfig()!.GetTargetWinRatesForCurrSessionGame(predetermineGameSyncService.GetCurrentSessionGamesCount());

    /// <summary>Called on the map: ends a session that has used up its games or its time.</summary>
    public void CheckAndResetCurrSessionWinRateStates()
    {
        if (!IsFirstWinRateSessionEligible() || predetermineGameDb.GetFirstSessionWinRateConfig() is not { } config)
            return;
        // With a cap of 5 games, a session with 4 games and time left goes on; the fifth game or
        // the time cap alone is enough to end it.
        if (predetermineGameSyncService.GetCurrentSessionGamesCount() < config.GetTotalGamesPerSessionCap() && !HasSessionTimePassed(config))
            return;
        predetermineGameSyncService.ResetCurrentSessionWinRateStates();
        predetermineGameSyncService.SetCurrSessionEndTime(PredeterminedGameSyncService.TextOf(currentTimeService.Now));
    }

    public string GetSessionGuid() => predetermineGameSyncService.GetSessionGuid();

    /// <summary>
    /// Looks only at the level's own entry, whatever session is running; -1 stands for a level
    /// without one.
    /// </summary>
    public float GetOriginalTargetWinRateForLevel(LevelStatusData lsd, TrackAndLevel currentTrackLevel) =>
        levelSetting.GetSetting(currentTrackLevel, !lsd.completed)?.targetWinRate ?? -1;

    /// <summary>Sessions rest while the player is on a track away from the map.</summary>
    private bool IsFirstWinRateSessionEligible() => predetermineGameDb.IsEnabledForFirstSessionDynamicWinRate()
        && predetermineGameSyncService.IsFirstSessionDynamicWinRateActive()
        && !PlayfieldDataDB.IsBriefcaseTrack(lorvaneApp.GetCurrentTrackAndLevel().trackId);

    /// <summary>
    /// A session without a start time counts as over. The cap itself is included: with 600 seconds,
    /// it is over at exactly 600.
    /// </summary>
    private bool HasSessionTimePassed(PredeterminedGameFirstSessionWinRateConfig config) =>
        predetermineGameSyncService.GetSessionStartTime() is not { } start || SecondsSince(start) >= config.GetTimePerSessionCapInSeconds();

    /// <summary>
    /// A cooldown of zero or less, or no noted end, means no waiting. An end time in the future
    /// doesn't block either, as SecondsSince turns it into the largest double.
    /// </summary>
    private bool IsCoolingDown(PredeterminedGameFirstSessionWinRateConfig config) => config.GetCooldownBetweenNewSessionsInSeconds() > 0
        && predetermineGameSyncService.GetLastSessionEndTime() is { } end && SecondsSince(end) < config.GetCooldownBetweenNewSessionsInSeconds();

    /// <summary>A time in the future was noted by a clock that was wrong, and lies long ago.</summary>
    private double SecondsSince(DateTime time) => (currentTimeService.Now - time).TotalSeconds is >= 0 and var seconds ? seconds : double.MaxValue;
}

/// <summary>
/// Finds a level's target in the config's ranges of levels for its track, with separate ranges for
/// first plays and replays.
/// </summary>
public sealed class PredeterminedGameLevelSettingFinder(IPredeterminedGameDB configDB) : IPredeterminedGameLevelSettingFinder
{
    public PredeterminedGameLevelSetting? GetSetting(TrackAndLevel trackAndLevel, bool forFirstTimePlay)
    {
        var levels = configDB.GetSpecificLevelConfigs(trackAndLevel.trackId, forFirstTimePlay) ?? [];
        // Both ends of a range belong to it, and the first hit in array order wins: with 1 to 10
        // before 10 to 20, level 10 gets the first.
        var entry = Array.Find(levels, entry => entry.levelStart <= trackAndLevel.level && trackAndLevel.level <= entry.levelEnd);
        return entry == null ? null : new PredeterminedGameLevelSetting(entry.targetWinRate);
    }

    public bool AreSimCalculationsEnabledOutsideOfBand() => configDB.AreSimCalculationsEnabledOutsideOfBand();

    public bool AreSimCalculationsEnabledForAllLevels() => configDB.AreSimCalculationsEnabledForAllLevels();

    public bool IsGameFinderV2Enabled() => configDB.IsGameFinderV2Enabled();
}
