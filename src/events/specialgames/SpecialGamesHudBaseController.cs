/// <summary>Between a running special game and its top HUD.</summary>
public abstract class SpecialGamesHudBaseController(ILorvaneApp lorvaneApp) : ISpecialGamesHudBaseController
{
    /// <summary>
    /// Kept for derived classes; nothing in this class reads it.
    /// </summary>
    protected readonly ILorvaneApp _lorvaneApp = lorvaneApp;
    /// <summary>
    /// Stays null until a derived class sets it, and the forwarding calls below then do nothing.
    /// </summary>
    protected ISpecialGamesHudBaseView? _view;

    public abstract bool HasGameEndedOnTimerExpiration { get; }

    public abstract void RegisterView(ISpecialGamesHudBaseView view);

    public abstract void UnRegisterView();

    public void ShowHud() => _view?.ShowHudView();

    public void HideHud() => _view?.HideHudView();

    /// <summary>
    /// Only the text goes on to the view; an override that needs the number must use timeLeftInInt
    /// itself.
    /// </summary>
    public virtual void UpdateTimeLeftView(string timeLeft, int timeLeftInInt) => _view?.UpdateTimeLeftView(timeLeft);

    public virtual void UpdateCardsLeftView(int count) => _view?.UpdateCardsLeftView(count);
}
