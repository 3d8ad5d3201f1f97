public partial class LorvaneFactory
{
    /// <summary>
    /// Each service is registered under its interface, and their constructors ask for one another
    /// by these. A new constructor parameter here needs a registration too.
    /// </summary>
    private static partial void AddGenericLeaderboardFactories(IServiceFactory factory)
    {
        factory.Add<IGenericLeaderboardDB, GenericLeaderboardDbWrapper>();
        // The lambda reads GamePrefs.Inst only when the factory calls it, not while registering.
        factory.Add<ILocalGenericLeaderboardDataManager, LocalGenericLeaderboardDataManager>().With<IGamePrefs>(static _ => GamePrefs.Inst);
        factory.Add<IAddScoreToGenericLeaderboard, AddScoreToGenericLeaderboard>();
        factory.Add<IGetGenericLeaderboardPlayerRank, GetGenericLeaderboardPlayerRank>();
        factory.Add<IGetGenericLeaderboardPlayerRankings, GetGenericLeaderboardPlayerRankings>();
        factory.Add<IGetUnrewardedPlayerLeaderboards, GetUnrewardedPlayerLeaderboards>();
        factory.Add<IClaimRewardForGenericPlayerLeaderboard, ClaimRewardForGenericPlayerLeaderboard>();
        // GetGenericLeaderboardPlayerRank takes this manager in its constructor, so the manager
        // can't take the rank request in its own without a circle.
        factory.Add<IUnrewardedGenericLeaderboardManager, UnrewardedGenericLeaderboardManager>();
        factory.Add<IGenericLeaderboardProgressManager, GenericLeaderboardProgressManager>();
        factory.Add<IGenericLeaderboardAnalytics, GenericLeaderboardAnalytics>();
    }
}
