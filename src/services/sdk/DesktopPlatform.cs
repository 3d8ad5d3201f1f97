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

    public string InstallId => PermanentStorage.Get(InstallIdKey);

    public string IDFVOrAndroidId => "";

    public string AdvertisingIdentifier => "";

    public string GetPlatformInfoAsString(string key, string defaultValue) => key == InstallIdKey ? InstallId : defaultValue;

    public long? GetRealMemoryUsed() => Environment.WorkingSet;
}
