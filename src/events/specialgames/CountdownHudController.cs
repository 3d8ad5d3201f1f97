/// <summary>
/// Runs the last seconds of a timed game. Each time update from ten down plays a tick, the first of
/// them also starts the timer's animation, and the one at zero plays the expiry sound and has the
/// view wait before the game is ended. Two flags make the animation and the expiry happen once per
/// registered view.
/// </summary>
public interface ICountdownHudView : ISpecialGamesHudBaseView
{
    void TriggerFinalCountdownOnTimerAnim();

    void PlayTimerCountdownSfx();

    void PlayTimerExpiredSfx();

    void ResetTimerAnimToIdle();

    /// <summary>And a moment longer.</summary>
    void WaitForVolcanoSeqBeforeGameEnd(Action callback);
}

/// <summary>For games that end with their time. The last ten seconds tick.</summary>
public abstract class CountdownHudController(ILorvaneApp lorvaneApp) : SpecialGamesHudBaseController(lorvaneApp)
{
    private const int countDownTime = 10;

    private bool timerExpired;
    private bool triggerFinalCountdownAnim;

    public override bool HasGameEndedOnTimerExpiration => timerExpired;

    public override void RegisterView(ISpecialGamesHudBaseView view)
    {
        _view = view;
        (timerExpired, triggerFinalCountdownAnim) = (false, false);
        ((ICountdownHudView)view).ResetTimerAnimToIdle();
    }

    public override void UnRegisterView() => _view = null;

    public override void UpdateTimeLeftView(string timeLeft, int timeLeftInInt)
    {
        base.UpdateTimeLeftView(timeLeft, timeLeftInInt);
        // Without a registered view nothing ticks and the expiry isn't triggered either.
        if (timeLeftInInt > countDownTime || _view is not ICountdownHudView view)
            return;
        if (!triggerFinalCountdownAnim)
            view.TriggerFinalCountdownOnTimerAnim();
        triggerFinalCountdownAnim = true;
        view.PlayTimerCountdownSfx();
        if (timeLeftInInt > 0 || timerExpired)
            return;
        // Set before the wait, so HasGameEndedOnTimerExpiration is already true while the game is
        // still to be ended, and a further update at zero only ticks.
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
