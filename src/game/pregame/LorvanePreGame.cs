using static LorvaneActiveGameInfo;

/// <summary>The screen before a level: its stars, boosters and price. Here stands the state that all its sides share.</summary>
public partial class LorvanePreGame : UIBaseController, IFullScreenObject, ILorvanePreGame
{
    public const string SCREEN_KEY = "pre_game_screen";
    public const int MaxTimedRewardToShow = 3;

    public static readonly string DEFAULT_SEASONAL_EVENT_SCENE_NAME = "loc_SeasonalEvent";
    public static bool UsePreGameIconsV1;
    public static bool ClearRideIfNotEligible = true;

    private const string BackContext = nameof(LorvanePreGame);

    // The middle of the screen.
    public Label? levelText;
    public Transform? preGamePlayBtnLoc;
    public BetterButton? preGameExitBtn;
    public PowerUp? slot1PowerUpPrefab;
    public PowerUp? slot2PowerUpPrefab;
    public PowerUp? slot3PowerUpPrefab;
    public BoosterObjectsGroup[] pregameBoosterAnims = [];

    [OptionalReference]
    public GameObject? booster_one_grp;

    [OptionalReference]
    public GameObject? booster_two_grp;

    [OptionalReference]
    public GameObject? booster_three_grp;

    [OptionalReference]
    public GameObject? selectBoostersText;

    // The entry cost.
    [OptionalReference]
    public PregameEntryCostUI? preGameLevelEntryCostUI;

    [OptionalReference]
    public Animator? benefitAnim;

    [OptionalReference]
    public Label? wasPriceText;

    [OptionalReference]
    public Label? benefitPercText;

    [OptionalReference]
    public Label? benefitPriceText;

    [OptionalReference]
    public Label? freeplayCostText;

    [OptionalReference]
    public GameObject? costTextObj;

    [OptionalReference]
    public GameObject? perkIcon;

    [OptionalReference]
    public GameObject? vipIcon;

    [OptionalReference]
    public GameObject? newPriceGrp;

    // Gold stars: sockets, and what fills them.
    public Image? goldStarGoalImage;
    public Image? goldStarStreakImage;
    public Image? goldStarSpeedImage;
    public GameObject? preGameCompletionStar;
    public GameObject? preGameSpeedStar;
    public GameObject? preGameStreakStar;

    [OptionalReference]
    public GameObject? goldStarGoalSubImage;

    [OptionalReference]
    public GameObject? goldStarStreakSubImage;

    [OptionalReference]
    public GameObject? goldStarSpeedSubImage;

    [OptionalReference]
    public Image? starBannerLeftImage;

    [OptionalReference]
    public Image? starBannerRightImage;

    public Sprite? goldStarAsShovelSprite;
    public Color hideNSeekStarBannerColor = Color.white;

    // What features add.
    [OptionalReference]
    public PreGameEntryCostAndTimedRewardsGroupView? preGameEntryCostAndTimedRewardsGroupView;

    [OptionalReference]
    public PreGameCseDoublerView? preGameCseDoublerView;

    [OptionalReference]
    public PregameEventIconGroupController? eventIconGroup;

    [OptionalReference]
    public PregameEventIconGroupController? multiRowEventIconGroup;

    [OptionalReference]
    public PrefabInstance? betupViewPrefabInstance;

    [OptionalReference]
    public PrefabInstance? betupAnimalSanctuaryViewPrefabInstance;

    [OptionalReference]
    public PrefabInstance? betupV2BannerPrefabInstance;

    /// <summary>Dims all but the bet for a moment.</summary>
    [OptionalReference]
    public GameObject? darkenBg;

    [OptionalReference]
    public PreGameBackgroundView? preGameBackgroundView;

    [OptionalReference]
    public PreGameClubRaceView? preGameClubRaceView;

    [OptionalReference]
    public VidoruvurevPreGameView? vidoruvurevPreGameView;

    [OptionalReference]
    public BetterCanvasesController? betterCanvasesController;

    // Decoration.
    [OptionalReference]
    public GameObject? title_block;

    [OptionalReference]
    public GameObject? palm_leaves;

    [OptionalReference]
    public GameObject? ParticleFx;

    [OptionalReference]
    public Label? star_grp_intro_level_text;

    public bool preGameImprovement;
    public bool showTimedRewards;

    [NotStored]
    public bool showIslandOnHide = true;

    [NotStored]
    public PlayfieldData? levelData;

