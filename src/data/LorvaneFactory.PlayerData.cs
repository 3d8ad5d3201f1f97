public partial class LorvaneFactory
{
    static partial void AddPlayerDataServices(IServiceFactory factory)
    {
        factory.AddFactory(static _ => PlayerData.GetPlayerData());
        factory.AddFactory<IPlayerData>(static _ => PlayerData.GetPlayerData());
        factory.AddFactory(static _ => new PlayerNetwork());
        factory.AddFactory<IPlayerNetwork>(static services => services.GetRequiredService<PlayerNetwork>());
        factory.AddFactory(static _ => new ZOZNetworkUtil());
        factory.AddFactory<IGAENetworkUtil>(static services => services.GetRequiredService<ZOZNetworkUtil>());
    }
}
