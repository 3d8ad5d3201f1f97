/// <summary>Which screens the clubs have.</summary>
public enum ClubsVersion
{
    V1 = 0,
    V2 = 1,
}

/// <summary>Which tutorials go with them.</summary>
public enum ClubsFtueVersion
{
    V1 = 0,
    V2 = 1,
    V3 = 2,
}

/// <summary>The numbers of the clubs. The live configuration changes them while the game runs, so they are read where they are used.</summary>
public partial class ClubsCfg : DataAsset
{
    public ClubsVersion clubsVersion;
    public int costToCreateClub = 2000;
    public int levelRequiredToCreateClub = 9;

    /// <summary>Read through the property, which knows of the other way into the game.</summary>
    public int levelRequiredToHaveClubFeature = 6;

    public int clubNameMinLength = 3;
    public int clubMottoMinLength = 3;
    public int chatMessageFetchSize = 25;
    public string[] activeBenefitIds = [];
    public int minClubPointsPerGame = 5;
    public bool defaultOpenMemberTray;
    public int kickLimit = 24;
    public bool useClubEntryV2;

    /// <summary>Until the live configuration has chosen the way in, there is none.</summary>
    public bool useClubEntryV2LiveOpsSet;

    public bool useClubFTUEV2;
    public bool useClubFTUEV2LiveOpsSet;

    /// <summary>Who stayed away from his club for so many days sees its tutorial again.</summary>
    public int numDaysInactiveFTUEV2ReShows = 30;

    public int maxBoosterDuration = 60;
    public float maxBoosterEffect = 1.0f;
    public int boosterBaseTime = 30;
    public bool TOP_CLUBS_ON;
    public int expirationDaysForRankFailMsg = 3;
    public bool PERK_REORDER_ENABLED;
    public int querySizeForRecommendations = 30;
    public bool recommendationV4Active;
    public int querySizeForV4Recommendations = 20;
    public int querySizeForV4DiscoveryRecommendations = 20;
    public bool inboxRecommendNewClubFeatureOn;
    public int inboxRecommendNewClubDismissCountBeforeLongTermCoolDown = 2;
    public int inboxRecommendNewClubCoolDownInDays = 28;
    public int discoveryModeDurationInDays = 3;
    public bool inboxInviteOldClubMatesClubFeatureOn;
    public int newClubModeDurationInDays = 3;
    public bool ShouldDoClientFilteringOnSize;
    public bool ShouldDoClientFilteringOnInactivity;
    public int ClientFilteringInactivityDays = 90;
    public string clubEntryJoinNowAlgoVer = "v1a";
    public string clubEntryFindAlgoVer = "v1b";
    public string clubEntryV2AlgoVer = "v1b";
    public string clubDiscoverTabAlgoVer = "v1b";

    /// <summary>Without the "rw_" with which it is claimed.</summary>
    public string clubV2FtueGiftRewardId = "club_home_ftue_gift_reward";

    public bool perk7OverridesActive;
    public bool awardPerksFromServer;
    public bool canInitializeTributeDoubler = true;

    public static ClubsCfg? Inst => LorvaneGlobals.Inst?.clubsCfg;
}
