/// <summary>The same numbers under the names that services know.</summary>
public partial class ClubsCfg : IClubsCfg
{
    public ClubsVersion ClubsVersion
    {
        get => clubsVersion;
        set => clubsVersion = value;
    }

    public int CostToCreateClub => costToCreateClub;

    public int LevelRequiredToCreateClub => levelRequiredToCreateClub;

    public int LevelRequiredToHaveClubFeature => LorvaneOnboardingConfig.IsNewOnboardingPath()
        ? LorvaneOnboardingConfig.Inst!.startLevelForClubsNewOnboardingFlow
        : levelRequiredToHaveClubFeature;

    public int ClubNameMinLength => clubNameMinLength;

    public int ClubMottoMinLength => clubMottoMinLength;

    public int ChatMessageFetchSize => chatMessageFetchSize;

    public int MinClubPointsPerGame => minClubPointsPerGame;

    public int KickLimit => kickLimit;

    public string[] ActiveBenefitIds => activeBenefitIds;

    public bool DefaultOpenMemberTray => defaultOpenMemberTray;

    public bool UseClubEntryV2 => useClubEntryV2;

    public bool UseClubEntryV2LiveOpsSet => useClubEntryV2LiveOpsSet;

    public bool UseClubFtueV2 => useClubFTUEV2;

    public bool UseClubFtueV2LiveOpsSet => useClubFTUEV2LiveOpsSet;

    public int NumDaysInactiveFtueV2ReShows => numDaysInactiveFTUEV2ReShows;

    public int MaxBoosterDuration => maxBoosterDuration;

    public float MaxBoosterEffect => maxBoosterEffect;

    public int BoosterBaseTime => boosterBaseTime;

    public bool TopClubsOn => TOP_CLUBS_ON;

    public int ExpirationDayshForRankFailMsg => expirationDaysForRankFailMsg;

    public bool PerkReorderEnabled => PERK_REORDER_ENABLED;

    public bool Perk7OverridesActive => perk7OverridesActive;

    public bool AwardPerksFromServer => awardPerksFromServer;

    public bool CanInitializeTributeDoubler => canInitializeTributeDoubler;

    public int QuerySizeForRecommendations => querySizeForRecommendations;

    public bool RecommendationV4Active => recommendationV4Active;

    public int QuerySizeForV4Recommendations => querySizeForV4Recommendations;

    public int QuerySizeForV4DiscoveryRecommendations => querySizeForV4DiscoveryRecommendations;

    public bool InboxRecommendNewClubFeatureOn => inboxRecommendNewClubFeatureOn;

    public int InboxRecommendNewClubDismissCountBeforeLongTermCooldown => inboxRecommendNewClubDismissCountBeforeLongTermCoolDown;

    public int InboxClubRecommendNewClubCoolDownInDays => inboxRecommendNewClubCoolDownInDays;

    public int DiscoveryModeDurationInDays => discoveryModeDurationInDays;

    public bool InboxInviteOldClubMatesClubFeatureOn => inboxInviteOldClubMatesClubFeatureOn;

    public int NewClubModeDurationInDays => newClubModeDurationInDays;

    public int GetMinClubPointsPerGame() => minClubPointsPerGame;

    public string GetClubHomeV2FtueGiftRewardId() => clubV2FtueGiftRewardId;

    public bool ShouldDoClientFiltering() => ShouldDoClientFilteringOnSize || ShouldDoClientFilteringOnInactivity;
}
