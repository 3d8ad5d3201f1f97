/// <summary>The device's own functions.</summary>
public interface INativeInterface
{
    bool GuestModeEnabled { get; set; }

    IPlatformInfo PlatformInfo { get; }

    Dictionary<string, object>? SystemInfo { get; }

    long? GetRealMemoryUsed();
}
