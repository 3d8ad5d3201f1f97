/// <summary>
/// Carries the settings of a season in public fields and hands them out through a read-only
/// interface. Tracks, objects, milestones and the leaderboard appear only as ids, so whoever builds
/// a season from these settings has to look them up. The two times are written as text and become
/// UTC dates when they are first read, after which the parsed value is kept. DeepCopy gives a
/// second set whose id lists can be changed without touching the first.
/// </summary>
public interface IEndOfWorldSeasonConfig
{
    string Id { get; }

    string PreviousSeasonId { get; }

    DateTime StartTime { get; }

    DateTime EndTime { get; }

    int SequencerSeed { get; }

    string[] TrackConfigIds { get; }

    int MinLevelSeqRepeatGap { get; }

    string[] ObjectConfigIds { get; }

    int MinObjectSeqRepeatGap { get; }

    string[] MilestoneConfigIds { get; }

    int ScrollListItemCount { get; }

    string Theme { get; }

    int PreviousWinnerStatus { get; }

    string PreviousWinnerId { get; }

    string SeasonName { get; }

    int PreviousWinnerScore { get; }

    string LeaderboardId { get; }

    IEndOfWorldSeasonConfig DeepCopy();
}

/// <summary>
/// Names for the numbers in previousWinnerStatus, which is stored as a plain int, so the value of a
/// name cannot change without changing what existing configuration says.
/// </summary>
public enum EndOfWorldSeasonWinnerStatus
{
    NotDefined = 0,
    Calculating = 1,
    Defined = 2,
}

/// <summary>One season as it is written in configuration.</summary>
public class EndOfWorldSeasonConfig : IEndOfWorldSeasonConfig
{
    public string id = "";
    public string startTime = "";
    public string endTime = "";

    /// <summary>From it follow the order of the levels and of what stands along the way, on every device.</summary>
    public int sequencerSeed;
    public string[] trackConfigIds = [];
    public string[] objectConfigIds = [];
    public string[] milestoneConfigIds = [];

    /// <summary>So far apart the same level or thing stands at least.</summary>
    public int minLevelSeqRepeatGap;
    public int minObjectSeqRepeatGap;

    /// <summary>How many pieces the map has.</summary>
    public int scrollListItemCount;
    public string theme = "";

    /// <summary>One of <see cref="EndOfWorldSeasonWinnerStatus"/>.</summary>
    public int previousWinnerStatus;
    public string previousWinnerId = "";
    public string previousWinnerId_Staging = "";
    public string previousSeasonId = "";
    public string seasonName = "";
    public int previousWinnerScore;
    public string leaderboardId = "";

    /// <summary>
    /// The parsed times, filled by the first read of StartTime and EndTime. The default value means
    /// "not read yet"; once a time is filled, a change to its text has no effect.
    /// </summary>
    private DateTime start;
    private DateTime end;

    public string Id => id;

    public string PreviousSeasonId => previousSeasonId;

    /// <summary>
    /// Passes its own cache field by reference, so that Parsed can fill it, and the name of the
    /// text field, so that an error can tell which time is missing.
    /// </summary>
    public DateTime StartTime => Parsed(ref start, startTime, nameof(startTime));

    public DateTime EndTime => Parsed(ref end, endTime, nameof(endTime));

    public int SequencerSeed => sequencerSeed;

    public string[] TrackConfigIds => trackConfigIds;

    public int MinLevelSeqRepeatGap => minLevelSeqRepeatGap;

    public string[] ObjectConfigIds => objectConfigIds;

    public int MinObjectSeqRepeatGap => minObjectSeqRepeatGap;

    public string[] MilestoneConfigIds => milestoneConfigIds;

    public int ScrollListItemCount => scrollListItemCount;

    public string Theme => theme;

    public int PreviousWinnerStatus => previousWinnerStatus;

    public string PreviousWinnerId => previousWinnerId;

    public string SeasonName => seasonName;

    public int PreviousWinnerScore => previousWinnerScore;

    public string LeaderboardId => leaderboardId;

    public IEndOfWorldSeasonConfig DeepCopy()
    {
        // MemberwiseClone copies only the references to the arrays, so the next line gives the
        // copy arrays of its own; otherwise an id written into the copy would show up here too.
        // Strings cannot change and may be shared. Times that were already parsed come along.
        var copy = (EndOfWorldSeasonConfig)MemberwiseClone();
        (copy.trackConfigIds, copy.objectConfigIds, copy.milestoneConfigIds) = ([.. trackConfigIds], [.. objectConfigIds], [.. milestoneConfigIds]);
        return copy;
    }

    /// <summary>Without its two times a season never runs.</summary>
    private DateTime Parsed(ref DateTime time, string text, string key)
    {
        if (time != default)
            return time;
        // Pacific is passed as the default time zone, and the result is turned into UTC before it
        // is cached, so readers of StartTime and EndTime get UTC.
        if (!string.IsNullOrEmpty(text))
            return time = TimeUtils.GetDateTimeFromString(text, TimeUtils.DefaultTimeZone.Pacific, TimeUtils.DefaultTime.Min).ToUniversalTime();
        HOKU.Error("EndOfWorldSeason_info1 info2 IsNullOrEmpty!", HOKU.Topic.END_OF_WORLD, id, key);
        // One second past the default value, so that the cache counts as filled and the error is
        // logged at the first read only. If both texts are missing, start and end are the same
        // moment, and a range that leaves out its end then contains nothing.
        return time = default(DateTime).AddSeconds(1);
    }
}
