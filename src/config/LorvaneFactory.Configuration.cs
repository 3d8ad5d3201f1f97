public partial class LorvaneFactory
{
    private static partial void AddConfigurationServices(IServiceFactory factory)
    {
        factory.AddFactory(static services => DeviceIdentifierBackup.LoadFromPlatform(services.GetRequiredService<IPlatformInfo>()));
        factory.Add<INetConfigMgr, NetConfigMgr>();
        factory.AddFactory<IVexoApplicationConfigNetConfig>(static services =>
            services.GetRequiredService<INetConfigMgr>().GetConfiguration<VexoApplicationConfigNetConfig>());
        factory.AddFactory<IFacebookNetConfig>(static services =>
            services.GetRequiredService<INetConfigMgr>().GetConfiguration<VexoApplicationConfigNetConfig>());
    }
}
