using System.Collections;
using Halcyra.Utils.Events;

namespace Jorn.V1_1;

/// <summary>The way off the screen.</summary>
public abstract partial class UIBaseController
{
    /// <summary>Starts the hide, or joins the one that runs. A show that is under way turns round.</summary>
    public override CoroutineHandle? WaitHide()
    {
        var wasShowing = IsRunning(showCo);
        if (wasShowing)
        {
            OnInterruptShow();
            showCo!.StopIncludingAllWaitHandles();
        }
        showCo = null;
        if (!panel.Exists())
            return null;
        var isOut = showCfg != null && AnimatorHelper.IsAnimationStatePlaying(PanelAnimator, showCfg.exitAnimName);
        if (!panel.ActiveSelf || isOut && !wasShowing || IsRunning(hideCo))
            return hideCo;
        return hideCo = UpdateMgr.Inst.StartSequence(GameObject, DoHide(), runWhileInactive: true);
    }

    protected virtual IEnumerator DoHide()
    {
        yield return null;
        var withAnimation = showCfg?.withAnimation ?? true;
        if (showCfg != null)
            PlayOnPanel(withAnimation ? showCfg.hideAnimName : showCfg.exitAnimName);
        if (TrackUIScreenAnalytics)
            ScreenTrackingController.TrackUIScreenHidden(GetUIScreenClassNameForAnalytics());
        // A screen that stayed half-way would keep the whole game from the player.
        Guard.Run(OnDidStartHide);
        var exit = StartHideInnerWaitCoro();
        // The animator of a panel that nobody can see stands still and would never get there.
        while (IsRunning(exit) && panel.Exists() && panel.ActiveInHierarchy)
        {
            if (!withAnimation)
                PlayOnPanel(showCfg!.exitAnimName);
            if (PanelAnimator is { Enabled: false } frozen)
            {
                frozen.Enabled = true;
                HOKU.Warn($"DoHide freeze fix hack activated: {GetType().Name}", HOKU.Topic.NONE);
            }
            yield return null;
        }
        exit?.Stop();
        DeactivatePanel();
        SwitchTouchAndCanvas(false);
        OnDidFinishHide();
    }

    /// <summary>What the hide waits for.</summary>
    protected virtual CoroutineHandle? StartHideInnerWaitCoro() =>
        showCfg == null ? null : AnimationCoroutine.WaitForStart(PanelAnimator, showCfg.exitAnimName);

    protected virtual void OnDidStartHide()
    {
        PauseBackButtonForTransition();
        LeaveBackButton();
        StopFollowing();
        if (MainCanvas is { } canvas)
            WindowOrder.BeginLeaving(canvas);
        InTransitioning = true;
        EventHelpers.FireEvent(ViewHideStarted);
    }

    protected virtual void OnDidFinishHide()
    {
        ResumeBackButtonAfterTransition();
        RemoveCurrentTheming();
        InTransitioning = false;
        if (showCfg is { destroyAfterHide: true })
            UnloadPrefabInstance();
        EventHelpers.FireEvent(ViewHideFinished);
    }

    protected override void OnInterruptHide()
    {
        ResumeBackButtonAfterTransition();
        InTransitioning = false;
        SwitchTouchAndCanvas(true);
        RequestAppSwitcher();
    }

    private void DeactivatePanel()
    {
        if (!panel.Exists())
            return;
        if (!panel.ActiveSelf)
            HOKU.Warn("The panel is already inactive before running OnDidFinishHide, something must be wrong!", HOKU.Topic.NONE);
        if (showCfg?.willDisableAfterHide ?? true)
            panel.SetActive(false);
        if (MainCanvas is { } canvas)
            WindowOrder.Leave(canvas);
    }
}
