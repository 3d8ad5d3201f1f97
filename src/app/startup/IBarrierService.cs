/// <summary>The point of the start-up from which the backend's configuration counts as applied.</summary>
public interface IBarrierService
{
    /// <summary>The event that is published when the barrier is passed.</summary>
    public const string EventAfterBarrier = "AfterBarrier";

    /// <summary>A handler that comes late is called at once.</summary>
    event Action OnAfterBarrier;

    bool AfterBarrier { get; set; }

    /// <summary>Early actions run a frame before the others.</summary>
    void RunAfterBarrier(Action action, bool earlyPriorityOrder = false);

    /// <summary>Starts a guarded wait; the answer is to be yielded on.</summary>
    object? Barrier(float timeout, string timeoutMessage, bool userCanSkip, Func<bool> isNotReady, string skipMsg, bool logTimeoutAsError,
        string barrierName);

    bool BarrierTimeoutsEnabled { get; set; }

    CoroutineHandle WaitForBarriers(Lorvane.ZozWaitSyncState waitForZozState, ILiveOpsSystem liveOpsSystem);

    /// <summary>−1 before the barrier, as the seconds.</summary>
    int FramesAfterBarrier { get; }

    float SecondsAfterBarrier { get; }
}
