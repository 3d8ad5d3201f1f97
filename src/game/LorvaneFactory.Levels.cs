/// <summary>The services of levels, kinds of games and dealing.</summary>
public partial class LorvaneFactory
{
    private static void AddLevelFactories(IServiceFactory factory)
    {
        factory.AddFactory<ICardDealerFactory>(static _ => new CardDealerFactory());
        factory.AddFactory<IPlayfieldDataDB>(static _ => new PlayfieldDataDbWrapper());
        factory.AddFactory<IPlayfieldBaseEntryCost>(static services => new PlayfieldBaseEntryCost(
            services.GetRequiredService<ICurrentLevelOverrideConfiguration>(), services.GetRequiredService<ISeasonalEventConfig>(),
            services.GetRequiredService<IVidoruvurevEventDataProvider>()));
        factory.AddFactory<ISolitaireLevelName>(static services => new SolitaireLevelName(services.GetRequiredService<ITextWrapper>(),
            services.GetRequiredService<ICurrentLevelOverrideConfiguration>(), services.GetRequiredService<ISeasonalEventConfig>(),
            services.GetRequiredService<ISeasonalEventProgress>(), services.GetRequiredService<IClubSeasonalEventManager>(),
            services.GetRequiredService<ILorvaneApp>()));
        factory.AddFactory<IRandomLevelLoader>(static services => new RandomLevelLoader(services.GetRequiredService<ILorvaneApp>(),
            services.GetRequiredService<IPreGameController>(), services.GetRequiredService<ILevelDifficultyService>(),
            services.GetRequiredService<IGameModeManager>(), services.GetRequiredService<ICustomLogger>()));
        factory.AddFactory<ISolitaireFeatureAvailability>(static services =>
            new SolitaireFeatureAvailability(services.GetRequiredService<ICurrentLevelOverrideConfiguration>()));
        factory.AddFactory<ICurrentLevelOverrideConfiguration>(static _ => new CurrentLevelOverrideConfiguration());
        factory.AddFactory<IGameModesConfig>(static _ => new GameModesConfigWrapper());
        factory.AddFactory<IGameModeManager>(static services => new GameModeManager(services.GetRequiredService<IGameModesConfig>(),
            services.GetRequiredService<ICurrentLevelOverrideConfiguration>()));
        factory.AddFactory<IGameModeLevelResultsTracker>(static _ => new GameModeLevelResultsTracker());
    }

    static partial void AddLevelDifficultyFactories(IServiceFactory factory)
    {
        factory.AddFactory<ILevelDifficultyService>(static _ => new LevelDifficultyService(new LorvaneLoggerWrapper()));
        factory.AddFactory<ISeasonalEventLevelDifficultyService>(static services => new SeasonalEventLevelDifficultyService(
            new LorvaneLoggerWrapper(), services.GetRequiredService<ISeasonalEventConfig>()));
    }

    static partial void AddPredeterminedGameFactories(IServiceFactory factory)
    {
        factory.AddFactory<IPredeterminedGameAnalytics>(static services =>
            new PredeterminedGameAnalytics(services.GetRequiredService<ILorvaneAnalyticsV2Service>()));
        factory.AddFactory<IPredeterminedGameConfigValidator>(static services =>
            new PredeterminedGameConfigValidator(services.GetRequiredService<ICustomLogger>()));
        factory.AddFactory<IPredeterminedGameSpecificLevelConfigAccess>(static services => new PredeterminedGameSpecificLevelConfigAccess(
            services.GetRequiredService<ICustomLogger>(), services.GetRequiredService<IPredeterminedGameConfigValidator>()));
        factory.AddFactory<IPredeterminedGameSpecificLevelCalendarEntryConfigAccess>(static services =>
            new PredeterminedGameSpecificLevelCalendarEntryConfigAccess(services.GetRequiredService<IPredeterminedGameConfigValidator>(),
                services.GetRequiredService<IPredeterminedGameSpecificLevelConfigAccess>()));
        factory.AddFactory<IPredeterminedGameLevelRideEntryConfigAccess>(static services => new PredeterminedGameLevelRideEntryConfigAccess(
            services.GetRequiredService<ICustomLogger>(), services.GetRequiredService<IPredeterminedGameConfigValidator>()));
        factory.AddFactory<IPredeterminedGameLevelRideCalendarEntryConfigAccess>(static services =>
            new PredeterminedGameLevelRideCalendarEntryConfigAccess(services.GetRequiredService<ICustomLogger>(),
                services.GetRequiredService<IPredeterminedGameConfigValidator>(), services.GetRequiredService<IPredeterminedGameLevelRideEntryConfigAccess>()));
        factory.AddFactory<IPredeterminedGameDB>(static services => new PredeterminedGameDbWrapper(
            services.GetRequiredService<IPredeterminedGameSpecificLevelCalendarEntryConfigAccess>(),
            services.GetRequiredService<IPredeterminedGameSpecificLevelConfigAccess>()));
        factory.AddFactory<IPredeterminedGameLevelSettingFinder>(static services =>
            new PredeterminedGameLevelSettingFinder(services.GetRequiredService<IPredeterminedGameDB>()));
        factory.AddFactory<IPredeterminedGameWinRateController>(static services => new PredeterminedGameWinRateController(
            PredeterminedGameSyncService.Inst, services.GetRequiredService<IPredeterminedGameDB>(),
            services.GetRequiredService<IPredeterminedGameLevelSettingFinder>(), services.GetRequiredService<ICurrentTimeService>(),
            services.GetRequiredService<ILorvaneApp>()));
    }
}
