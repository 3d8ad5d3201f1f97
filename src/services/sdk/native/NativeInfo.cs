using System.Text.RegularExpressions;

namespace Brontal;

/// <summary>Facts about device and program, as the maker's services call them. Those that no machine should tell are empty.</summary>
public static partial class NativeInfo
{
    private const string NativeClass = "com.brontal.engine.AndroidNativeInfo";

    private static NativeSessionProperties? session;

    static NativeInfo() => FrameSystems.AddReset(static () => session = null);

    private static NativeSessionProperties Session => session ??= NativeSessionProperties.Read(NativeCalls.Call<string?[]>(NativeClass, "getNativeProperties"));

    public static string GetAppVersion() => Application.Version;

    public static string GetAppBuildNumber() => Session.AppBuildNumber;

    public static string GetPackageName() => DeploymentSettings.Inst.packageId;

    /// <summary>The maker's services know desktops by no name of their own.</summary>
    public static string GetPlatform() => "android";

    public static string GetOSName() => "android";

    public static string GetOSVersion() => Device.OperatingSystemText.Split("OS", StringSplitOptions.RemoveEmptyEntries)[^1].ToLowerInvariant().Replace(" ", "");

    public static string GetOSVersionShort() =>
        VersionNumber().Match(Device.OperatingSystemText) is { Success: true } match ? match.Value : Device.OperatingSystemText;

    /// <param name="asName">In small letters, without blanks and commas.</param>
    public static string GetDeviceModel(bool asName = false) =>
        asName ? Device.Model.ToLowerInvariant().Replace(' ', '_').Replace(',', '_') : Device.Model;

    public static string GetDeviceProductModelCode() => Session.DeviceModel;

    public static string GetDeviceBrand() => Session.DeviceBrand.ToLowerInvariant();

    public static string GetDeviceManufacturer() => Session.DeviceManufacturer;

    public static string GetDeviceCarrier() => Session.DeviceCarrier.ToLowerInvariant();

    public static string GetDeviceID() => Session.DeviceId;

    public static string GetAndroidID() => Session.AndroidId;

    public static string GetIdForVendor() => Session.IdForVendor;

    public static string GetMacAddress() => Session.MacAddress;

    public static string GetLocale() => Session.Locale;

    /// <summary>In seconds.</summary>
    public static int GetTimeZoneOffset() => Session.TimeZoneOffset;

    public static bool IsRooted() => Session.IsRooted;

    public static string GetAdId() => Session.AdId;

    public static bool IsAdTrackingEnabled() => Session.AdTrackingEnabled;

    public static string? GetNetworkType() => NativeCalls.Call<string>("com.brontal.engine.BrontalEngineActivity", "getCurrentNetworkType");

    public static bool GetPushNotificationsEnabled() => NativeCalls.Call<bool>(NativeClass, "getPushEnabled");

    /// <summary>Players may change it in the device's settings while the game runs.</summary>
    public static void UpdateCachedProperties()
    {
        Session.AdId = NativeCalls.Call<string>(NativeClass, "getAdID") ?? "";
        Session.AdTrackingEnabled = NativeCalls.Call<bool>(NativeClass, "getAdTrackingEnabled");
    }

    [GeneratedRegex(@"[0-9\.]+")]
    private static partial Regex VersionNumber();
}

/// <summary>Looks again whenever the player comes back from elsewhere.</summary>
public sealed class NativeInfoServiceBehaviour(IEngineFacade engineFacade) : AbstractServiceBehaviour(engineFacade)
{
    private bool isFirstFocus = true;

    public override int Priority => 12000;

    public override void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus && !isFirstFocus)
            NativeInfo.UpdateCachedProperties();
        isFirstFocus = false;
    }
}
