using static LorvaneActiveGameInfo;

/// <summary>
/// The screen after a level: it counts up what the game has earned, lands the stars, and leads on. Here stand the state that its sides
/// share, its creation, and what others may ask.
/// </summary>
public partial class LorvaneResults : UIBaseController
{
    public const string CLASS_NAME = "LorvaneResults";

    /// <summary>Shows count up to here and begin again.</summary>
    private const int LastShowCount = int.MaxValue - 99;

    // The title, which the first islands put in another place.
    [OptionalReference]
    public GameObject? banner_grp_intro;

    [OptionalReference]
    public Label? banner_grp_intro_text;

    /// <summary>Fills the place of the stars as long as there are none.</summary>
    [OptionalReference]
    public GameObject? beforeStars;

    [OptionalReference]
    public GameObject? star_socket_streak_intro;

    [OptionalReference]
    public GameObject? star_socket_speed_intro;

    [OptionalReference]
    public GameObject? baner_grp;

    [OptionalReference]
    public GameObject? wood_blk;
    public BetterButton? retryBtn;
    public BetterButton? nextBtn;
    public BetterButton? exitBtn;
    public Label? nextBtnText;

    /// <summary>Badges beside the totals that somebody has raised.</summary>
    [OptionalReference]
    public Animator? completionBonusAnim;

    [OptionalReference]
    public Animator? streakBonusAnim;

    [OptionalReference]
    public Animator? totalBonusAnim;
    public Label? resultsTitleText;
    public Label? completionTotalText;
    public Label? speedTotalText;
    public Label? streakTotalText;
    public Label? totalAmountText;

    /// <summary>Their texts are keys, which each show translates.</summary>
    public Label[] localizedTextFields = [];
    public Animator? resultsAnim;

    // The stars for completion, speed and streak, and what is written below them.
    public Animator? star1;
    public Animator? star2;
    public Animator? star3;
    public GameObject? goldStarLeft;
    public GameObject? goldStarCenter;
    public GameObject? goldStarRight;

    /// <summary>Stands in their place after a lost game, with the number of cards that were left.</summary>
    public GameObject? lostView;
    public Label? cardsLeftText;
    public Label? cardsLeftCaption;
    public GameObject? keptCaption;
    public GameObject? totalView;
    public Animator? cat1;
    public Animator? cat2;
    public Animator? cat3;

    [NotStored]
    public int lastLevelNum;
    public Image? goldStarGoalImage;
    public Image? goldStarStreakImage;
    public Image? goldStarSpeedImage;
    public Image? nextButtonImage;
    public Image? replayButtonImage;

    [OptionalReference]
    public Image? goldStarGoalSubImage;

    [OptionalReference]
    public Image? goldStarStreakSubImage;

    [OptionalReference]
    public Image? goldStarSpeedSubImage;
    public Sprite? primaryButtonSprite;
    public Sprite? secondaryButtonSprite;

    /// <summary>The guide's words, and the guide as he stands beside the results.</summary>
    public Animator? guide;
    public Label? guideText;

    public readonly string ftue_analytics_location = "results_ui";

    [NotStored]
    public Action? OnResultsShown;

    [NotStored]
    public Action? OnResultsExited;

    [NotStored]
    public string cachedGameMode = "";

    // Scores that fly from a star to the event's counter: how many have landed, and how many were sent.
    [NotStored]
    public int scoreObjAnimCallbacksCompleted;

    [NotStored]
    public int scoreObjAnimCallbacksToWaitOn;
    public float scoreObjAnimCallbacksWaitFailSafe = 10;

    [NotStored]
    public List<CoroutineHandle> tapToSkipCoroutines = [];

    // What the game has earned.
    [NotStored]
    public long totalBonus;

    [NotStored]
    public long completionVal;

    [NotStored]
    public long stockVal;

    [NotStored]
    public long streakVal;

    [NotStored]
    public long timeStarVal;

    [NotStored]
    public int numStreakSegmentsCompleted;

    [NotStored]
    public long perkCompletionVal;

    [NotStored]
    public long perkStreakVal;

    [NotStored]
    public bool wasStreakStarEarned;

    [NotStored]
    public bool wasSpeedStarEarned;

    [NotStored]
    public bool wasCompletionStarEarned;

    [NotStored]
    public bool wonLastGame;

    /// <summary>The game has opened the next level.</summary>
    [NotStored]
    public bool firstTimeWin;

    [NotStored]
    public bool shouldShowMultiplierEventBonus;

    /// <summary>All comes at once.</summary>
    [NotStored]
    public bool noAnim;

    [NotStored]
    public bool skipInterstitialThisTime;

    [NotStored]
    public LorvaneGameType gameType;

