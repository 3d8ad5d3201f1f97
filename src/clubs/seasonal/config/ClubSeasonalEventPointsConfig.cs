/// <summary>
/// Holds one row of the numbers that a season's points are worked out from. An event names its row
/// by id, and ClubSeasonalEventMainConfigAccess passes over an event whose row is missing. The
/// getters hand the fields on unchanged and check no range, so a zero or a negative number reaches
/// the reader as it stands.
/// </summary>
public interface IClubSeasonalEventPointsConfig
{
    string Id { get; }

    int PointsPerStreakSegment { get; }

    int PointsFromNoStreakWin { get; }

    int PointsMultiplierFromWin { get; }

    int ClubPointsPerScorePoint { get; }

    int DailyContributionBonusMembersRequired { get; }

    int DailyContributionBonusPoints { get; }

    IClubSeasonalEventPointsConfig Clone();
}

/// <summary>What games of a season bring, and what the club gets when enough of its members play on one day.</summary>
[Serializable]
public class ClubSeasonalEventPointsConfig : IClubSeasonalEventPointsConfig
{
    public string id = "";
    public int pointsPerStreakSegment;
    public int pointsFromNoStreakWin;
    public int pointsMultiplierFromWin;

    /// <summary>For the club's perks.</summary>
    public int clubPointsPerScorePoint;
    public int dailyContributionBonusMembersRequired;
    public int dailyContributionBonusPoints;

    public string Id => id;

    public int PointsPerStreakSegment => pointsPerStreakSegment;

    public int PointsFromNoStreakWin => pointsFromNoStreakWin;

    public int PointsMultiplierFromWin => pointsMultiplierFromWin;

    public int ClubPointsPerScorePoint => clubPointsPerScorePoint;

    public int DailyContributionBonusMembersRequired => dailyContributionBonusMembersRequired;

    public int DailyContributionBonusPoints => dailyContributionBonusPoints;

    /// <summary>
    /// The fields are ints and one string, so the memberwise copy shares nothing that can be
    /// changed.
    /// </summary>
    public IClubSeasonalEventPointsConfig Clone() => (ClubSeasonalEventPointsConfig)MemberwiseClone();
}
