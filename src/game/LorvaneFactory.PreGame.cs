/// <summary>The services of the screen before a level, and of the help that a game sells.</summary>
public partial class LorvaneFactory
{
    private static void AddPreGameFactories(IServiceFactory factory)
    {
        factory.AddFactory<IPreGameController>(static _ => new PreGameControllerWrapper());
        factory.AddFactory<ILorvaneLevelEntryResourceCheck>(static services => new LorvaneLevelEntryResourceCheck(
            services.GetRequiredService<ILorvaneApp>(), services.GetRequiredService<ITimerSyncData>(), services.GetRequiredService<IStoreInventory>(),
            services.GetRequiredService<IBetUpService>()));
        factory.AddFactory<IStoreInventoryUIUpdater>(static services => new StoreInventoryUIUpdater(services.GetRequiredService<IGameStateMachine>()));
        factory.AddFactory<ISolitaireFeatureCounter>(static _ => new SolitaireFeatureCounter());
        factory.AddFactory<ICostService>(static _ => new CostService());
        AddUndoFactories(factory);
        AddMoreCardsFactories(factory);
    }

    private static void AddUndoFactories(IServiceFactory factory)
    {
        factory.AddFactory<IUndoAction>(static _ => new UndoAction());
        factory.AddFactory<IUndoCost>(static services => new UndoCost(services.GetRequiredService<ILorvaneApp>(),
            services.GetRequiredService<ISolitaireFeatureCounter>(), services.GetRequiredService<IStoreInventory>(),
            services.GetService<ILevelAutoTunerLocalCache>()));
        factory.AddFactory<IUndoUseCheck>(static services => new UndoUseCheck(services.GetRequiredService<IUndoCost>(),
            services.GetRequiredService<ILorvaneApp>(), services.GetRequiredService<IStoreInventory>()));
        factory.AddFactory<IUndoFeature>(static services => new UndoFeature(services.GetRequiredService<IUndoAction>(),
            services.GetRequiredService<IUndoCost>(), services.GetRequiredService<IUndoUseCheck>()));
    }

    private static void AddMoreCardsFactories(IServiceFactory factory)
    {
        factory.AddFactory<IMoreCards_CfgDB_Wrapper>(static _ => new MoreCards_CfgDB_Wrapper());
        factory.AddFactory<IMoreCardsAnalytics>(static services => new MoreCardsAnalytics(services.GetRequiredService<ILorvaneAnalyticsV2Service>()));
        factory.AddFactory<IMoreCardsService>(static services => new MoreCardsService(
            services.GetRequiredService<IMoreCards_CfgDB_Wrapper>(), services.GetRequiredService<IBarrierService>()));
        factory.AddFactory<IMoreCardsCost>(static services => new MoreCardsCost(services.GetRequiredService<ILorvaneApp>(),
            services.GetRequiredService<ISolitaireFeatureCounter>(), services.GetRequiredService<IStoreInventory>(),
            services.GetService<ILevelAutoTunerLocalCache>(), services.GetRequiredService<IBenefitManager>(), services.GetRequiredService<ICostService>(),
            services.GetRequiredService<IBetUpService>()));
        factory.AddFactory<IMoreCardsUseCheck>(static services => new MoreCardsUseCheck(services.GetRequiredService<IMoreCardsCost>(),
            services.GetRequiredService<ILorvaneApp>(), services.GetRequiredService<IStoreInventory>(), services.GetRequiredService<IUndoAction>()));
        factory.AddFactory<IMoreCardsFeature>(static services => new MoreCardsFeature(services.GetRequiredService<ILorvaneApp>(),
            services.GetRequiredService<IMoreCardsAnalytics>(), services.GetRequiredService<IMoreCardsCost>(),
            services.GetRequiredService<ISolitaireFeatureCounter>(), services.GetRequiredService<IMoreCardsService>()));
    }
}
