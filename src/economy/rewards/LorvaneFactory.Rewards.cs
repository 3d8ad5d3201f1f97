public partial class LorvaneFactory
{
    private static partial void AddRewardServices(IServiceFactory factory)
    {
        // The lambdas here run when a service is made, not while it is registered, so the wrappers
        // are built no sooner than that.
        factory.AddFactory<IRewardCfgDB>(static _ => new RewardCfgDBWrapper());
        factory.AddFactory<IGiftBoxDBCfg>(static _ => new GiftBoxDBCfgWrapper());
        factory.AddFactory<IRewardClaimCenter>(static _ => new RewardClaimCenterWrapper());
        factory.Add<IGiftBoxRewardData, GiftBoxRewardDataWrapper>();
        // Registered by type, so the container fills in the constructor: IGameStateMachine and
        // IDIPSCfg must be registered as well before this can be made.
        factory.Add<IRewardViewDipsService, RewardViewDipsService>();
        factory.AddFactory<IRewardVisualCfg>(static _ => new RewardVisualCfgWrapper());
        factory.Add<ISingleRewardAssetLoaderWrapper, SingleRewardAssetLoaderWrapper>();
        factory.Add<IStarRewardsConfig, StarRewardsConfigWrapper>();
        // There is no interface for this one, so callers ask for the class itself.
        factory.Add<StarBashLeftPrizes>();
        factory.Add<IStarRewardsSpecialEventConfig, StarRewardsSpecialEventConfigWrapper>();
        factory.Add<IStarRewardsHudButtonController, StarRewardsHudButtonControllerWrapper>();
        // Inst is read when the factory runs, so registering alone does not touch the singleton.
        factory.AddFactory<IStarBonusStatsSyncData>(static _ => StarBonusStatsSyncData.Inst);
        // GetRequiredService throws when no ICustomLogger is registered, so the converter is not
        // made without a logger.
        factory.AddFactory<IZuvsTreasureRewardTypeToRewardTypeConverter>(static services =>
            new ZuvsTreasureRewardTypeToRewardTypeConverter(services.GetRequiredService<ICustomLogger>()));
    }

    private static partial void AddPrizeMatchFactories(IServiceFactory factory)
    {
        factory.Add<IPrizeMatchAnalytics, PrizeMatchAnalytics>();
        factory.Add<IPrizeMatchConfig, PrizeMatchConfigWrapper>();
        factory.Add<IPrizeMatchAssetLoader, PrizeMatchAssetLoader>();
        factory.Add<PrizeMatchInitializer, PrizeMatchInitializer>();
        factory.Add<PrizeMatchController, PrizeMatchController>();
    }
}
