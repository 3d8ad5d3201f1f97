/*
 * Shows the results of a special game and leads the player out of it. ShowResultsView starts the
 * show, and the back button is hooked up only when that has finished and let go when hiding
 * starts. Leaving runs DoExit through a click lock, which hides the screen, closes the transition
 * and then hands over to the controller.
 */
using System.Collections;

public interface ISpecialGamesResultBaseView
{
    void RegisterView();

    void UnRegisterView();

    void ShowResultsView(bool wonGame, bool timerExpired);

    void HideResultsView();
}

public abstract class SpecialGamesResultBaseView : UIBaseController, ISpecialGamesResultBaseView
{
    public GameObject? exitBtn;
    public float EXIT_PAUSE = 0.25f;

    protected ISpecialGamesResultBaseController? _controller;

    private readonly ClickLock exit = new();

    protected override string BackButtonContext => GetType().Name;

    protected override bool UseBackButtonContextButNotDefaultFlow => true;

    public abstract void RegisterView();

    public abstract void UnRegisterView();

    public virtual void ShowResultsView(bool wonGame, bool timerExpired)
    {
        // Comes before Show, so that the animation is chosen by the time it starts.
        SetShowAnimCfg(wonGame, timerExpired);
        Show();
        exitBtn?.SetActive(true);
        VexoHud.Inst.OrNull()?.ToggleTopHudButtons(true);
    }

    public void HideResultsView() => exit.Run(GameObject, DoExit());

    /// <summary>What the button does, and the back button too.</summary>
    protected virtual void Leave() => HideResultsView();

    /// <summary>Which animation tells how the game went.</summary>
    protected abstract void SetShowAnimCfg(bool wonGame, bool timerExpired);

    protected override void OnCreated()
    {
        base.OnCreated();
        // The way out outlasts the hide.
        showCfg?.destroyAfterHide = false;
        MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        AddEventForBackButton(Leave);
    }

    protected override void OnDidStartHide()
    {
        RemoveEventForBackButton();
        base.OnDidStartHide();
    }

    /// <summary>
    /// The controller is called only after the transition has been waited for, so the change of
    /// screen happens behind it. UnRegisterView comes last, after both calls that need _controller.
    /// </summary>
    private IEnumerator DoExit()
    {
        Hide();
        yield return EXIT_PAUSE;
        yield return TransitionManager.TransitionIn(TransType.IRIS, 0);
        _controller?.ExitFromGameToMainView();
        _controller?.DisablePlayfieldObjects();
        UnRegisterView();
    }
}
