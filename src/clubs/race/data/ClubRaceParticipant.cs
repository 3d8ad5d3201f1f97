/// <summary>A member who sails along.</summary>
public class ClubRaceParticipant : IComparable<ClubRaceParticipant>
{
    public string eventId = "";
    public string clubId = "";
    public string tuid = "";

    /// <summary>One for each day of the race.</summary>
    public List<ClubRaceGamesAllowed> gamesAllowed = [];
    public float travelPoints;
    public float defensePoints;

    // What the last game brought; the bonus is part of the total.
    public float lastGameTravelPointsBonus;
    public float lastGameTravelPointsTotal;
    public float lastGameDefensePointsBonus;
    public float lastGameDefensePointsTotal;
    public float lastGameAttackPointsBonus;
    public float lastGameAttackPointsTotal;
    public float lastGameRepairPointsBonus;
    public float lastGameRepairPointsTotal;

    public bool rewarded;
    public bool playedGames;
    public bool showEncounter;

    [WrittenByPlayers]
    public string playerName = "";
    public string picId = "";
    public string fbId = "";
    public float attackPoints;
    public float repairPoints;

    /// <summary>0 until the server has counted it.</summary>
    public float LastGameTotal => lastGameTravelPointsTotal + lastGameDefensePointsTotal + lastGameAttackPointsTotal + lastGameRepairPointsTotal;

    /// <summary>The next one is over, and nobody may take the points of the one before for its own.</summary>
    public void ForgetLastGame()
    {
        lastGameTravelPointsTotal = lastGameDefensePointsTotal = lastGameAttackPointsTotal = lastGameRepairPointsTotal = 0;
        lastGameTravelPointsBonus = lastGameDefensePointsBonus = lastGameAttackPointsBonus = lastGameRepairPointsBonus = 0;
    }

    /// <summary>Who has brought most comes first.</summary>
    public int CompareTo(ClubRaceParticipant? other) =>
        other == null ? -1 : (other.travelPoints + other.defensePoints).CompareTo(travelPoints + defensePoints);
}

/// <summary>What a member may play within one day of the race.</summary>
public class ClubRaceGamesAllowed
{
    public DateTime startUTC;
    public DateTime endUTC;
    public int gamesAllowed;
    public int gamesPlayed;
    public int encountersAllowed;
    public int encountersUsed;

    public bool Contains(DateTime utc) => startUTC <= utc && utc <= endUTC;
}
