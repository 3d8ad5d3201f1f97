/*
 * Shows the languages and passes clicks on to a controller, which decides what follows and calls
 * back into the view. OnCreated claims the place of the sole view and makes the controller once
 * the barrier is passed. Each show starts from the language in use, with the confirm button
 * visible. A click on another language than the saved one puts the restart button in its place.
 */
using System.Collections;

public interface ILanguageSelectionDialogView
{
    void Show();

    void SetHighlightedButton(Language lang);

    void OnLanguageButtonClick(Language language);

    void PerformExitClick();

    void PerformConfirmClick();

    void PerformRestartAppClick();

    Language GetCurrentLanguageHighlighted();

    void ResetInitialView();

    void Hide();
}

/// <summary>The choice of languages. A new one needs a new start, so its button says so.</summary>
public class LanguageSelectionDialogView : UIBaseController, ILanguageSelectionDialogView
{
    public GameObject? warningLabel;
    public GameObject? confirmBtn;
    public GameObject? restartAppBtn;
    public LanguageButton[] languageBtns = [];

    private LanguageSelectionDialogViewController? _controller;
    private Language _currentLanguageHighlighted;

    public static LanguageSelectionDialogView? Inst => Sole<LanguageSelectionDialogView>.Inst;

    public static void ShowDialog() => LoadAndCall(static view => view?.Show(), false, true);

    public static void LoadAndCall(Action<LanguageSelectionDialogView?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<LanguageSelectionDialogView>.Use(action, callOnFailure, activityIndicator);

    /// <summary>
    /// Waits for the view and then for the coroutine that the action started. The action must be
    /// called on failure too, with null, or isDone would stay false and the wait never end.
    /// </summary>
    public static IEnumerator DoLoadAndCall(Func<LanguageSelectionDialogView?, CoroutineHandle?> action, bool activityIndicator)
    {
        var (isDone, shown) = (false, (CoroutineHandle?)null);
        LoadAndCall(view => (isDone, shown) = (true, action(view)), true, activityIndicator);
        while (!isDone)
            yield return null;
        yield return shown;
    }

    public void SetHighlightedButton(Language lang)
    {
        foreach (var button in languageBtns)
            button.ToggleHighlight(button.language == lang);
        _currentLanguageHighlighted = lang;
    }

    public Language GetCurrentLanguageHighlighted() => _currentLanguageHighlighted;

    public void OnLanguageButtonClick(Language language)
    {
        // Compares with the saved language. With English saved, French brings up the warning and
        // the restart button, and English brings back the confirm button.
        var chosen = PlayerData.GetPlayerData().languageSelectionPlayerData;
        if (language == chosen.GetStringAsLanguage(chosen.CurrentLanguage))
            ResetInitialView();
        else
            AskForRestart(true);
        // Must come after ResetInitialView, which highlights the language in use; the controller
        // then highlights the clicked one.
        _controller?.HandleLanguageBtnClicked(language);
    }

    /// <summary>
    /// Until the barrier is passed there is no controller, and clicks do nothing.
    /// </summary>
    public void PerformExitClick() => _controller?.HandleExitClicked();

    public void PerformConfirmClick() => _controller?.HandleConfirmBtnClicked();

    public void PerformRestartAppClick() => _controller?.HandleRestartAppBtnClicked();

    public void ResetInitialView()
    {
        SetHighlightedButton(Text.Inst.currentLanguage);
        AskForRestart(false);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // A view that fails to claim the place gets no controller.
        if (!Sole<LanguageSelectionDialogView>.Claim(this))
            return;
        this.RunAfterBarrier(() =>
        {
            _controller = Services.Make<LanguageSelectionDialogViewController>(PlayerData.GetPlayerData().languageSelectionPlayerData, new ActivityIndicatorHelper());
            _controller.RegisterView(this);
        });
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _controller?.HandleViewDestroyed();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        // Undoes a choice left over from an earlier show.
        ResetInitialView();
        _controller?.HandleViewShowStarted();
    }

    /// <summary>
    /// Confirm and restart are switched against each other, so one call never shows both.
    /// </summary>
    private void AskForRestart(bool ask)
    {
        confirmBtn.OrNull()?.SetActive(!ask);
        warningLabel.OrNull()?.SetActive(ask);
        restartAppBtn.OrNull()?.SetActive(ask);
    }
}
