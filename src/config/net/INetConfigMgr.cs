namespace Jorn.V1_1.Networking;

/// <summary>The app's configuration as the backend gives it, in sections by class.</summary>
public interface INetConfigMgr
{
    T GetConfiguration<T>() where T : BaseNetConfig, new();

    CoroutineHandle WaitForConfig<T>(bool allowUsingCachedConfig, bool canShowTimeoutPopup) where T : BaseNetConfig, new();

    /// <summary>A new handler hears of every section that is there already.</summary>
    event Action<BaseNetConfig, bool> OnConfigurationAvailable;

    void RefreshConfiguration();

    NetConfigsStatus Status { get; }

    void ConditionallyRefreshIfUserIDChanged();

    Dictionary<string, object?> CollectIdentifiers();
}

public enum NetConfigsStatus
{
    UNINITIALIZED,
    UPDATING,
    READY,
}
