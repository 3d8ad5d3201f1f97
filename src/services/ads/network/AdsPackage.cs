/*
 * Hooks the ads into the SDK: Init registers the settings, the configuration types and the AdsApi
 * service, which waits for the game's own call before it starts networks.
 */
using Brontal.RemoteConfig;
using Brontal.RuleEngine;

namespace Brontal.Ads;

/// <summary>Films and other ads. No network is touched before the game asks for it.</summary>
public sealed class AdsPackage() : GenericSdkPackageSetup(new BrontalSdkPackage(140, "com.brontal.sdk.ads", "ads", Version))
{
    public const string MountPointId = "mirandel-ads";

    /// <summary>
    /// Used for both the package's description and the reported device property, so the two can't
    /// differ.
    /// </summary>
    private const string Version = "10.2.1";

    /// <summary>None before the SDK has been set up.</summary>
    public static IAdsApi? AdsApi => BrontalServiceFactory.GetServiceIfExists<IAdsApi>();

    public override void Init()
    {
        FilmNetwork.Install();
        // Must exist before the types are registered, because it supplies their cache time.
        var settings = new AdsStaticRemoteConfig(Get<IMirandelPlayerPrefs>());
        RemoteConfigProcessors.AddRemoteConfigProcessor(settings);
        var config = Get<IDynamicRemoteConfigApi>();
        foreach (var type in AdsDynamicRemoteConfig.ConfigTypeNames)
            config.RegisterConfigType(type, settings.DynamicConfigCacheMinutes);
        Get<DevicePropertiesStorage>().Add("sys.ads_sdk_version", Version);
        // From here the static AdsApi property is no longer null. The constructor also subscribes
        // to configuration, user and consent changes.
        BrontalServiceFactory.Register<IAdsApi>(new AdsApi(
            Get<IEngineFacade>(), Get<UserIdProvider>(), Get<DeviceTokenProvider>(), config, Get<IPredicateApi>(), Get<IConsentApi>()));

        static T Get<T>() where T : class => BrontalServiceFactory.GetService<T>();
    }
}
