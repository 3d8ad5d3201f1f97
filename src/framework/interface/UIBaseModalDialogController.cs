using System.Collections;

/// <summary>
/// A dialog that queues with the others. While it shows, only its own buttons answer and the card game takes no touches. Hidden while it
/// still waits for its turn, it leaves the queue.
/// </summary>
public abstract partial class UIBaseModalDialogController : UIBaseController, IPopoutDialogController
{
    public UIModalDialogShowConfig? dialogShowCfg = new();

    /// <summary>For whoever registers the back button on his own.</summary>
    [OptionalReference]
    public string hardbackContext = "";
    public DialogType defaultDialogType;

    [NotStored]
    public ShowStatus showStatus;

    private IHardwareEventUtils? hardwareEventUtils;
    private CoroutineHandle? turn;
    private ModalHold? hold;
    private bool isBetweenStartAndFinishShow;
    private bool isBetweenStartAndFinishHide;

    public enum ShowStatus
    {
        Default = 0,
        WaitToStart = 1,
        Started = 2,
        Showing = 3,
    }

    public virtual DialogType ModalDialogType
    {
        get => defaultDialogType;
        set => defaultDialogType = value;
    }

    public virtual bool IsShowing
    {
        get
        {
            if (!this.Exists())
                return false;
            var isOut = !panel.Exists() || !panel.ActiveSelf
                || showCfg != null && AnimatorHelper.IsAnimationStatePlaying(PanelAnimator, showCfg.exitAnimName);
            return !isOut || InTransitioning;
        }
    }

    public override bool IsInUse => showStatus != ShowStatus.Default || base.IsInUse;

    private IHardwareEventUtils HardwareEvents => hardwareEventUtils ??= Locator.Inst.GetRequiredService<IHardwareEventUtils>();

    public virtual void HideDialog() => LeaveByBackButton();

    public void QueueShow() => WaitQueueShow();

    public CoroutineHandle? WaitQueueShow() => UpdateMgr.Inst.StartSequence(DoQueueShow());

    /// <summary>Queues the dialog unless it is queued or shown already; the answer ends when it is shown, or won't be.</summary>
    public override CoroutineHandle? WaitShow() =>
        showStatus == ShowStatus.Default ? WaitQueueShow() : UpdateMgr.Inst.StartSequence(WaitWhileComing());

    public override CoroutineHandle? WaitHide()
    {
        if (showStatus == ShowStatus.WaitToStart && !IsRunning(showCo))
            LeaveQueue();
        return base.WaitHide();
    }

    public void RegisterBackButtonEvent(string context, VexoApplication.HardwareBackPressedHandler handler) =>
        HardwareEvents.RegisterBackButtonEvent(context, handler);

    public void UnregisterBackButtonEvent(string context, VexoApplication.HardwareBackPressedHandler handler) =>
        HardwareEvents.UnregisterBackButtonEvent(context, handler);

    public void PauseAndroidBackButton() => PauseBackButton();

    public void ResumeAndroidBackButton() => ResumeBackButton();

    private IEnumerator DoQueueShow()
    {
        while (showStatus != ShowStatus.Default)
            yield return null;
        if (!this.Exists())
            yield break;
        if (!PopoutDialogMgr.Inst.Exists())
        {
            HOKU.Error($"{GetType().Name} cannot show, because the scene has no PopoutDialogMgr", HOKU.Topic.POPUP);
            yield break;
        }
        showStatus = ShowStatus.WaitToStart;
        turn = PopoutDialogMgr.Inst.StartDialog(TakeTurn(), SequenceType.Normal, true, ModalDialogType, this);
        yield return WaitWhileComing();
    }

    private IEnumerator WaitWhileComing()
    {
        while (this.Exists() && showStatus is ShowStatus.WaitToStart or ShowStatus.Started)
            yield return null;
    }

    private IEnumerator TakeTurn()
    {
        // Whatever kept the dialog from showing, it may be asked for again.
        yield return new RunAfterCurrentCoroutine(_ => EndFruitlessTurn());
        yield return base.WaitShow();
    }

    private void EndFruitlessTurn()
    {
        if (showStatus == ShowStatus.WaitToStart)
            showStatus = ShowStatus.Default;
    }

    private void LeaveQueue()
    {
        turn?.StopIncludingAllWaitHandles();
        turn = null;
        EndFruitlessTurn();
    }

    [Serializable]
    public class UIModalDialogShowConfig
    {
        /// <summary>Both while it shows and while it hides.</summary>
        public bool pauseHardwareBackBtnWhenShowing;
    }
}
