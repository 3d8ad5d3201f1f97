/*
 * Turns pointer and submit events into the button's press events and runs the cyclic shine. A left
 * press that the button accepts sets clickStarted and raises onClickStarted; release, leaving the
 * button or disabling it ends that press as finished or cancelled. The click is a separate path
 * that calls Press directly, as does submit. The shine runs on UpdateMgr from the first step until
 * the button is destroyed.
 */
using System.Collections;

namespace Jorn.V1_1;

/// <summary>From the finger to the click, and the gleam that runs over some buttons.</summary>
public partial class BetterButton
{
    public override void OnPointerDown(PointerEvent data)
    {
        base.OnPointerDown(data);
        if (data.Button == PointerButton.Left)
            BeginPress();
    }

    public override void OnPointerUp(PointerEvent data)
    {
        // Read before the base call, which ends the pressed state; read afterwards, a good release
        // would look cancelled.
        var wasPressed = IsPressed;
        base.OnPointerUp(data);
        if (data.Button == PointerButton.Left)
            OnPointerUpOrDisabled(!wasPressed);
    }

    public override void OnPointerEnter(PointerEvent data)
    {
        base.OnPointerEnter(data);
        // A finger that slid off and comes back while still down starts a new press, since leaving
        // cancelled the earlier one.
        if (IsPressed)
            BeginPress();
    }

    public override void OnPointerExit(PointerEvent data)
    {
        if (IsPointerDown)
            OnPointerUpOrDisabled(true);
        base.OnPointerExit(data);
    }

    public virtual void OnPointerClick(PointerEvent data)
    {
        if (data.Button == PointerButton.Left)
            Press();
    }

    public virtual void OnSubmit(InterfaceEvent data)
    {
        Press();
        // Press may have hidden or disabled the button, in which case there is no pressed look to
        // show.
        if (!GameObject.ActiveInHierarchy || !IsInteractable())
            return;
        DoStateTransition(SelectionState.Pressed, false);
        StartRoutine(ShowRelease());
    }

    /// <summary>Ends a press that has begun.</summary>
    public void OnPointerUpOrDisabled(bool cancelled)
    {
        // Makes each press end once: sliding off cancels it, and the later release finds
        // clickStarted false and raises nothing.
        if (!clickStarted)
            return;
        clickStarted = false;
        if (cancelled)
        {
            WakeAnimator();
            onClickCanceled.Invoke();
            onCanceledOrClicked.Invoke();
        }
        else
            onClickFinished_Obsolete_DoNotUse.Invoke();
        if (UIEventModalStack.Inst.Exists())
            UIEventModalStack.Inst.UnsetCurBtn(Transform);
    }

    protected override void OnFirstStep()
    {
        if (shineRoutine && ShineAnimator.Exists())
            shineHandle = UpdateMgr.Inst.StartSequence(DoCyclingShine());
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // A button disabled in mid-press may get no release, so the press is cancelled here.
        OnPointerUpOrDisabled(true);
    }

    protected override void OnDestroyed()
    {
        // The sequence was started on UpdateMgr, not on this component, so it is stopped
        // explicitly.
        shineHandle?.StopIncludingAllWaitHandles();
        shineHandle = null;
    }

    private void BeginPress()
    {
        // Keeps a second start event from being raised during a press, and refuses one while the
        // button can't be used.
        if (clickStarted || !IsInteractable() || !CanRespond())
            return;
        if (UIEventModalStack.Inst.Exists())
            UIEventModalStack.Inst.SetCurButton(Transform);
        clickStarted = true;
        WakeAnimator();
        onClickStarted.Invoke();
    }

    private void WakeAnimator() => BtnAnimator?.Enabled = true;

    private IEnumerator ShowRelease()
    {
        for (var waited = 0f; waited < FadeTime; waited += Clock.RealDelta)
            yield return null;
        // Returns to the state that holds now, which may have changed during the fade.
        DoStateTransition(CurrentState, false);
    }

    private IEnumerator DoCyclingShine()
    {
        while (ShineAnimator.Exists())
        {
            ShineAnimator.Enabled = false;
            yield return shineCycleTime;
            // The animator may have been destroyed during the wait, so it is checked again before
            // use.
            if (!ShineAnimator.Exists())
                yield break;
            ShineAnimator.Enabled = true;
            AnimatorHelper.PlayAnimation(ShineAnimator, "shine_streak", -1, 0);
            yield return 1f;
        }
    }
}
