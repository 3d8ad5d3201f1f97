/*
 * Shows the boomerang's charge and runs its taps as sequences. OnCreated fetches the controller
 * and registers the view there, and the other methods rely on it having run. A tap goes through
 * OnBoomerangCardClick to DoClick, which disarms a boomerang that waits for a target, or arms one
 * whose streak requirement is met. The waiting flag lives in the controller and changes at the
 * start of Arm and Disarm, before their pauses, while input is held for the whole tap.
 */
using System.Collections;
using static BoomerangAnimSequenceConstants;

/// <summary>The boomerang beside the waste pile, with its charge.</summary>
public partial class BoomerangCardView : UIBaseController
{
    public List<ProgressBar> bars = [];
    public BetterButton? clickButton;

    /// <summary>Shown while the boomerang waits for a target.</summary>
    public GameObject? activeDotObj;
    public GameObject? dustParticleObj;
    public GameObject? explosionParticlObj;

    private ILorvaneApp lorvaneApp = null!;
    private BoomerangCardCtrl ctrl = null!;
    /// <summary>
    /// Kept so that a second hazard can't start another return while the first is still running.
    /// </summary>
    private CoroutineHandle? boomerangDeactivationOnHazardsHandle;

    protected override bool TrackUIScreenAnalytics => false;

    public void ShowCard(Vector3 pos)
    {
        ctrl.ResetBoomerangStreakStates();
        // Asks for the idle state too, but PlayShowAnim comes last in this method, so boom_show is
        // what plays.
        ResetProgressBar(true);
        ctrl.ResetBoomerangClickedActiveState();
        ctrl.ResetCurrentCardStreakMap();
        SetTransformPosition(pos);
        PlayShowAnim();
    }

    public void SetTransformPosition(Vector3 pos) => Lorvane.Inst!.StandBesideWaste(Transform, pos);

    public void PlayShowAnim() => Play("boom_show");

    public void PlayIdleAnim() => Play("boom_idle");

    public void HideBoomerang() => Play("boom_hide");

    public void PlayFlyAnim() => Play("boomerang_fly");

    public void PlayFlyBackAnim() => Play("boomerang_fly_back");

    public void PlayActivateAnim()
    {
        PlaySound("magic_burst");
        Play("boomerang_activate");
    }

    /// <summary>Lights the bars up to this one, or puts out those from it on.</summary>
    public void UpdateProgressBar(int index, bool active)
    {
        if (index < 0)
            return;
        // An index past the end means the last bar: with three bars, 5 becomes 2. With no bars it
        // becomes -1 and the loop doesn't run.
        index = Math.Min(index, bars.Count - 1);
        // With three bars, index 1 and active lights bars 0 and 1 and leaves 2 as it was; index 1
        // and not active puts out 1 and 2 and leaves 0.
        for (var i = 0; i < bars.Count; i++)
            if (active ? i <= index : i >= index)
                bars[i].barObj.OrNull()?.SetActive(active);
    }

    public void ResetProgressBar(bool playIdleAnim)
    {
        // Putting out from index 0 on covers the whole list.
        UpdateProgressBar(0, false);
        if (playIdleAnim)
            PlayIdleAnim();
    }

    /// <param name="force">Also while the game takes no touches.</param>
    public void OnBoomerangCardClick(bool force)
    {
        if (force || lorvaneApp.ShouldCheckInput())
            UpdateMgr.Inst.StartSequence(GameObject, DoClick());
    }

    public void CheckAndDeactivateCurrentBoomerangCard(bool force)
    {
        // A tap toggles, so it takes back only a boomerang that is waiting. Without this check the
        // call would arm a charged one.
        if (ctrl.IsInClickedAndActiveState())
            OnBoomerangCardClick(force);
    }

