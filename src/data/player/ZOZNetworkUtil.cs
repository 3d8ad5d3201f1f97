public interface IGAENetworkUtil
{
    bool FirstSyncComplete { get; }
}

/// <summary>Synchronises the player's record and documents when play starts. Not built yet, all is in step at once.</summary>
[NotBuilt]
public partial class ZOZNetworkUtil : IGAENetworkUtil
{
    /// <summary>A sync has ended with everything loaded.</summary>
    public static Action? onSync;

    public static float loginTimeoutExtension;

    public static ZOZNetworkUtil Inst => Locator.Inst.GetRequiredService<ZOZNetworkUtil>();

    public bool FirstSyncComplete => true;

    public bool IsSynced => true;

    public bool IsPlayerSynced => true;

    public bool SyncedPlayerOnce { get; set; } = true;

    public bool SyncFailed { get; protected set; }

    public bool SyncCancelled { get; protected set; }

    public bool SyncInProgress { get; protected set; }

    public void Sync() => onSync?.Invoke();
}
