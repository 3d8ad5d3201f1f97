/// <summary>A member of a club, with what the member gave in the running event.</summary>
[NotBuilt]
public partial class ClubMemberModel : ZOZMetaDataModel
{
    public string userId = "";
    public string clubId = "";
    public string name = "";
    public string picId = "";
    public string joinTime = "";
    public string lastUpdate = "";
    public string facebookId = "";
    public string langId = "";
    public bool flaggedForRemoval;
    public string flaggedOn = "";
    public string doNotFlagUntil = "";
    public long lifetimeContribution;
    public long coinContribution;
    public long tributeContribution;
    public long rawContribution;
    public int tributeNum;
    public long animalPointContribution;
    public string eventId = "";
    public string helpPerkId = "";
    public ClubMVPPlayerData clubMVPPlayerData = new();
    public ClubLeaguesPlayerData clubLeaguesPlayerData = new();
    public ClubSeasonalEventMvpPlayerData clubSeasonalEventMvpPlayerData = new();
}
