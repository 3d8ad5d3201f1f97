[NotBuilt]
public partial class ClubFreeGiftModel : ZOZMetaDataModel
{
    public string ver = "";
    public string sessionId = "";
    public string clubId = "";
    public string startDate = "";
    public string endDate = "";
    public int count;
    /// <summary>
    /// Holds the ids in one string, not in an array as ClubGiftThanksModel does.
    /// </summary>
    public string clickedUserIds = "";
    public string claimedUserIds = "";
}
