using static LorvaneActiveGameInfo;

/// <summary>
/// The root of the card game in its scene. Here stands its state, which all sides of the game share; the other files of this class
/// hold one side each.
/// </summary>
public partial class Lorvane : Dispatcher, ILorvaneApp
{
    public const string CLASS_NAME = "Lorvane";
    public const string pauseClassName = "PauseGame";
    public const int INVALID_OVERRIDE_LEVEL_INDEX = -1;
    public const float DynamiteExplodeTimerDurationSeconds = 30;
    public const float BigWaveInitialDelaySecondsForTopCard = 5;
    public const float BigWaveInitialDelaySecondsForCoveredCards = 2;
    public const float DefaultBigWaveSubsequentDelaySeconds = 10;

    public static bool DisableFlyingCard;
    public static bool ShouldCheckIfFinalStockCardMissing;
    public static bool RemoveFinalStockCardIfMissing;
    public static bool useDoGetRidOfWastePileCardV3;
    public static bool dipsCampaignProcessPopupTypeErrorsAreLoggedAsErrors;
    public static int NumBonusStockCardsForPredetermingGame = 6;
    public static int PreferredStockCardCountLimit = 23;
    public static bool clearTotemV2 = true;

    /// <summary>The live root, or none outside the game's scene.</summary>
    public static Lorvane? Inst;

    public static PowerUp.PowerUpType myActivePowerUps;

    /// <summary>The saved progress of all tracks; none until the root has loaded it.</summary>
    public static SavedData? savedData;

    /// <summary>The level number on the main track, and the one on every other track.</summary>
    public static int currentLevelText = 1;
    public static int bonusLevelId;

    public static int EmergencyFinalTrackLevelForEndOfGame = -1;
    public static int trackId;
    public static int previousTrackId;
    public static bool ReportTrackBug = true;
    public static bool screenOrientationWorkaroundForiOS14;
    public static bool forceButtonPressStateClearUponForeground;
    public static bool ShouldLoadEmptySceneBeforeSoftRestart;
    public static bool cleaningUpForRestart;
    public static bool intentionallyDestroyingGame;
    public static bool SkipEndOfWorldStartupLoadCheck;

    public static bool mokuRedSequenceActive;
    public static bool mokuBlackSequenceActive;
    public static bool defrosterSequenceActive;
    public static Card? activeWildCard;

    // The board and its cards.
    [NotStored]
    public Game coreGame = null!;

    [NotStored]
    public ICardDealer? cardDealer;

    public CachedCards? myDeckOfCards;

    [NotStored]
    public PlayField myPlayField = null!;

    [NotStored]
    public PlayField normalPlayField = null!;

    [NotStored]
    public PlayField holdCardPlayField = null!;

    [NotStored]
    public PlayField doubleWastePlayField = null!;

    [NotStored]
    public PlayField dadideZevuzPlayField = null!;

    [NotStored]
    public FastList<Card> myWildCards = new(64);

    [NotStored]
    public FastList<Card> myVolcanoCards = new(64);

    [NotStored]
    public FastList<Card> myWildCardsForStock = new(64);

    [NotStored]
    public FastList<Card> myMiniMokuCards = new(64);

    [NotStored]
    public FastList<Card> myMokuCards = new(64);

    [NotStored]
    public FastList<Card> mySplitCards = new(64);

    [NotStored]
    public FastList<Card> myExtraCards = new(64);

    [NotStored]
    public FastList<Card> myCardsToFlip = new(64);

    [NotStored]
    public FastList<Card> myClearedCards = new(64);

    [NotStored]
    public FastList<Card> stockCardsToDeal = new(64);

    [NotStored]
    public FastList<Card> bonusCardsByBenefit = new(64);

    /// <summary>The history for undo, oldest first.</summary>
    [NotStored]
    public FastList<UndoInfo> myUndoInfos = new(64);

    /// <summary>The ranks that extra stock cards have used up in this game.</summary>
    [NotStored]
    public FastList<Card.FaceValue> myfiveMoreDealt = new(64);

    [NotStored]
    public Dictionary<string, Card.CardType> playfieldHazardCardsDealt = [];

    [NotStored]
    public Card[]? fixedShuffleOrderForNextDeal;

    [NotStored]
    public Card? myHoldCard;

