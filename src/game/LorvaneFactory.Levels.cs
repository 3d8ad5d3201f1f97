/// <summary>The services of levels, kinds of games and dealing.</summary>
public partial class LorvaneFactory
{
    private static void AddLevelFactories(IServiceFactory factory)
    {
        factory.Add<ICardDealerFactory, CardDealerFactory>();
        factory.Add<IPlayfieldDataDB, PlayfieldDataDbWrapper>();
        factory.Add<IPlayfieldBaseEntryCost, PlayfieldBaseEntryCost>();
        factory.Add<ISolitaireLevelName, SolitaireLevelName>();
        factory.Add<IRandomLevelLoader, RandomLevelLoader>();
        factory.Add<ISolitaireFeatureAvailability, SolitaireFeatureAvailability>();
        factory.Add<ICurrentLevelOverrideConfiguration, CurrentLevelOverrideConfiguration>();
        factory.Add<IGameModesConfig, GameModesConfigWrapper>();
        factory.Add<IGameModeManager, GameModeManager>();
        factory.Add<IGameModeLevelResultsTracker, GameModeLevelResultsTracker>();
    }

    static partial void AddLevelDifficultyFactories(IServiceFactory factory)
    {
        factory.Add<ILevelDifficultyService, LevelDifficultyService>().With(static _ => new LorvaneLoggerWrapper());
        factory.Add<ISeasonalEventLevelDifficultyService, SeasonalEventLevelDifficultyService>()
            .With(static _ => new LorvaneLoggerWrapper());
    }

    static partial void AddPredeterminedGameFactories(IServiceFactory factory)
    {
        factory.Add<IPredeterminedGameAnalytics, PredeterminedGameAnalytics>();
        factory.Add<IPredeterminedGameConfigValidator, PredeterminedGameConfigValidator>();
        factory.Add<IPredeterminedGameSpecificLevelConfigAccess, PredeterminedGameSpecificLevelConfigAccess>();
        factory.Add<IPredeterminedGameSpecificLevelCalendarEntryConfigAccess, PredeterminedGameSpecificLevelCalendarEntryConfigAccess>();
        factory.Add<IPredeterminedGameLevelRideEntryConfigAccess, PredeterminedGameLevelRideEntryConfigAccess>();
        factory.Add<IPredeterminedGameLevelRideCalendarEntryConfigAccess, PredeterminedGameLevelRideCalendarEntryConfigAccess>();
        factory.Add<IPredeterminedGameDB, PredeterminedGameDbWrapper>();
        factory.Add<IPredeterminedGameLevelSettingFinder, PredeterminedGameLevelSettingFinder>();
        factory.Add<IPredeterminedGameWinRateController, PredeterminedGameWinRateController>()
            .With(static _ => PredeterminedGameSyncService.Inst);
    }
}
