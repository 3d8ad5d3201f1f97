/// <summary>A reward that the backend keeps until its time comes.</summary>
[NotBuilt]
public partial class RewardTimelockCfg
{
    /// <summary>
    /// Texts start empty rather than null and delays start at zero, so a fresh entry carries no
    /// unlock or expiry rule until these are filled in.
    /// </summary>
    public string guid = "";
    public string id = "";
    public string childId = "";
    public string whenToUnlock = "";
    public string unlockDateTime = "";
    public int unlockDelayDays;
    public int unlockDelayHours;
    public int unlockDelayMinutes;
    public string whenToExpire = "";
    public string expirationDateTime = "";
    public int expirationDelayDays;
    public int expirationDelayHours;
    public int expirationDelayMinutes;

    public static void RetrySendAllFromLocalStorage()
    {
    }
}

public partial class RewardTimelockModel : ZOZMetaDataModel
{
    /// <summary>
    /// The texts here start empty as well, and both flags start false.
    /// </summary>
    public string userId = "";
    public string timelockGuid = "";
    public string id = "";
    public string childId = "";
    public int status;
    public bool isUnlockDelayed;
    public string unlockTime = "";
    public bool hasExpiration;
    public string expirationTime = "";
}

public partial class RewardTimelockArrayModel : ZOZMetaDataModel
{
    /// <summary>
    /// Starts as an empty array, so it can be looped over before anything has been filled in.
    /// </summary>
    public RewardTimelockModel[] rewardTimelockModels = [];
}
