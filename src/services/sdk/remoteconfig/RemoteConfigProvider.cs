namespace Brontal.RemoteConfig;

/// <summary>Tells once per start that the SDK's configuration is there: a new one, or the last one that was.</summary>
public sealed class RemoteConfigProvider
{
    public event Action? OnRemoteConfigLoaded;

    public void RemoteConfigLoaded() => OnRemoteConfigLoaded?.Invoke();
}
