public partial class LorvaneFactory
{
    private static partial void AddClubChatFactories(IServiceFactory factory)
    {
        // Registered under its own class, which is how the factory of ClubLeaguesLocalChatMonitor
        // asks for it.
        factory.Add<ChatManager>();
        factory.Add<IChatManagerWrapper, ChatManagerWrapper>();
        factory.Add<IChatUIService, ChatUIService>();
        factory.Add<IChatV2CfgDBWrapper, ChatV2CfgDBWrapper>();
        factory.Add<IChatV2Analytics, ChatV2Analytics>();
        // Has no interface here, so it is resolved by its class.
        factory.Add<ChatV2Manager>();
    }

    private static partial void AddClubActivitiesFactories(IServiceFactory factory) => factory.Add<IClubActivitiesNetworkService, ClubActivitiesNetworkService>();
}
