public partial class LorvaneFactory
{
    private static partial void AddPlayerProfileServices(IServiceFactory factory)
    {
        // The lambda reads ProfilePageNetwork.Inst when the factory runs it, not during
        // registration, and hands out that shared object. The services below are registered by
        // their implementing types instead.
        factory.AddFactory<IProfilePageNetwork>(static _ => ProfilePageNetwork.Inst);
        factory.Add<IProfilePageData, ProfilePageDataWrapper>();
        factory.Add<IPlayerProfile_CfgDB_Wrapper, PlayerProfile_CfgDB_Wrapper>();
        factory.Add<IPlayerProfileEventNetworkService, PlayerProfileEventNetworkService>();
        factory.Add<IPlayerProfileEventDataService, PlayerProfileEventDataService>();
        factory.Add<IPlayerProfileStats, PlayerProfileStats>();
    }
}
