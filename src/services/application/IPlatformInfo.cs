public enum MobilePlatform
{
    Ios = 0,
    Android = 1,
    Windows = 2,
    Any = 3,
}

public enum SimpleDeviceType
{
    Phone = 0,
    Tablet = 1,
}

/// <summary>What is known of the device.</summary>
public interface IPlatformInfo
{
    MobilePlatform Platform { get; }

    SimpleDeviceType DeviceType { get; }

    string Country { get; }

    string Language { get; }

    /// <summary>The kind of device.</summary>
    string Model { get; }

    /// <summary>The device as its maker calls it.</summary>
    string Device { get; }

    string InstallId { get; }

    string IDFVOrAndroidId { get; }

    string AdvertisingIdentifier { get; }

    string GetPlatformInfoAsString(string key, string defaultValue);

    /// <summary>A number may stand there as text. "system/version" is the version within the system's own list.</summary>
    T GetPlatformInfo<T>(string platformKey, T defaultValue);
}
