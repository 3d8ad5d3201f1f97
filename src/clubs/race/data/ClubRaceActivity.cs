/// <summary>One line of a club's log, for reading.</summary>
public interface IClubRaceActivity
{
    /// <summary>
    /// Decides which game the entry is put down to: GetGameSubtypeForActivityType maps it to a
    /// subtype, and a type it doesn't list to None.
    /// </summary>
    ClubRaceActivityType ActivityType { get; }

    /// <summary>
    /// Gives the log its order, as ClubRaceActivity.CompareTo puts the lowest number first.
    /// </summary>
    int Number { get; }

    string PlayerName { get; }

    float TravelPoints { get; }

    float DefensePoints { get; }

    string HazardKey { get; }

    float HazardDistance { get; }

    string HazardId { get; }

    string ShieldId { get; }

    int ShieldsAdded { get; }

    /// <summary>
    /// GetParticipantOfActivity looks up the participant of the race by this id.
    /// </summary>
    string Tuid { get; }

    string PicId { get; }

    string FbId { get; }

    bool WithEncounter { get; }

    float PriorBoatDistance { get; }

    float NewBoatDistance { get; }

    DateTime Created { get; }

    float AttackPoints { get; }

    float RepairPoints { get; }

    string OtherClubId { get; }

    ClubRaceGameType OriginalGameTypePlayed { get; }

    ClubRaceActionFailureType ActionFailureType { get; }
}

/// <inheritdoc/>
public class ClubRaceActivity : IClubRaceActivity, IComparable<ClubRaceActivity>
{
    /// <summary>The later, the higher.</summary>
    public int number;

    /// <summary>The member who did it.</summary>
    public string tuid = "";

    [WrittenByPlayers]
    public string playerName = "";
    public string picId = "";
    public string fbId = "";
    public ClubRaceActivityType activityType;
    public bool withEncounter;
    /// <summary>
    /// Texts start empty and numbers at 0, so a value that was never set reads the same as one set
    /// to empty or 0.
    /// </summary>
    public string hazardKey = "";
    public float hazardDistance;
    public string hazardId = "";
    public string shieldId = "";
    public int shieldsAdded;
    public float travelPoints;
    public float defensePoints;
    public float priorBoatDistance;
    public float newBoatDistance;
    public DateTime created;
    public float attackPoints;
    public float repairPoints;

    /// <summary>The other side of an attack.</summary>
    public string otherClubId = "";

    /// <summary>The game that was played, which may have come to something else on a damaged boat.</summary>
    public ClubRaceGameType originalGameTypePlayed;
    public ClubRaceActionFailureType actionFailureType;

    /// <summary>
    /// The properties read the public fields each time, so a change to a field shows at once to
    /// whoever holds the entry as IClubRaceActivity.
    /// </summary>
    public ClubRaceActivityType ActivityType => activityType;

    public int Number => number;

    public string PlayerName => playerName;

    public float TravelPoints => travelPoints;

    public float DefensePoints => defensePoints;

    public string HazardKey => hazardKey;

    public float HazardDistance => hazardDistance;

    public string HazardId => hazardId;

    public string ShieldId => shieldId;

    public int ShieldsAdded => shieldsAdded;

    public string Tuid => tuid;

    public string PicId => picId;

    public string FbId => fbId;

    public bool WithEncounter => withEncounter;

    public float PriorBoatDistance => priorBoatDistance;

    public float NewBoatDistance => newBoatDistance;

    public DateTime Created => created;

    public float AttackPoints => attackPoints;

    public float RepairPoints => repairPoints;

    public string OtherClubId => otherClubId;

    public ClubRaceGameType OriginalGameTypePlayed => originalGameTypePlayed;

    public ClubRaceActionFailureType ActionFailureType => actionFailureType;

    /// <summary>
    /// MemberwiseClone copies field by field. The copy shares its texts with this entry, but
    /// strings can't change, so setting a field on one leaves the other as it was.
    /// </summary>
    public ClubRaceActivity Copy() => (ClubRaceActivity)MemberwiseClone();

    /// <summary>
    /// Compares by number alone, so entries with equal numbers rank as equal. A null other yields a
    /// null number, for which int.CompareTo returns 1: entry 7 against null gives 1, and null sorts
    /// first.
    /// </summary>
    public int CompareTo(ClubRaceActivity? other) => number.CompareTo(other?.number);
}
