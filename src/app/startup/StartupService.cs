using System.Collections;
using Halcyra.AutomatedTesting;

/// <summary>
/// Runs the two phases of the start-up, waits for what still works in the background and tells how it went. All of its events can be
/// subscribed to late: a handler whose moment has passed is called at once.
/// </summary>
public sealed partial class StartupService : IStartupServiceBridge, IDisposable
{
    public readonly PhasesImpl Phases;

    /// <summary>Set by the main scene, which lets its phase start.</summary>
    public bool ShouldContinueBecauseLorvaneSceneIsNowLoaded;

    private IUpdateMgrService? updateMgrService;
    private Exception? startupException;
    private StartupPhases currentStartupState;
    private Action? startupSuccess;
    private Action<Exception>? startupFailure;
    private Latch loginMainLoadLoginScene;
    private Latch startLoginAnimations;

    public StartupService(IUpdateMgrService updateMgrService, Startup blackScreenPhase, Startup lorvaneScenePhase)
    {
        this.updateMgrService = updateMgrService;
        Phases = new PhasesImpl(new Phase(blackScreenPhase, updateMgrService), new Phase(lorvaneScenePhase, updateMgrService));
        Lorvane.cleaningUpForRestart = false;
    }

    [Flags]
    public enum StartupPhases
    {
        NONE = 0,
        BEGANSTARTUP = 1,
        BLACKSCREEN = 2,
        LORVANESCENE = 4,
        COMPLETEDSTARTUP = 8,
    }

    public event Action StartupSuccess
    {
        add
        {
            if (currentStartupState.HasFlag(StartupPhases.COMPLETEDSTARTUP))
                value();
            else
                startupSuccess += value;
        }
        remove => startupSuccess -= value;
    }

    public event Action<Exception> StartupFailure
    {
        add
        {
            if (startupException != null)
                value(startupException);
            else
                startupFailure += value;
        }
        remove => startupFailure -= value;
    }

    public event Action LoginMainLoadLoginScene
    {
        add => loginMainLoadLoginScene.Add(value);
        remove => loginMainLoadLoginScene.Remove(value);
    }

    public event Action StartLoginAnimations
    {
        add => startLoginAnimations.Add(value);
        remove => startLoginAnimations.Remove(value);
    }

    public ZOZNetworkUtilSyncStatus ZOZNetworkUtilSyncStatus { get; private set; }

    public bool IsZOZNetworkUtilSynced => ZOZNetworkUtilSyncStatus == ZOZNetworkUtilSyncStatus.COMPLETED;

    public bool IsZOZNetworkUtilPlayerSynced => ZOZNetworkUtilSyncStatus is ZOZNetworkUtilSyncStatus.COMPLETED
        or ZOZNetworkUtilSyncStatus.PLAYER_COMPLETED_BUT_STILL_SYNCING or ZOZNetworkUtilSyncStatus.PLAYER_SYNCED_BUT_ERROR_RETRYING;

    public bool DoesZOZNetworkUtilHaveError => ZOZNetworkUtilSyncStatus is ZOZNetworkUtilSyncStatus.ERROR_RETRYING
        or ZOZNetworkUtilSyncStatus.PLAYER_SYNCED_BUT_ERROR_RETRYING;

    /// <summary>The backend cannot be reached. The player goes on with what is here, and it follows when the backend answers.</summary>
    public bool PlaysAlone => ZOZNetworkUtilSyncStatus == ZOZNetworkUtilSyncStatus.ERROR_RETRYING;

    /// <summary>Whether an exception has ended the start-up.</summary>
    public bool HasError() => startupException != null;

    /// <summary>Subscribes, and at the first call begins.</summary>
    public void Begin(Action? onSuccess, Action<Exception>? onError)
    {
        if (onSuccess != null)
            StartupSuccess += onSuccess;
        if (onError != null)
            StartupFailure += onError;
        if (currentStartupState != StartupPhases.NONE)
            return;
        currentStartupState = StartupPhases.BEGANSTARTUP;
        RunStartupSequences();
    }

    public void FireEventLoginMainLoadingLoginScene() => loginMainLoadLoginScene.Set();

    void IStartupServiceBridge.StartLoginAnimations() => startLoginAnimations.Set();

    public void SetZOZNetworkUtilSyncStatus(ZOZNetworkUtilSyncStatus status) => ZOZNetworkUtilSyncStatus = status;

    public void Dispose() => ClearAllReferencedObjects();

    private void RunStartupSequences()
    {
        try
        {
            updateMgrService!.StartSequence(RunStartupPhases(), SequenceType.RealTime).onStoppedWithExceptionInfo += CompleteStartupSequences;
        }
        catch (Exception exception)
        {
            CompleteStartupSequences(exception);
            throw;
        }
    }

    private IEnumerator RunStartupPhases()
    {
        yield return Phases.BlackScreen.RunPhase(this);
        Conclude(Phases.BlackScreen, StartupPhases.BLACKSCREEN);
        while (!ShouldContinueBecauseLorvaneSceneIsNowLoaded)
            yield return null;
        yield return Phases.LorvaneScene.RunPhase(this);
        Conclude(Phases.LorvaneScene, StartupPhases.LORVANESCENE);
        while (!Phases.BlackScreen.AreAllStepsCompleted)
            yield return null;
        while (!Phases.LorvaneScene.AreAllStepsCompleted)
            yield return null;
        LowMemoryEvent.Register();
    }

    private void Conclude(Phase phase, StartupPhases passed)
    {
        if (phase.Error != null)
            throw phase.Error;
        currentStartupState |= passed;
    }

    private void CompleteStartupSequences(Exception? exception)
    {
        if (exception == null)
            currentStartupState |= StartupPhases.COMPLETEDSTARTUP;
        else
            startupException = exception;
        AutomatedTestingInfo.Context.MarkStartupCompleted();
        var (succeeded, failed) = (startupSuccess, startupFailure);
        ClearAllReferencedObjects();
        if (exception == null)
            succeeded?.Invoke();
        else
            failed?.Invoke(exception);
    }

    private void ClearAllReferencedObjects()
    {
        updateMgrService = null;
        startupSuccess = null;
        startupFailure = null;
        Phases.BlackScreen.ClearAllReferencedObjects();
        Phases.LorvaneScene.ClearAllReferencedObjects();
    }

    /// <summary>An event that happens once.</summary>
    private struct Latch
    {
        private Action? handlers;
        private bool isSet;

        public void Add(Action handler)
        {
            if (isSet)
                handler();
            else
                handlers += handler;
        }

        public void Remove(Action handler) => handlers -= handler;

        public void Set()
        {
            isSet = true;
            var waiting = handlers;
            handlers = null;
            waiting?.Invoke();
        }
    }
}
