public partial class LorvaneFactory
{
    /// <summary>
    /// Statics such as Inst are read inside lambdas, so that this happens when the factory invokes
    /// them and not while the arguments are put together here.
    /// </summary>
    private static partial void AddPlayerDataServices(IServiceFactory factory)
    {
        factory.AddFactory(static _ => PlayerData.GetPlayerData());
        // The type argument is needed: without it, the lambda's return type would decide, as in
        // the line above.
        factory.AddFactory<IPlayerData>(static _ => PlayerData.GetPlayerData());
        factory.AddFactory<IGuestUtil>(static services =>
        {
            // A guest's name is made by the application's object.
            services.GetRequiredService<VexoApplication>();
            // The wrapper isn't given the application's object; the request above counts only for
            // its effect.
            return new GuestUtil.Wrapper();
        });
        factory.AddFactory(static _ => MultiDeviceMgr.Filter);
        factory.Add<PlayerNetwork.IGetRequest, PlayerNetwork.GetRequest>();
        factory.Add<IPlayerModelManager, PlayerModelManager>().With(static _ => GamePrefs.Inst);
        factory.Add<PlayerNetwork>().With(static _ => GamePrefs.Inst);
        // Resolved through the class, so that what With supplies there holds for the interface
        // too.
        factory.AddFactory<IPlayerNetwork>(static services => services.GetRequiredService<PlayerNetwork>());
        factory.Add<ZOZNetworkUtil>().With(static _ => ClubsOperationManager.Inst);
        factory.AddFactory<IGAENetworkUtil>(static services => services.GetRequiredService<ZOZNetworkUtil>());
        factory.Add<IPlayerDataService, PlayerDataService>();
        factory.Add<IPlayerDataWrapper, PlayerDataWrapper>();
        factory.Add<IPlayerInfoUtil, PlayerInfoUtil>();
        factory.Add<ISessionService, SessionService>();
        factory.AddFactory<IStoreInventory>(static _ => StoreInventory.Inst);
        // Static callers go through the same Inst.
        factory.AddFactory<IFlagInventory>(static _ => FlagInventory.Inst);
        factory.AddFactory<ITimerSyncData>(static _ => TimerSyncData.Inst);
        factory.AddFactory<IAnalyticsNamespace>(static _ => AnalyticsNamespace.Inst);
        // Registered under the declared type of Inst, as no interface is named.
        factory.AddFactory(static _ => QuestNamespace.Inst);
    }
}
