using Brontal.Errors;

namespace Brontal.RuleEngine;

public sealed class RuleEnginePackage() : GenericSdkPackageSetup(new BrontalSdkPackage(10, "com.brontal.sdk.ruleengine", "ruleengine", "2.2.0"))
{
    /// <summary>None before the SDK has been set up.</summary>
    public static IPredicateApi? PredicateApi => BrontalServiceFactory.GetServiceIfExists<IPredicateApi>();

    public override void Init()
    {
        var api = BrontalServiceFactory.Register<IPredicateApi>(new PredicateApi(BrontalServiceFactory.GetService<ErrorReporterApi>()));
        api.AddNamespaceProcessor("User", new UserNamespaceProcessor(ProvidersApi.SetupProvider<IAttributesProvider>(null, false)));
        api.AddNamespaceProcessor("Device", new DeviceNamespaceProcessor(new DeviceAttributesProvider(
            BrontalServiceFactory.GetService<NetworkReachabilityProvider>(), BrontalServiceFactory.GetService<TelephonyStatusProvider>())));
    }
}