    [NotStored]
    public Card? lastCardCleared;

    [NotStored]
    public Card? lastCardClearedClicked;

    [NotStored]
    public Card? specialLastCardCleared;

    [NotStored]
    public WastePileCards? myLastInteractedWastePileCards;

    [NotStored]
    public BuyMoreCardsData buyMoreCardsData = new();

    [NotStored]
    public TrackAndLevel? trackLevelFromPlayfield;

    public GameObject? cardTemplate;
    public GameObject? splitCardTemplate;
    public GameObject? miniMokuCardTemplate;
    public GameObject? bigWavePrefab;

    /// <summary>The sign on the card that carries the boomerang.</summary>
    public GameObject? boomOverlay;
    public Transform? cardsRoot;
    public Transform? uiRoot;
    public GameObject? holdPileTrans;
    public GameObject? wastePileTrans;
    public GameObject? wildPileTrans;
    public GameObject? doubleWasteTrans;

    [NotStored]
    public GameObject? boomOverlayInstance;

    public float stockPileStaggerX = 0.1f;
    public float wildAngleStaggerZ = -5;
    public Vector3 wildPosStagger = new(0, 0, 0.1f);
    public int miniMokuCardsToBeFound = 4;
    public int miniMokuCountDownTimerInSeconds = 30;
    public int miniMokuCardsAlreadyFoundOrGone;
    public int numUsedFromDeck_splitCards;
    public int nextWildIndex;
    public int seedForPredeterminingGame = -1;
    public int moreCardsIAPPriceDisplay = 99;
    public bool cardsDecksHaveBeenNewedUp;
    public bool alreadyInitializedDeck;
    public bool hasBeenInitializedOnce;
    public bool loadedCardsScene;

    // The phase of the game.
    public bool isInGame;
    public bool isPlayingGame;
    public bool isGamePaused;
    public bool gamePausedDueToFTUE;
    public bool dealing;
    public bool redealing;
    public bool _flowerBlossomProcessing;
    public bool buyWildInProgress;
    public bool showBuyWildCard;
    public bool showResults;
    public bool newIslandWasJustUnlocked;
    public bool currentCollectibleUnlocked;
    public bool wildUsedThisLevel;
    public bool volcanoUsedThisLevel;
    public bool isGameEntryCostPaid;
    public bool isClubSeasonalEventDoublerActive;
    public int dinoSequenceCounter;
    public int gamesPlayed;
    public float gameDuration;
    public float bigWaveTimeout = DefaultBigWaveSubsequentDelaySeconds;
    public Func<bool> isInGameFn = () => Inst is { isInGame: true };
    public Func<bool> isGamePausedFn = () => Inst is { isGamePaused: true };

    /// <summary>Touches on the board count only while the flag is set and the count of open requests, 0 or below, is 0.</summary>
    public bool checkGameplayInput = true;
    public int checkGameplayInputRefCount;

    // Streaks and coins of the game.
    public int currentCardStreak;
    public int meterCardStreak;
    public int bestCardStreak;
    public float invalidMovesCount;
    public float lastStockFlickTime;
    public long entryCost;
    public long streakBonus;
    public long stockBonus;
    public long timeBonus;
    public long completionBonus;
    public long totemBonus;
    public long streakBonusBenefit;
    public long completionBonusBenefit;
    public long simCoins;
    public long currLevelTotalContribution;

    /// <summary>The part of a coin carried from one payout to the next; may be negative.</summary>
    public float leftoverFractionalTokens;

    // The level's clock.
    public float currentResultsTime;
    public int doLevelStarTimerId;
    public DateTime levelStartTime;
    public EventStates? starTimerEventStates;

    // Running sequences.
    [NotStored]
    public CoroutineHandle? moveCardCoro;

    [NotStored]
    public CoroutineHandle? sortWasteCoro;

    [NotStored]
    public CoroutineHandle? mokuCardCoro;

    [NotStored]
    public CoroutineHandle? buyMoreStockCardsCoro;

    [NotStored]
    public CoroutineHandle? winMoreStockCardsCoro;

    [NotStored]
    public CoroutineHandle? currentLevelTimerCoro;

    [NotStored]
    public CoroutineHandle? currentTutorialCoro;

    [NotStored]
    public CoroutineHandle? preterminedCardsHandle;

