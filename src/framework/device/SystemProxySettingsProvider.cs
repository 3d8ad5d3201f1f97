/// <summary>The network finds the system's proxy by itself. This one comes before it, for those who watch the game's requests.</summary>
public sealed class SystemProxySettingsProvider : ISystemProxySettingsProvider
{
    private const string Key = "_Debug_ProxyURL";

    public event Action<string?>? ProxyUrlChanged;

    public string? PROXY_URL { get; private set; } = Read();

    public void RefreshFromApplicationPause()
    {
        if (PROXY_URL == Read())
            return;
        PROXY_URL = Read();
        ProxyUrlChanged?.Invoke(PROXY_URL);
    }

    private static string Read() => Device.IsDebugBuild ? Preferences.GetString(Key, "")!.Trim() : "";
}
