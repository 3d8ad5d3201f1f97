/*
 * Decides whether a config row can be used, with one IsValid overload for each kind of row. An
 * overload chains its checks with ??: a check gives null when all is well and the text of the
 * fault otherwise, so the chain ends at the first fault. Passes runs the chain, logs the fault or
 * remembers the row as passed. Row holds the kind and id that begin nearly every message.
 */
using System.Diagnostics.CodeAnalysis;

public interface IClubSeasonalEventConfigValidator
{
    bool IsValid([NotNullWhen(true)] IClubSeasonalEventGeneralConfig? config);

    bool IsValid([NotNullWhen(true)] IClubSeasonalEventLeaderboardConfig? config);

    bool IsValid([NotNullWhen(true)] IClubSeasonalEventLevelConfig? config);

    bool IsValid([NotNullWhen(true)] IClubSeasonalEventConfig? config);

    bool IsValid([NotNullWhen(true)] IClubSeasonalEventMilestoneConfig? config);

    bool IsValid([NotNullWhen(true)] IClubSeasonalEventPointsConfig? config);
}

/// <summary>Says of a row what is wrong with it first, each time that it is asked for until it is whole.</summary>
public sealed class ClubSeasonalEventConfigValidator(ICustomLogger _logger, IRewardCfgDB _rewardDB) : IClubSeasonalEventConfigValidator
{
    /// <summary>
    /// Compared with regard to case, so "easy" is a bad difficulty.
    /// </summary>
    private static readonly string[] Difficulties = [nameof(DifficultyCategory.Easy), nameof(DifficultyCategory.Medium), nameof(DifficultyCategory.Hard)];

    /// <summary>
    /// Compares by reference, so a fresh clone of a row is checked anew. A row that has passed
    /// isn't looked at again and must not change afterwards.
    /// </summary>
    private readonly HashSet<object> _validatedConfigs = new(ReferenceEqualityComparer.Instance);

    /// <summary>
    /// The "is var row" part matches whatever it gets and only names the Row for the checks that
    /// follow. The id is checked first because the other messages quote it.
    /// </summary>
    public bool IsValid([NotNullWhen(true)] IClubSeasonalEventGeneralConfig? config) => Passes(config, static config =>
        new Row(nameof(ClubSeasonalEventGeneralConfig), config.Id) is var row && row.IsNameless(out var fault) ? fault
        : row.Few(config.MinLevel, "min level") ?? row.Few(config.PlaysPerRefresh, "plays per refresh") ?? row.Few(config.HoursPerRefresh, "hours per refresh")
        ?? row.Few(config.HoursPerDailyContribution, "hours per daily contribution"));

    public bool IsValid([NotNullWhen(true)] IClubSeasonalEventLeaderboardConfig? config) => Passes(config, static config =>
        new Row(nameof(ClubSeasonalEventLeaderboardConfig), config.Id) is var row && row.IsNameless(out var fault) ? fault
        : row.Lacks(config.SubTypeTextKey, "missing leaderboard sub type text key")
        ?? row.Lacks(config.GoalDescTextKey, "missing leaderboard goal description text key"));

    /// <summary>
    /// The order matters. Except would throw on a null ride, so the length is checked before it,
    /// and TrueForAll is true for an empty list, so the count is checked before that. A ride of
    /// "Easy" and "Hrad" leaves "Hrad" after Except and fails.
    /// </summary>
    public bool IsValid([NotNullWhen(true)] IClubSeasonalEventLevelConfig? config) => Passes(config, static config =>
        new Row(nameof(ClubSeasonalEventLevelConfig), config.Id) is var row && row.IsNameless(out var fault) ? fault
        : row.Fails(config.DifficultyRide is not { Length: > 0 }, "missing difficulty ride")
        ?? row.Fails(config.DifficultyRide.Except(Difficulties).Any(), "has bad difficulty ride")
        ?? row.Fails(config.TracksToInclude.Count == 0, "missing level tracks")
        ?? row.Fails(!config.TracksToInclude.TrueForAll(PlayfieldDataDB.IsMapTrack), "has bad level tracks")
        ?? row.Lacks(config.LevelNameKey, "missing level name key")
        ?? row.Fails(config.LevelDifficultyEasyMax <= 0, $"has invalid easy difficulty max {config.LevelDifficultyEasyMax}")
        ?? row.Fails(config.LevelDifficultyMediumMax <= 0, $"has invalid medium difficulty {config.LevelDifficultyMediumMax}")
        ?? row.Few(config.LevelEntryCost, "level entry cost") ?? row.Few(config.MoreCardsAndUndoEntryCost, "more cards and undo cost"));

