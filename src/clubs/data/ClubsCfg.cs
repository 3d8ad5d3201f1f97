public enum ClubsVersion
{
    V1 = 0,
    V2 = 1,
}

public enum ClubsFtueVersion
{
    V1 = 0,
    V2 = 1,
    V3 = 2,
}

public interface IClubsCfg
{
    int GetMinClubPointsPerGame();
}

[NotBuilt]
public partial class ClubsCfg : DataAsset, IClubsCfg
{
    public ClubsVersion clubsVersion;
    public int costToCreateClub = 2000;
    public int levelRequiredToCreateClub = 9;
    public int levelRequiredToHaveClubFeature = 6;
    public int clubNameMinLength = 3;
    public int clubMottoMinLength = 3;
    public int chatMessageFetchSize = 25;
    public string[] activeBenefitIds = [];
    public int minClubPointsPerGame = 5;
    public bool defaultOpenMemberTray;
    public int kickLimit = 24;
    public bool useClubEntryV2;
    public bool useClubEntryV2LiveOpsSet;
    public bool useClubFTUEV2;
    public bool useClubFTUEV2LiveOpsSet;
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
    public string clubV2FtueGiftRewardId = "club_home_ftue_gift_reward";
    public bool perk7OverridesActive;
    public bool awardPerksFromServer;
    public bool canInitializeTributeDoubler = true;

    public static ClubsCfg? Inst => LorvaneGlobals.Inst?.clubsCfg;

    public int LevelRequiredToHaveClubFeature => levelRequiredToHaveClubFeature;

    public bool CanInitializeTributeDoubler => false;

    public int GetMinClubPointsPerGame() => minClubPointsPerGame;
}
