using System.Reflection;

namespace Brontal;

/// <summary>Answers by name what is known of the device: all that the engine knows of it, and what the SDK adds. Nothing is read before it is asked for.</summary>
public sealed class DeviceAttributesProvider(NetworkReachabilityProvider reachability, TelephonyStatusProvider telephony)
{
    public const string Prefix = "Device:";

    private readonly Dictionary<string, Func<object?>> own = new()
    {
        ["IsRooted"] = static () => NativeInfo.IsRooted(),
        ["DeviceModel"] = static () => Uri.EscapeDataString(NativeInfo.GetDeviceModel(true)),
        ["DeviceBrand"] = static () => Uri.EscapeDataString(NativeInfo.GetDeviceBrand()),
        ["AppVersion"] = static () => NativeInfo.GetAppVersion(),
        ["OSName"] = static () => NativeInfo.GetOSName(),
        ["Locale"] = static () => NativeInfo.GetLocale(),
        ["PushEnabled"] = static () => NativeInfo.GetPushNotificationsEnabled(),
        ["OSVersionShort"] = static () => NativeInfo.GetOSVersionShort(),
        ["TimeZoneOffset"] = static () => NativeInfo.GetTimeZoneOffset(),
        ["NetworkState"] = () => NetworkReachabilityProvider.GetNetworkState(reachability.NetworkReachability),
        ["NetworkType"] = () => telephony.TelephonyStatus,

        // What the player has copied is his own.
        [nameof(Device.Clipboard)] = static () => null,
    };

    /// <summary>None for a name without the prefix, and for one that nobody knows.</summary>
    public object? Get(string key)
    {
        if (!key.StartsWith(Prefix, StringComparison.Ordinal))
            return null;
        var name = key[Prefix.Length..];
        return own.TryGetValue(name, out var read) ? read() : typeof(Device).GetProperty(name, BindingFlags.Public | BindingFlags.Static)?.GetValue(null);
    }
}
