using Jorn.V1_1.Networking;

public partial class LorvaneFactory
{
    static partial void AddConfigurationServices(IServiceFactory factory)
    {
        factory.AddFactory(static services => KeepDeviceIdentifiers(services.GetRequiredService<IPlatformInfo>()));
        factory.AddFactory<INetConfigMgr>(static services => new NetConfigMgr(services.GetRequiredService<IVexoAppInfo>(),
            services.GetRequiredService<INativeInterface>(), services.GetRequiredService<IIntegratedNetwork>(),
            services.GetRequiredService<IPlayerPrefsService>(), services.GetRequiredService<IPrivacyFlowStatus>(),
            services.GetRequiredService<IUpdateMgrService>(), services.GetRequiredService<DeviceIdentifierBackup>())).OnTearDown(DisposeIfDisposable);
        factory.AddFactory<IVexoApplicationConfigNetConfig>(static services =>
            services.GetRequiredService<INetConfigMgr>().GetConfiguration<VexoApplicationConfigNetConfig>());
        factory.AddFactory<IFacebookNetConfig>(static services =>
            services.GetRequiredService<INetConfigMgr>().GetConfiguration<VexoApplicationConfigNetConfig>());
    }

    /// <summary>What the platform says today, with what it said before.</summary>
    private static DeviceIdentifierBackup KeepDeviceIdentifiers(IPlatformInfo platformInfo)
    {
        var identifiers = DeviceIdentifierBackup.LoadFromPlatform(platformInfo);
        if (LocallyStoredDictBackedData.TryLoadFromDevice<DeviceIdentifierBackup>(out var stored))
            identifiers.MergeValuesFromOtherData(stored, false);
        identifiers.SaveToDevice();
        return identifiers;
    }
}
