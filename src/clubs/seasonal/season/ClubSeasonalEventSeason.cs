/// <summary>One season: when it runs, what it asks for and what it gives.</summary>
public interface IClubSeasonalEventSeason : IClubSeasonalEventSeasonNodes
{
    /// <summary>
    /// Compared with the saved last known event id to tell a new season from the one already
    /// running. A season with an empty id is not taken for a new one, so it resets nothing.
    /// </summary>
    string Id { get; }

    string PreviousId { get; }

    string ThemeId { get; }

    DateTime StartTimeUTC { get; }

    DateTime EndTimeUTC { get; }

    bool IsCseShopEnabled { get; }

    /// <summary>
    /// Answered by the event's config, while IsExpired is worked out from the remaining time. The
    /// two are separate questions, so don't replace one with the negation of the other.
    /// </summary>
    bool IsActive();

    bool IsExpired();

    TimeSpan GetTimeRemaining();

    int MinLevel { get; }

    /// <summary>
    /// Serves twice: as the gift of free plays when a new season begins, and as the number the
    /// refresh timer adds each time it falls due.
    /// </summary>
    int PlaysPerRefresh { get; }

    /// <summary>
    /// The wait is counted from the moment the refresh manager finds no free plays left, not from a
    /// fixed hour of the day.
    /// </summary>
    int HoursPerRefresh { get; }

    int HoursPerDailyContribution { get; }

    bool IsGenericLossAversionEnabled { get; }

    bool MeetsLevelRequirement(ILorvaneApp app);

    int PointsPerStreakSegment { get; }

    int PointsFromNoStreakWin { get; }

    int PointsMultiplierFromWin { get; }

    int ClubPointsPerScorePoint { get; }

    /// <summary>
    /// Sent to the server with each posted score, together with DailyContributionBonusPoints.
    /// </summary>
    int DailyContributionBonusMembersRequired { get; }

    int DailyContributionBonusPoints { get; }

    IClubSeasonalEventLevelConfig LevelConfig { get; }

    IClubSeasonalEventLeaderboardConfig? LeaderboardConfig { get; }
}

/// <inheritdoc cref="IClubSeasonalEventSeason"/>
public sealed class ClubSeasonalEventSeason(IClubSeasonalEventConfig cseConfig, IClubSeasonalEventGeneralConfig generalConfig,
    IClubSeasonalEventPointsConfig pointsConfig, IClubSeasonalEventLevelConfig levelConfig, IClubSeasonalEventLeaderboardConfig? leaderboardConfig,
    IClubSeasonalEventMilestoneConfig[]? nodes, ICustomLogger customLogger) : ClubSeasonalEventSeasonNodes(nodes, customLogger), IClubSeasonalEventSeason
{
    /// <summary>
    /// The plain values are read through to their config at each access, with no copy kept here.
    /// The running sums of the nodes differ: the base constructor works them out once.
    /// </summary>
    public string Id => cseConfig.Id;

    public string PreviousId => cseConfig.PreviousId;

    public string ThemeId => cseConfig.ThemeId;

    public DateTime StartTimeUTC => cseConfig.StartTimeUTC;

    public DateTime EndTimeUTC => cseConfig.EndTimeUTC;

    public bool IsCseShopEnabled => cseConfig.IsCseShopEnabled;

    public int MinLevel => generalConfig.MinLevel;

    public int PlaysPerRefresh => generalConfig.PlaysPerRefresh;

    public int HoursPerRefresh => generalConfig.HoursPerRefresh;

    public int HoursPerDailyContribution => generalConfig.HoursPerDailyContribution;

    public bool IsGenericLossAversionEnabled => generalConfig.IsGenericLossAversionEnabled;

    public int PointsPerStreakSegment => pointsConfig.PointsPerStreakSegment;

    public int PointsFromNoStreakWin => pointsConfig.PointsFromNoStreakWin;

    public int PointsMultiplierFromWin => pointsConfig.PointsMultiplierFromWin;

    public int ClubPointsPerScorePoint => pointsConfig.ClubPointsPerScorePoint;

    public int DailyContributionBonusMembersRequired => pointsConfig.DailyContributionBonusMembersRequired;

    public int DailyContributionBonusPoints => pointsConfig.DailyContributionBonusPoints;

    public IClubSeasonalEventLevelConfig LevelConfig => levelConfig;

    public IClubSeasonalEventLeaderboardConfig? LeaderboardConfig => leaderboardConfig;

    public bool IsActive() => cseConfig.IsActive();

    /// <summary>
    /// Zero counts as expired, so the season is over at the very moment its remaining time reaches
    /// nothing.
    /// </summary>
    public bool IsExpired() => GetTimeRemaining() <= TimeSpan.Zero;

    public TimeSpan GetTimeRemaining() => cseConfig.GetTimeRemaining();

    public bool MeetsLevelRequirement(ILorvaneApp app) => generalConfig.MeetsLevelRequirement(app);
}
