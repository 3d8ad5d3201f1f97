using System.Collections;

/// <summary>
/// The machine of the shrine. A drop is decided, paid and rewarded in one step, before the medallion falls; what follows only shows it. So
/// whoever closes the window meanwhile has paid once and been paid once.
/// </summary>
public partial class TreasureShrineMachine : Component, ISynchronizedTimeSource
{
    public const string ReportAction = "treasure_shrine";

    private const string cfgIdNextRiggedResult = "TSNextResult";
    private const string Rest = "Idle";
    private const string Won = "winning_chest&board";
    private const string PrizesSeen = "zoom_prize_idle";
    private const float AwakeAfterFall = 5;

    public GameObject? ball;
    public Transform? ballDropLoc;
    public GameObject? pegObj;

    /// <summary>Stands where a mark is called "bumper".</summary>
    public GameObject? bumperObj;

    /// <summary>Groups of marks that say where pegs stand.</summary>
    public Transform? physicsPegs;
    public Transform? pegGroup;
    public Animator? buttonAnimator;
    public Animator? machineAnim;

    /// <summary>The same as the screen's.</summary>
    public Animator? rootAnim;
    public float WIN_PAUSE_DURATION = 1.5f;
    public float DROP_DELAY_DURATION = 0.3f;
    public TreasureShrineCongrats? likeBoard;
    public TreasureShrineBoard? tsBoard;
    public TreasureShrineDropButton? tsDropButton;
    public WinomaticPlayback? playback;
    public Label[] leftRewardTexts = [];
    public Label[] rightRewardTexts = [];
    public Image[] leftRewardImages = [];
    public Image[] rightRewardImages = [];
    public Sprite[] rewardImages = [];
    public GameObject? jackpotObj;
    public Label? jackpotAmountText;
    public GameObject? rewardsObj;
    public GameObject? coinMeterObj;
    public Transform? coinMeterXfm;
    public Label? coinMeterText;
    public GameObject? exitButton;
    public Image? chestRewardSprite;
    public GameObject? ballRayParticle;
    public GameObject? ballSparkParticle;
    public Animator? miniMokuAnim;
    public BetterButton? zoomInBtn;
    public BetterButton? zoomOutBtn;

    private Dictionary<string, Sprite> imageIdToSprite = [];
    private TreasureShrineCfg currentTsConfig = new();
    private CoroutineHandle? winDisplayCoro;
    private string medallionGuid = "";
    private RewardItem? claimedRewardItem;
    private double timerBase;
    private bool timerRunning;

    public bool isDropping { get; private set; }

    public bool isClosingMachine { get; private set; }

    /// <summary>The obstacles swim by it.</summary>
    public float time
    {
        get => (float)(timerRunning ? timerBase + Clock.Time : timerBase);
        private set => timerBase = timerRunning ? value - Clock.Time : value;
    }

    private static StoreInventory Store => StoreInventory.Inst;

    public void InitMachine()
    {
        SetupMachineConfig();
        PlaceBallForDrop();
        coinMeterObj!.SetActive(true);
        exitButton!.SetActive(false);
        zoomInBtn!.Interactable = true;
    }

    public void SetupMachineConfig()
    {
        currentTsConfig = TreasureShrineCfgDB.Inst.Active.Clone();
        playback!.SetChances(currentTsConfig.GetChances());
        playback.ball!.extraRotation = Vector3.zero;
        ShowPrizes(leftRewardTexts, leftRewardImages);
        ShowPrizes(rightRewardTexts, rightRewardImages);
        InlinePicText.DrawLocalizedText(jackpotAmountText, currentTsConfig.GetRewardItem(TreasureShrineCfg.Jackpot)?.DisplayText(useIcon: true, useItemName: false));
        tsDropButton!.RefreshDisplay(false);
        ShowCoins(PlayerData.GetPlayerData().GetCoins());
    }

    public void PlaceBallForDrop()
    {
        ball!.SetActive(true);
        ball.Transform.SetParent(Transform);
        ball.Transform.Position = ballDropLoc!.Position;
        ball.Transform.LocalEulerAngles = Vector3.zero;
        ballSparkParticle!.SetActive(false);
    }

    public void OnReadyToPlay()
    {
        jackpotObj!.SetActive(true);
        exitButton!.SetActive(true);
        UIAnalyticHelper.SendLegacyUIEvent(ReportAction, "show", value_int: TreasureShrineCfgDB.Inst.AvailableMedallions);
    }

    public IEnumerator OpenMachine()
    {
        var jukebox = Jukebox.InstNoCreate;
        machineAnim!.Play("activate_tier1");
        Play("sfx_tShrine_open");
        Play("sfx_tShrine_meter_intro_short");
        jukebox?.PlayMusic("Music_TreasureShrineDrums", 3);
        tsBoard!.DisplayBoard();
        rewardsObj!.SetActive(true);
        ResumeClock();
        yield return 2f;
        buttonAnimator!.Play("btnsSet_show");
    }

    public IEnumerator CloseMachine()
    {
        isClosingMachine = true;
        winDisplayCoro?.StopIncludingAllWaitHandles();
        machineAnim!.Play("deactivate1");
        buttonAnimator!.Play("btnsSet_hide");
        Play("sfx_tShrine_close");
        Jukebox.InstNoCreate?.PlayMusic("Music_mokuMenu", 1);
        tsBoard!.HideBoard();
        coinMeterObj!.SetActive(false);
        exitButton!.SetActive(false);
        PauseClock();
        while (rootAnim.Exists() && !AnimatorHelper.IsAnimationStatePlaying(rootAnim, "False_Exit"))
            yield return null;
        isClosingMachine = false;
    }

