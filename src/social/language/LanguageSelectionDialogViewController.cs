/// <summary>
/// Decides what the buttons of the language dialog do, and reports each step. A view must be
/// registered before it can be highlighted, reset or hidden from here. The back button is taken
/// when the show starts and given up on leaving or destruction. A restart first saves the language;
/// ProcessRestartApp then either restarts the app or shows an error and resets the view.
/// </summary>
public interface ILanguageSelectionDialogViewController
{
    void RegisterView(ILanguageSelectionDialogView view);

    bool ShouldBeActive();

    void HandleViewDestroyed();

    void HandleViewShowStarted();

    void HandleExitClicked();

    void HandleLanguageBtnClicked(Language language);

    void HandleConfirmBtnClicked();

    void HandleRestartAppBtnClicked();

    void ProcessRestartApp(bool syncSuccess);
}

public sealed class LanguageSelectionDialogViewController(ILanguageSelectionPlayerData _playerData, ILanguageSelectionAnalytics _analytics,
    ILanguageSelectionConfigWrapper _configWrapper, IHardwareEventUtils _hardwareEventUtils, IActivityIndicator _activityIndicator)
    : ILanguageSelectionDialogViewController, IDisposable
{
    private const string BackContext = "LanguageSelectionDialogViewController";

    private ILanguageSelectionDialogView? _view;
    private bool _alreadyDisposed;
    /// <summary>
    /// Set by each click on a language and read on restart. The view asks for a restart just before
    /// it passes on such a click, so the two agree.
    /// </summary>
    private Language _currentSelectedLanguage;

    public void RegisterView(ILanguageSelectionDialogView view)
    {
        // A second view is refused until HandleViewDestroyed has let go of the first.
        if (_view != null)
            throw new InvalidOperationException("Singleton view is already registered");
        _view = view;
    }

    public bool ShouldBeActive() => _configWrapper.IsFeatureFlagEnabled(true);

    public void HandleViewDestroyed()
    {
        ReleaseBackButton();
        // An answer to a save may come after this; the calls on _view then do nothing.
        _view = null;
    }

    public void HandleViewShowStarted()
    {
        _hardwareEventUtils.RegisterBackButtonEvent(BackContext, HandleExitClicked);
        _analytics.SendLanguageSelectionMenuOpenedEvent();
    }

    /// <summary>
    /// Also runs for the back button, which is therefore reported as an exit too.
    /// </summary>
    public void HandleExitClicked()
    {
        _analytics.SendExitLanguageSelectionPressedEvent();
        Leave();
    }

    public void HandleLanguageBtnClicked(Language language)
    {
        _currentSelectedLanguage = language;
        _view?.SetHighlightedButton(language);
        _analytics.SendLanguageSelectedEvent(language.ToString());
    }

    /// <summary>
    /// Saves nothing: a changed language goes through the restart button instead.
    /// </summary>
    public void HandleConfirmBtnClicked()
    {
        _analytics.SendConfirmButtonPressedEvent();
        Leave();
    }

    public void HandleRestartAppBtnClicked()
    {
        // Stays up until ProcessRestartApp takes it down, whether the save succeeds or not.
        _activityIndicator.ShowIndicator();
        _playerData.SetCurrentLanguage(_currentSelectedLanguage, ProcessRestartApp);
    }

    public void ProcessRestartApp(bool syncSuccess)
    {
        _activityIndicator.HideIndicator();
        if (syncSuccess)
        {
            // Both reports go out before the restart.
            _analytics.SendLanguageSetEvent(_currentSelectedLanguage.ToString());
            _analytics.SendRestartedAppEvent();
            Lorvane.RestartApp();
            return;
        }
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert("network_error_title", "nointernet_welcome2_message", "ok");
        _view?.ResetInitialView();
    }

    public void Dispose()
    {
        if (_alreadyDisposed)
            return;
        _alreadyDisposed = true;
        HandleViewDestroyed();
    }

    private void Leave()
    {
        ReleaseBackButton();
        _view?.Hide();
    }

    /// <summary>
    /// Runs on leaving and again on destruction, so it can be called when nothing is registered any
    /// more. Context and handler are the same as at registration.
    /// </summary>
    private void ReleaseBackButton() => _hardwareEventUtils.UnregisterBackButtonEvent(BackContext, HandleExitClicked);
}
