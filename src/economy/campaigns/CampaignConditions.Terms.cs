/// <summary>What conditions can ask of the player, his goods and the running events.</summary>
internal static partial class CampaignConditions
{
    /// <summary>
    /// Maps a term's text to a getter. Keys must have the form that Compile and ValueOf produce:
    /// blanks collapsed, the service locator call cut down to the interface name, and quoted texts
    /// emptied. The getter receives the first quoted text, so GetTotalNumEvents("abc", 0, 7) finds
    /// its key with empty quotes and gets "abc"; a later text is not passed on. Getters run
    /// whenever a condition is asked, so values are current. A value used with &lt;, &gt; or &gt;=
    /// must be a boxed int, because Compare unboxes it as one. Getters without a null check rely on
    /// conditions testing for null first.
    /// </summary>
    private static readonly Dictionary<string, Func<string, object?>> Terms = new()
    {
        ["null"] = static _ => null,
        ["true"] = static _ => true,
        ["false"] = static _ => false,
        ["DayOfWeek.Sunday"] = static _ => DayOfWeek.Sunday,
        ["CurrentTime.Now().ToLocalTime().DayOfWeek"] = static _ => CurrentTime.Now().ToLocalTime().DayOfWeek,
        ["CurrentTime.Now().ToLocalTime().Hour"] = static _ => CurrentTime.Now().ToLocalTime().Hour,

        ["dips_max_cents"] = static _ => DIPSCampaign.dips_max_cents,
        ["EmptyPurse.IsEmpty"] = static _ => EmptyPurse.IsEmpty,
        ["StoreInventory.Inst.wildCount.Data"] = static _ => StoreInventory.Inst.wildCount.Data,
        ["StoreInventory.Inst.volcanoCount.Data"] = static _ => StoreInventory.Inst.volcanoCount.Data,
        ["StoreInventory.Inst.entryTicketCount.Data"] = static _ => StoreInventory.Inst.entryTicketCount.Data,
        ["Lorvane.Inst.GetUnlockedLevel(0)"] = static _ => Lorvane.Inst.OrNull()?.GetUnlockedLevel(0) ?? 0,
        ["SegmentDB.Inst.GetSegmentValueByType(\"\")"] = static type => SegmentDB.Inst!.GetSegmentValueByType(type),
        ["(new RegionIdentifier().GetRegionCode()).equals(\"\",System.StringComparison.OrdinalIgnoreCase)"] = static region =>
            string.Equals(new RegionIdentifier().GetRegionCode(), region, StringComparison.OrdinalIgnoreCase),

        ["FlagInventory.Inst.VolcanoCardTutorialSeen"] = static _ => FlagInventory.Inst.VolcanoCardTutorialSeen,
        ["FlagInventory.Inst.GetString(\"\", \"\")"] = static key => FlagInventory.Inst.GetString(key, "not_assigned"),
        ["FlagInventory.Inst.GetTotalNumEvents(\"\", 0, 7)"] = static key => FlagInventory.Inst.GetTotalNumEvents(key, 0, 7),

        ["DIPSCampaignPlayerData.Inst.GetByCampaignId(\"\")"] = static id => DIPSCampaignPlayerData.Inst.GetByCampaignId(id),
        ["DIPSCampaignPlayerData.Inst.GetByCampaignId(\"\").numActivations.Data"] =
            static id => DIPSCampaignPlayerData.Inst.GetByCampaignId(id)!.GetNumActivations(),
        ["IDipsCampaignDataService.HasPurchasedOffer(\"\")"] = static offer => Services.Of<IDipsCampaignDataService>().HasPurchasedOffer(offer),
        ["IAbandonedShopManager.IS_DIPS_ELIGIBLE_TO_SHOW()"] = static _ => Services.Of<IAbandonedShopManager>().IS_DIPS_ELIGIBLE_TO_SHOW(),
        ["IFacebookService.IsLoggedIn"] = static _ => Services.Of<IFacebookService>().IsLoggedIn,
        ["RateAppConfig.Inst"] = static _ => RateAppConfig.Inst,
        ["RateAppConfig.Inst.CanSeeRateAppV2()"] = static _ => RateAppConfig.Inst!.CanSeeRateAppV2(),

        ["GoalDataDB.Inst.FeatureLevelRequirementMet()"] = static _ => GoalDataDB.Inst!.FeatureLevelRequirementMet(),
        ["EndOfWorldManager.Liveops_CanAccessEndOfWorld()"] = static _ => EndOfWorldManager.Liveops_CanAccessEndOfWorld(),
        ["IEndOfWorldManager.IsShowingMainView()"] = static _ => Services.Of<IEndOfWorldManager>().IsShowingMainView(),
        ["IEndOfWorldLeaderboardTeaserCheck.CanShowTeaser()"] = static _ => Services.Of<IEndOfWorldLeaderboardTeaserCheck>().CanShowTeaser(),
        ["DadideZevuzMainController.IS_DIPS_ELIGIBLE_TO_SHOW()"] = static _ => DadideZevuzMainController.IS_DIPS_ELIGIBLE_TO_SHOW(),
        ["MokuBarMainController.IS_DIPS_ELIGIBLE_TO_SHOW()"] = static _ => MokuBarMainController.IS_DIPS_ELIGIBLE_TO_SHOW(),

        ["ClubsCachedDataCenter.Inst"] = static _ => ClubsCachedDataCenter.Inst,
        ["ClubsCachedDataCenter.Inst.MyClub"] = static _ => ClubsCachedDataCenter.Inst.MyClub,
        ["ClubsCachedDataCenter.Inst.MyClubId"] = static _ => ClubsCachedDataCenter.Inst.MyClubId,
        ["ClubHudButtonController.Inst.CheckClubLevelLimit()"] = static _ => ClubHudButtonController.CheckClubLevelLimit(),
        ["ClubLeaguesFeatureConfig.Inst.isEnabled"] = static _ => ClubLeaguesFeatureConfig.Inst!.isEnabled,
    };
}
