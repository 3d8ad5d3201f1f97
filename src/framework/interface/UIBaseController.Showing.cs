using System.Collections;
using Halcyra.Utils.Events;

namespace Jorn.V1_1;

/// <summary>The way onto the screen.</summary>
public abstract partial class UIBaseController
{
    /// <summary>Starts the show, or joins the one that runs. A hide that is under way turns round.</summary>
    public override CoroutineHandle? WaitShow()
    {
        var wasHiding = IsRunning(hideCo);
        if (wasHiding)
        {
            OnInterruptHide();
            hideCo!.StopIncludingAllWaitHandles();
        }
        hideCo = null;
        if (!wasHiding && IsAlreadyIdle || IsRunning(showCo))
            return showCo;
        StopFollowing();
        return showCo = (injectedUpdateMgrService ?? UpdateMgr.Inst).StartSequence(GameObject, DoShow());
    }

    protected virtual IEnumerator DoShow()
    {
        yield return null;
        ActivatePanel();
        var withAnimation = showCfg?.withAnimation ?? true;
        if (withAnimation)
            BatteryOptimizer.WakeUp();
        if (showCfg != null)
            PlayOnPanel(withAnimation ? showCfg.showAnimName : showCfg.idleAnimName);
        try
        {
            if (TrackUIScreenAnalytics)
                ScreenTrackingController.TrackUIScreenVisible(
                    GetUIScreenNameForAnalytics(), GetUIScreenClassNameForAnalytics(), GetUIScreenCategoryForAnalytics());
            OnDidStartShow();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
        while (!IsAlreadyIdle && !IsAlreadyExit && PanelAnimator.Exists())
        {
            if (!withAnimation)
                PlayOnPanel(showCfg!.idleAnimName);
            yield return null;
        }
        OnDidFinishShow();
    }

    protected virtual void OnDidStartShow()
    {
        PauseBackButtonForTransition();
        TakeBackButton();
        InTransitioning = true;
        RequestAppSwitcher();
        SetPreviousGameStateForFullScreenView();
        TriggerShowDips();
        EventHelpers.FireEvent(ViewShowStarted);
    }

    public void FollowWhileShown<T>(Func<T> read, Action changed) => followed.Add(this.Follow(read, changed));

    public void AskAgainWhileShown(Action ask)
    {
        followed.RemoveAll(static look => look.IsDone);
        // The answer may have come behind the hide.
        if (IsInUse)
            followed.Add(this.AskAgain(ask));
    }

    protected virtual void OnDidFinishShow()
    {
        ResumeBackButtonAfterTransition();
        InTransitioning = false;
        EventHelpers.FireEvent(ViewShowFinished);
    }

    protected override void OnInterruptShow()
    {
        StopFollowing();
        ResumeBackButtonAfterTransition();
        LeaveBackButton();
        InTransitioning = false;
        SwitchTouchAndCanvas(false);
    }

    /// <summary>A panel that stayed active keeps its canvas as others left it, but what an earlier hide switched off comes back.</summary>
    private void ActivatePanel()
    {
        var wakes = panel.Exists() && !panel.ActiveSelf;
        if (wakes)
            panel!.SetActive(true);
        if (wakes || isSwitchedOff)
            SwitchTouchAndCanvas(true);
        if (MainCanvas is { } canvas)
            WindowOrder.Enter(canvas);
    }

    /// <summary>Also before a new show, which asks for all of it again.</summary>
    protected void StopFollowing()
    {
        followed.ForEach(static look => look.Stop());
        followed.Clear();
    }
}