    public bool CanAffordDrop() => TreasureShrineCfgDB.Inst.AvailableMedallions > 0
        || Services.Of<ILorvaneApp>().UserCanWager(currentTsConfig.coinCost, "shrine");

    public bool IsPrizeBoardZoomed() => rootAnim.Exists()
        && rootAnim.StateOn() is var state && (state.Is("zoom_out_prize") || state.Is(PrizesSeen) || state.Is("zoom_in_prize"));

    /// <summary>Wired to the buttons.</summary>
    public void OnZoomInClicked()
    {
        if (!isDropping && !isClosingMachine && !IsPrizeBoardZoomed())
            Start(DoZoomOntoPrizes());
    }

    /// <inheritdoc cref="OnZoomInClicked"/>
    public void OnZoomOutClicked()
    {
        if (!isDropping)
            Start(DoZoomBack());
    }

    /// <inheritdoc cref="OnZoomInClicked"/>
    public void OnDropClicked() => TryDropBall(-1);

    /// <summary>A film that ends during a fall leaves the machine alone.</summary>
    public void WatchAdForMedallion() => AdRewardVideoController.Inst.ShowShrineRewardVideo(() =>
    {
        Store.ApplyMedallionDelta(1, "shrine_ad", true, sourceId: medallionGuid);
        if (isDropping)
            tsDropButton!.RefreshDisplay(false);
        else
            ResetHUDForPlay();
    });

    public void SetCoinMeterText(string text) => coinMeterText!.Text = text;

    public void ResetHUDForPlay()
    {
        coinMeterObj!.SetActive(true);
        tsDropButton!.RefreshDisplay(false);
        tsDropButton.OnDropFinish();
        isDropping = false;
        exitButton!.SetActive(true);
        PlaceBallForDrop();
        ResumeClock();
    }

    public Sprite? GetRewardImage(RewardItem reward) => Services.Of<IRewardVisualCfg>().GetConfig(reward)?.Sprite;

    protected override void OnCreated()
    {
        SynchronizedMover.defaultTimeSource ??= this;
        imageIdToSprite = rewardImages.ToDictionary(static sprite => sprite.Name.Split('/')[^1]);
        playback!.bumperHeads = [];
        foreach (var group in physicsPegs!.Children)
            foreach (var mark in group.Children)
                BuildPeg(mark);
    }

    protected override void OnEnabled() => SynchronizedMover.defaultTimeSource = this;

    protected override void OnDisabled()
    {
        if (SynchronizedMover.defaultTimeSource == this)
            SynchronizedMover.defaultTimeSource = null;
    }

    private static void Play(string cue) => Jukebox.InstNoCreate?.PlaySFX(cue);

    private void BuildPeg(Transform mark)
    {
        var peg = Instantiate(mark.Name == "bumper" ? bumperObj! : pegObj!, pegGroup);
        peg.Transform.Position = mark.Position;
        peg.Transform.LocalScale = Vector3.one;
        peg.SetActive(true);
        if (peg.Transform.Find("bumperHead")?.GetComponent<Image>() is { } head)
            playback!.bumperHeads.Add(new BumperHead(peg.Transform, head));
    }

    private void ShowPrizes(Label[] texts, Image[] images)
    {
        for (var i = 0; i < texts.Length; i++)
        {
            var text = currentTsConfig.GetPrizeTextForIndex(i) ?? "";
            texts[i].Text = int.TryParse(text, out var amount) ? amount.Grouped() : text;
            images[i].Sprite = Picture(currentTsConfig.GetIconIdForIndex(i));
        }
    }

    private Sprite? Picture(string? name) => name == null ? null : imageIdToSprite.GetValueOrDefault(name);

    private void ShowCoins(long coins) => SetCoinMeterText(coins.Grouped());

    private void ResumeClock()
    {
        if (!timerRunning)
            (timerBase, timerRunning) = (timerBase - Clock.Time, true);
    }

    private void PauseClock()
    {
        if (timerRunning)
            (timerBase, timerRunning) = (timerBase + Clock.Time, false);
    }

    private CoroutineHandle Start(IEnumerator steps) => UpdateMgr.Inst.StartSequence(GameObject, steps);

    private void Zoom(string state) => AnimatorHelper.PlayAnimation(rootAnim, state);

    private IEnumerator WaitFor(string state)
    {
        while (rootAnim.Exists() && !AnimatorHelper.IsAnimationStatePlaying(rootAnim, state))
            yield return null;
    }

    private IEnumerator DoZoomOntoPrizes()
    {
        exitButton!.SetActive(false);
        Zoom("zoom_in_prize");
        yield return Start(WaitFor(PrizesSeen));
        zoomInBtn!.GameObject.SetActive(false);
        zoomOutBtn!.GameObject.SetActive(true);
    }

    private IEnumerator DoZoomBack()
    {
        Zoom("zoom_out_prize");
        yield return Start(WaitFor(Rest));
        zoomOutBtn!.GameObject.SetActive(false);
        zoomInBtn!.GameObject.SetActive(true);
        exitButton!.SetActive(true);
    }
}
