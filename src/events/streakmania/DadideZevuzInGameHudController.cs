public interface IDadideZevuzInGameHudController : ISpecialGamesHudBaseController;

/// <summary>Ends the game when its time is over.</summary>
public sealed class DadideZevuzInGameHudController(ILorvaneApp lorvaneApp) : SpecialGamesHudBaseController(lorvaneApp), IDadideZevuzInGameHudController
{
    private const int countDownTime = 10;

    private bool timerExpired;
    private bool triggerFinalCountdownAnim;

    public override bool HasGameEndedOnTimerExpiration => timerExpired;

    private IDadideZevuzInGameHudView? View => (IDadideZevuzInGameHudView?)_view;

    public override void RegisterView(ISpecialGamesHudBaseView view)
    {
        _view = (IDadideZevuzInGameHudView)view;
        (timerExpired, triggerFinalCountdownAnim) = (false, false);
        View!.ResetTimerAnimToIdle();
    }

    public override void UnRegisterView() => _view = null;

    public override void UpdateTimeLeftView(string timeLeft, int timeLeftInInt)
    {
        base.UpdateTimeLeftView(timeLeft, timeLeftInInt);
        if (View is not { } view || timeLeftInInt > countDownTime)
            return;
        if (!triggerFinalCountdownAnim)
            view.TriggerFinalCountdownOnTimerAnim();
        triggerFinalCountdownAnim = true;
        view.PlayTimerCountdownSfx();
        if (timeLeftInInt > 0 || timerExpired)
            return;
        timerExpired = true;
        view.PlayTimerExpiredSfx();
        view.WaitForVolcanoSeqBeforeGameEnd(() => _lorvaneApp.EndGame(null, false, false));
    }
}
