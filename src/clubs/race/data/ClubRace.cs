/// <summary>
/// The race as the server last told it. Nothing here changes by itself: each answer brings a new race. A distance counts along the track, from its start.
/// </summary>
public class ClubRace : ZOZMetaDataModel
{
    public ClubRaceState state;
    public string eventId = "";

    // All times are UTC.
    public DateTime qualificationStartDateTime;
    public DateTime qualificationEndDateTime;
    public DateTime raceStartDateTime;
    public DateTime raceEndDateTime;
    public DateTime nextQualificationStartDateTime;

    public ClubRaceTrack? clubRaceTrack;
    public List<ClubRaceClub> clubs = [];

    /// <summary>By club and by kind of shield.</summary>
    public Dictionary<string, Dictionary<string, ClubRaceClubShield>> clubShields = [];

    /// <summary>By user, the player himself once he has qualified.</summary>
    public Dictionary<string, ClubRaceParticipant> participants = [];

    /// <summary>What the player meets on his next game.</summary>
    public ClubRaceEncounter? encounter;
    public List<ClubRaceRewardTierConfig> rewardConfigs = [];
    public bool consolationRewards;
    public string themeId = "";
}

public class ClubRaceNetworkResponse : ZOZMetaDataModel
{
    public ClubRace? clubRace;
    public string error = "";
}
