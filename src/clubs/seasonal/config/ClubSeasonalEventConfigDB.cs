/// <summary>The tables of the clubs' season. Rows name each other by their ids.</summary>
public interface IClubSeasonalEventConfigDBSO
{
    bool IsEnabled { get; }

    string[]? ClubExperiments { get; }

    /// <summary>
    /// Null means that there was no table to read, and an empty array a table without rows.
    /// ClubSeasonalEventDbWrapper tells the two apart before it looks anything up.
    /// </summary>
    IClubSeasonalEventConfig[]? Events { get; }

    IClubSeasonalEventGeneralConfig[]? GeneralConfigs { get; }

    IClubSeasonalEventPointsConfig[]? PointConfigs { get; }

    IClubSeasonalEventMilestoneConfig[]? MilestoneConfigs { get; }

    IClubSeasonalEventLevelConfig[]? LevelConfigs { get; }

    IClubSeasonalEventLeaderboardConfig[]? LeaderboardConfigs { get; }
}

public class ClubSeasonalEventConfigDB : DataAsset, IClubSeasonalEventConfigDBSO
{
    public bool isEnabled;

    /// <summary>With any, only clubs that are "enabled" in one of them have seasons.</summary>
    public string[] clubExperiments = [];
    /// <summary>
    /// The fields hold the concrete row types, while the properties below show them as interfaces.
    /// </summary>
    public ClubSeasonalEventConfig[] events = [];
    public ClubSeasonalEventGeneralConfig[] generalConfigs = [];
    public ClubSeasonalEventPointsConfig[] pointConfigs = [];
    public ClubSeasonalEventMilestoneConfig[] milestoneConfigs = [];
    public ClubSeasonalEventLevelConfig[] levelConfigs = [];
    public ClubSeasonalEventLeaderboardConfig[] leaderboardConfigs = [];

    public bool IsEnabled => isEnabled;

    /// <summary>
    /// Handed out as it is, without a copy and without a guard against null, unlike the row tables.
    /// </summary>
    public string[]? ClubExperiments => clubExperiments;

    /// <summary>
    /// Builds a new array at each read, so keep the result when looping. The rows in it are still
    /// the asset's own objects; ClubSeasonalEventDbCache clones them.
    /// </summary>
    public IClubSeasonalEventConfig[] Events => [.. events ?? []];

    public IClubSeasonalEventGeneralConfig[] GeneralConfigs => [.. generalConfigs ?? []];

    public IClubSeasonalEventPointsConfig[] PointConfigs => [.. pointConfigs ?? []];

    public IClubSeasonalEventMilestoneConfig[] MilestoneConfigs => [.. milestoneConfigs ?? []];

    public IClubSeasonalEventLevelConfig[] LevelConfigs => [.. levelConfigs ?? []];

    public IClubSeasonalEventLeaderboardConfig[] LeaderboardConfigs => [.. leaderboardConfigs ?? []];
}
