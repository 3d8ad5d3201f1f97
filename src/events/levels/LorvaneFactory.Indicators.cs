public partial class LorvaneFactory
{
    /// <summary>
    /// Registers the pair behind the map's signs: the controller keeps and reuses signs, and calls
    /// the factory when none is free.
    /// </summary>
    private static partial void AddMapIndicatorFactories(IServiceFactory factory)
    {
        factory.Add<IMapNodeIndicatorFactory, MapNodeIndicatorFactory>();
        // MapNodeIndicatorsManager fetches this one when created and registers as its view; before
        // that, requests to show or hide do nothing.
        factory.Add<IMapNodeIndicatorsController, MapNodeIndicatorsController>();
    }

    /// <summary>What each feature marks, in the order in which signs take turns.</summary>
    private static partial void AddFeatureIndicatorFactories(IServiceFactory factory) => factory.AddFactory<IFeatureIndicatorManager>(static services => new FeatureIndicatorManager(
    [
        HuntIndicator(services), BingoIndicator(services), BingoV2Indicator(services), WhackAWinIndicator(services),
        new PowerStreakIndicatorLogic(PowerStreakEventSyncService.Inst, services.GetRequiredService<IEventLevelService>(),
            services.GetRequiredService<IPowerStreakProgressionController>(), services.GetRequiredService<ILorvaneApp>()),
        new TributesIndicatorLogic(ClubPerkTributeManager.Inst),
        new MultiplierEventIndicatorLogic(services.GetRequiredService<IMultiplierEventConfig>(), services.GetRequiredService<IEndOfWorldManager>(),
            services.GetRequiredService<ILorvaneApp>()),
        BoardIndicator(services), SequentialIndicator(services),
        new ChainedEventsIndicatorLogic(services.GetRequiredService<IChainedEventMapIndicatorController>()),
        new WheelV2IndicatorLogic(services.GetRequiredService<IWheelV2IndicatorController>()),
    ]));

    /// <summary>
    /// Built inside the factory's lambda, like the helpers below, so the services are looked up
    /// when the manager is made. The hunt is first in the list, and so its type comes first
    /// wherever it shows.
    /// </summary>
    private static ScavengerHuntIndicatorLogic HuntIndicator(IServiceDiscovery services) => new(GoalSyncNamespace.Inst,
        services.GetRequiredService<IQuestDisplaySnapshotManager>(), services.GetRequiredService<IEventLevelConfig>(),
        services.GetRequiredService<IEventLevelService>(), services.GetRequiredService<IGameModeManager>());

    /// <summary>
    /// Comes second, after the hunt. It gets IEventLevelService too, which answers for bingo
    /// islands by the reached level and not by marks.
    /// </summary>
    private static BingoIndicatorLogic BingoIndicator(IServiceDiscovery services) => new(services.GetRequiredService<IBingoEventManager>(),
        services.GetRequiredService<IEventLevelService>(), services.GetRequiredService<IBingoProgressionController>(), services.GetRequiredService<ILorvaneApp>());

    /// <summary>
    /// Takes the same kinds of services as BingoIndicator but the V2 manager and progression, so a
    /// change to one helper does not reach the other.
    /// </summary>
    private static BingoV2IndicatorLogic BingoV2Indicator(IServiceDiscovery services) => new(services.GetRequiredService<IBingoV2EventManager>(),
        services.GetRequiredService<IEventLevelService>(), services.GetRequiredService<IBingoV2ProgressionController>(), services.GetRequiredService<ILorvaneApp>());

    /// <summary>
    /// Makes the DozoduVez logic, whatever the method's name says; its place is fourth, ahead of
    /// the power streak.
    /// </summary>
    private static DozoduVezIndicatorLogic WhackAWinIndicator(IServiceDiscovery services) => new(DozodUVezEventSyncService.Inst,
        services.GetRequiredService<IEventLevelService>(), services.GetRequiredService<IDozodUVezProgressionController>(), services.GetRequiredService<ILorvaneApp>());

    /// <summary>
    /// Mixes services with the static ClubPerkTributeManager.Inst and GoalSyncNamespace.Inst, which
    /// are read once for each manager that is made.
    /// </summary>
    private static EndOfWorldLeaderboardIndicatorLogic BoardIndicator(IServiceDiscovery services) => new(
        services.GetRequiredService<ISolitaireFeatureAvailability>(), services.GetRequiredService<IEndOfWorldManager>(), services.GetRequiredService<ILorvaneApp>(),
        ClubPerkTributeManager.Inst, services.GetRequiredService<IGameModeManager>(), services.GetRequiredService<IEndOfWorldLeaderboardManager>(),
        services.GetRequiredService<IEventLevelService>(), GoalSyncNamespace.Inst);

    /// <summary>
    /// Ninth, after the leaderboard and before the chained events. Its place is set by the list
    /// above, and moving it there changes the order of FeatureIndicatorManager's answers.
    /// </summary>
    private static SequentialEventIndicatorLogic SequentialIndicator(IServiceDiscovery services) => new(services.GetRequiredService<ISolitaireFeatureAvailability>(),
        services.GetRequiredService<IEventHubFeatureConfig>(), services.GetRequiredService<IEndOfWorldManager>(), services.GetRequiredService<IEventLevelService>(),
        services.GetRequiredService<IQuestDisplaySnapshotManager>(), services.GetRequiredService<ILorvaneApp>(), services.GetRequiredService<IGameModeManager>());
}
