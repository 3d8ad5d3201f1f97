public interface IClubSeasonalEventMilestoneConfig
{
    string Id { get; }

    string TrackId { get; }

    /// <summary>As the catalogue of rewards has it.</summary>
    string RewardId { get; }

    int PersonalRequirement { get; }

    int ClubRequirement { get; }

    IClubSeasonalEventMilestoneConfig Clone();
}

/// <summary>A find on the way of a season. It wants so many points more than the one before, of the player and of the club.</summary>
[Serializable]
public class ClubSeasonalEventMilestoneConfig : IClubSeasonalEventMilestoneConfig
{
    public string id = "";
    public string trackId = "";

    /// <summary>Without "rw_".</summary>
    public string rewardId = "";
    public int personalRequirement;
    public int clubRequirement;

    public string Id => id;

    public string TrackId => trackId;

    public string RewardId => "rw_" + rewardId;

    public int PersonalRequirement => personalRequirement;

    public int ClubRequirement => clubRequirement;

    public IClubSeasonalEventMilestoneConfig Clone() => (ClubSeasonalEventMilestoneConfig)MemberwiseClone();
}
