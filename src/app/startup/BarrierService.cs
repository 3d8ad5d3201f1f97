using System.Collections;
using Vexo.Api;

public sealed class BarrierService : IBarrierService
{
    private const string TimingRange = "after_barrier";

    // The live configuration may still be on its way when its own first time-out ends.
    private const float LiveOpsGrace = 5;
    private const float CohortsTimeout = 10;
    private const float BanditTimeout = 1;

    private bool afterBarrier;
    private int afterBarrierFrame;
    private double afterBarrierTime;
    private Action? onAfterBarrier;

    public event Action OnAfterBarrier
    {
        add
        {
            onAfterBarrier += value;
            if (afterBarrier)
                value();
        }
        remove => onAfterBarrier -= value;
    }

    public bool BarrierTimeoutsEnabled { get; set; }

    public int FramesAfterBarrier => afterBarrier ? Clock.Frame - afterBarrierFrame : -1;

    public float SecondsAfterBarrier => afterBarrier ? (float)(Clock.Time - afterBarrierTime) : -1;

    public bool AfterBarrier
    {
        get => afterBarrier;
        set
        {
            if (afterBarrier == value)
                return;
            afterBarrier = value;
            if (value)
                TellPassed();
            else
                GameEnvironment.ExitCustomTimingRange(TimingRange);
        }
    }

    private static IUpdateMgrService UpdateManager => Locator.Inst.GetRequiredService<IUpdateMgrService>();

    private static ILorvaneDialogs Dialogs => Locator.Inst.GetRequiredService<ILorvaneDialogs>();