    [NotStored]
    public LorvaneGameType gameType;

    private IHardwareEventUtils hardwareEventUtils = null!;
    private IEndOfWorldManager endOfWorldManager = null!;
    private IUiFullScreenManager uiFullScreenManager = null!;
    private ISolitaireFeatureAvailability featureAvailability = null!;
    private IServiceDiscovery serviceLocator = null!;
    private IInstrumentationService instrumentationService = null!;
    private ISeasonalEventConfig? _seasonalEventCfg;
    private PreGamePart[] parts = [];
    private ContextSwitcher contextSwitch = null!;
    private BackButtonGuard backButton = null!;
    private BackButtonGuard playAttempt = null!;
    private bool didStartHiding;
    private bool isFreeCoinsUIShowing;

    public static LorvanePreGame? Inst { get; protected set; }

    public string ScreenKey => SCREEN_KEY;

    public GameStateMachine.State GameState => GameStateMachine.State.GameEntry;

    public IPreGameEntryCostAndTimedRewardsGroupView? PreGameEntryCostAndTimedRewardsGroupView => preGameEntryCostAndTimedRewardsGroupView.OrNull();

    public IPreGameCseDoublerView? PreGameCseDoublerView => preGameCseDoublerView.OrNull();

    public IClubRaceSolitaireGameUIManager UIManager => Services.Of<IClubRaceSolitaireGameUIManager>();

    /// <summary>Brings the screen, loading it first if need be.</summary>
    public static void LoadAndCall(Action<LorvanePreGame?> action, bool callOnFailure, bool activityIndicator) =>
        PrefabInstance.UseType<LorvanePreGame>(static () => Inst.Exists(), () => action(Inst), callOnFailure, activityIndicator);

    protected override void OnCreated()
    {
        if (!Inst.Exists())
            Register();
        parts = GetComponentsInChildren<PreGamePart>(true);
        MainCanvas?.WorldCamera = Camera.Main;
        contextSwitch = new ContextSwitcher();
        RememberDefaultLook();
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
        {
            backButton.Release();
            playAttempt.Release();
            StopListeningToClubs();
            StopListeningToFreeCoins();
            Inst = null;
            uiFullScreenManager.UnregisterFullScreen(this);
            serviceLocator.RemoveDependency<ISeasonalEventConfig>(AddOrRemoveSeasonalEventCfg);
        }
        base.OnDestroyed();
    }

    protected override void OnStep()
    {
        if (!ParticleFx.Exists())
            return;
        var isWanted = Services.Of<IGameStateMachine>().GetState() == GameStateMachine.State.GameEntry && !isFreeCoinsUIShowing;
        if (ParticleFx.ActiveSelf != isWanted)
            SetParticleFxVisibility(isWanted);
    }

    private void Register()
    {
        Inst = this;
        serviceLocator = Locator.Inst;
        hardwareEventUtils = Services.Of<IHardwareEventUtils>();
        endOfWorldManager = Services.Of<IEndOfWorldManager>();
        uiFullScreenManager = Services.Of<IUiFullScreenManager>();
        featureAvailability = Services.Of<ISolitaireFeatureAvailability>();
        instrumentationService = Services.Of<IInstrumentationService>();
        backButton = new BackButtonGuard(hardwareEventUtils, BackContext);
        playAttempt = new BackButtonGuard(hardwareEventUtils, "loadPlayfieldCoroutine");
        uiFullScreenManager.RegisterFullScreen(this);
        serviceLocator.BuildAndAddDependency<ISeasonalEventConfig>(AddOrRemoveSeasonalEventCfg);
        if (Lorvane.Inst is { } game && game.Exists())
            foreach (var slot in Slots())
                game.SetupPreGameBoosterButtonActivateCallbacks(slot);
    }

    private void AddOrRemoveSeasonalEventCfg(ISeasonalEventConfig service, bool isAdded) => _seasonalEventCfg = isAdded ? service : null;

    private PowerUp?[] Slots() => [slot1PowerUpPrefab, slot2PowerUpPrefab, slot3PowerUpPrefab];

    /// <summary>Which star sockets show.</summary>
    public enum PreGameStarShowState
    {
        GOAL = 0,
        GOALSPEED = 1,
        ALL = 2,
        NONE = 3,
    }

    [Serializable]
    public class BoosterObjectsGroup
    {
        public BetterButton? button;
        public GameObject? powerupObj;
    }
}
