public partial class ClubRaceNetworkResponse : ZOZMetaDataModel
{
    public ClubRace clubRace = new();
    /// <summary>
    /// Empty means no error. ClubRaceDataService.Request takes a filled text for a failure even if
    /// the call itself succeeded, and then keeps the race it had.
    /// </summary>
    public string error = "";
}

[NotBuilt]
public partial class ClubRaceNetworkRewardResponse : ZOZMetaDataModel
{
    public bool success;
    /// <summary>
    /// CollectReward puts it into the race under its own tuid.
    /// </summary>
    public ClubRaceParticipant participant = new();
    public string error = "";
    public string giftBoxId = "";
    public bool consolationReward;
}

public partial class ClubRace : ZOZMetaDataModel
{
    public bool loading;
    public int loadingCount;
    public bool networkResponseCallbackQueue;
    public Dictionary<ClubRaceGameType, int> resendPendingStarsEarnedCountDictionary = [];
}
