using System.Collections;
using System.Globalization;

/// <summary>The time that is left, and how much fruit still lies below the cards.</summary>
[CanUnloadPrefabInstance]
public class MokuBarGameHudView : SpecialGamesHudBaseView, IMokuBarGameHudView
{
    private const float PAUSE_TIME = 0.5f;

    public Label? fruitsLeftText;
    public Animator? timerAnim;

    public static MokuBarGameHudView? Inst => Sole<MokuBarGameHudView>.Inst;

    public static void LoadAndCall(Action<MokuBarGameHudView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<MokuBarGameHudView>.Use(action, callOnFailure, activityIndicator);

    public static void Unload()
    {
        if (Inst is { } view)
            PrefabInstance.UnloadInstance(view);
    }

    public override void RegisterController()
    {
        _controller = Services.Of<IMokuBarGameHudController>();
        _controller.RegisterView(this);
    }

    public override void UnRegisterController()
    {
        _controller?.UnRegisterView();
        _controller = null;
    }

    public override void UpdateCardsLeftView(int count) => fruitsLeftText.OrNull()?.Text = count.ToString(CultureInfo.InvariantCulture);

    public void TriggerFinalCountdownOnTimerAnim() => timerAnim.OrNull()?.Play("countdown");

    public void ResetTimerAnimToIdle() => timerAnim.OrNull()?.Play("idle");

    public void PlayTimerCountdownSfx() => Services.Of<IJukeboxWrapper>().PlaySFX("SFX_bombTick", 1);

    public void PlayTimerExpiredSfx() => Services.Of<IJukeboxWrapper>().PlaySFX("SFX_bombExplode", 1);

    public void WaitForVolcanoSeqBeforeGameEnd(Action callback)
    {
        UpdateMgr.Inst.StartSequence(GameObject, DoWait());

        IEnumerator DoWait()
        {
            while (InGameVolcanoButtonController.volcanoSequenceActive)
                yield return null;
            yield return PAUSE_TIME;
            callback();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Sole<MokuBarGameHudView>.Claim(this);
    }

    protected override void OnDestroyed() => Sole<MokuBarGameHudView>.Leave(this);
}