    [NotStored]
    public int showCount;

    /// <summary>Seconds of the running count.</summary>
    [NotStored]
    public float timer;

    [OptionalReference]
    public GameObject? MiniMokuFemaleGO;

    /// <summary>The buttons wait for a lesson about tributes.</summary>
    [NotStored]
    public bool hackDelayShowResultsButtons;

    [NotStored]
    public bool isMultiplierEventAnimationPlaying;

    private Sprite? goldStarGoalDefaultSprite;
    private Sprite? goldStarSocketDefaultSprite;
    private Sprite? goldStreakGoalDefaultSprite;
    private Sprite? goldSpeedGoalDefaultSprite;
    private Sprite? nextBtnDefaultSprite;
    private string nextBtnOriginalTextLocKey = "";
    private ResultsPart[] parts = [];
    private IServiceDiscovery serviceLocator = null!;
    private IHardwareEventUtils hardwareEventUtils = null!;
    private IMultiplierEventConfig multiplierEventCfg = null!;
    private IRedStarAvailability redStarAvailability = null!;
    private ILevelAutoTunerGameResultsReporter? latResultsReporter;
    private IBetUpService? betupSelector;
    private IClubRaceDataService? clubRaceDataService;
    private IClubRaceSolitaireGameUIManager? clubRaceUIManager;

    public static LorvaneResults? Inst { get; protected set; }

    private static Lorvane Game => Lorvane.Inst!;

    private bool HideNSeekMode => gameType == LorvaneGameType.SeasonalEvent;

    private bool BetupV2Mode => gameType is LorvaneGameType.BetupV2 or LorvaneGameType.BetupV2_AnimalSanctuary;

    private bool FriendChallengeMode => gameType == LorvaneGameType.FriendChallenge;

    public bool IsShowing() => resultsAnim.Exists() && resultsAnim.IsActiveAndEnabled && resultsAnim.StateOn().Is("Idle");

    public void ForceSkipInterstitialThisTime() => skipInterstitialThisTime = true;

    public LorvaneGameSubType GetGameSubType() => Services.Of<IGameModeManager>().GetGameSubTypeFromGameMode();

    protected override string GetUIScreenCategoryForAnalytics() => "level";

    protected override void OnCreated()
    {
        if (!Inst.Exists())
            Inst = this;
        serviceLocator = Locator.Inst;
        parts = GetComponentsInChildren<ResultsPart>(true);
        GetComponent<Canvas>()?.Root.WorldCamera = Camera.Main;
        goldStarGoalDefaultSprite = goldStarGoalImage.OrNull()?.Sprite;
        goldStarSocketDefaultSprite = goldStarGoalSubImage.OrNull()?.Sprite;
        goldStreakGoalDefaultSprite = goldStarStreakImage.OrNull()?.Sprite;
        goldSpeedGoalDefaultSprite = goldStarSpeedImage.OrNull()?.Sprite;
        nextBtnDefaultSprite = nextButtonImage.OrNull()?.Sprite;
        nextBtnOriginalTextLocKey = nextBtnText.OrNull()?.Text ?? "";
        // The game shows its results in the frame in which they are loaded, before their first step.
        TakeServices();
        if (Inst == this)
            serviceLocator.BuildAndAddDependency<ISeasonalEventConfig>(AddOrRemoveSeasonalEventCfg);
    }

    protected override void OnFirstStep()
    {
        if (Inst != this)
            return;
        ListenToMultipliers(true);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Inst != this)
            return;
        serviceLocator.RemoveDependency<ISeasonalEventConfig>(AddOrRemoveSeasonalEventCfg);
        if (!QuitDetector.IsQuitting)
            hardwareEventUtils.UnregisterBackButtonEvent(CLASS_NAME, OnBackButton);
        ListenToMultipliers(false);
        Inst = null;
    }

    private static void PlaySound(string cue) => Services.Of<IJukeboxWrapper>().PlaySFX(cue, 1);

    private static bool IsCurrentOnboardingTrack() => Game.LastPlayedTrack == PlayfieldDataDB.ONBOARDING_TRACK_ID;

    private void TakeServices()
    {
        hardwareEventUtils = Services.Of<IHardwareEventUtils>();
        multiplierEventCfg = Services.Of<IMultiplierEventConfig>();
        redStarAvailability = Services.Of<IRedStarAvailability>();
        latResultsReporter = serviceLocator.GetService<ILevelAutoTunerGameResultsReporter>();
        betupSelector = serviceLocator.GetService<IBetUpService>();
        clubRaceDataService = serviceLocator.GetService<IClubRaceDataService>();
        clubRaceUIManager = serviceLocator.GetService<IClubRaceSolitaireGameUIManager>();
    }
}
