/// <summary>The computer that the program runs on. It knows its player by nothing but a number made at the first start.</summary>
public sealed partial class DesktopPlatform : IPlatformProvider, IPlatformInfo
{
    private const string InstallIdKey = "installId";

    public DesktopPlatform()
    {
        if (PermanentStorage.Get(InstallIdKey).Length == 0)
            PermanentStorage.Store(InstallIdKey, Guid.NewGuid().ToString());
    }

    public bool GuestModeEnabled { get; set; }

    public IPlatformInfo PlatformInfo => this;

    public Dictionary<string, object>? SystemInfo => new() { [InstallIdKey] = InstallId };

    public MobilePlatform Platform => MobilePlatform.Windows;

    public SimpleDeviceType DeviceType => SimpleDeviceType.Tablet;

    public string Country => Engine.Device.CountryCode;

    public string Language => Engine.Device.LanguageCode;

    public string Model => "tablet";

    public string Device => Engine.Device.Model;

    public string InstallId => PermanentStorage.Get(InstallIdKey);

    public string IDFVOrAndroidId => "";

    public string AdvertisingIdentifier => "";

    public string GetPlatformInfoAsString(string key, string defaultValue) => key switch
    {
        InstallIdKey => InstallId,
        "model" => Model,
        "hardware" => Device,
        "platform" => Engine.Device.Platform.ToString(),
        "operating_system" => Engine.Device.OperatingSystemText,
        _ => defaultValue,
    };

    public long? GetRealMemoryUsed() => Environment.WorkingSet;
}
