namespace LorvaneEvents;

[GameService]
public interface IDeviceInfoProvider
{
    string? BrontalDeviceToken { get; }

    string? PlatformId { get; }
}

public sealed class DeviceInfoProvider : IDeviceInfoProvider
{
    public string? BrontalDeviceToken => BrontalPlatform.Instance.DeviceToken;

    public string PlatformId => DeviceInfo.PlatformId;
}
