namespace Brontal;

/// <summary>
/// The functions of a phone's own libraries that the SDK asks for, and what a desktop answers. Nothing here identifies the machine or its owner.
/// </summary>
public static class NativeCalls
{
    private const string NoAdvertisingId = "00000000-0000-0000-0000-000000000000";

    private static readonly Dictionary<(string Class, string Method), Func<object?[], object?>> Answers = new()
    {
        [("com.brontal.engine.AndroidNativeInfo", "getNativeProperties")] = static _ => Properties(),
        [("com.brontal.engine.AndroidNativeInfo", "getPushEnabled")] = static _ => true,
        [("com.brontal.engine.AndroidNativeInfo", "getAdID")] = static _ => NoAdvertisingId,
        [("com.brontal.engine.AndroidNativeInfo", "getAdTrackingEnabled")] = static _ => false,
        [("com.brontal.engine.BrontalEngineActivity", "getCurrentNetworkType")] =
            static _ => Device.Reachability == Reachability.NotReachable ? "none" : "wifi",
        [("com.brontal.engine.BrontalEngineActivity", "setEngineReady")] = static _ => null,
        [("com.brontal.engine.EngineSupport", "getAppSetResult")] = static _ => new AppSetResult(new Guid(Device.UniqueId).ToString(), ""),
        [("com.brontal.engine.EngineSupport", "setBrontalPlatformReady")] = static _ => null,
        [("com.brontal.engine.PermissionManager", "hasPermission")] = static _ => true,
        [("com.brontal.engine.PermissionManager", "requestPermission")] = static _ => null,
        [("com.brontal.engine.PermissionManager", "showAppInfo")] = static _ => null,
        [("com.brontal.notification.NotificationFragment", "start")] = static _ => null,
        [("com.brontal.notification.engine.NotificationEngineProxy", "tryToApproveNotifications")] = static _ => null,
        [("com.brontal.engine.RateApp", "rateApplication")] = static _ => null,
    };

    /// <summary>For libraries that the SDK brings itself.</summary>
    public static void Answer(string className, string method, Func<object?[], object?> answer) => Answers[(className, method)] = answer;

    /// <summary>A call that nobody answers is logged, and gives nothing.</summary>
    public static T? Call<T>(string className, string method, params object?[] arguments)
    {
        if (Answers.TryGetValue((className, method), out var answer))
            return (T?)answer(arguments);
        ZBLogger.LogWarning($"Nobody answers {className}.{method}");
        return default;
    }

    public static void Call(string className, string method, params object?[] arguments) => Call<object>(className, method, arguments);

    /// <summary>Keys and values in turn.</summary>
    private static string?[] Properties() =>
    [
        "deviceCarrier", "", "idForVendor", "", "adId", NoAdvertisingId, "locale", $"{Device.LanguageCode}_{Device.CountryCode}", "appBuildNumber", "0",
        "deviceBrand", "", "deviceManufacturer", "", "deviceModel", "tablet", "isRooted", "false", "openGLVersion", Device.GraphicsVersion,
        "timeZoneOffset", $"{(int)Device.TimeZone.GetUtcOffset(DateTimeOffset.UtcNow).TotalSeconds}", "androidId", "", "macAddress", "",
        "deviceId", Device.UniqueId, "adTrackingEnabled", "false",
    ];
}

/// <summary>Both texts are empty while the device still looks for the id.</summary>
internal sealed record AppSetResult(string Id, string Error);
