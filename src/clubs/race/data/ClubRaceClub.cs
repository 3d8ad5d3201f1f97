/// <summary>A club and its boat.</summary>
public class ClubRaceClub : IComparable<ClubRaceClub>
{
    /// <summary>Boats without a rank come after all that have one.</summary>
    private const int Unranked = 9;

    public string clubId = "";
    public string groupId = "";
    public ClubRaceClubState state;

    /// <summary>The oldest first.</summary>
    public List<ClubRaceActivity> recentActivities = [];

    /// <summary>0 until the boat has finished.</summary>
    public int rank;
    public float progressDistance;
    public float travelPoints;
    public float defensePoints;

    /// <summary>By the key of the hazard on the track.</summary>
    public Dictionary<string, ClubRaceClubHazardInteraction> hazardInteractions = [];

    [WrittenByPlayers]
    public string clubName = "";
    public ClubRaceBoatState boatState;
    public float attackPoints;
    public DateTime attackAvailableUTC;
    public float repairPoints;

    /// <summary>By rank, then whoever is further.</summary>
    public int CompareTo(ClubRaceClub? other)
    {
        if (other == null)
            return -1;
        var byRank = Place.CompareTo(other.Place);
        return byRank != 0 ? byRank : other.progressDistance.CompareTo(progressDistance);
    }

    private int Place => rank == 0 ? Unranked : rank;
}

/// <summary>What became of a boat at one hazard.</summary>
public class ClubRaceClubHazardInteraction
{
    public string key = "";
    public bool hit;
    public bool cleared;
    public bool clearedByProbability;
    public int hitCount;
}

/// <summary>A club's stock of one kind of shield.</summary>
public class ClubRaceClubShield
{
    public string eventId = "";
    public string clubId = "";
    public string shieldId = "";

    /// <summary>What it helps against.</summary>
    public string hazardId = "";
    public int count;
    public float defensePointsTowardsNextShield;

    public bool IsOutOfStock => count < 1;
}