    public void RunAfterBarrier(Action action, bool earlyPriorityOrder = false)
    {
        if (!afterBarrier)
        {
            UpdateManager.StartCoroutine(DoRunAfterBarrier(action, earlyPriorityOrder));
            return;
        }
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    public object Barrier(float timeout, string timeoutMessage, bool userCanSkip, Func<bool> isNotReady, string skipMsg, bool logTimeoutAsError,
        string barrierName) =>
        Start(new Wait(timeout, isNotReady, barrierName)
        {
            Message = timeoutMessage,
            UserCanSkip = userCanSkip,
            SkipText = skipMsg,
            LogsTimeout = logTimeoutAsError,
        });

    /// <summary>Gives up quietly when the time is over.</summary>
    public object BarrierWithSilentTimeout(float timeout, Func<bool> isNotReady, bool logTimeoutAsError, string barrierName) =>
        Start(new Wait(timeout, isNotReady, barrierName) { UserCanSkip = true, IsSilent = true, LogsTimeout = logTimeoutAsError });

    public CoroutineHandle WaitForBarriers(Lorvane.ZozWaitSyncState waitForZozState, ILiveOpsSystem liveOpsSystem) =>
        UpdateManager.StartSequence(DoWaitForBarriers(waitForZozState, liveOpsSystem));

    private object Start(Wait wait)
    {
        var handle = UpdateManager.StartCoroutine(Guard(wait));
        // A caller that yields the answer waits a frame either way.
        return handle.IsDone ? 0f : handle;
    }

    private IEnumerator DoRunAfterBarrier(Action action, bool earlyPriorityOrder)
    {
        while (!afterBarrier)
            yield return null;
        if (!earlyPriorityOrder)
            yield return null;
        action();
    }

    private IEnumerator Guard(Wait wait)
    {
        if (!IsNotReadyAtFirst(wait))
            yield break;
        while (!BarrierTimeoutsEnabled)
        {
            yield return null;
            if (!wait.IsNotReady())
                yield break;
        }
        while (true)
        {
            var deadline = Clock.Time + wait.Timeout;
            while (Clock.Time <= deadline)
            {
                if (!wait.IsNotReady())
                    yield break;
                yield return null;
            }
            if (!wait.IsNotReady())
                yield break;
            if (wait.LogsTimeout)
                HOKU.Error("Barrier Timeout", HOKU.Topic.SOLITAIRE_GAME, wait.Name);
            if (wait.IsSilent)
                yield break;
            yield return WaitWithDialog(wait);
            if (wait.UserCanSkip)
                yield break;
        }
    }

    private static bool IsNotReadyAtFirst(Wait wait)
    {
        try
        {
            return wait.IsNotReady();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return false;
        }
    }

    /// <summary>Ends when the player closes the dialog or what was waited for is there.</summary>
    private static IEnumerator WaitWithDialog(Wait wait)
    {
        var dialog = Dialogs.ShowErrorRestartDialog(wait.Message, wait.UserCanSkip ? wait.SkipText : "retry", "error_restart", "please_wait");
        while (dialog is { IsDone: false })
        {
            if (wait.IsNotReady())
                yield return null;
            else
                Dialogs.HideErrorRestartDialog(ref dialog);
        }
    }

    private IEnumerator DoWaitForBarriers(Lorvane.ZozWaitSyncState waitForZozState, ILiveOpsSystem liveOpsSystem)
    {
        if (Lorvane.Inst.Exists())
            yield return UpdateManager.StartSequence(Lorvane.Inst.GameObject, Lorvane.Inst.WaitUntilZOZGetCallIsFinished(waitForZozState, false));
        var startup = Locator.Inst.GetRequiredService<StartupService>();
        yield return Barrier(liveOpsSystem.FirstTimeout + LiveOpsGrace, "error_liveops_timeout_msg", false,
            () => !liveOpsSystem.IsInitialized && !startup.PlaysAlone, "error_ignore", false, "");
        if (UserExperiments.Enabled)
            yield return WaitForCohorts(() => UserExperiments.Enabled, Configuration<UserExperiments>());
        if (UserTargetSegments.Enabled)
            yield return WaitForCohorts(() => UserTargetSegments.Enabled, Configuration<UserTargetSegments>());
        var bandit = Locator.Inst.GetRequiredService<IMultiArmBanditService>();
        yield return BarrierWithSilentTimeout(BanditTimeout, () => !bandit.HasFirstTimeLoadCompleted(), true, "MultiArmBandit");
        AfterBarrier = true;
        UIAnalyticHelper.SendLegacyUIEvent("liveops", "after_barrier_set_to_true");
        onAfterBarrier?.Invoke();
        ReportAppliedRows(liveOpsSystem);
        Locator.Inst.GetRequiredService<ILevelAutoTunerService>().StartUpGetAll();
    }

    private object WaitForCohorts(Func<bool> isEnabled, BaseNetConfig cohorts) =>
        Barrier(CohortsTimeout, "error_cohorts_timeout_msg", true, () => isEnabled() && cohorts.NetworkState != NetConfigState.Finalized,
            "error_ignore", false, "");

    private static T Configuration<T>() where T : BaseNetConfig, new() => Locator.Inst.GetRequiredService<INetConfigMgr>().GetConfiguration<T>();

    private static void ReportAppliedRows(ILiveOpsSystem liveOpsSystem)
    {
        try
        {
            foreach (var (environment, rows) in liveOpsSystem.ProcessedEnvironmentRows())
                UIAnalyticHelper.SendLegacyUIEvent("liveops", "rows_applied", environment, value_int: rows);
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception reporting live ops rows applied from environments", HOKU.Topic.SOLITAIRE_GAME, exception);
        }
    }

    private void TellPassed()
    {
        (afterBarrierFrame, afterBarrierTime) = (Clock.Frame, Clock.Time);
        GameEnvironment.SignalCustomTimingEvent("at_barrier");
        GameEnvironment.EnterCustomTimingRange(TimingRange);
        Locator.Inst.GetRequiredService<IEventService>().Publish(IBarrierService.EventAfterBarrier, EventArgs.Empty);
    }

    private sealed record Wait(float Timeout, Func<bool> IsNotReady, string Name)
    {
        public string Message { get; init; } = "";

        public bool UserCanSkip { get; init; }

        public string SkipText { get; init; } = "";

        public bool LogsTimeout { get; init; }

        public bool IsSilent { get; init; }
    }
}
