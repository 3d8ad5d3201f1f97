/// <summary>
/// Joins one full screen view to the back button and to the manager of full screens. RegisterView
/// must come first: it stores the view, builds the back button guard with the view's key and
/// subscribes to the events that drive the rest. The back button is listened to from the start of a
/// show until the start of a hide, and is paused while either movement runs. An exit normally has
/// the manager bring back what lay beneath and then hides the view.
/// </summary>
public interface IFullScreenViewController<in ViewType> where ViewType : IFullScreenView
{
    void RegisterView(ViewType view);
}

/// <summary>Closes a full screen by its exit button and the back button, and has what lay beneath come back.</summary>
public abstract class FullScreenViewController<ViewType>(IUiFullScreenManager uiPerformanceManager, IHardwareEventUtils hardwareUtils)
    : IFullScreenViewController<ViewType> where ViewType : class, IFullScreenView
{
    public const string END_OF_WORLD_SCREEN_KEY = "EndOfWorldMainView";
    public const string FRIEND_CENTER_SCREEN_KEY = "FriendCenterMainView";
    public const string CO_OP_CHALLENGE_SCREEN_KEY = "CoOpChallenge_Challenge_View";
    public const string CLUB_COMPETITION_LOBBY_SCREEN_KEY = "ClubCompetitionLobbyView";
    public const string CLUB_COMPETITION_PLAYFIELD_SCREEN_KEY = "ClubCompetitionPlayfieldView";

    protected readonly IHardwareEventUtils _hardwareUtils = hardwareUtils;
    protected readonly IUiFullScreenManager _uiPerformanceManager = uiPerformanceManager;
    protected ViewType? _view;

    private BackButtonGuard? _backButton;

    /// <summary>How what lay beneath comes back; null as it was left.</summary>
    protected virtual object? ShowConfigBeneath => null;

    public virtual void RegisterView(ViewType view)
    {
        // Stored before the subscriptions, since the handlers read _view without a null check.
        _view = view;
        _backButton = new BackButtonGuard(_hardwareUtils, view.ScreenKey);
        view.ViewDestroyed += OnDestroyed;
        view.ExitClicked += OnExitClicked;
        view.ViewShowStarted += OnViewShowStarted;
        view.ViewShowFinished += OnViewShowFinished;
        view.ViewHideStarted += OnViewHideStarted;
        view.ViewHideFinished += OnViewHideFinished;
        ViewRegistered();
    }

    protected abstract void ViewRegistered();

    protected abstract void ViewDestroyed();

    protected virtual void OnExitClicked()
    {
        var key = _view!.ScreenKey;
        // That screen closes itself.
        if (key == END_OF_WORLD_SCREEN_KEY)
            return;
        // For these four keys the view is only hidden, and the manager is not told from here. For
        // another key it is told first, with ShowConfigBeneath, and the hide follows.
        if (key is not (FRIEND_CENTER_SCREEN_KEY or CO_OP_CHALLENGE_SCREEN_KEY or CLUB_COMPETITION_LOBBY_SCREEN_KEY
            or CLUB_COMPETITION_PLAYFIELD_SCREEN_KEY))
            _uiPerformanceManager.FullScreenDidStartHide(key, ShowConfigBeneath);
        _view.Hide();
    }

    /// <summary>
    /// Before RegisterView the guard is null; the ?. then skips the argument as well, so the
    /// missing view is not touched.
    /// </summary>
    protected virtual void RegisterBackButtonEvent() => _backButton?.Listen(_view!.LeaveByBackButton);

    protected virtual void UnregisterBackButtonEvent() => _backButton?.StopListening();

    protected virtual void ResumeBackButtonEvent() => _backButton?.Resume();

    /// <summary>A movement that turns round tells no end, so a second start doesn't count again.</summary>
    protected virtual void PauseBackButtonEvent() => _backButton?.Pause();

    private void OnDestroyed()
    {
        var view = _view!;
        view.ViewDestroyed -= OnDestroyed;
        view.ExitClicked -= OnExitClicked;
        view.ViewShowStarted -= OnViewShowStarted;
        view.ViewShowFinished -= OnViewShowFinished;
        view.ViewHideStarted -= OnViewHideStarted;
        view.ViewHideFinished -= OnViewHideFinished;
        // A view may be destroyed in the middle of a movement, before its finishing event could
        // lift the pause, so both the listening and the pause end here.
        UnregisterBackButtonEvent();
        ResumeBackButtonEvent();
        ViewDestroyed();
    }

    private void OnViewShowStarted()
    {
        PauseBackButtonEvent();
        RegisterBackButtonEvent();
    }

    private void OnViewShowFinished()
    {
        ResumeBackButtonEvent();
        _uiPerformanceManager.FullScreenFinishedShowing(_view!.ScreenKey);
    }

    private void OnViewHideStarted()
    {
        UnregisterBackButtonEvent();
        PauseBackButtonEvent();
    }

    private void OnViewHideFinished() => ResumeBackButtonEvent();
}
