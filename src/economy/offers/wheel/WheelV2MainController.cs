/*
 * Accompanies the full-screen wheel from showing to closing: it swaps the music, reports button
 * clicks, handles the back button and leads the game on afterwards. The constructor registers the
 * back button and OnViewClosed removes it, so a view must report its closing. OnViewShow remembers
 * the music that was playing, and both OnViewClosed and CallOnCloseCallback give it back,
 * whichever comes first. OnExit clears the stored session before the exit sequence runs.
 */
using System.Collections;
using static GameStateMachine;

public interface IWheelV2MainController
{
    void OnViewClosed();

    void OnViewShow();

    void OnLetsGoButton();

    void OnInfoButton();

    void OnContinueButton();

    void OnExitButton();

    void SetOnViewClosedCallback(Action? action);

    void CallOnCloseCallback(State previousGameState);

    void OnFreeSpinRewardClaimed();

    void OnPaidSpinRewardClaimed();

    void OnExit(IEnumerator exitSequence);
}

/// <summary>The wheel's music, its way out, and the back button, which only leaves the golden wheel before it is paid for.</summary>
public sealed class WheelV2MainController : FullScreenViewController<IWheelV2MainView>, IWheelV2MainController
{
    public const string BACK_EVENT_CONTEXT = "wheel_v2_main";
    public const string WHEEL_V2_MAIN_VIEW_MUSIC_KEY = "Music_happyDays";

    private const float MusicBlend = 1.2f;

    private readonly IWheelV2Analytics _analytics;
    private readonly IWheelV2SyncDataService _syncData;
    private readonly IGameStateMachine _gameStateMachine;
    private readonly IGameModeManager _gameModeManager;
    private readonly Jukebox? _jukebox;
    private readonly IUpdateMgrService _updateMgr;
    private readonly ILorvaneApp _app;
    /// <summary>
    /// What played before the wheel. Null means that there is nothing to give back, or that it has
    /// been dealt with.
    /// </summary>
    private string? _prevMusicKey;
    private Action? _onViewClosedCallback;
    private bool _isClosed;

    public WheelV2MainController(IWheelV2MainView view, IHardwareEventUtils hardwareUtils, IWheelV2Analytics analytics, IWheelV2SyncDataService syncData,
        IGameStateMachine gameStateMachine, IGameModeManager gameModeManager, Jukebox? jukebox, IUiFullScreenManager fullScreenManager,
        IUpdateMgrService updateMgr, ILorvaneApp app) : base(fullScreenManager, hardwareUtils)
    {
        (_view, _analytics, _syncData, _gameStateMachine, _gameModeManager) = (view, analytics, syncData, gameStateMachine, gameModeManager);
        (_jukebox, _updateMgr, _app) = (jukebox, updateMgr, app);
        // OnViewClosed has to unregister with the same context and the same method, or the handler
        // would outlive the view.
        _hardwareUtils.RegisterBackButtonEvent(BACK_EVENT_CONTEXT, OnBackButton);
    }

    public void OnViewShow()
    {
        // Read before the wheel's music starts; afterwards it would be the wheel's own key, and
        // the earlier music would be lost.
        _prevMusicKey = _jukebox?.LastPlayedMusic;
        PlayMusic(WHEEL_V2_MAIN_VIEW_MUSIC_KEY);
    }

    public void OnViewClosed()
    {
        // Closing may be reported more than once; the back button is unregistered the first time
        // and later calls do nothing.
        if (_isClosed)
            return;
        _isClosed = true;
        _hardwareUtils.UnregisterBackButtonEvent(BACK_EVENT_CONTEXT, OnBackButton);
        GiveMusicBack();
    }

    public void OnLetsGoButton() => _analytics.SendLetsGoClickAnalytic();

    public void OnInfoButton() => _analytics.SendInfoClickAnalytic();

    public void OnContinueButton() => _analytics.SendExitClickAnalytic(exit: false);

    public void OnExitButton() => _analytics.SendExitClickAnalytic(exit: true);

    public void SetOnViewClosedCallback(Action? action) => _onViewClosedCallback = action;

    public void CallOnCloseCallback(State previousGameState)
    {
        // What comes next gives back the music that it finds.
        GiveMusicBack();
        // The game returns to the state from which the wheel was opened. For a previous state
        // other than these two, the state machine is left alone.
        if (previousGameState == State.Island)
            _gameStateMachine.TransitionState(State.WheelV2, State.Island, null, null);
        else if (previousGameState == State.EndOfWorldMain)
            _gameStateMachine.SetState(State.EndOfWorldMain, null, null, false);
        // A callback takes the place of the end-of-world pre-game, which opens by itself just when
        // none is set.
        if (_onViewClosedCallback != null)
            _onViewClosedCallback();
        else if (_app.IsCurrentLevelFromEndOfWorld())
            ShowEndOfWorldPreGame();
    }

    /// <summary>
    /// Asks for the wheel's key again after the claim, which also lets GiveMusicBack recognize the
    /// music as the wheel's.
    /// </summary>
    public void OnFreeSpinRewardClaimed() => PlayMusic(WHEEL_V2_MAIN_VIEW_MUSIC_KEY);

    public void OnPaidSpinRewardClaimed() => PlayMusic(WHEEL_V2_MAIN_VIEW_MUSIC_KEY);

    public void OnExit(IEnumerator exitSequence)
    {
        // Reset and flushed before the sequence starts, so that an app closed during the exit
        // doesn't bring the player back to a wheel he has left.
        _syncData.ResetToUnavailable();
        _syncData.Flush();
        _updateMgr.StartSequence(exitSequence);
    }

    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed()
    {
    }

    private void PlayMusic(string? key) => _jukebox?.PlayMusic(key, MusicBlend);

    /// <summary>Once; what came after the wheel may have begun its own.</summary>
    private void GiveMusicBack()
    {
        // If another key was played last, whatever comes next has begun its own music, and the old
        // one must not cut it off.
        if (_prevMusicKey != null && _jukebox?.LastPlayedMusic == WHEEL_V2_MAIN_VIEW_MUSIC_KEY)
            PlayMusic(_prevMusicKey);
        // Cleared even when nothing was played, so that the second of the two closing calls can't
        // switch the music again.
        _prevMusicKey = null;
    }

    private void OnBackButton()
    {
        // In any other state the press does nothing here, so a spin or an unclaimed reward can't
        // be left this way.
        if (_syncData.GetWheelV2ProgressionState() == WheelV2ProgressionState.PremiumSpinOffering)
            _view!.ClickExitButton();
    }

    private void ShowEndOfWorldPreGame() => LorvanePreGame.LoadAndCall(preGame =>
    {
        // Asked again because loading may take time and the current level may have changed since.
        // The mode is enabled before Show, so that the pre-game opens in it.
        if (_app.IsCurrentLevelFromEndOfWorld())
            _gameModeManager.EnableGameMode(GameModeKeys.EndOfWorld);
        preGame.OrNull()?.Show();
    }, false, true);
}
