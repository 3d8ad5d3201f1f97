using System.Globalization;
using Halcyra.Identifiers;

/// <summary>The computer that the program runs on. It knows its player by nothing but a number made at the first start.</summary>
public sealed partial class DesktopPlatform : IPlatformProvider, IPlatformInfo
{
    private readonly Dictionary<string, object> systemInfo = new(StringComparer.OrdinalIgnoreCase)
    {
        ["platform"] = $"{Engine.Device.Platform}",
        ["model"] = "tablet",
        ["hardware"] = Engine.Device.Model,
        ["operating_system"] = Engine.Device.OperatingSystemText,
        ["system"] = new Dictionary<string, object>(StringComparer.OrdinalIgnoreCase) { ["version"] = $"{Environment.OSVersion.Version}" },
        [InstallIdMigration.Key] = DeviceIdentifiers.Inst.InstallId ?? "",
    };

    public bool GuestModeEnabled { get; set; }

    public IPlatformInfo PlatformInfo => this;

    public Dictionary<string, object>? SystemInfo => systemInfo;

    public MobilePlatform Platform => MobilePlatform.Windows;

    public SimpleDeviceType DeviceType => SimpleDeviceType.Tablet;

    public string Country => Engine.Device.CountryCode;

    public string Language => Engine.Device.LanguageCode;

    public string Model => "tablet";

    public string Device => Engine.Device.Model;

    public string InstallId => DeviceIdentifiers.Inst.InstallId ?? "";

    public string IDFVOrAndroidId => "";

    public string AdvertisingIdentifier => "";

    public string GetPlatformInfoAsString(string key, string defaultValue) => GetPlatformInfo(key, defaultValue);

    public T GetPlatformInfo<T>(string platformKey, T defaultValue)
    {
        object? found = systemInfo;
        foreach (var part in platformKey.Split('/'))
            if (found is not Dictionary<string, object> values || !values.TryGetValue(part, out found))
                return defaultValue;
        return found is IConvertible ? (T)Convert.ChangeType(found, typeof(T), CultureInfo.InvariantCulture) : (T)found;
    }

    public long? GetRealMemoryUsed() => Environment.WorkingSet;
}
