using System.Collections;
using System.Globalization;

public interface IDadideZevuzMainView : IFullScreenView
{
    GameObject GameObject { get; }

    /// <summary>Not while points are still counted.</summary>
    bool CanLeave { get; }

    void UpdateButtonViewStateToPlay();

    void SetButtonsInteractable(bool canPlay, bool canExit);

    void BlockPlayBtnAndGreyOutImage();

    void RestoreMusic();
}

/// <summary>The stage of streak mania: prizes, points, the time left, and a button that plays or collects.</summary>
[CanUnloadPrefabInstance]
public class DadideZevuzMainView : AwaitedScreenView, IDadideZevuzMainView
{
    public const string MAIN_VIEW_MUSIC = "Music_limestoneHill";

    private const float MusicFade = 0.1f;

    /// <summary>Until then the iris hides the stage.</summary>
    private const float CountingDelay = 0.7f;

    public Label? timerTxt;
    public Label? buttonTxt;
    public Label? entryCostTxt;

    /// <summary>Collecting costs nothing.</summary>
    public GameObject? price;
    public Label? totalPointsText;
    public Label? gameTimeText;
    public DadideZevuzRewardView? _rewardsView;
    public TokenFlyOver? tokenFly;
    public BetterButton? exitBtn;
    public BetterButton? playBtn;
    public Image? playBtnImg;
    public Sprite? playBtnSprite;
    public GameObject? greyBtnTextObj;
    public string COLLECT_BTN_KEY = "dadideZevuz_collect";
    public string PLAY_BTN_KEY = "dadideZevuz_play";
    public float TIMER_UPDATE_PAUSE = 1;
    public float SCORE_LERP_TIME = 1;
    public float SCORE_LERP_SPEED = 1;

    private DadideZevuzMainController _controller = null!;
    private int oldScore;
    private int scoreFromLastGame;
    private string? lastPlayedMusicBeforeMainEntry;

    public static DadideZevuzMainView? Inst => Sole<DadideZevuzMainView>.Inst;

    public bool CanLeave => exitBtn is { Interactable: true };

    public string Source { get; private set; } = "";

    protected override GameStateMachine.State GameState => GameStateMachine.State.DadideZevuzMain;

    private IDadideZevuzRewardController Rewards => _controller.Rewards;

