/// <summary>A level: its layout of cards and its settings.</summary>
public partial class PlayfieldData : ValidatedScriptableObject, IPlayfieldData, IScoringContext
{
    public const int DefaultDefaultEntryCost = 3000;
    public const int DefaultDefaultSecondsGivenForTimeStar = 75;
    public const int PreferredMinimumStockCards = 3;

    public float entryCostMultiplier = 1;
    public int entryCost = DefaultDefaultEntryCost;
    public int timeStarRequirement = DefaultDefaultSecondsGivenForTimeStar;
    public int stockCardCount = 12;
    public int NumCoveredCards;
    public LorvaneFtueType playfieldTutorialState = LorvaneFtueType.NoTutorial;
    public PowerUp.PowerUpType slot1PowerUp = PowerUp.PowerUpType.SunShine;
    public PowerUp.PowerUpType slot2PowerUp = PowerUp.PowerUpType.MoreTime;
    public PowerUp.PowerUpType slot3PowerUp = PowerUp.PowerUpType.MagicEye;
    public LorvaneGetAways.DecoId decoId;
    public LorvaneGetAways.TimeOfDay timeOfDay;
    public LorvaneGetAways.CamSetting camSetting;
    public string[] musicNames = [];

    public int moreStockCardsCountAdjustment;
    public float moreStocksBaseMultiOfLevelCost = 2;
    public float moreStocksAddMultiOfLevelCost = 1;
    public float undoBaseMultiOfLevelCost = 0.5f;
    public float undoAddMultiOfLevelCost = 0.5f;
    public float wildBaseMultiOfLevelCost = 1;
    public float wildAddMultiOfLevelCost = 0.5f;

    // Moku cards in the stock: at least Min, and each further one up to Max with Chance percent.
    public int mokuRedMin;
    public int mokuRedMax = 1;
    public int mokuRedChance = 5;
    public int mokuBlackMin;
    public int mokuBlackMax = 1;
    public int mokuBlackChance = 5;
    public int mokuGoldenMin;
    public int mokuGoldenMax = 1;
    public int mokuGoldenChance = 5;
    public int mokuBlossomMin;
    public int mokuBlossomMax = 1;
    public int mokuBlossomChance = 5;
    public int mokuVolcanoMin;
    public int mokuVolcanoMax = 1;
    public int mokuVolcanoChance = 5;
    public int mokuWildMin;
    public int mokuWildMax;
    public int mokuWildChance;
    public int mokuFireSpawnPosTop = 1;
    public int mokuFireSpawnPosBot = 3;
    public bool mokuFire;
    public float bonusCardChance = 10;
    public float positiveMechanicChance;
    public float replayPositiveMechanicChance;
    public float positiveHiddenChance;
    public float positiveMysteryChance;
    public int posMechStockMinus;

    /// <summary>The level's own payouts; without one the common table holds.</summary>
    public ScoringTable? scoringTable;

    /// <summary>The slots of the layout, from the bottom up.</summary>
    public CardData[] cardData = [];

    /// <summary>The stock of a tutorial level.</summary>
    public CardData[] stockData = [];
    public HazardMultiLock.MultiLockSetting[] multiLockData = [];
    public HazardCrystal.CrystalHazardSetting[] crystalHazardData = [];

    // Measured by the authoring tools.
    public float targetWinRate = 0.2f;
    public float simWinRate;
    public bool lockStockCardCount;
    public float targetMargin = 20;
    public float simMarginNew;
    public int[] streakCounter = [];
    public float lastKnownWinRate = 10;
    public LevelDifficulty levelDifficulty = new();
    public float actualMargin;
}

/// <summary>How hard a level was measured to be.</summary>
[Serializable]
public class LevelDifficulty
{
    public float winRate;
    public float tries;
}
