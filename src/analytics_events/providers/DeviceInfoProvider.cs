/*
 * Gives events the device's token and platform id, both looked up anew at each read.
 */
using Brontal;

namespace LorvaneEvents;

public interface IDeviceInfoProvider
{
    string? BrontalDeviceToken { get; }

    string? PlatformId { get; }
}

public sealed class DeviceInfoProvider : IDeviceInfoProvider
{
    /// <summary>
    /// Null as long as no token service exists.
    /// </summary>
    public string? BrontalDeviceToken => BrontalServiceFactory.GetServiceIfExists<DeviceTokenProvider>()?.DeviceToken;

    public string PlatformId => DeviceInfo.PlatformId;
}
