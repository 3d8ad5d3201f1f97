public class ClubMVPPlayerData
{
    public int lifetimeClubMVPCount;
    public int lastClubPerkEventRank;
    public string? lastClubPerkEventId;
}
