public partial class LorvaneFactory
{
    private static partial void AddSeasonalEventFactories(IServiceFactory factory)
    {
        factory.Add<ISeasonalEventConfig, SeasonalEventConfigWrapper>();
        factory.Add<ISeasonalEventCurrentlyPlaying, SeasonalEventCurrentlyPlaying>();
        factory.Add<ILocalSeasonalEventDataManager, LocalSeasonalEventDataManager>();
        factory.AddFactory<ISeasonalEventStatusModel>(static services =>
            new SeasonalEventStatusModel(services.GetRequiredService<IIntegratedNetwork>(), new LorvaneLoggerWrapper()));
        factory.Add<ISeasonalEventProgressChecker, SeasonalEventProgressChecker>();
        factory.Add<ISeasonalEventProgress, SeasonalEventProgress>().With<ISeasonalEventSyncNamespace>(static _ => SeasonalEventSyncNamespace.Inst);
        factory.Add<ISeasonalEventRewardClaimer, SeasonalEventRewardClaimer>().With<IRewardClaimCenter>(static _ => new RewardClaimCenterWrapper())
            .With<IActivityIndicator>(static _ => new ActivityIndicatorHelper()).With<IPlayerDataWrapper>(static _ => new PlayerDataWrapper())
            .With<ISeasonalEventClaimReward>(static services => new SeasonalEventClaimReward(services.GetRequiredService<IIntegratedNetwork>()));
        factory.Add<SeasonalEventLeftPrizes>().With<ISeasonalEventSyncNamespace>(static _ => SeasonalEventSyncNamespace.Inst);
        factory.Add<ISeasonalEventLevelLoader, SeasonalEventLevelLoader>();
        factory.Add<ISeasonalEventMessenger, SeasonalEventMessenger>();
        factory.Add<ISeasonalEventAnalytics, SeasonalEventAnalytics>();
        factory.Add<ISeasonalEventMainController, SeasonalEventMainController>();
        factory.Add<ISeasonalEventProgressSequenceController, SeasonalEventProgressSequenceController>();
        factory.Add<ISeasonalEventHudButtonController, SeasonalEventHudButtonController>();
        factory.Add<ISeasonalEventHudButtonAlternateController, SeasonalEventHudButtonAlternateController>();
    }
}
