/// <summary>
/// Picks the configuration entries that count for a track or a group, and hands them out only if
/// their list passes validation. A calendar accessor finds the entry for a track and a first-play
/// flag, then asks the matching level accessor whether the entry's group has targets; the caller
/// uses the group id of that entry to fetch the targets themselves. Specific levels and level rides
/// go through the same two helpers in PredeterminedGameLists. Null means that nothing usable was
/// found.
/// </summary>
public interface IPredeterminedGameSpecificLevelConfigAccess
{
    PredeterminedGameSpecificLevelConfig[]? GetConfigs(IPredeterminedGameConfigDBSO db, string groupId);
}

public interface IPredeterminedGameLevelRideEntryConfigAccess
{
    PredeterminedGameLevelRideEntryConfig[]? GetConfigs(IPredeterminedGameConfigDBSO db, string groupId);
}

public interface IPredeterminedGameSpecificLevelCalendarEntryConfigAccess
{
    PredeterminedGameSpecificLevelCalendarEntryConfig? GetConfig(IPredeterminedGameConfigDBSO db, int trackId, bool forFirstTimePlay);
}

public interface IPredeterminedGameLevelRideCalendarEntryConfigAccess
{
    PredeterminedGameLevelRideCalendarEntryConfig? GetConfig(IPredeterminedGameConfigDBSO db, int trackId, bool forFirstTimePlay);
}

/// <summary>The targets of one group, if all of them are valid.</summary>
public sealed class PredeterminedGameSpecificLevelConfigAccess(ICustomLogger logger, IPredeterminedGameConfigValidator configValidator)
    : IPredeterminedGameSpecificLevelConfigAccess
{
    public PredeterminedGameSpecificLevelConfig[]? GetConfigs(IPredeterminedGameConfigDBSO db, string groupId) => PredeterminedGameLists.OfGroup(
        db.specificLevelConfigs, groupId, configValidator.AreValid, logger, nameof(PredeterminedGameSpecificLevelConfigAccess));
}

public sealed class PredeterminedGameLevelRideEntryConfigAccess(ICustomLogger logger, IPredeterminedGameConfigValidator configValidator)
    : IPredeterminedGameLevelRideEntryConfigAccess
{
    public PredeterminedGameLevelRideEntryConfig[]? GetConfigs(IPredeterminedGameConfigDBSO db, string groupId) => PredeterminedGameLists.OfGroup(
        db.levelRideConfigs, groupId, configValidator.AreValid, logger, nameof(PredeterminedGameLevelRideEntryConfigAccess));
}

/// <summary>The calendar's entry for a track, if its group has targets.</summary>
public sealed class PredeterminedGameSpecificLevelCalendarEntryConfigAccess(IPredeterminedGameConfigValidator configValidator,
    IPredeterminedGameSpecificLevelConfigAccess levelAccess) : IPredeterminedGameSpecificLevelCalendarEntryConfigAccess
{
    public PredeterminedGameSpecificLevelCalendarEntryConfig? GetConfig(IPredeterminedGameConfigDBSO db, int trackId, bool forFirstTimePlay) =>
        PredeterminedGameLists.OfTrack(db.specificLevelCalendarConfigs, trackId, forFirstTimePlay, configValidator.AreValid,
            group => levelAccess.GetConfigs(db, group) is { Length: > 0 });
}

public sealed class PredeterminedGameLevelRideCalendarEntryConfigAccess(ICustomLogger logger, IPredeterminedGameConfigValidator configValidator,
    IPredeterminedGameLevelRideEntryConfigAccess levelAccess) : IPredeterminedGameLevelRideCalendarEntryConfigAccess
{
    public PredeterminedGameLevelRideCalendarEntryConfig? GetConfig(IPredeterminedGameConfigDBSO db, int trackId, bool forFirstTimePlay)
    {
        // The length test turns down two cases: null from a group that failed validation, and the
        // empty array that OfGroup returns for a group without entries.
        var found = PredeterminedGameLists.OfTrack(db.levelRideCalendarConfigs, trackId, forFirstTimePlay, configValidator.AreValid,
            group => levelAccess.GetConfigs(db, group) is { Length: > 0 });
        // The message is the same for an invalid calendar, a missing entry and a group without
        // targets. The accessor for specific levels returns null without logging in the last two
        // cases.
        if (found == null)
            logger.ErrorLog("PredeterminedGameLevelRideCalendarEntryConfigAccess.GetConfigs() could not find valid config for track "
                + $"{trackId} and for first time play {forFirstTimePlay}");
        return found;
    }
}

internal static class PredeterminedGameLists
{
    public static T[]? OfGroup<T>(T[] entries, string groupId, Func<T[], bool> areValid, ICustomLogger logger, string access)
        where T : PredeterminedGameLevelEntry
    {
        // FindAll keeps the order of the list, which the check of ride numbers depends on. An
        // unknown group gives an empty array; that passes validation, so the caller gets an empty
        // array and not null.
        var found = Array.FindAll(entries, entry => string.Equals(entry.groupId, groupId, StringComparison.OrdinalIgnoreCase));
        if (areValid(found))
            return found;
        logger.ErrorLog($"{access}.GetConfigs() could not find valid configs with group {groupId}");
        return null;
    }

    /// <summary>
    /// The whole calendar is checked first, so one bad row leaves each track without an entry.
    /// Validation allows one row for each pair of track and flag, so the first match is the only
    /// one. The group is looked up last, and only for a row that was found.
    /// </summary>
    public static T? OfTrack<T>(T[] calendar, int trackId, bool forFirstTimePlay, Func<T[], bool> areValid, Func<string, bool> hasTargets)
        where T : PredeterminedGameCalendarEntry =>
        areValid(calendar) && Array.Find(calendar, entry => entry.trackId == trackId && entry.forFirstTimePlay == forFirstTimePlay) is { } found
        && hasTargets(found.GroupId)
            ? found
            : null;
}
