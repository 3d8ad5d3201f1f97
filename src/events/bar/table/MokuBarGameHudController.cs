public interface IMokuBarGameHudController : ISpecialGamesHudBaseController;

public interface IMokuBarGameHudView : ISpecialGamesHudBaseView
{
    void TriggerFinalCountdownOnTimerAnim();

    void PlayTimerCountdownSfx();

    void PlayTimerExpiredSfx();

    void ResetTimerAnimToIdle();

    /// <summary>And a moment longer.</summary>
    void WaitForVolcanoSeqBeforeGameEnd(Action callback);
}

/// <summary>The bar's games end with their time; the last ten seconds tick.</summary>
public sealed class MokuBarGameHudController(ILorvaneApp lorvaneApp) : SpecialGamesHudBaseController(lorvaneApp), IMokuBarGameHudController
{
    private const int countdownAnimStartTime = 10;

    private bool timerExpired;
    private bool triggeredFinalCountdownAnim;

    public override bool HasGameEndedOnTimerExpiration => timerExpired;

    private IMokuBarGameHudView? View => (IMokuBarGameHudView?)_view;

    public override void RegisterView(ISpecialGamesHudBaseView view)
    {
        _view = view;
        timerExpired = triggeredFinalCountdownAnim = false;
        View!.ResetTimerAnimToIdle();
    }

    public override void UnRegisterView() => _view = null;

    public override void UpdateTimeLeftView(string timeLeft, int timeLeftInInt)
    {
        base.UpdateTimeLeftView(timeLeft, timeLeftInInt);
        if (timeLeftInInt > countdownAnimStartTime || View is not { } view)
            return;
        if (!triggeredFinalCountdownAnim)
            view.TriggerFinalCountdownOnTimerAnim();
        triggeredFinalCountdownAnim = true;
        view.PlayTimerCountdownSfx();
        if (timeLeftInInt > 0 || timerExpired)
            return;
        timerExpired = true;
        view.PlayTimerExpiredSfx();
        view.WaitForVolcanoSeqBeforeGameEnd(() =>
        {
            // The last card may have ended it meanwhile.
            if (_lorvaneApp.IsInGame)
                _lorvaneApp.EndGame(null, isLastCardClearedFromBoomerang: false, isOutOfTime: false);
        });
    }
}
