using System.Collections;
using Brontal;
using Brontal.Ads;
using Brontal.Analytics;
using Brontal.Attribution;
using Brontal.Errors;
using Brontal.Notifications;
using Brontal.RemoteConfig;
using Brontal.RuleEngine;

/// <summary>
/// The SDK beside the game: a second, smaller frame for what reports to the maker's services and shows clips. It is set up once per process and
/// outlives a restart of the game.
/// </summary>
public static class SdkPackages
{
    private const string FirstScene = "BlackScreen";

    private static readonly Func<GenericSdkPackageSetup>[] All =
    [
        static () => new CorePackage(),
        static () => new ErrorReporterPackage(),
        static () => new RuleEnginePackage(),
        static () => new AnalyticsPackage(),
        static () => new NotificationPackage(),
        static () => new RemoteConfigPackage(),
        static () => new AttributionPackage(),
        static () => new AdsPackage(),
        static () => new NamedPackage(new BrontalSdkPackage(120, "com.brontal.sdk.attribution.appsflyer", "attributionappsflyer", "6.12.1-1.0.0")),
        static () => new NamedPackage(new BrontalSdkPackage(85, "com.mirandel.sdk.swizzler", "swizzler", "1.0.1")),
        static () => new NamedPackage(new BrontalSdkPackage(90, "com.brontal.sdk.frequencycapping", "frequencycapping", "1.2.0")),
        static () => new NamedPackage(new BrontalSdkPackage(140, "com.brontal.sdk.msgpack", "msgpack", "2.4.59-1.0.2")),
        static () => new NamedPackage(new BrontalSdkPackage(146, "com.mirandel.sdk.ads.max", "adsmax", "2.2.0")),
    ];

    /// <summary>Makes all services. None of them works before <see cref="EnableWhenMapStands"/>.</summary>
    public static IEnumerator SetUp()
    {
        BrontalPlatform.Instance.Enabled = false;
        foreach (var make in All)
            BrontalSdkPackageSetupRepository.RegisterPackage(make());
        yield return BrontalSdkPackageSetupRepository.BeforeInit();
        yield return BrontalSdkPackageSetupRepository.Init();
    }

    /// <summary>The player has seen the game and said what may be reported.</summary>
    public static IEnumerator EnableWhenMapStands()
    {
        while (SceneManager.Get(FirstScene) != null || !Services.Of<IPrivacyFlowStatus>().IsPastPrivacyFlow)
            yield return null;
        yield return BrontalSdkPackageSetupRepository.AfterInit();
        BrontalPlatform.Instance.Enabled = true;
        CorePackage.CoreApi?.SetReadyForDeepLinks();
    }

    /// <summary>Stands in the list of packages, and needs nothing set up.</summary>
    private sealed class NamedPackage(BrontalSdkPackage package) : GenericSdkPackageSetup(package)
    {
        public override void Init()
        {
        }
    }
}
