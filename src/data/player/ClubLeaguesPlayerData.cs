/// <summary>What the player last knew of the club's league.</summary>
public class ClubLeaguesPlayerData
{
    public int lastKnownRank;
    public int lastKnownLeagueId;
    public int lastKnownTotalPoints;
    public string? lastKnownClubId;
    public string? lastKnownEventId;
}
