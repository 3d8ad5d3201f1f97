/// <summary>Services around levels, cards and the HUD of a game.</summary>
public partial class LorvaneFactory
{
    static partial void AddCardFactories(IServiceFactory factory) =>
        factory.Add<ICardGraphicsSideloadingController, CardGraphicsSideloadingController>()
            .With<Func<CardGlobals>>(static _ => static () => LorvaneGlobals.Inst!.cardGlobals!).With(static _ => new ActivityIndicatorHelper());

    static partial void AddLevelDifficultyFactories(IServiceFactory factory)
    {
        factory.Add<ILevelDifficultyService, LevelDifficultyService>().With(static _ => new LorvaneLoggerWrapper());
        factory.Add<ISeasonalEventLevelDifficultyService, SeasonalEventLevelDifficultyService>()
            .With(static _ => new LorvaneLoggerWrapper());
    }

    static partial void AddBoomerangMechanicFactories(IServiceFactory factory) => factory.Add<BoomerangCardCtrl>();

    static partial void AddInGameProgressCounterFactories(IServiceFactory factory) =>
        factory.Add<IHudBottomViewController, HudBottomViewController>();

    static partial void AddLevelAutoTunerFactories(IServiceFactory factory)
    {
        factory.Add<ILevelAutoTunerFeatureConfig, LevelAutoTunerFeatureConfigWrapper>();
        factory.Add<ILevelAutoTunerNetwork, LevelAutoTunerNetwork>();
        factory.Add<ILevelAutoTunerLocalCache, LevelAutoTunerLocalCache>();
        factory.Add<ILevelAutoTunerService, LevelAutoTunerService>();
        factory.Add<ILevelAutoTunerGameResultsReporter, LevelAutoTunerGameResultsReporter>();
        factory.Add<ILevelAutoTunerAnalytics, LevelAutoTunerAnalytics>();
    }

    static partial void AddGoldStarsHUDFactories(IServiceFactory factory)
    {
        factory.Add<GoldStarHUDController>();
        factory.Add<ISpeedStarController, SpeedStarController>();
        factory.Add<ICompletionStarController, CompletionStarController>();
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
