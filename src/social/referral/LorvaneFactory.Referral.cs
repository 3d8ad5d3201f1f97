public partial class LorvaneFactory
{
    /// <summary>
    /// Binds each referral interface to its class. The classes take one another through their
    /// constructors by interface, so a new service among them needs a line here. The controller's
    /// line also supplies a RewardClaimCenterWrapper.
    /// </summary>
    private static partial void AddFriendReferralFactories(IServiceFactory factory)
    {
        factory.Add<IFriendReferralConfigWrapper, FriendReferralConfigWrapper>();
        factory.Add<IFriendReferralNetworkService, FriendReferralNetworkService>();
        factory.Add<IFriendReferralManager, FriendReferralManager>();
        factory.Add<IFriendReferralMainViewSpawner, FriendReferralMainViewSpawner>();
        factory.Add<IFriendReferralProgressionController, FriendReferralProgressionController>().With(static _ => new RewardClaimCenterWrapper());
        factory.Add<IFriendReferralAnalytics, FriendReferralAnalytics>();
        factory.Add<IFriendReferralDeepLinkService, FriendReferralDeepLinkService>();
    }
}
