public partial class LorvaneFactory
{
    private static partial void AddEventHubFactories(IServiceFactory factory)
    {
        factory.Add<ISequentialEventConfigValidator, SequentialEventConfigValidator>();
        factory.Add<IPowerStreakEventConfigValidator, PowerStreakEventConfigValidator>();
        factory.Add<IUrlToUIImageService, UrlToUIImageService>();
        factory.Add<IEventHubImageDownloader, EventHubImageDownloader>();
        factory.Add<IScavengerHuntV2ImageService, ScavengerHuntV2ImageService>().With<IGoalSyncNamespace>(static _ => GoalSyncNamespace.Inst);
        factory.Add<IEventHubTicker, EventHubTicker>();
        factory.Add<IQuestDisplaySnapshotManager, QuestDisplaySnapshotManager>();
        factory.Add<IStarBonusBashProgressScreenMessenger, StarBonusBashProgressScreenMessenger>();
        factory.Add<IEventHubCardSorter, EventHubCardSorter>();
        factory.AddFactory<IEventHubCardCreatorForIntroEvent>(static services => new EventHubCardCreatorForIntroEvent(CardSources(services)));
        factory.AddFactory<IEventHubCardCreator>(static services => new MasterEventHubCardCreator(new EventHubCardCreator(CardSources(services)),
            services.GetRequiredService<IEventHubCardCreatorForIntroEvent>(), LorvaneOnboardingConfig.Inst!));
        factory.Add<IEventHubMainController, EventHubMainController>()
            .With<IFlagInventory>(static _ => FlagInventory.Inst).With<ILorvaneOnboardingConfig>(static _ => LorvaneOnboardingConfig.Inst!);
        factory.Add<IEventHubProgressController, EventHubProgressController>()
            .With<IGoalSyncNamespace>(static _ => GoalSyncNamespace.Inst).With<ILorvaneOnboardingConfig>(static _ => LorvaneOnboardingConfig.Inst!);
        factory.Add<IInGameEventInfoController, InGameEventInfoController>().With<ILorvaneOnboardingConfig>(static _ => LorvaneOnboardingConfig.Inst!);
        factory.Add<IEventHubFeatureConfig, EventHubFeatureConfigWrapper>();
        factory.Add<IEventHubMessenger, EventHubMessenger>();
        factory.Add<IEventHubAnalytics, EventHubAnalytics>();
        factory.AddFactory<IProgressionRide>(static services =>
            new ProgressionRide(new EventHubRide(services.GetRequiredService<IEventHubFeatureConfig>()), new ManagerBasedProgressionRide()));
        factory.Add<IEventHubHudButtonController, EventHubHudButtonController>().With(static services => new EventHubHudButtonNotificationController(
            services.GetRequiredService<IBadgeNotificationTracker>(), services.GetRequiredService<IQuestDisplaySnapshotManager>(),
            services.GetRequiredService<IEventHubFeatureConfig>(), GoalSyncNamespace.Inst));
        factory.Add<IEventHubIconManager, EventHubIconManager>().With<IPregameEventIconCfgDb>(static _ => PregameEventIconCfgDb.Inst);
        AddMultiplierEventFactories(factory);
        AddWhackAWinFactories(factory);
    }

    private static void AddMultiplierEventFactories(IServiceFactory factory)
    {
        factory.Add<IMultiplierEventEndOfMainProgressLevelSelectorService, MultiplierEventEndOfMainProgressLevelSelectorService>();
        factory.Add<IMultiplierEventConfig, MultiplierEventConfigWrapper>();
    }

    private static EventHubCardSources CardSources(IServiceDiscovery services)
    {
        var config = services.GetRequiredService<IEventHubFeatureConfig>();
        return new EventHubCardSources(new IslandCardShowCheck(services.GetRequiredService<IProgressionRide>(), config),
            services.GetRequiredService<IQuestDisplaySnapshotManager>(), config, services.GetRequiredService<IMultiplierEventConfig>(),
            services.GetRequiredService<IZuvsTreasure>(), new StarRewardsConfigWrapper(), StarBonusStatsSyncData.Inst, GoalSyncNamespace.Inst,
            services.GetRequiredService<IGameStateMachine>(), new LorvaneLoadPlayfieldProxy(), services.GetRequiredService<ILorvaneApp>(),
            DozodUVezEventSyncService.Inst, services.GetRequiredService<IEndOfWorldLeaderboardManager>(),
            services.GetRequiredService<IEndOfWorldLeaderboardTeaserCheck>(), BingoSyncDataService.Inst, BingoV2SyncDataService.Inst,
            PowerStreakEventSyncService.Inst, ChainedEventsSyncService.Inst);
    }
}
