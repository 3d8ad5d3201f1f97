/// <summary>A card of the table: its identity, its state on the board and its pictures. The other files of this class hold what it does.</summary>
public partial class Card : Component, IInGameCard, IComparable<Card>
{
    public const float cardWidthFromCenter = 0.3f;
    public const float cardHeightFromCenter = 0.45f;
    public const int maxMultiLockCount = 3;
    public const float FallawayAnimDuration = 0.5f;

    public CardType cardType;
    public FaceValue faceValue;
    public Suit suit;

    /// <summary>Where a stock card came from, and the benefit that brought it.</summary>
    public StockCardTypeToDeal.StockCardSource source;
    public BenefitType sourceBenefit;

    /// <summary>Decides the card's value when it is first seen; bound by the card's location.</summary>
    [NotStored]
    public Func<bool>? PickCardValueOnExposed;

    public GameObject? numberRendererGO;
    public GameObject? suitRendererGO;
    public GameObject? shadowGO;
    public Renderer? frontRenderer;
    public Renderer? backRenderer;
    public Renderer? backIconRenderer;

    public GameObject? hazardTrapGO;
    public GameObject? hazardDynamiteGO;
    public GameObject? hazardSharkGO;
    public GameObject? hazardSharkBaitGO;
    public GameObject? hazardBigWaveGO;
    public GameObject? hazardIceGO;
    public GameObject? hazardMultiLockGO;
    public GameObject? hazardCrystalGO;
    public GameObject? hazardVoodooGO;
    public GameObject? hazardDinoEggGO;
    public GameObject? hazardFlyingCardGO;
    public GameObject? hazardOverlayGO;

    public GameObject? mokuBlackCardGO;
    public GameObject? mokuRedCardGO;
    public GameObject? mokuGoldenGO;
    public GameObject? mokuVolcanoGO;
    public GameObject? mokuBlossomGO;
    public GameObject? mokuCoinsGO;
    public GameObject? mokuFireGO;

    public GameObject? fxIceDisplayGO;
    public GameObject? fxIceVanishGO;
    public GameObject? fxFireDisplayGO;
    public GameObject? fxFireVanishGO;

    /// <summary>The inner object that animations move, turn and scale.</summary>
    public GameObject? cardMovementGO;

    public GameObject? miniMokuGO;
    public MiniMokuTheme[] miniMokuThemes = [];

    [NotStored]
    public bool callBackFlippedOverFromStock_Fired;

    [NotStored]
    public Action? firstTimeFlippedOverFromStock_Callback;

    [NotStored]
    public Action? cleardCardFromPlayField;

    /// <summary>Made when the card's totem is first found.</summary>
    [NotStored]
    public HazardMultiLock.MultiLockReward.State? multilockState;

    [NotStored]
    public CardGlobals? cardGlobals;

    [NotStored]
    public ISeasonalEventConfig? eventCfg;

    [NotStored]
    public Transform root = null!;

    public int playFieldX = -1;
    public int playFieldY = -1;

    /// <summary>The cards that this card lies on, and those that lie on it.</summary>
    [NotStored]
    public FastList<Card> cardsCoveredByThisCard = new(64);

    [NotStored]
    public FastList<Card> cardsCoveringThisCard = new(64);

    [NotStored]
    public Material? numberMat;

    [NotStored]
    public Material? suitMat;

    [NotStored]
    public Anim2dPlayer? animPlayer;

    /// <summary>Set while the engine moves the card.</summary>
    [NotStored]
    public bool isMoving;

    /// <summary>Counts where the card was sent to. Whoever still moves it elsewhere stops.</summary>
    [NotStored]
    public int flightCount;

    public bool bonusCard;
    public bool specialCardBack;
    public bool hazardCard;
    public bool mokuCard;
    public bool faceUp = true;
    public bool visible = true;
    public bool miniMokuCardCleared;
    public bool isAboutToBeCleared;
    public bool hazardCleared;

    /// <summary>Whether the card draws itself when its object starts; set once the pool has initialised it.</summary>
    public bool autoInitialize;

    /// <summary>The running fuse of a dynamite card.</summary>
    [NotStored]
    public CoroutineHandle? dynamiteCoro;

    protected Vector3 _powerStreakIconScale = new(0.3f, 0.3f, 0.3f);
    protected Vector3 _backIconRendererDefaultScale;

    /// <summary>The golden moku's mask is going, or coming.</summary>
    [NotStored]
    public bool isVanishing;

    [NotStored]
    public bool isShowing;
}
