using System.Collections;

public interface IDadideZevuzInGameHudView : ISpecialGamesHudBaseView
{
    void TriggerFinalCountdownOnTimerAnim();

    void PlayTimerCountdownSfx();

    void PlayTimerExpiredSfx();

    void ResetTimerAnimToIdle();

    void WaitForVolcanoSeqBeforeGameEnd(Action callback);
}

/// <summary>The bomb that ticks over the table of streak mania.</summary>
[CanUnloadPrefabInstance]
public class DadideZevuzInGameHudView : SpecialGamesHudBaseView, IDadideZevuzInGameHudView
{
    [OptionalReference]
    public GameObject? smTitleObj;
    public Animator? timerAnim;
    public string COUNTDOWN_ANIM = "countdown";
    public string IDLE_ANIM = "idle";
    public string TIMER_COUNTDOWN_SFX = "SFX_bombTick";
    public string TIMER_EXPIRED_SFX = "SFX_bombExplode";
    public float PAUSE_TIME = 0.5f;

    public static DadideZevuzInGameHudView? Inst => Sole<DadideZevuzInGameHudView>.Inst;

    public static bool IsReadyFunc() => Inst.Exists();

    public static void LoadAndCall(Action<DadideZevuzInGameHudView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<DadideZevuzInGameHudView>.Use(action, callOnFailure, activityIndicator);

    public static void Unload()
    {
        if (Inst is { } view && Sole<DadideZevuzInGameHudView>.Leave(view))
            PrefabInstance.UnloadInstance(view);
    }

    public override void RegisterController()
    {
        _controller = Locator.Inst.GetRequiredService<IDadideZevuzInGameHudController>();
        _controller.RegisterView(this);
    }

    public override void UnRegisterController()
    {
        _controller?.UnRegisterView();
        _controller = null;
    }

    public void TriggerFinalCountdownOnTimerAnim() => timerAnim?.Play(COUNTDOWN_ANIM);

    public void PlayTimerCountdownSfx() => Jukebox.InstNoCreate?.PlaySFX(TIMER_COUNTDOWN_SFX);

    public void PlayTimerExpiredSfx() => Jukebox.InstNoCreate?.PlaySFX(TIMER_EXPIRED_SFX);

    public void ResetTimerAnimToIdle() => timerAnim?.Play(IDLE_ANIM);

    public void WaitForVolcanoSeqBeforeGameEnd(Action callback) => UpdateMgr.Inst.StartSequence(GameObject, WaitForVolcano(callback));

    protected override void OnCreated()
    {
        if (Sole<DadideZevuzInGameHudView>.Claim(this))
            base.OnCreated();
    }

    protected override void OnDestroyed() => Sole<DadideZevuzInGameHudView>.Leave(this);

    private IEnumerator WaitForVolcano(Action callback)
    {
        while (InGameVolcanoButtonController.volcanoSequenceActive)
            yield return null;
        yield return PAUSE_TIME;
        callback();
    }
}
