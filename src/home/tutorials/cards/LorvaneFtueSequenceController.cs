/// <summary>Chooses and runs the card game's tutorials. Here stands the state that all its sides share.</summary>
public partial class LorvaneFtueSequenceController : Component, ILorvaneFtueSequenceController
{
    public const string KEY = "TutorialSavedData";

    public static LorvaneFtueSequenceController? Inst { get; protected set; }

    public EventStates? tutorialEventStates;
    public Label? tutorialTextField;
    public Anim2dPlayer? tutorialBannerPrefab;
    public Anim2dPlayer? greenIndicatorPrefab;
    public Anim2dPlayer? redIndicatorPrefab;
    public GameObject? greenIndicatorFinger;

    /// <summary>Whether a tutorial lets the player touch playable cards.</summary>
    [NotStored]
    public bool checkPlayablePFCardInput = true;

    [NotStored]
    public bool checkStockCardInput = true;

    /// <summary>Whether a running tutorial lets a card go from the waste back to the stock.</summary>
    [NotStored]
    public bool allowAddingStockFromWaste = true;

    /// <summary>A tutorial runs before the deal.</summary>
    [NotStored]
    public bool preDeal;

    [NotStored]
    public PlayfieldData? playfieldOverride;

    [NotStored]
    public SavedData savedData = new();

    [NotStored]
    public bool isZuvIslandTutorialActive;

    private readonly int[] moves = new int[Enum.GetValues<PlayerMove>().Length];

    public bool IsVisible { get; private set; }

    public bool IsThreePanelFtueShowing { get; set; }

    /// <summary>Writing saves nothing; the caller does.</summary>
    public LorvaneFtueType tutorialState
    {
        get => savedData.ftueState;
        set => savedData.ftueState = value;
    }

    public BoosterFtueState boosterTutorialState
    {
        get => savedData.boosterFtueState;
        set => savedData.boosterFtueState = value;
    }

    /// <summary>The table tells each move, whoever may wait for it.</summary>
    public static void Tell(PlayerMove move)
    {
        if (Inst.Exists())
            Inst.moves[(int)move]++;
    }

    /// <summary>Whether the player has made one of these moves since this was called.</summary>
    public Func<bool> Await(params PlayerMove[] awaited)
    {
        var before = awaited.Sum(Count);
        return () => awaited.Sum(Count) > before;

        int Count(PlayerMove move) => moves[(int)move];
    }

    protected override void OnCreated()
    {
        if (!Inst.Exists())
            Inst = this;
    }

    protected override void OnFirstStep()
    {
        SavedData? saved = null;
        GamePrefs.Inst.Load(ref saved);
        savedData = saved!;
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    /// <summary>How much of the more-cards button a tip lights, before and after the tip about the last card.</summary>
    public static class TutorialMiscConfig
    {
        public static readonly Vector2 moreCardsDefaultHighlightSize = new(400, 100);
        public static readonly Vector2 moreCardsHighlightSizePostLastCardMatchTutorial = new(225, 175);
    }
}