    /// <summary>
    /// Equal start and end times fail too. The leaderboard id isn't demanded, since a season may go
    /// without one.
    /// </summary>
    public bool IsValid([NotNullWhen(true)] IClubSeasonalEventConfig? config) => Passes(config, static config =>
        new Row(nameof(ClubSeasonalEventConfig), config.Id) is var row && row.IsNameless(out var fault) ? fault
        : row.Fails(config.EndTimeUTC <= config.StartTimeUTC, $"has start time after end time {config.StartTimeUTC} => {config.EndTimeUTC}")
        ?? row.Lacks(config.GeneralConfigId, "has no general config id") ?? row.Lacks(config.PointsConfigId, "has no points config id")
        ?? row.Lacks(config.LevelConfigId, "has no level config id") ?? row.Lacks(config.RewardTrackId, "has no reward track config id"));

    /// <summary>
    /// This lambda can't be static, as it reads the reward database. A reward id of nothing but
    /// "rw_" is reported as missing before the database is asked for it.
    /// </summary>
    public bool IsValid([NotNullWhen(true)] IClubSeasonalEventMilestoneConfig? config) => Passes(config, config =>
        new Row(nameof(ClubSeasonalEventMilestoneConfig), config.Id) is var row && row.IsNameless(out var fault) ? fault
        : row.Lacks(config.TrackId, "missing track id") ?? row.Fails(config.RewardId == "rw_", "missing reward id")
        ?? row.Fails(_rewardDB.GetSingleReward(config.RewardId) == null, $"bad reward id {config.RewardId}")
        ?? row.Few(config.PersonalRequirement, "personal requirement") ?? row.Few(config.ClubRequirement, "club requirement"));

    /// <summary>
    /// Each amount must be at least 1; a bonus of 0 points makes the whole row invalid and doesn't
    /// switch the bonus off.
    /// </summary>
    public bool IsValid([NotNullWhen(true)] IClubSeasonalEventPointsConfig? config) => Passes(config, static config =>
        new Row(nameof(ClubSeasonalEventPointsConfig), config.Id) is var row && row.IsNameless(out var fault) ? fault
        : row.Few(config.PointsPerStreakSegment, "points per streak segment") ?? row.Few(config.PointsFromNoStreakWin, "points from no streak win")
        ?? row.Few(config.PointsMultiplierFromWin, "points multiplier from win") ?? row.Few(config.ClubPointsPerScorePoint, "club points per score point")
        ?? row.Fails(config.DailyContributionBonusMembersRequired < 1,
            $"has daily contribution bonus members requirement {config.DailyContributionBonusMembersRequired}")
        ?? row.Few(config.DailyContributionBonusPoints, "daily contribution bonus points"));

    /// <summary>
    /// Null fails without a log entry, so a caller that wants null rows reported must do it itself.
    /// The attribute lets callers use the row without a null check after true.
    /// </summary>
    private bool Passes<T>([NotNullWhen(true)] T? config, Func<T, string?> findFault) where T : class
    {
        if (config == null)
            return false;
        if (_validatedConfigs.Contains(config))
            return true;
        // No fault means valid. Add gives true here because the set was just seen not to contain
        // the row.
        if (findFault(config) is not { } fault)
            return _validatedConfigs.Add(config);
        _logger.ErrorLog(fault);
        return false;
    }

    /// <summary>
    /// Builds the messages. Few(0, "min level") on a general config "g1" calls Fails with "has
    /// invalid min level 0", which gives "ClubSeasonalEventGeneralConfig g1 has invalid min level
    /// 0".
    /// </summary>
    private readonly record struct Row(string Kind, string Id)
    {
        /// <summary>
        /// Sets the fault and tests it in one expression, so true comes with a text and false with
        /// null.
        /// </summary>
        public bool IsNameless([NotNullWhen(true)] out string? fault) => (fault = string.IsNullOrEmpty(Id) ? $"Missing id for {Kind}" : null) != null;

        public string? Fails(bool isFaulty, string fault) => isFaulty ? $"{Kind} {Id} {fault}" : null;

        public string? Lacks(string? value, string fault) => Fails(string.IsNullOrEmpty(value), fault);

        /// <summary>
        /// Takes a long so that int and long amounts can share it; 1 is the least that passes.
        /// </summary>
        public string? Few(long amount, string what) => Fails(amount < 1, $"has invalid {what} {amount}");
    }
}
