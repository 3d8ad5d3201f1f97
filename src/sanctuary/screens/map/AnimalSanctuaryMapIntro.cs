/*
 * Plays the greeting banner over the map and keeps the habitat icons locked meanwhile. PlayIntro
 * fills and shows the view, then starts a sequence that waits for its time to run out. That end
 * and the skip button both pass through FinishIntro, which unlocks the icons. The caller's
 * callback hangs on the end of the coroutine, so it comes after either way out. The view has to
 * register before an intro can be seen.
 */
using System.Collections;

public interface IAnimalSanctuaryMapIntroController
{
    void RegisterView(IAnimalSanctuaryMapIntroView view);

    /// <summary>Calls back once, however it ends.</summary>
    void PlayIntro(Action? done);

    void OnSkipButtonClicked();
}

public interface IAnimalSanctuaryMapIntroView
{
    void SetPlayerNameText(string text);

    void PlayAnimation(string stateName);

    void ToggleVisibility(bool isVisible);

    void ToggleSkipButtonInteractable(bool isInteractable);

    void ToggleSkipButtonVisibility(bool isVisible);

    void SkipAnimation();
}

/// <summary>Greets the player by name. From the second time on he may skip it.</summary>
public sealed class AnimalSanctuaryMapIntroController(IAnimalSanctuaryMapController mapController, IPlayerDataService player, ITextWrapper text,
    IUpdateMgrService updateMgr, ICustomLogger logger) : IAnimalSanctuaryMapIntroController
{
    private const string SHOW_ANIM = "Show";
    private const string IDLE_ANIM = "Exit";
    private const float Duration = 5;

    private IAnimalSanctuaryMapIntroView? _view;
    /// <summary>
    /// Set by FinishIntro, so a skipped intro counts as seen too. It lives in this controller and
    /// isn't stored anywhere by it.
    /// </summary>
    private bool _playerHasSeenFullIntro;
    private CoroutineHandle? intro;
    private Action? _onFinishedCallback;

    public void RegisterView(IAnimalSanctuaryMapIntroView view) => _view = view;

    public void PlayIntro(Action? done)
    {
        if (_view == null)
        {
            logger.ErrorLog("AnimalSanctuaryMapIntroController.PlayIntro() - view is null");
            // Nothing will be played, but the caller still waits for its callback and would hang
            // without it.
            done?.Invoke();
            return;
        }
        // Has to be set before the sequence starts, since the coroutine takes the callback from
        // this field when it ends.
        _onFinishedCallback = done;
        // Undone in FinishIntro. It reaches unlocked habitats only, as the map controller leaves
        // the others alone.
        mapController.ToggleMapIconsInteractable(false);
        // On the first run the skip button isn't touched here and stays as the view has it.
        if (_playerHasSeenFullIntro)
        {
            _view.ToggleSkipButtonInteractable(true);
            _view.ToggleSkipButtonVisibility(true);
        }
        _view.ToggleVisibility(true);
        _view.SetPlayerNameText(text.TranslateIfContains("as_intro_banner_player_name", [player.GetName()]));
        _view.PlayAnimation(SHOW_ANIM);
        intro = updateMgr.StartSequence(DoPlayIntro());
    }

    /// <summary>
    /// Does at once what the end of the wait would do. Stopping the sequence keeps its last step
    /// from running a second time and sets off the callback that was queued for its end.
    /// </summary>
    public void OnSkipButtonClicked()
    {
        if (_view == null)
        {
            logger.ErrorLog("AnimalSanctuaryMapIntroController.OnSkipButtonClicked() - view is null");
            return;
        }
        _view.PlayAnimation(IDLE_ANIM);
        FinishIntro();
        // Last, as what follows may lock the map again.
        intro?.Stop();
    }

    private IEnumerator DoPlayIntro()
    {
        // Queued before the wait, so that it also takes effect when the sequence is stopped in the
        // middle of it.
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            // Taken out and cleared before the call: if the callback starts another intro,
            // PlayIntro stores a new one, which clearing afterwards would wipe out.
            var done = _onFinishedCallback;
            _onFinishedCallback = null;
            done?.Invoke();
        });
        yield return Duration;
        // Still inside the coroutine and so ahead of the callback, which finds the icons unlocked
        // and may lock them again.
        FinishIntro();
    }

    /// <summary>
    /// The one place that unlocks the icons. After a normal end as after a skip, the skip button is
    /// hidden until the next PlayIntro shows it.
    /// </summary>
    private void FinishIntro()
    {
        _playerHasSeenFullIntro = true;
        mapController.ToggleMapIconsInteractable(true);
        _view?.ToggleSkipButtonVisibility(false);
    }
}

public class AnimalSanctuaryMapIntroView : Component, IAnimalSanctuaryMapIntroView
{
    public Label? playerName;
    public Animator? animator;
    public BetterButton? skipBtn;

    private IAnimalSanctuaryMapIntroController? _controller;

    /// <summary>Wired to its button.</summary>
    public void OnSkipButtonClicked() => _controller?.OnSkipButtonClicked();

    public void SetPlayerNameText(string text) => playerName.OrNull()?.Text = text;

    public void PlayAnimation(string stateName) => AnimatorHelper.PlayAnimation(animator, stateName);

    public void ToggleVisibility(bool isVisible) => GameObject.SetActive(isVisible);

    public void ToggleSkipButtonInteractable(bool isInteractable) => skipBtn.OrNull()?.Interactable = isInteractable;

    public void ToggleSkipButtonVisibility(bool isVisible) => skipBtn.OrNull()?.GameObject.SetActive(isVisible);

    /// <summary>The state that is played says it all.</summary>
    public void SkipAnimation()
    {
    }

    protected override void OnCreated() => this.RunAfterBarrier(() =>
    {
        // Registers once, even if the barrier lets this run again.
        if (_controller != null)
            return;
        _controller = Locator.Inst.GetRequiredService<IAnimalSanctuaryMapIntroController>();
        _controller.RegisterView(this);
    });
}
