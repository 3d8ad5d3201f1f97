using System.Collections;

/// <summary>One step of a start-up phase.</summary>
public interface IStartupStep
{
    /// <summary>False while the step still works in the background after its routine began.</summary>
    bool IsCompleted { get; }

    IEnumerator RunStep(IStartupServiceBridge startupServiceBridge);
}

public abstract class StartupStep : IStartupStep
{
    public virtual bool IsCompleted => true;

    public abstract IEnumerator RunStep(IStartupServiceBridge startupServiceBridge);
}

/// <summary>What a step may tell the start-up service.</summary>
public interface IStartupServiceBridge
{
    void FireEventLoginMainLoadingLoginScene();

    void StartLoginAnimations();

    void SetZOZNetworkUtilSyncStatus(ZOZNetworkUtilSyncStatus status);
}

/// <summary>How far the backend has the player's data.</summary>
public enum ZOZNetworkUtilSyncStatus
{
    SYNCING,
    PLAYER_COMPLETED_BUT_STILL_SYNCING,
    ERROR_RETRYING,
    PLAYER_SYNCED_BUT_ERROR_RETRYING,
    COMPLETED,
}
