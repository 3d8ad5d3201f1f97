/// <summary>Services around levels, cards and the HUD of a game.</summary>
public partial class LorvaneFactory
{
    /// <summary>
    /// The outer lambda supplies another lambda, not the card globals themselves, so LorvaneGlobals
    /// is read at each call of that inner function and a later change of cardGlobals is seen. The
    /// exclamation marks only quiet the compiler: a call made while LorvaneGlobals.Inst is null
    /// throws, and a null cardGlobals is passed on as null.
    /// </summary>
    private static partial void AddCardFactories(IServiceFactory factory) =>
        factory.Add<ICardGraphicsSideloadingController, CardGraphicsSideloadingController>()
            .With<Func<CardGlobals>>(static _ => static () => LorvaneGlobals.Inst!.cardGlobals!).With(static _ => new ActivityIndicatorHelper());

    private static partial void AddLevelDifficultyFactories(IServiceFactory factory)
    {
        factory.Add<ILevelDifficultyService, LevelDifficultyService>().With(static _ => new LorvaneLoggerWrapper());
        factory.Add<ISeasonalEventLevelDifficultyService, SeasonalEventLevelDifficultyService>()
            .With(static _ => new LorvaneLoggerWrapper());
    }

    /// <summary>
    /// Registered by class alone, so consumers must ask for BoomerangCardCtrl itself, while the
    /// kangaroo card manager is reached through its interface.
    /// </summary>
    private static partial void AddBoomerangMechanicFactories(IServiceFactory factory) => factory.Add<BoomerangCardCtrl>();

    private static partial void AddKangarooCardFactories(IServiceFactory factory) => factory.Add<IKangarooCardManager, KangarooCardManager>();

    /// <summary>
    /// The progress counter manager draws on services registered here, such as the eligibility
    /// check and the HUD bottom controller, and on others that this method leaves to its caller's
    /// setup, such as IGameModeManager from AddSolitaireGameplayFactories. Both groups must be
    /// known before the manager is resolved.
    /// </summary>
    private static partial void AddInGameProgressCounterFactories(IServiceFactory factory)
    {
        factory.Add<IHudBottomViewController, HudBottomViewController>();
        factory.Add<IInGameProgressCounterGoalEligibleCheck, InGameProgressCounterGoalEligibleCheck>().With(static _ => new LorvaneAppProxy());
        factory.Add<IInGameProgressCounterScavengerHuntSource, InGameProgressCounterScavengerHuntSource>()
            .With(static _ => GoalSyncNamespace.Inst).With(static _ => new LorvaneAppProxy());
        // The manager gets its sources as one list, in the order event, basic goal, scavenger
        // hunt, club season. The scavenger hunt source comes from its registration above, and the
        // other three are constructed on the spot with their arguments. A new source has to be
        // added to this list, since registering it alone does not bring it to the manager.
        factory.AddFactory<IInGameProgressCounterManager>(static services => new InGameProgressCounterManager(services.GetRequiredService<IEventHubFeatureConfig>(),
            [
                new InGameProgressCounterEventSource(services.GetRequiredService<IProgressionRide>(), services.GetRequiredService<IInGameProgressCounterGoalEligibleCheck>()),
                new InGameProgressCounterBasicGoalSource(services.GetRequiredService<IGameModeManager>(), GoalSyncNamespace.Inst,
                    services.GetRequiredService<IInGameProgressCounterGoalEligibleCheck>()),
                services.GetRequiredService<IInGameProgressCounterScavengerHuntSource>(),
                new InGameProgressCounterClubSeasonalEventSource(new LorvaneAppProxy()),
            ], services.GetRequiredService<IHudBottomViewController>(), services.GetRequiredService<IBingoEventManager>(), services.GetRequiredService<IBingoV2EventManager>()));
        factory.Add<IInGameProgressCounterController, InGameProgressCounterController>().With(static _ => new LorvaneAppProxy());
        factory.Add<IClubTributeHiddenReward, ClubTributeHiddenReward>();
        factory.Add<IScavengerHuntV2CreateFxController, ScavengerHuntV2CreateFxController>();
        factory.Add<IScavengerHuntV2HiddenReward, ScavengerHuntV2HiddenReward>().With(static _ => GoalSyncNamespace.Inst);
        factory.Add<IHiddenRewardManager, HiddenRewardManager>();
        factory.Add<IAvailableHiddenRewardTypes, AvailableHiddenRewardTypes>();
    }

    private static partial void AddLevelAutoTunerFactories(IServiceFactory factory)
    {
        factory.Add<ILevelAutoTunerFeatureConfig, LevelAutoTunerFeatureConfigWrapper>();
        factory.Add<ILevelAutoTunerNetwork, LevelAutoTunerNetwork>();
        // LevelAutoTunerService and the results reporter write tunings into this cache, and the
        // reporter and the analytics read them from it. They work together only through one shared
        // instance: with a cache each, the analytics would find no tuning and send nothing.
        factory.Add<ILevelAutoTunerLocalCache, LevelAutoTunerLocalCache>();
        factory.Add<ILevelAutoTunerService, LevelAutoTunerService>();
        factory.Add<ILevelAutoTunerGameResultsReporter, LevelAutoTunerGameResultsReporter>();
        factory.Add<ILevelAutoTunerAnalytics, LevelAutoTunerAnalytics>();
    }

    private static partial void AddGoldStarsHUDFactories(IServiceFactory factory)
    {
        factory.Add<GoldStarHUDController>();
        factory.Add<ISpeedStarController, SpeedStarController>();
        factory.Add<ICompletionStarController, CompletionStarController>();
    }

    private static partial void AddPredeterminedGameFactories(IServiceFactory factory)
    {
        factory.Add<IPredeterminedGameAnalytics, PredeterminedGameAnalytics>();
        factory.Add<IPredeterminedGameConfigValidator, PredeterminedGameConfigValidator>();
        factory.Add<IPredeterminedGameSpecificLevelConfigAccess, PredeterminedGameSpecificLevelConfigAccess>();
        factory.Add<IPredeterminedGameSpecificLevelCalendarEntryConfigAccess, PredeterminedGameSpecificLevelCalendarEntryConfigAccess>();
        factory.Add<IPredeterminedGameLevelRideEntryConfigAccess, PredeterminedGameLevelRideEntryConfigAccess>();
        factory.Add<IPredeterminedGameLevelRideCalendarEntryConfigAccess, PredeterminedGameLevelRideCalendarEntryConfigAccess>();
        factory.Add<IPredeterminedGameDB, PredeterminedGameDbWrapper>();
        factory.Add<IPredeterminedGameLevelSettingFinder, PredeterminedGameLevelSettingFinder>();
        // The sync service comes from its static accessor and not from the container, so
        // registering a different one would not change what this controller receives.
        factory.Add<IPredeterminedGameWinRateController, PredeterminedGameWinRateController>()
            .With(static _ => PredeterminedGameSyncService.Inst);
    }
}
