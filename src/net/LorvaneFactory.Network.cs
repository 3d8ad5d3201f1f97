public partial class LorvaneFactory
{
    /// <summary>
    /// Goes with the app version into the signature providers of both the index service and the
    /// integrated network.
    /// </summary>
    private const string AppId = "lorvane";

    private static partial void AddNetworkServices(IServiceFactory factory)
    {
        factory.Add<IEnvironmentSelector, EnvironmentSelectorProduction>();
        // The service type comes from the method's return type, so this registers
        // IntegratedNetwork itself. The next line needs that registration, since it answers
        // requests for the interface by looking up the class.
        factory.AddFactory(CreateIntegratedNetwork);
        factory.AddFactory<IIntegratedNetwork>(static services => services.GetRequiredService<IntegratedNetwork>());
        factory.AddFactory(static services => LorvaneIndexService.Create(services.GetRequiredService<ILorvaneUrls>().IndexService,
            services.GetRequiredService<IVexoAppInfo>().AppVersion.ToString(), services.GetRequiredService<IPlatformInfo>().InstallId,
            services.GetRequiredService<IPlatformInfo>().GetPlatformInfoAsString("platform", "unknown"),
            services.GetRequiredService<IVexoApplicationConfigNetConfig>(), services.GetRequiredService<IEnvironmentSelector>(), CreateSignatureProvider(services)));
    }

    private static IntegratedNetwork CreateIntegratedNetwork(IServiceDiscovery services)
    {
        var urls = services.GetRequiredService<ILorvaneUrls>();
        // The filter is optional: GetService with "as" leaves null when none is registered or when
        // it does not implement IHalcyraNetworkRequestFilter, and the network is then built
        // without one. The services fetched by GetRequiredService must exist, or building fails.
        // Both addresses must be absolute, because new Uri(string) throws on a relative one.
        return new IntegratedNetwork(new Uri(urls.ZOZNetworkRequestBase), new Uri(urls.CurrentTime), services.GetRequiredService<IEnvironmentSelector>(),
            services.GetRequiredService<IBuildType>(), CreateSignatureProvider(services),
            services.GetService<MultiDeviceMgr.IMultiDeviceManagerFilter>() as IHalcyraNetworkRequestFilter, services.GetRequiredService<IPlayerData>(),
            services.GetRequiredService<ISystemProxySettingsProvider>());
    }

    /// <summary>Without a key, requests go out unsigned, and a real backend refuses them.</summary>
    private static SignatureProvider? CreateSignatureProvider(IServiceDiscovery services) => DeploymentSettings.Inst.requestSigningKey is { Length: > 0 } key
        ? new SignatureProvider(key, AppId, services.GetRequiredService<IVexoAppInfo>().AppVersion.ToString())
        : null;
}