    public static void LoadAndCall(Action<DadideZevuzMainView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<DadideZevuzMainView>.Use(action, callOnFailure, activityIndicator);

    public static void PlayMusic(string? music) => Jukebox.InstNoCreate?.PlayMusic(music, MusicFade);

    /// <param name="before">The points before the last game, if one brings the player here.</param>
    /// <param name="lastGame">What that game brought.</param>
    public void Show(string source, bool transitionedFromDadideZevuzGame, bool initAndPlayIntroMusic, int before, int lastGame, Action? finishedShowingCallback)
    {
        Source = source;
        (oldScore, scoreFromLastGame) = (before, transitionedFromDadideZevuzGame ? lastGame : 0);
        Show(finishedShowingCallback);
        Rewards.InitializeRewardVisuals();
        if (Rewards.IsRewardReadyToCollect())
            OfferReward();
        else if (_controller.HasEventExpired)
            BlockPlayBtnAndGreyOutImage();
        if (scoreFromLastGame == 0)
        {
            Rewards.UpdateRewardMeter();
            WritePoints(_controller.GetTotalPointsForMainView);
        }
        if (!initAndPlayIntroMusic)
            return;
        InitLastPlayedIslandMusic(null);
        PlayMusic(MAIN_VIEW_MUSIC);
    }

    public void InitLastPlayedIslandMusic(string? clip) =>
        lastPlayedMusicBeforeMainEntry = string.IsNullOrEmpty(clip) ? Jukebox.InstNoCreate?.LastPlayedMusic : clip;

    public void RestoreMusic() => PlayMusic(lastPlayedMusicBeforeMainEntry);

    public void ShowThreePanelFtueWithDelay(float delay) => UpdateMgr.Inst.StartSequence(GameObject, ExplainLater(delay));

    public void UpdateButtonViewStateToPlay()
    {
        buttonTxt?.Text = Text.Inst.TranslateIfContains(PLAY_BTN_KEY);
        price?.SetActive(true);
    }

    public void SetButtonsInteractable(bool canPlay, bool canExit)
    {
        playBtn?.Interactable = canPlay;
        exitBtn?.Interactable = canExit;
    }

    public void BlockPlayBtnAndGreyOutImage()
    {
        playBtn?.Interactable = false;
        playBtnImg?.Sprite = playBtnSprite;
        buttonTxt?.GameObject.SetActive(false);
        greyBtnTextObj?.SetActive(true);
    }

    /// <summary>Wired to the large button.</summary>
    public void OnClickMainButton() => _controller.CheckMainButtonStateAndProcessClick();

    /// <summary>Wired to the parrot.</summary>
    public void OnClickInfo() => _controller.OnClickInfoButton();

    protected override void OnCreated()
    {
        if (!Sole<DadideZevuzMainView>.Claim(this))
            return;
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
        _controller = Services.Make<DadideZevuzMainController>(HardwareEventUtils, DadideZevuzSyncData.Inst, new ShowIndicatorWhileLoadingAssets());
        _controller.RegisterView(this);
        _rewardsView?.RegisterView();
    }

    protected override void OnDestroyed()
    {
        if (!Sole<DadideZevuzMainView>.Leave(this))
            return;
        _rewardsView?.UnRegisterView();
        base.OnDestroyed();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        DadideZevuzInGameScoreHudView.LoadAndCall(null, false, false);
        DadideZevuzInGameHudView.LoadAndCall(null, false, false);
        entryCostTxt?.Text = PriceHelper.AbbreviatePrice(_controller.GetCoinEntryCost);
        gameTimeText?.Text = Text.Inst.TranslateIfContains("dadideZevuz_seconds", [_controller.GetLevelTimer.ToString(CultureInfo.InvariantCulture)]);
        UpdateMgr.Inst.StartSequence(GameObject, ShowTime());
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        RunShowFinishedCallbackOnce();
        if (scoreFromLastGame > 0)
            UpdateMgr.Inst.StartSequence(GameObject, CountLastGame());
        UpdateMgr.Inst.StartSequence(GameObject, WatchEnd());
    }

    private void OfferReward()
    {
        _controller.SetButtonStateTo(DadideZevuzButtonState.RewardCollect);
        buttonTxt?.Text = Text.Inst.TranslateIfContains(COLLECT_BTN_KEY);
        price?.SetActive(false);
    }

    /// <summary>Tokens bring the points of the last game to the row of prizes.</summary>
    private IEnumerator CountLastGame()
    {
        Rewards.UpdateRewardMeterToOldScoreBeforeLerp(oldScore);
        WritePoints(oldScore);
        SetButtonsInteractable(false, false);
        yield return CountingDelay;
        tokenFly!.Fly(Rewards.GetCurrentRewardTierTransform(), totalPointsText, false, null, false, false, null, null, () =>
        {
            Rewards.UpdateRewardMeterWithLerpToNewScore(oldScore, scoreFromLastGame, () =>
                SetButtonsInteractable(!_controller.HasEventExpired || Rewards.IsRewardReadyToCollect(), true));
            UpdateMgr.Inst.StartSequence(GameObject, CountingText.Run(WritePoints, oldScore, _controller.GetTotalPointsForMainView, SCORE_LERP_TIME, SCORE_LERP_SPEED));
        });
    }

    private void WritePoints(int points) => totalPointsText?.Text = points.Grouped();

    private IEnumerator ShowTime()
    {
        while (true)
        {
            timerTxt?.Text = _controller.GetTimeRemainingText();
            yield return TIMER_UPDATE_PAUSE;
        }
    }

    /// <summary>Prizes that wait can still be collected.</summary>
    private IEnumerator WatchEnd()
    {
        while (!_controller.HasEventExpired || Rewards.IsRewardReadyToCollect())
            yield return TIMER_UPDATE_PAUSE;
        BlockPlayBtnAndGreyOutImage();
    }

    private IEnumerator ExplainLater(float delay)
    {
        yield return delay;
        _controller.OnClickInfoButton();
    }
}
