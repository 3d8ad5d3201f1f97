/// <summary>A club as the server tells it.</summary>
[NotBuilt]
public partial class ClubModel : ZOZMetaDataModel
{
    public string clubId = "";
    public string name = "";
    public string createTime = "";
    public string motto = "";
    public string ownerId = "";
    public string iconId = "";
    public string langId = "";
    public int memberCount;
    public int requiredIslandId;
    public string membership = "";
    public string recommendedResultType = "";
    public string ctaId = "";
    public string ctaTime = "";
    public int ctaCoolDown;
    public bool isInactiveLeaderPending;
    public string inactiveLeaderBulletinId = "";
    public DateTime inactiveLeaderRemovalDate;
    public DateTime lastInactivityRemoval;
    public string[] coordinators = [];

    public bool IsOwner(string? userId) => userId == ownerId;

    public bool IsCoordinator(string? userId) => coordinators.Contains(userId);
}
