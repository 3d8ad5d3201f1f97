using System.Collections;

namespace Jorn.V1_1;

/// <summary>
/// The game's button. A tap raises <see cref="onClickStarted"/>, the obsolete finish and <see cref="onClicked"/>. It refuses while its screen
/// moves, while a dialog covers it, and while any button still works.
/// </summary>
public partial class BetterButton : Selectable, IPointerClickHandler, ISubmitHandler
{
    /// <summary>The feature that must be allowed in this version of the game; empty for none.</summary>
    [OptionalReference]
    public string VersionCheckKey = "";

    /// <summary>Touches within the whole rectangle count, whatever the picture's shape.</summary>
    public bool clickExtraSize = true;

    public EventCallback onClickStarted = new();
    public EventCallback onClicked = new();
    public EventCallback onClickCanceled = new();
    public EventCallback onCanceledOrClicked = new();
    public EventCallback onClickFinished_Obsolete_DoNotUse = new();

    public bool shineRoutine;

    [OptionalReference]
    public Animator? ShineAnimator;

    /// <summary>Seconds between two gleams.</summary>
    public float shineCycleTime;

    /// <summary>Shown while the button is enabled, and while it is not.</summary>
    public GameObject?[]? enabledGroup = [];
    public GameObject?[]? disabledGroup = [];

    private CoroutineHandle? shineHandle;
    private bool clickStarted;
    private bool controllerInitialized;
    private UIBaseController? controller;

    private Animator? BtnAnimator => GetComponent<Animator>();

    private UIBaseController? Controller
    {
        get
        {
            if (controllerInitialized)
                return controller;
            controllerInitialized = true;
            return controller = GetComponentInParent<UIBaseController>(true);
        }
    }

    /// <summary>Clicks as the player would. True while what the click started goes on.</summary>
    public bool Press() => GameObject.ActiveInHierarchy && IsInteractable() && !UpdateMgr.Inst.StartSequence(DoPress()).IsDone;

    public void EnableButton()
    {
        Interactable = true;
        Switch(disabledGroup, false, "Disabled");
        Switch(enabledGroup, true, "Enabled");
    }

    public void DisableButton()
    {
        Interactable = false;
        Switch(disabledGroup, true, "Disabled");
        Switch(enabledGroup, false, "Enabled");
    }

    public bool CanRespond()
    {
        if (GetComponent<FingerRest>() is { IsAwaited: true })
            return false;
        if (Controller is { InTransitioning: true, showCfg.disableInterationWhenTransitioning: true } moving && moving.Exists())
        {
            HOKU.Warn($"Cannot respond the click! {moving.GameObject.Name} is still in transition.", HOKU.Topic.NONE);
            return false;
        }
        if (!UIEventModalStack.Inst.Exists() || UIEventModalStack.Inst.CanBtnRespond(Transform))
            return true;
        HOKU.Warn("Cannot respond the click! UIEventModalStack rejected the click.", HOKU.Topic.NONE);
        return false;
    }

    /// <summary>Otherwise the player is told that there is a newer version.</summary>
    public bool CanAccessOnThisVersion()
    {
        if (string.IsNullOrEmpty(VersionCheckKey) || Locator.Inst.GetRequiredService<IForcedUpgradeAccessCheck>().CanAccessFeature(VersionCheckKey))
            return true;
        Locator.Inst.GetRequiredService<IForcedUpgradePopupService>().ShowSuggestedForcedUpgradeDialog(VersionCheckKey);
        return false;
    }

    private static void Switch(GameObject?[]? group, bool active, string groupName, string owner)
    {
        foreach (var member in group ?? [])
            if (member.Exists())
                member.SetActive(active);
            else
                HOKU.Error($"BetterButton {groupName} Group has an empty element!", HOKU.Topic.MISC, $"gameObject.name = {owner}");
    }

    private void Switch(GameObject?[]? group, bool active, string groupName) => Switch(group, active, groupName, GameObject.Name);

    private IEnumerator DoPress()
    {
        var (stack, button) = (UIEventModalStack.Inst.OrNull(), Transform);
        if (!CanRespond())
            yield break;
        if (!string.IsNullOrEmpty(VersionCheckKey) && !Lorvane.AfterBarrier)
        {
            yield return Lorvane.Barrier(
                Statics.barrierWaitTimeout, "loading_feature_msg", true, static () => !Lorvane.AfterBarrier, "error_cancel", false, "");
            if (!Lorvane.AfterBarrier)
                yield break;
        }
        if (!CanAccessOnThisVersion())
            yield break;
        if (stack != null)
        {
            stack.SetCurButton(button);
            yield return new RunAfterCurrentCoroutine(_ => stack.UnsetCurBtn(button));
        }
        if (clickStarted)
        {
            clickStarted = false;
            WakeAnimator();
            yield return onCanceledOrClicked.Invoke();
        }
        // Others have an animation that sounds, or sound by what they do.
        if (Transition == Transition.Colors)
            Jukebox.InstNoCreate?.PlaySFX("SFX_ButtonDown");
        yield return onClicked.Invoke();
    }

    public static class Statics
    {
        /// <summary>Seconds for which a click waits for the start-up to end.</summary>
        public static float barrierWaitTimeout = 6;
    }
}
