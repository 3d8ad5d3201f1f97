public partial class LorvaneFactory
{
    private static partial void AddLeaderboardServices(IServiceFactory factory)
    {
        factory.Add<ILeaderboardV2Manager, LeaderboardV2ManagerWrapper>();
        factory.Add<ICollectionDataDB, CollectionDataDBWrapper>();
    }
}
