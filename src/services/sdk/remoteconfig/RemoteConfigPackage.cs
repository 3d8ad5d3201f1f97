namespace Brontal.RemoteConfig;

public sealed class RemoteConfigPackage() : GenericSdkPackageSetup(new BrontalSdkPackage(60, "com.brontal.sdk.remoteconfig", "remoteconfig", "3.0.2"))
{
    public const string MountPointIdentifier = "mirandel-remoteconfig";

    /// <summary>None before the SDK has been set up.</summary>
    public static IDynamicRemoteConfigApi? DynamicRemoteConfigApi => BrontalServiceFactory.GetServiceIfExists<IDynamicRemoteConfigApi>();

    public override void Init()
    {
        var engine = BrontalServiceFactory.GetService<IEngineFacade>();
        var requests = BrontalServiceFactory.GetService<IBrontalWebRequestFactory>();
        var prefs = BrontalServiceFactory.GetService<IMirandelPlayerPrefs>();
        var common = new CommonRemoteConfig(prefs);
        RemoteConfigProcessors.AddRemoteConfigProcessor(common);
        ServiceBehaviourRegister.Add(
            new RemoteConfigServiceBehaviour(engine, requests, BrontalServiceFactory.GetService<RemoteConfigProvider>(), common, prefs));
        var storage = new DynamicRemoteConfigStorage(
            CommonConfig.GetApiKey(), BrontalServiceFactory.GetService<IMountPointService>(), BrontalServiceFactory.GetService<IBackgroundWork>());
        BrontalServiceFactory.Register<IDynamicRemoteConfigApi>(new DynamicRemoteConfigApi(
            engine, requests, BrontalServiceFactory.GetService<UserIdProvider>(), BrontalServiceFactory.GetService<DeviceTokenProvider>(), storage));
    }

    /// <summary>By now all packages have said which types they want.</summary>
    public override void AfterInit() => DynamicRemoteConfigApi?.Fetch();
}
