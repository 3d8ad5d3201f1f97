public partial class LorvaneFactory
{
    private static partial void AddAnnouncementServices(IServiceFactory factory)
    {
        factory.Add<IDipsManager, DipsManager>();
        factory.Add<IDIPSCfg, DIPSCfgWrapper>();
        factory.Add<IDipsMultipleOffersHelper, DipsMultipleOffersHelper>();
        // The rule list is built inside the lambda, from the services handed to it, and not as a
        // step of this method. The check gets the finished list and asks it from top to bottom.
        factory.AddFactory<IDipsEligibilityCheck>(static services => new DipsEligibilityCheck(CampaignRules(services)));
        // Registered by type because this rule holds state: RegisterMultipleOffers_MainController
        // gives it a controller. CampaignRules must fetch it from the services, not make a new
        // one, or the check would ask a rule that never heard of the controller.
        factory.AddFactory(static _ => new DurationOfferDipsEligibilityRule(new DIPSCampaignPlayerDataWrapper()));
        factory.AddFactory(static _ => new CustomCodeDipsEligibilityRule());
        factory.Add<IDipsCampaignDataService, DipsCampaignDataService>().With(static _ => new DIPSCampaignPlayerDataWrapper());
        factory.Add<IAnnouncementCfgCollection, AnnouncementCfgCollectionWrapper>();
        factory.Add<IMultiArmBanditNetworkService, MultiArmBanditNetworkService>();
        factory.Add<IMultiArmBanditService, MultiArmBanditService>();
    }

    /// <summary>In this order: the first rule that doesn't pass decides, so what is cheap comes first.</summary>
    private static IReadOnlyList<IDipsEligibilityRule> CampaignRules(IServiceDiscovery services)
    {
        var (campaigns, playerData, app) = (services.GetRequiredService<IDIPSCfg>(), services.GetRequiredService<IPlayerData>(), services.GetRequiredService<ILorvaneApp>());
        var clubs = services.GetRequiredService<IClubsOperationManager>();
        var announcements = new AnnouncementCfgCollectionWrapper();
        // One player data wrapper serves all the repetition rules below, alone and by group. The
        // duration offer rule has a wrapper of its own from its registration.
        var (met, groups) = (new DIPSCampaignPlayerDataWrapper(), new DIPSGroupCampaignCfgWrapper());
        // Order also settles which answer comes out. If the cooldown rule says
        // EligibleForCooldownActive, that isn't Eligible, so the caps, group and picture rules
        // after it aren't asked. The picture rule can push a download, so it stands behind the
        // rules on dates, player and repetition: a campaign that fails those fetches nothing.
        return
        [
            new ActiveCampaignEligibilityRule(campaigns),
            new CustomCampaignEligibilityRule(),
            new ValidDatesDipsEligibilityRule(services.GetRequiredService<ITimeUtils>(), services.GetRequiredService<ICurrentTimeService>()),
            services.GetRequiredService<CustomCodeDipsEligibilityRule>(),
            new DipsFilterEligibilityRule(new DipsFilter(campaigns, playerData, app)),
            services.GetRequiredService<DurationOfferDipsEligibilityRule>(),
            new ValidCoinsDipsEligibilityRule(playerData),
            new ValidLevelDipsEligibilityRule(app),
            new ValidSegmentDipsEligibilityRule(Services.Of<ISegmentDB>()),
            new VolcanoStateDipsEligibilityRule(clubs),
            new PerksRequiredDipsEligibilityRule(clubs),
            new CampaignCooldownDipsEligibilityRule(met),
            new MaxActivationsDipsEligibilityRule(met),
            new DailyActivationCapDipsEligibilityRule(met),
            new MaxButtonClickDipsEligibilityRule(met),
            new GroupCooldownDipsEligibilityRule(groups, met),
            new GroupLifetimeImpressionDipsEligibilityRule(groups, met),
            new GroupDailyImpressionDipsEligibilityRule(groups, met),
            new AnnouncementImageDownloadedDipsEligibilityRule(announcements, new AnnouncementPreloaderWrapper()),
            new AnnouncementIntroEventDipsEligibilityRule(announcements, services.GetRequiredService<IEventHubFeatureConfig>(),
                Services.Of<IEventHubCardCreatorForIntroEvent>()),
            new LapsedPayingDaysEligibilityRule(LorvaneIAPSyncNamespace.Inst),
        ];
    }
}
