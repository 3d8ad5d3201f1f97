public partial class LorvaneFactory
{
    static partial void AddClubServices(IServiceFactory factory)
    {
        factory.Add<ClubsNetwork>();
        factory.Add<ClubsOperationManager>();
        factory.AddFactory<IClubsOperationManager>(static services => services.GetRequiredService<ClubsOperationManager>());
        factory.Add<IClubsCachedDataCenter, ClubsCachedDataCenterWrapper>();
        factory.Add<IClubsCfgWrapper, ClubsCfgWrapper>();
        factory.Add<IClubPerksCfgManager, ClubPerksCfgManagerWrapper>();
        factory.Add<IClubPerkOverrideHelper, ClubPerkOverrideHelper>();
        factory.Add<ClubsText>();
    }
}
