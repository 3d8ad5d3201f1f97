/// <summary>
/// Checks lists of configuration entries before they are used and logs the first fault met. Each
/// public overload supplies a rule that returns the text of a fault, or null for a good entry, and
/// the private generic method runs it over the list. Entries of a list that passes are remembered
/// by reference and skipped from then on, so a later change to such an entry isn't noticed. A list
/// that fails isn't remembered, so it is checked and logged again at each call.
/// </summary>
public interface IPredeterminedGameConfigValidator
{
    bool AreValid(PredeterminedGameSpecificLevelCalendarEntryConfig[] configs);

    bool AreValid(PredeterminedGameLevelRideCalendarEntryConfig[] configs);

    bool AreValid(PredeterminedGameSpecificLevelConfig[] configs);

    bool AreValid(PredeterminedGameLevelRideEntryConfig[] configs);
}

/// <summary>Checks the lists once and tells the first fault of each.</summary>
public sealed class PredeterminedGameConfigValidator(ICustomLogger logger) : IPredeterminedGameConfigValidator
{
    /// <summary>
    /// Identity counts, not content. Fresh clones, such as those made after
    /// PredeterminedGameDbCache.ClearCache, are therefore checked anew.
    /// </summary>
    private readonly HashSet<PredeterminedGameEntry> validatedConfigs = new(ReferenceEqualityComparer.Instance);

    public bool AreValid(PredeterminedGameSpecificLevelCalendarEntryConfig[] configs) => AreValid(configs, CalendarFault());

    public bool AreValid(PredeterminedGameLevelRideCalendarEntryConfig[] configs) => AreValid(configs, CalendarFault());

    /// <summary>
    /// Both ends belong to the range: 5 to 5 passes, 5 to 4 fails.
    /// </summary>
    public bool AreValid(PredeterminedGameSpecificLevelConfig[] configs) => AreValid(configs, static entry =>
        LevelFault(entry)
        ?? (!IsValidLevelNumber(entry.levelStart) ? $"Bad level number for {Name(entry)} {entry.groupId} => {entry.levelStart}"
            : !IsValidLevelNumber(entry.levelEnd) ? $"Bad level number for {Name(entry)} {entry.groupId} => {entry.levelEnd}"
            : entry.levelEnd < entry.levelStart ? $"Bad level range for {Name(entry)} {entry.groupId}"
            : null));

    public bool AreValid(PredeterminedGameLevelRideEntryConfig[] configs)
    {
        // Kept across the entries of one call, so the rule depends on their order. The numbers of
        // a group must run 1, 2, 3 without gaps: for 1, 2, 4 the third entry is expected to be 3
        // and is reported.
        var (group, number) = ("", 0);
        return AreValid(configs, entry =>
        {
            if (LevelFault(entry) is { } fault)
                return fault;
            (group, number) = (entry.groupId, entry.groupId == group ? number + 1 : 1);
            return entry.levelRideNumber == number ? null : $"Bad ride number for {Name(entry)} {entry.groupId} => {entry.levelRideNumber}";
        });
    }

    public static bool IsValidId(string? id) => !string.IsNullOrEmpty(id);

    public static bool IsValidTrack(int trackId) => PlayfieldDataDB.IsValidTrackId(trackId);

    /// <summary>
    /// 0 is excluded and 1 allowed. NaN fails as well, since both comparisons are false for it.
    /// </summary>
    public static bool IsValidWinRate(float winRate) => winRate is > 0 and <= 1;

    public static bool IsValidLevelNumber(int level) => level > 0;

    private bool AreValid<T>(T[] configs, Func<T, string?> faultOf) where T : PredeterminedGameEntry
    {
        foreach (var entry in configs)
            if (!validatedConfigs.Contains(entry) && faultOf(entry) is { } fault)
            {
                logger.ErrorLog(fault);
                return false;
            }
        // Reached only when no entry had a fault, so one bad entry also keeps the good ones before
        // it from being remembered.
        validatedConfigs.UnionWith(configs);
        return true;
    }

    /// <summary>A track has at most one entry for new levels and one for levels won before.</summary>
    private static Func<PredeterminedGameCalendarEntry, string?> CalendarFault()
    {
        // The sets are new for each check, so duplicates are looked for within one list only. Add
        // both tests and records: a track may appear once with true and once with false, and a
        // second row for track 3 with true is a fault.
        var ids = new HashSet<string>();
        var slots = new HashSet<(int, bool)>();
        return entry => !IsValidId(entry.id) ? $"Missing id for {Name(entry)}"
            : !ids.Add(entry.id) ? $"Duplicate id for {Name(entry)} {entry.id}"
            : !IsValidTrack(entry.trackId) ? $"Bad track id for {Name(entry)} {entry.id} => {entry.trackId}"
            : !slots.Add((entry.trackId, entry.forFirstTimePlay)) ? $"Duplicate first time config for {Name(entry)} {entry.id}"
            : null;
    }

    private static string? LevelFault(PredeterminedGameLevelEntry entry) =>
        !IsValidId(entry.groupId) ? $"Missing id for {Name(entry)}"
        : !IsValidWinRate(entry.targetWinRate) ? $"Bad win rate for {Name(entry)} {entry.groupId} => {entry.targetWinRate}"
        : null;

    private static string Name(PredeterminedGameEntry entry) => entry.GetType().Name;
}
