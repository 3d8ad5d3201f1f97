public partial class LorvaneFactory
{
    static partial void AddConfigurationServices(IServiceFactory factory)
    {
        factory.AddFactory(static services => DeviceIdentifierBackup.LoadFromPlatform(services.GetRequiredService<IPlatformInfo>()));
        factory.AddFactory<INetConfigMgr>(static services => new NetConfigMgr(services.GetRequiredService<IVexoAppInfo>(),
            services.GetRequiredService<INativeInterface>(), services.GetRequiredService<IIntegratedNetwork>(),
            services.GetRequiredService<IPlayerPrefsService>(), services.GetRequiredService<IPrivacyFlowStatus>(),
            services.GetRequiredService<IUpdateMgrService>(), services.GetRequiredService<DeviceIdentifierBackup>()));
        factory.AddFactory<IVexoApplicationConfigNetConfig>(static services =>
            services.GetRequiredService<INetConfigMgr>().GetConfiguration<VexoApplicationConfigNetConfig>());
        factory.AddFactory<IFacebookNetConfig>(static services =>
            services.GetRequiredService<INetConfigMgr>().GetConfiguration<VexoApplicationConfigNetConfig>());
    }
}
