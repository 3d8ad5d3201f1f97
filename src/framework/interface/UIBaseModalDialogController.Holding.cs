/// <summary>What a dialog keeps from the rest of the game during one showing, and when it gives it back.</summary>
public abstract partial class UIBaseModalDialogController
{
    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        isBetweenStartAndFinishShow = true;
        PauseForMovement();
        showStatus = ShowStatus.Started;
        hold?.Release();
        hold = new ModalHold(Transform, GetType().Name);
    }

    protected override void OnDidFinishShow()
    {
        isBetweenStartAndFinishShow = false;
        base.OnDidFinishShow();
        FlowGuard.Resume();
        showStatus = ShowStatus.Showing;
    }

    protected override void OnInterruptShow()
    {
        isBetweenStartAndFinishShow = false;
        base.OnInterruptShow();
        hold?.LetOtherButtonsAnswer();
        FlowGuard.Resume();
        showStatus = ShowStatus.Default;
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        isBetweenStartAndFinishHide = true;
        PauseForMovement();
    }

    protected override void OnDidFinishHide()
    {
        isBetweenStartAndFinishHide = false;
        base.OnDidFinishHide();
        GiveEverythingBack();
    }

    protected override void OnInterruptHide()
    {
        isBetweenStartAndFinishHide = false;
        base.OnInterruptHide();
        FlowGuard.Resume();
        hold?.Release();
    }

    /// <summary>Switched off in the middle of its show, the dialog is gone; it doesn't come back by itself.</summary>
    protected override void OnDisabled()
    {
        if (QuitDetector.IsQuitting)
            return;
        if (isBetweenStartAndFinishShow)
        {
            OnInterruptShow();
            showCo?.StopIncludingAllWaitHandles();
            panel?.SetActive(false);
            GiveEverythingBack();
        }
        if (isBetweenStartAndFinishHide)
            OnInterruptHide();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        LeaveQueue();
        if (!QuitDetector.IsQuitting)
            GiveEverythingBack();
    }

    private void GiveEverythingBack()
    {
        FlowGuard.Resume();
        showStatus = ShowStatus.Default;
        hold?.Release();
    }

    private void PauseForMovement()
    {
        if (dialogShowCfg is { pauseHardwareBackBtnWhenShowing: true })
            FlowGuard.Pause();
    }
}
