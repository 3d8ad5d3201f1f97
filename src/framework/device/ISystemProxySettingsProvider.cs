public interface ISystemProxySettingsProvider
{
    event Action<string?> ProxyUrlChanged;

    string? PROXY_URL { get; }

    void RefreshFromApplicationPause();
}
