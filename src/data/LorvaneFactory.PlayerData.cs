public partial class LorvaneFactory
{
    static partial void AddPlayerDataServices(IServiceFactory factory)
    {
        factory.AddFactory(static _ => PlayerData.GetPlayerData());
        factory.AddFactory<IPlayerData>(static _ => PlayerData.GetPlayerData());
        factory.AddFactory(static _ => new PlayerNetwork());
        factory.AddFactory<IPlayerNetwork>(static services => services.GetRequiredService<PlayerNetwork>());
        factory.AddFactory(static _ => new ZOZNetworkUtil());
        factory.AddFactory<IGAENetworkUtil>(static services => services.GetRequiredService<ZOZNetworkUtil>());
        factory.AddFactory<IPlayerDataService>(static _ => new PlayerDataService());
        factory.AddFactory<IPlayerDataWrapper>(static _ => new PlayerDataWrapper());
        factory.AddFactory<IPlayerInfoUtil>(static _ => new PlayerInfoUtil());
        factory.AddFactory<ISessionService>(static _ => new SessionService());
        factory.AddFactory<IStoreInventory>(static _ => StoreInventory.Inst);
        factory.AddFactory<IFlagInventory>(static _ => FlagInventory.Inst);
        factory.AddFactory<ITimerSyncData>(static _ => TimerSyncData.Inst);
        factory.AddFactory<IAnalyticsNamespace>(static _ => AnalyticsNamespace.Inst);
        factory.AddFactory(static _ => QuestNamespace.Inst);
    }
}
