/*
 * Shows how a game of streak mania ended: the final score, one of three show animations and the
 * sounds that go with it. RegisterView fetches the controller and has to run before
 * ShowResultsView, which reads the score from it. Sole keeps the one instance: OnCreated claims
 * the place, UnRegisterView and OnDestroyed leave it. A win outranks an expired timer, in the
 * animation as in the sounds.
 */
using System.Collections;
using System.Globalization;

/// <summary>What a game of streak mania brought.</summary>
[CanUnloadPrefabInstance]
public class DadideZevuzResultsView : SpecialGamesResultBaseView
{
    private const float WIN_ANIM_LENGTH = 5.5f;
    private const float TIMESUP_ANIM_LENGTH = 2.75f;

    public Label? scoreText;

    public static DadideZevuzResultsView? Inst => Sole<DadideZevuzResultsView>.Inst;

    public static void LoadAndCall(Action<DadideZevuzResultsView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<DadideZevuzResultsView>.Use(action, callOnFailure, activityIndicator);

    public override void RegisterView()
    {
        _controller = Locator.Inst.GetRequiredService<IDadideZevuzResultsController>();
        _controller.RegisterView(this);
    }

    public override void UnRegisterView()
    {
        _controller?.UnRegisterView();
        _controller = null;
        // The prefab instance is unloaded only when Leave returns true for this view.
        if (Sole<DadideZevuzResultsView>.Leave(this))
            PrefabInstance.UnloadInstance(this);
    }

    public override void ShowResultsView(bool wonGame, bool timerExpired)
    {
        base.ShowResultsView(wonGame, timerExpired);
        scoreText?.Text = ((IDadideZevuzResultsController)_controller!).GetFinalScore().ToString(CultureInfo.InvariantCulture);
        // A win waits 5.5 between its two sounds, an expired timer 2.75. Any other end has one
        // sound only, since a null second one skips the last step of PlaySounds.
        UpdateMgr.Inst.StartSequence(GameObject, wonGame ? PlaySounds("SFX_perfectGame", WIN_ANIM_LENGTH, "SFX_audienceApplause")
            : timerExpired ? PlaySounds("SFX_perfectGameBigWin", TIMESUP_ANIM_LENGTH, "SFX_streakCongrats") : PlaySounds("SFX_streakCongrats", 0, null));
    }

    protected override void SetShowAnimCfg(bool wonGame, bool timerExpired) => showCfg!.showAnimName = wonGame ? "Show_3" : timerExpired ? "Show_2" : "Show_1";

    protected override void OnCreated()
    {
        if (Sole<DadideZevuzResultsView>.Claim(this))
            base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<DadideZevuzResultsView>.Leave(this);
    }

    private static IEnumerator PlaySounds(string first, float pause, string? second)
    {
        Jukebox.InstNoCreate?.PlaySFX(first);
        yield return pause;
        // The jukebox is looked up again after the pause, so one that has gone meanwhile is passed
        // over.
        if (second != null)
            Jukebox.InstNoCreate?.PlaySFX(second);
    }
}
