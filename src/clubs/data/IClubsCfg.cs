/// <summary>The numbers of the clubs, to be read by services.</summary>
public interface IClubsCfg
{
    ClubsVersion ClubsVersion { get; set; }

    int CostToCreateClub { get; }

    int LevelRequiredToCreateClub { get; }

    int LevelRequiredToHaveClubFeature { get; }

    int ClubNameMinLength { get; }

    int ClubMottoMinLength { get; }

    int ChatMessageFetchSize { get; }

    int MinClubPointsPerGame { get; }

    int KickLimit { get; }

    string[] ActiveBenefitIds { get; }

    bool DefaultOpenMemberTray { get; }

    bool UseClubEntryV2 { get; }

    bool UseClubEntryV2LiveOpsSet { get; }

    bool UseClubFtueV2 { get; }

    bool UseClubFtueV2LiveOpsSet { get; }

    int NumDaysInactiveFtueV2ReShows { get; }

    int MaxBoosterDuration { get; }

    float MaxBoosterEffect { get; }

    int BoosterBaseTime { get; }

    bool TopClubsOn { get; }

    int ExpirationDayshForRankFailMsg { get; }

    bool PerkReorderEnabled { get; }

    bool Perk7OverridesActive { get; }

    bool AwardPerksFromServer { get; }

    bool CanInitializeTributeDoubler { get; }

    int QuerySizeForRecommendations { get; }

    bool RecommendationV4Active { get; }

    int QuerySizeForV4Recommendations { get; }

    int QuerySizeForV4DiscoveryRecommendations { get; }

    bool InboxRecommendNewClubFeatureOn { get; }

    int InboxRecommendNewClubDismissCountBeforeLongTermCooldown { get; }

    int InboxClubRecommendNewClubCoolDownInDays { get; }

    int DiscoveryModeDurationInDays { get; }

    bool InboxInviteOldClubMatesClubFeatureOn { get; }

    int NewClubModeDurationInDays { get; }

    int GetMinClubPointsPerGame();

    string GetClubHomeV2FtueGiftRewardId();

    bool ShouldDoClientFiltering();
}
