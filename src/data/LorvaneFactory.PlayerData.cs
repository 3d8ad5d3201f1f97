public partial class LorvaneFactory
{
    static partial void AddPlayerDataServices(IServiceFactory factory)
    {
        factory.AddFactory(static _ => PlayerData.GetPlayerData());
        factory.AddFactory<IPlayerData>(static _ => PlayerData.GetPlayerData());
        factory.AddFactory<IGuestUtil>(static services =>
        {
            // A guest's name is made by the application's object.
            services.GetRequiredService<VexoApplication>();
            return new GuestUtil.Wrapper();
        });
        factory.AddFactory(static _ => MultiDeviceMgr.Filter);
        factory.AddFactory<PlayerNetwork.IGetRequest>(static services => new PlayerNetwork.GetRequest(services.GetRequiredService<IIntegratedNetwork>(),
            services.GetRequiredService<INativeInterface>(), services.GetRequiredService<IVexoAppInfo>(), services.GetRequiredService<ICurrentTimeService>(),
            services.GetRequiredService<IPermanentStorage>(), services.GetRequiredService<IPrivacyFlowStatus>()));
        factory.AddFactory<IPlayerModelManager>(static services => new PlayerModelManager(services.GetRequiredService<IFacebookService>(),
            services.GetRequiredService<IVexoAppInfo>(), services.GetRequiredService<ILorvaneAnalyticsV2Service>(), GamePrefs.Inst,
            services.GetRequiredService<ILeaderboardV2Manager>(), services.GetRequiredService<IGuestUtil>(),
            Services.Of<IEndOfWorldSyncNamespace>()));
        factory.AddFactory(static services => new PlayerNetwork(services.GetRequiredService<IUpdateMgrService>(),
            services.GetRequiredService<IIntegratedNetwork>(), services.GetRequiredService<IPrivacyFlowStatus>(), services.GetRequiredService<IPlayerData>(),
            services.GetRequiredService<IFacebookService>(), services.GetRequiredService<IAuthenticationService>(),
            services.GetRequiredService<MultiDeviceMgr.IMultiDeviceManagerFilter>(), services.GetRequiredService<PlayerNetwork.IGetRequest>(),
            services.GetRequiredService<IPlayerModelManager>(), services.GetRequiredService<IPrivacyFlowManager>(), GamePrefs.Inst));
        factory.AddFactory<IPlayerNetwork>(static services => services.GetRequiredService<PlayerNetwork>());
        factory.AddFactory(static services => new ZOZNetworkUtil(services.GetRequiredService<IUpdateMgrService>(),
            services.GetRequiredService<PlayerNetwork>(), services.GetRequiredService<IFacebookService>(), ClubsOperationManager.Inst));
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
