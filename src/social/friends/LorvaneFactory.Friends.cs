public partial class LorvaneFactory
{
    private static partial void AddFriendCenterFactories(IServiceFactory factory)
    {
        factory.Add<IFriendCenterRelay_CfgDB_Wrapper, FriendCenterRelay_CfgDB_Wrapper>();
        factory.Add<IFriendCenterAnalytics, FriendCenterAnalytics>();
        factory.AddFactory<IFriendCenterFriendshipsUpdater>(static services => new AllFriendshipsModel(services.GetRequiredService<IIntegratedNetwork>(), new LorvaneLoggerWrapper()));
        factory.Add<IFriendCenterCoinShareConfig, FriendCenterCoinShareConfigWrapper>();
        factory.Add<IFriendCenterCoinSharingTracker, FriendCenterCoinSharingTracker>();
        factory.Add<IFriendshipTracker, FriendshipTracker>();
        factory.Add<IFriendCenterUpdateService, FriendCenterUpdateService>();
        factory.Add<IInviteUserClientCheck, InviteUserClientCheck>().With(static _ => FriendCenterFeatureConfig.Inst);
        factory.AddFactory<IFriendCenterNotificationsModel>(static services =>
            new FriendCenterNotificationsModel(services.GetRequiredService<IIntegratedNetwork>(), new LorvaneLoggerWrapper()));
        factory.Add<IFriendCenterProfilesService, FriendCenterProfilesService>();
    }
}
