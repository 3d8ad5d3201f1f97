public partial class LorvaneFactory
{
    private static partial void AddEndOfWorldFactories(IServiceFactory factory)
    {
        factory.AddFactory<IEndOfWorldSyncNamespace>(static _ => EndOfWorldSyncNamespace.Inst);
        factory.Add<IEndOfWorldSeasonWinnerManager, EndOfWorldSeasonWinnerManager>().With<IGetEndOfWorldSeasonWinner>(static services =>
            new GetEndOfWorldSeasonWinner(services.GetRequiredService<IGAENetworkUtil>(), services.GetRequiredService<IUpdateMgrService>(),
                services.GetRequiredService<IIntegratedNetwork>()));
        factory.Add<IUpdateEndOfWorldSeasonWinnerProgress, UpdateEndOfWorldSeasonWinnerProgress>();
        factory.Add<IEndOfWorldAnalytics, EndOfWorldAnalytics>();
        factory.Add<IEndOfWorldUiDependencyManager, EndOfWorldUiDependencyManager>();
        factory.Add<EndOfWorldNewGameWonCheck>();
        factory.Add<IEndOfWorldMainViewShowConfigBuilder, EndOfWorldMainViewShowConfigBuilder>();
        factory.Add<IEndOfWorldZuvsTreasureManager, EndOfWorldZuvsTreasureManager>();
        factory.Add<IEndOfWorldConfigWrapper, EndOfWorldConfigWrapper>();
        factory.Add<IEndOfWorldManager, EndOfWorldManager>()
            .With<IEndOfWorldLevelSelectorService>(static _ => new EndOfWorldLevelSelectorService())
            .With<IEndOfWorldSceneryObjectSelector>(static _ => new EndOfWorldSceneryObjectSelector())
            .With<IGoalSyncNamespace>(static _ => GoalSyncNamespace.Inst)
            .With<IEndOfWorldMultiplierEventManager>(static services =>
                new EndOfWorldMultiplierEventManager(services.GetRequiredService<IMultiplierEventConfig>()));
        factory.Add<IEndOfWorldTransitionFromResultsFlow, EndOfWorldTransitionFromResultsFlow>();
        factory.Add<IEndOfWorldLeaderboardManager, EndOfWorldLeaderboardManager>();
        factory.Add<IEndOfWorldLeaderboardTeaserCheck, EndOfWorldLeaderboardTeaserCheck>();
        factory.Add<IClaimEndOfWorldLeaderboardRewardFromEventCard, ClaimEndOfWorldLeaderboardRewardFromEventCard>()
            .With<IActivityIndicator>(static _ => new ActivityIndicatorHelper()).With<IRewardClaimCenter>(static _ => new RewardClaimCenterWrapper());
    }
}