    [NotStored]
    public HashSet<CoroutineHandle> allActiveInGameSequences = [];

    // The start of the game.
    public bool started;
    public bool startedAfterLogin;
    public bool introDone;
    public bool firstStartAfterIntro;
    public bool isMapSetupDone;
    public bool _waitingForEndOfWorld;
    public bool isDecentDevice;
    public bool isForceUpgradeForHelpEnabled;
    public bool isHelpshiftEnabled;
    public bool isHelpshiftEnabledForPrivacyOptions;
    public LorvaneGlobals? globals;
    public RateLorvane? rateLorvane;

    // The camera, the guide and the cut-scenes.
    public GameObject? zuv;
    public Rig? mokuGuy;
    public Transform? mokuGuyShadow;
    public Transform? seasonalParticles;
    public GameObject? irisPrefab;
    public LorvaneCutSceneLoader? cutSceneLoader;
    public GameObject[] sceneryChangerExtraToChangeNodes = [];
    public Transform? camMapRotor;
    public Transform? camDecoRotor;

    [NotStored]
    public Transform? camTrans;

    [NotStored]
    public Iris? irisIn;

    public bool isPlayingCutScene;
    public bool mokuInFront;
    public bool doMoreLevelCutScene;
    public bool doEndCutScene;
    public int endCutSceneIndex;
    public int minLevelToSkipWinSequence = int.MaxValue;
    public Quaternion defaultCamRotation;
    public Quaternion defaultCamMapRotation;
    public Quaternion defaultCamDecoRotation;

    // Tilting the device tilts the table.
    public bool allowSubtleCardRotation;
    public float accelerationFactorGlobal = 0.9f;
    public float accelerationFactorGame = 1;
    public float accelerationFactorTitle = 0.5f;
    public float accelerationCardsCurrentLevelAngleFactor = 1;
    public float heavilySmoothedAccelerationRate = 0.9998f;
    public float lightlySmoothedAccelerationRate = 0.5f;
    public float accelerationMaxAxisForce = 0.4f;
    public float accelerationCardsBaseAngleExtent = 19.5f;
    public float minAxisForceDifferenceToApply = 0.01f;
    public float accelerationCardRangeFactor = 1.5f;
    public float wildUICamAngleDiffBeforeUpdate;

    [NotStored]
    public Vector3 lastAppliedAcceleration;

    [NotStored]
    public Vector3 lastCamForward;

    // Services, asked for when the root is created.
    [NotStored]
    public IHardwareEventUtils hardwareEventUtils = null!;

    [NotStored]
    public IMultiplierEventConfig multiplierEventCfg = null!;

    [NotStored]
    public IEndOfWorldManager endOfWorldManager = null!;

    [NotStored]
    public IProgressionRide progressionRide = null!;

    [NotStored]
    public IPrivacyFlowStatus privacyFlowStatus = null!;

    [NotStored]
    public ScreenTrackingController? screenTrackingController;

    [NotStored]
    public GoldStarHUDController? goldStarHUDController;

    [NotStored]
    public IGameHUD? currentHudInstance;

    protected SolitaireEntryCostForCalculation _entryCostCalculator = new();
    protected bool? _isDoubleWasteEnabled;
    protected PendingWildOrigin _pendingWildState;

    public bool IsGameEnding { get; set; }

    public bool SyncingTributes { get; set; }

    public int EndOfWorldLevelIndex { get; set; } = INVALID_OVERRIDE_LEVEL_INDEX;

    public bool IsFirstLoginPromptEnabled { get; set; }

    public bool IsInGame => isInGame;

    public bool IsGamePaused => isGamePaused;

    public long EntryCost => entryCost;

    public Transform? CardsRoot => cardsRoot;

    public bool IsForceUpgradeForHelpEnabled => isForceUpgradeForHelpEnabled;

    public bool IsHelpshiftEnabled => isHelpshiftEnabled;

    public bool IsHelpshiftEnabledForPrivacyOptions => isHelpshiftEnabledForPrivacyOptions;

    public PendingWildOrigin PendingWildState => _pendingWildState;

    public LorvaneGameType ActiveGameType => LorvaneActiveGameInfo.Inst?.ActiveGameType ?? LorvaneGameType.Normal;
}
