public interface IClubSeasonalEventConfig : ITimedEventConfig
{
    string Id { get; }

    string PreviousId { get; }

    string ThemeId { get; }

    string GeneralConfigId { get; }

    string PointsConfigId { get; }

    string LevelConfigId { get; }

    string RewardTrackId { get; }

    string LeaderboardConfigId { get; }

    bool IsCseShopEnabled { get; }

    IClubSeasonalEventConfig Clone();
}

/// <summary>When a season runs, and which rows of the other tables make it up.</summary>
[Serializable]
public class ClubSeasonalEventConfig : TimedEventConfig, IClubSeasonalEventConfig
{
    public string id = "";

    /// <summary>Whoever was among the best then wears its star now.</summary>
    public string previousId = "";
    public string themeId = "";
    public string generalConfigId = "";
    public string pointsConfigId = "";
    public string levelConfigId = "";
    public string rewardTrackId = "";

    /// <summary>Empty for a season without a list of its best.</summary>
    public string leaderboardConfigId = "";
    public bool isCseShopEnabled;

    public string Id => id;

    public string PreviousId => previousId;

    public string ThemeId => themeId;

    public string GeneralConfigId => generalConfigId;

    public string PointsConfigId => pointsConfigId;

    public string LevelConfigId => levelConfigId;

    public string RewardTrackId => rewardTrackId;

    public string LeaderboardConfigId => leaderboardConfigId;

    public bool IsCseShopEnabled => isCseShopEnabled;

    public IClubSeasonalEventConfig Clone() => (ClubSeasonalEventConfig)MemberwiseClone();
}
