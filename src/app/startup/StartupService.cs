/// <summary>Runs the phases of the start-up and reports how they went.</summary>
[NotBuilt, GameService]
public partial class StartupService : IStartupServiceBridge
{
    [Flags]
    public enum StartupPhases
    {
        NONE = 0,
        BEGANSTARTUP = 1,
        BLACKSCREEN = 2,
        LORVANESCENE = 4,
        COMPLETEDSTARTUP = 8,
    }

    /// <summary>Set by the main scene, which lets its phase start.</summary>
    public bool ShouldContinueBecauseLorvaneSceneIsNowLoaded;

    public event Action? LoginMainLoadLoginScene;

    public event Action? StartLoginAnimations;

    public ZOZNetworkUtilSyncStatus ZOZNetworkUtilSyncStatus { get; private set; } = ZOZNetworkUtilSyncStatus.COMPLETED;

    public bool IsZOZNetworkUtilSynced => ZOZNetworkUtilSyncStatus == ZOZNetworkUtilSyncStatus.COMPLETED;

    public bool IsZOZNetworkUtilPlayerSynced => ZOZNetworkUtilSyncStatus is ZOZNetworkUtilSyncStatus.COMPLETED
        or ZOZNetworkUtilSyncStatus.PLAYER_COMPLETED_BUT_STILL_SYNCING or ZOZNetworkUtilSyncStatus.PLAYER_SYNCED_BUT_ERROR_RETRYING;

    public bool DoesZOZNetworkUtilHaveError => ZOZNetworkUtilSyncStatus is ZOZNetworkUtilSyncStatus.ERROR_RETRYING
        or ZOZNetworkUtilSyncStatus.PLAYER_SYNCED_BUT_ERROR_RETRYING;

    public bool HasError() => false;

    public void FireEventLoginMainLoadingLoginScene() => LoginMainLoadLoginScene?.Invoke();

    void IStartupServiceBridge.StartLoginAnimations() => StartLoginAnimations?.Invoke();

    public void SetZOZNetworkUtilSyncStatus(ZOZNetworkUtilSyncStatus status) => ZOZNetworkUtilSyncStatus = status;
}
