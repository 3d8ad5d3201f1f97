/// <summary>The way of the boats, what lies on it, and what games are worth there.</summary>
public class ClubRaceTrack
{
    public string eventId = "";
    public string groupId = "";

    /// <summary>Names the curve of the race's sea that the boats follow.</summary>
    public string splineId = "";

    /// <summary>That curve, which the sea puts here.</summary>
    public IParametric<Vector2>? curve;

    public List<ClubRaceTrackHazardNode> hazards = [];
    public Dictionary<string, ClubRaceTrackShieldInfo> shieldInfo = [];
    public Dictionary<string, ClubRaceTrackHazardInfo> hazardInfo = [];

    /// <summary>Where the finish is.</summary>
    public float totalDistance;
    public float defensePointsForZeroGoldStarsEarned;
    public float defensePointsForOneGoldStarEarned;
    public float defensePointsForTwoGoldStarsEarned;
    public float defensePointsForThreeGoldStarsEarned;

    /// <summary>How far a travel point leads.</summary>
    public float distanceScale;
    public float movementForZeroGoldStarsEarned;
    public float movementForOneGoldStarEarned;
    public float movementForTwoGoldStarsEarned;
    public float movementForThreeGoldStarsEarned;

    /// <summary>By the club's rank, the first first.</summary>
    public List<string> giftBoxIds = [];
    public string consolationGiftBoxId = "";

    /// <summary>None where nobody attacks.</summary>
    public ClubRaceTrackAttackInfo? attackInfo;
    public ClubRaceTrackRepairInfo? repairInfo;
}

public class ClubRaceTrackAttackInfo
{
    public int cooldownInMinutes;

    /// <summary>How likely a club is to be chosen, by its rank.</summary>
    public int[] rankAttackChanceWeight = [];

    /// <summary>For a boat that has been repaired before.</summary>
    public float prevAttackedWeightFactor;
    public float attackPointsRequiredToDamageABoat;
    public string attackPointCfgId = "";
    public float attackPointsFor0GoldStarsEarned;
    public float attackPointsFor1GoldStarEarned;
    public float attackPointsFor2GoldStarsEarned;
    public float attackPointsFor3GoldStarsEarned;
}

public class ClubRaceTrackRepairInfo
{
    public float repairPointsRequiredToRepairABoat;
    public string repairPointCfgId = "";
    public float repairPointsFor0GoldStarsEarned;
    public float repairPointsFor1GoldStarEarned;
    public float repairPointsFor2GoldStarsEarned;
    public float repairPointsFor3GoldStarsEarned;
}

public class ClubRaceTrackHazardNode
{
    public string key = "";

    /// <summary>Its kind.</summary>
    public string hazardID = "";
    public float distanceFromStart;
    public float trackOffSetX;
    public float trackOffSetY;
    public float impactFactor;

    /// <summary>From 0 to 1.</summary>
    public float hitProbability;
    public int maxHits;
    public ClubRaceTrackHazardType type;
    public int setbackTravelPoints;
}

public class ClubRaceTrackHazardInfo
{
    public string hazardId = "";
    public string name_loc_key = "";
    public string desc_loc_key = "";
}

public class ClubRaceTrackShieldInfo
{
    public string shieldId = "";
    public string name_loc_key = "";
    public string desc_loc_key = "";
    public string hazardId = "";
    public float defensePointsRequiredToEarnAShield;
}
