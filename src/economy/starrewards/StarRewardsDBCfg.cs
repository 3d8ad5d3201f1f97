public enum StarRewardsVisualType
{
    NONE = 0,
    SPECIAL_EVENT = 1,
    CLUB_PERKS = 2,
}

public enum EventCardVersion
{
    Version_1 = 1,
    Version_2 = 2,
}

public partial class StarRewardCfg
{
    public string starRewardId = "";
    public string prereqRewardId = "";
    public int targetStarCount;
    public string[] giftBoxIds = [];
    public int priorityOrder;
    public int hudButtonVersion;
    public EventCardVersion eventCardVersion;
    public bool showOnProgress;
    public StarRewardsVisualType starRewardsVisualType;
    public int trackId;
    public int minLevelNum;
    public int maxLevelNum;
}

[NotBuilt]
public partial class StarRewardsDBCfg : DataAsset
{
    public bool SetByLiveOps;
    public bool starRewardFeatureEnabled;
    public int playerLevelRequirement;
    public int minimumNonEventChestsForEvent;
    public StarRewardCfg[] starRewards = [];
    public int ftueVersion;
    public bool showUnlock;

    public static StarRewardsDBCfg? Inst => LorvaneGlobals.Inst?.starRewardsDBCfg;

    public int GetRequiredLevelForFtueUnlockSequence() => playerLevelRequirement;

    public bool IsFeatureEnabledAndReadyToUse() => false;
}
