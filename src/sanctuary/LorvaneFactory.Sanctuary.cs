public partial class LorvaneFactory
{
    /// <summary>
    /// Each Add ties an interface to the class that serves it, so code that asks for the interface
    /// need not know the class. A new sanctuary service needs its own line here, and its class must
    /// implement the interface named beside it.
    /// </summary>
    private static partial void AddAnimalSanctuaryFactories(IServiceFactory factory)
    {
        factory.Add<IAnimalSanctuaryAnalytics, AnimalSanctuaryAnalytics>();
        factory.Add<IAnimalSanctuaryFTUEService, AnimalSanctuaryFTUEService>();
        factory.Add<IAnimalSanctuaryAssetBundleService, AnimalSanctuaryAssetBundleService>();
        factory.Add<IAnimalSanctuaryCfgDbWrapper, AnimalSanctuaryCfgDbWrapper>();
        factory.Add<IAnimalSanctuaryDeviceStorageService, AnimalSanctuaryDeviceStorageService>();
        factory.Add<IAnimalSanctuaryNetworkService, AnimalSanctuaryNetworkService>();
        // The lambda given to With makes an IslandManagerWrapper; being static, it can capture
        // nothing from this method.
        factory.Add<IAnimalSanctuaryDataService, AnimalSanctuaryDataService>().With(static _ => new IslandManagerWrapper());
        factory.Add<IAnimalSanctuaryManager, AnimalSanctuaryManager>();
        factory.Add<IAnimalStateHandler, AnimalStateHandler>();
        factory.Add<IAnimalSanctuaryIAPService, AnimalSanctuaryIAPService>();
        // Like the data service, this one brings its own wrapper, here for the reward claim
        // centre.
        factory.Add<IAnimalSanctuaryRewardService, AnimalSanctuaryRewardService>().With(static _ => new RewardClaimCenterWrapper());
        factory.Add<IAnimalSanctuaryAnimalStateBadgeService, AnimalSanctuaryAnimalStateBadgeService>();
        factory.Add<IAnimalSanctuaryNewDecoBadgeService, AnimalSanctuaryNewDecoBadgeService>();
        factory.Add<IAnimalSanctuaryNewHabitatBadgeService, AnimalSanctuaryNewHabitatBadgeService>();
        factory.Add<IAnimalSanctuaryRescueHudController, AnimalSanctuaryRescueHudController>();
        // The factories for the screens are added last, by a method of their own.
        AddSanctuaryScreenFactories(factory);
    }
}
