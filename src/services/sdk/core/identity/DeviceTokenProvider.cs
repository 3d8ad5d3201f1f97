namespace Brontal;

/// <summary>Under which token the collector knows this device. It is announced anew at every start.</summary>
public sealed class DeviceTokenProvider(IMirandelPlayerPrefs prefs)
{
    private readonly StoredText stored = new(prefs, "Brontal.Analytics.DeviceToken");

    public event Action<string>? OnDeviceTokenChanged;

    /// <summary>None until the device has been registered once.</summary>
    public string? DeviceToken => stored.Value;

    public void DeviceTokenChanged(string? deviceToken)
    {
        if (string.IsNullOrEmpty(deviceToken))
            return;
        stored.Value = deviceToken;
        OnDeviceTokenChanged?.Invoke(deviceToken);
    }
}
