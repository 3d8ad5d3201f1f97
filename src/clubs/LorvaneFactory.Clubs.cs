public partial class LorvaneFactory
{
    /// <summary>
    /// Mixes two ways of registering. Add names a class and leaves its making to the container,
    /// while AddFactory gives a lambda where the object already lives behind a static Inst, must be
    /// shared with another registration, or needs arguments put together by hand.
    /// </summary>
    private static partial void AddClubServices(IServiceFactory factory)
    {
        factory.Add<ClubsNetwork>();
        factory.Add<ClubsOperationManager>();
        // Leads the interface to the registration of the class above. Adding the class again under
        // the interface would make a second, separate registration for the operation manager.
        factory.AddFactory<IClubsOperationManager>(static services => services.GetRequiredService<ClubsOperationManager>());
        factory.Add<IClubsCachedDataCenter, ClubsCachedDataCenterWrapper>();
        factory.Add<IClubsCfgWrapper, ClubsCfgWrapper>();
        factory.Add<IClubPerksCfgManager, ClubPerksCfgManagerWrapper>();
        factory.Add<IClubPerkOverrideHelper, ClubPerkOverrideHelper>();
        factory.Add<IClubPointsCalcuator, ClubPointsCalculator>();
        factory.Add<IClubPerkBenefitProvider, ClubPerkBenefitProvider>();
        factory.Add<IClubMVPTrackerService, ClubMVPTrackerService>();
        // Inst is read inside the lambda, when the factory runs, and not while the services are
        // being added. The container hands out the object that Inst gives and builds none itself.
        factory.AddFactory<IClubPerkTributeManager>(static _ => ClubPerkTributeManager.Inst);
        factory.Add<ClubsText>();
        factory.Add<IClubAnalytics, ClubAnalytics>();
        factory.Add<IClubGiftShopAnalytics, ClubGiftShopAnalytics>();
        factory.AddFactory<IGiftShopManager>(static _ => GiftShopManager.Inst);
        factory.Add<IInboxClubRecommendationCoolDown, InboxClubRecommendationCoolDown>();
        factory.Add<IClubRecommendationFlow, ClubRecommendationFlow>();
        factory.Add<IClubRecommendationAnalytics, ClubRecommendationAnalytics>();
        factory.Add<IClubIconData, ClubIconDataWrapper>();
        factory.AddFactory<ICQV2Manager>(static _ => CQV2Manager.Inst);
        // The network comes from the container, but the logger is made on the spot for this model.
        factory.AddFactory<ClubLeaguesSeasonStatusModel>(static services => new ClubLeaguesSeasonStatusModel(services.GetRequiredService<IIntegratedNetwork>(), new LorvaneLoggerWrapper()));
        // Needs the season model registered above and the ChatManager that AddClubChatFactories
        // registers. GetRequiredService throws if either is missing, so removing one of them
        // breaks this factory only when the monitor is asked for.
        factory.AddFactory<ClubLeaguesLocalChatMonitor>(static services => new ClubLeaguesLocalChatMonitor(services.GetRequiredService<ClubLeaguesSeasonStatusModel>(), services.GetRequiredService<ChatManager>()));
    }

    private static partial void AddClubLapsedPlayerRemovalFactories(IServiceFactory factory) => factory.Add<IClubLpr_CfgDb_Wrapper, ClubLpr_CfgDb_Wrapper>();

    private static partial void AddClubFtueFactories(IServiceFactory factory) => factory.Add<IClubFtueManager, ClubFtueManager>();

    /// <summary>
    /// The gift shop is spread over three methods: its configuration and controller are here, its
    /// manager and analytics in AddClubServices, and the configuration of the thanks popup in the
    /// method below.
    /// </summary>
    private static partial void AddClubMainScreenUIFactories(IServiceFactory factory)
    {
        factory.Add<IClubMainScreenService, ClubMainScreenService>();
        factory.Add<IClubMainScreenTimeOfDayController, ClubMainScreenTimeOfDayController>();
        factory.Add<IClubMainScreenEntranceFlow, ClubMainScreenEntranceFlow>();
        factory.Add<IClubPerksController, ClubPerksController>();
        factory.Add<IClubMainScreenController, ClubMainScreenController>();
        factory.Add<IGiftShopDBCfgWrapper, GiftShopDBCfgWrapper>();
        factory.Add<IClubGiftShopController, ClubGiftShopController>();
    }

    /// <summary>
    /// Registers the configuration wrapper for the popup, not a popup service as the name suggests.
    /// </summary>
    private static partial void AddClubGiftShopPurchaseThanksPopupService(IServiceFactory factory) =>
        factory.Add<IClubGiftShopPurchasePopupConfigWrapper, ClubGiftShopPurchasePopupConfigWrapper>();
}