    /// <summary>The hazard first drops what hit it; then the boomerang comes back.</summary>
    public void DeactivateBoomerangForHazardDrops()
    {
        if (boomerangDeactivationOnHazardsHandle is { IsDone: false })
            return;
        boomerangDeactivationOnHazardsHandle = UpdateMgr.Inst.StartSequence(GameObject, DoDeactivate());

        IEnumerator DoDeactivate()
        {
            var input = HoldInput();
            // Gives the input back when this sequence ends, even if it never reaches the call
            // below.
            yield return new RunAfterCurrentCoroutine(_ => input.On());
            yield return BOOMERANG_SEQUENCE_PAUSE;
            // Forced, so the input held above can't cause the tap to be dropped. It runs as a
            // sequence of its own with its own hold, and isn't waited for here.
            CheckAndDeactivateCurrentBoomerangCard(true);
            input.On();
            yield return BOOMERANG_SEQUENCE_END_PAUSE;
        }
    }

    public void PlayBoomerangCardImpactParticleFx(Transform? topWasteCardTransform) =>
        SceneHelper.PlayEffect(explosionParticlObj, topWasteCardTransform);

    public void PlayBoomerangIconImpactParticleFx() => SceneHelper.PlayEffect(dustParticleObj, Transform);

    protected override void OnCreated()
    {
        base.OnCreated();
        lorvaneApp = Services.Of<ILorvaneApp>();
        ctrl = Locator.Inst.GetRequiredService<BoomerangCardCtrl>();
        ctrl.RegisterView(this);
    }

    private ClearInputManager HoldInput()
    {
        var input = new ClearInputManager(lorvaneApp, "BoomerangClick");
        input.Off();
        return input;
    }

    private IEnumerator DoClick()
    {
        // Checked before anything is held, so a refused tap leaves input, button and start flag as
        // they were.
        if (!ctrl.IsValidWastePileCardToActivateBoomerang())
            yield break;
        var input = HoldInput();
        // Set up before the flag and the button are switched off, so they come back on every way
        // out, including the one where the charge is too low and neither branch runs.
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            clickButton?.Interactable = true;
            ctrl.ToggleBoomerangStartSequence(true);
            input.On();
        });
        ctrl.ToggleBoomerangStartSequence(false);
        clickButton?.Interactable = false;
        if (ctrl.IsInClickedAndActiveState())
            yield return Disarm();
        else if (ctrl.HasPassedCurrentLevelStreakRequirement())
        {
            PlaySound("SFX_treasureMenuOpen");
            yield return Arm();
        }
    }

    private IEnumerator Arm()
    {
        activeDotObj.OrNull()?.SetActive(true);
        // Must come before the overlay call below, which is ignored while this flag is false.
        ctrl.ToggleBoomerangActiveStateFlag(true);
        ctrl.ToggleUndoOnActivation(false);
        PlayFlyAnim();
        yield return BOOMERANGCARD_FLY_PAUSE_TWO;
        ctrl.ToggleBoomerangOverlayOnCard(true);
        yield return BOOMERANG_PAUSE_FINAL;
    }

    /// <summary>The boomerang comes back as it went, still charged.</summary>
    private IEnumerator Disarm()
    {
        // Cleared before the first pause, so the boomerang can't take a target while it flies
        // back.
        ctrl.ToggleBoomerangActiveStateFlag(false);
        ctrl.ToggleUndoOnActivation(true);
        PlayFlyBackAnim();
        yield return BOOMERANGCARD_FLY_PAUSE;
        ctrl.ToggleBoomerangOverlayOnCard(false);
        yield return BOOMERANGCARD_FLY_PAUSE;
        activeDotObj.OrNull()?.SetActive(false);
        PlayActivateAnim();
        yield return BOOMERANG_PAUSE_FINAL;
    }

    /// <summary>
    /// The 0 starts the state from its beginning, even if the same state is already playing.
    /// </summary>
    private void Play(string state) => PanelAnimator?.Play(state, -1, 0);

    private static void PlaySound(string name) => Services.Of<IJukeboxWrapper>().PlaySFX(name);

    /// <summary>One step of the charge.</summary>
    [Serializable]
    public class ProgressBar
    {
        public GameObject? barObj;
    }
}
