public partial class LorvaneFactory
{
    static partial void AddMapIndicatorFactories(IServiceFactory factory)
    {
        factory.Add<IMapNodeIndicatorFactory, MapNodeIndicatorFactory>();
        factory.Add<IMapNodeIndicatorsController, MapNodeIndicatorsController>();
    }

    /// <summary>Each feature adds what it marks, in the order of <see cref="FeatureIndicatorType"/>.</summary>
    static partial void AddFeatureIndicatorFactories(IServiceFactory factory) => factory.AddFactory<IFeatureIndicatorManager>(static services =>
    {
        var (goals, levels, app) = (GoalSyncNamespace.Inst, services.GetRequiredService<IEventLevelService>(), services.GetRequiredService<ILorvaneApp>());
        return new FeatureIndicatorManager(
        [
            new ScavengerHuntIndicatorLogic(goals, services.GetRequiredService<IQuestDisplaySnapshotManager>(), services.GetRequiredService<IEventLevelConfig>(), levels,
                services.GetRequiredService<IGameModeManager>()),
            new BingoIndicatorLogic(services.GetRequiredService<IBingoEventManager>(), levels, services.GetRequiredService<IBingoProgressionController>(), app),
            new BingoV2IndicatorLogic(services.GetRequiredService<IBingoV2EventManager>(), levels, services.GetRequiredService<IBingoV2ProgressionController>(), app),
            new DozoduVezIndicatorLogic(DozodUVezEventSyncService.Inst, levels, services.GetRequiredService<IDozodUVezProgressionController>(), app),
            new MultiplierEventIndicatorLogic(services.GetRequiredService<IMultiplierEventConfig>(), services.GetRequiredService<IEndOfWorldManager>(), app),
            new SequentialEventIndicatorLogic(services.GetRequiredService<ISolitaireFeatureAvailability>(), services.GetRequiredService<IEventHubFeatureConfig>(),
                services.GetRequiredService<IEndOfWorldManager>(), levels, services.GetRequiredService<IQuestDisplaySnapshotManager>(), app,
                services.GetRequiredService<IGameModeManager>()),
            new WheelV2IndicatorLogic(services.GetRequiredService<IWheelV2IndicatorController>()),
        ]);
    });
}
