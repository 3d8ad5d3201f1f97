namespace Brontal;

/// <summary>The number by which advertisers know a phone. A desktop has none, which phones write as zeros.</summary>
public sealed class AdvertisingIdProvider(IMirandelPlayerPrefs prefs)
{
    private readonly StoredText stored = new(prefs, "AdId");

    public event Action<string>? OnAdvertisingIdChanged;

    /// <summary>None until the platform has been enabled.</summary>
    public string? AdvertisingId { get; private set; }

    public bool AdTrackingEnabled { get; private set; }

    public void RequestAdvertisingId()
    {
        AdTrackingEnabled = NativeInfo.IsAdTrackingEnabled();
        var id = NativeInfo.GetAdId();
        if (id == AdvertisingId)
            return;
        stored.Value = AdvertisingId = id;
        OnAdvertisingIdChanged?.Invoke(id);
    }
}
