public partial class LorvaneFactory
{
    private static partial void AddFriendChallengeFactories(IServiceFactory factory)
    {
        factory.Add<IFriendChallengeNetworkService, FriendChallengeNetworkService>();
        factory.Add<IFriendChallengeLocalCache, FriendChallengeLocalCache>();
        factory.Add<IFriendChallengeHUDScoreController, FriendChallengeHUDScoreController>();
        factory.Add<IFriendChallengeCurrentChallenge, FriendChallengeCurrentChallenge>();
        factory.Add<IFriendChallengeUIManager, FriendChallengeUIManager>();
        factory.Add<IFriendChallengePendingProgressService, FriendChallengePendingProgressService>();
        factory.Add<IFriendChallengeGameScoreService, FriendChallengeGameScoreService>();
        factory.Add<IFriendChallengeLevelSelectorService, FriendChallengeLevelSelectorService>();
        factory.Add<IFriendChallengeLevelLoader, FriendChallengeLevelLoader>();
        factory.Add<IFriendChallengeBadgeService, FriendChallengeBadgeService>();
    }
}
