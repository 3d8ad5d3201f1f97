namespace Jorn.V1_1.Networking;

public enum NetConfigsStatus
{
    UNINITIALIZED,
    UPDATING,
    READY,
}

/// <summary>Downloads the app configuration and hands each of its sections out by class.</summary>
[GameService]
public interface INetConfigMgr
{
    T GetConfiguration<T>() where T : BaseNetConfig, new();

    CoroutineHandle WaitForConfig<T>(bool allowUsingCachedConfig, bool canShowTimeoutPopup) where T : BaseNetConfig, new();

    /// <summary>A section has come or gone; who subscribes late is told of those that are there.</summary>
    event Action<BaseNetConfig, bool>? OnConfigurationAvailable;

    void RefreshConfiguration();

    [WhenAbsent(NetConfigsStatus.READY)]
    NetConfigsStatus Status { get; }

    void ConditionallyRefreshIfUserIDChanged();

    Dictionary<string, object?> CollectIdentifiers();
}
