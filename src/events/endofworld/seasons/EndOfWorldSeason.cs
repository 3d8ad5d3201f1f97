/// <summary>One season as the feature sees it.</summary>
public interface IEndOfWorldSeason
{
    string Id { get; }

    string PreviousSeasonId { get; }

    int ConfigsVersion { get; }

    DateTime StartTime { get; }

    DateTime EndTime { get; }

    int SequencerSeed { get; }

    IEndOfWorldTrackConfig[] TrackConfigs { get; }

    int MinLevelSeqRepeatGap { get; }

    IEndOfWorldObjectConfig[] ObjectConfigs { get; }

    int MinObjectSeqRepeatGap { get; }

    IEndOfWorldPlacedMilestoneConfig[] MilestoneConfigs { get; }

    int ScrollListItemCount { get; }

    string Theme { get; }

    int PreviousWinnerStatus { get; }

    string PreviousWinnerId { get; }

    string SeasonName { get; }

    int PreviousWinnerScore { get; }

    IEndOfWorldLeaderboardConfig? LeaderboardConfig { get; }

    /// <summary>How many layers things stand in; −1 for none at all.</summary>
    int GetSceneryDepthCount();

    bool IsActive(DateTime now);

    /// <summary>The milestone that was reached last is still to be paid.</summary>
    bool IsRewardPending(IEndOfWorldManager endOfWorldManager);
}

/// <inheritdoc cref="IEndOfWorldSeason"/>
public sealed class EndOfWorldSeason : IEndOfWorldSeason
{
    /// <summary>
    /// Cache for GetSceneryDepthCount. A negative value means it has not been worked out yet, so −1
    /// serves both as "unknown" and as the answer for a season without objects.
    /// </summary>
    private int depthCount = -1;

    public required string Id { get; init; }

    public string PreviousSeasonId { get; init; } = "";

    public int ConfigsVersion { get; init; }

    public DateTime StartTime { get; init; }

    public DateTime EndTime { get; init; }

    public int SequencerSeed { get; init; }

    public IEndOfWorldTrackConfig[] TrackConfigs { get; init; } = [];

    public int MinLevelSeqRepeatGap { get; init; }

    public IEndOfWorldObjectConfig[] ObjectConfigs { get; init; } = [];

    public int MinObjectSeqRepeatGap { get; init; }

    /// <summary>
    /// Must be in rising order of AfterLevelIndex, because GetLastMilestonePlacementIndex counts
    /// the entries already reached and uses that count, less one, as a position in this array.
    /// </summary>
    public IEndOfWorldPlacedMilestoneConfig[] MilestoneConfigs { get; init; } = [];

    public int ScrollListItemCount { get; init; }

    public string Theme { get; init; } = "";

    public int PreviousWinnerStatus { get; init; }

    public string PreviousWinnerId { get; init; } = "";

    public string SeasonName { get; init; } = "";

    public int PreviousWinnerScore { get; init; }

    public IEndOfWorldLeaderboardConfig? LeaderboardConfig { get; init; }

    public int GetSceneryDepthCount()
    {
        // The greatest depth plus one: objects at depths 0, 2 and 1 give 3. Max throws on an empty
        // array of numbers, so without objects the guard leaves −1 standing. Once found, the
        // number is kept, and a depth changed later is not seen.
        if (depthCount < 0 && ObjectConfigs.Length > 0)
            depthCount = ObjectConfigs.Max(static one => one.Depth) + 1;
        return depthCount;
    }

    /// <summary>
    /// The start belongs to the season and the end does not, so a season that starts at the very
    /// moment another ends does not overlap it.
    /// </summary>
    public bool IsActive(DateTime now) => TimeUtils.CompareTimes(StartTime, now) <= 0 && TimeUtils.CompareTimes(now, EndTime) < 0;

    /// <summary>
    /// A season that is not the current one owes nothing, and the milestone is then not looked up
    /// at all. With milestones after levels 4 and 9 and a progressing index of 9, two are reached
    /// and the manager is asked about index 1. Before the first milestone it is asked about −1, and
    /// its answer for that decides the result.
    /// </summary>
    public bool IsRewardPending(IEndOfWorldManager endOfWorldManager) => endOfWorldManager.IsCurrentSeason(Id)
        && !endOfWorldManager.IsRewardAlreadyCollected(GetLastMilestonePlacementIndex(endOfWorldManager.GetProgressingLevelIndex()));

    /// <summary>−1 before the first.</summary>
    public int GetLastMilestonePlacementIndex(int progressingLevelIndex) =>
        MilestoneConfigs.Count(one => one.AfterLevelIndex <= progressingLevelIndex) - 1;
}
