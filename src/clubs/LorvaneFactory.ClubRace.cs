public partial class LorvaneFactory
{
    /// <summary>
    /// Registers the club race services, each under its interface. Whoever needs one asks for the
    /// interface, so an implementation can be exchanged here without touching its users, as long as
    /// the new class fulfils the same interface.
    /// </summary>
    private static partial void AddClubRaceFactories(IServiceFactory factory)
    {
        factory.Add<IClubRace_CfgDB_Wrapper, ClubRace_CfgDB_Wrapper>();
        factory.Add<IClubRaceNetworkService, ClubRaceNetworkService>();
        factory.Add<IClubRaceClubService, ClubRaceClubService>();
        factory.Add<IClubRaceDeviceStorageDataService, ClubRaceDeviceStorageDataService>();
        factory.Add<IClubRaceDataService, ClubRaceDataService>();
        factory.Add<IClubRaceActivitiesService, ClubRaceActivitiesService>();
        factory.Add<IClubRacePlayBackService, ClubRacePlayBackService>();
        // The callback ignores its argument and makes a new RandomUtils, so the engine's source of
        // chance is supplied right here and is not looked up among the registered services.
        factory.Add<IClubRaceRecommendationEngine, ClubRaceRecommendationEngine>().With(static _ => new RandomUtils());
        factory.Add<IClubRaceLevelSelectorService, ClubRaceLevelSelectorService>();
        factory.Add<IClubRaceLevelLoader, ClubRaceLevelLoader>();
        factory.Add<IClubRaceRewardManager, ClubRaceRewardManager>();
        factory.Add<IClubRaceAnalytics, ClubRaceAnalytics>();
        factory.Add<IClubRaceSolitaireGameUIManager, ClubRaceSolitaireGameUIManager>();
        factory.Add<IClubRaceFeatureController, ClubRaceFeatureController>();
        factory.Add<IClubRaceViewManager, ClubRaceViewManager>();
    }
}
