/// <summary>All levels, by track. A track's place in the list is its id.</summary>
public partial class PlayfieldDataDB : ValidatedScriptableObjectWithAssetRefs
{
    public const int INVALID_TRACK_ID = -1;
    /// <summary>
    /// The ids are positions in tracks and in TrackNames, and TryParseTrackId calculates with them.
    /// A changed number has to be followed in all three.
    /// </summary>
    public const int MAIN_TRACK_ID = 0;
    public const int EXPERT_TRACK_ID = 1;
    public const int MOKU_TRACK_ID = 2;
    public const int ZUV_TRACK_ID = 3;
    public const int MOKUSKIES_TRACK_ID = 4;
    public const int MOKUSEAS_TRACK_ID = 5;
    public const int MOKUPARADISE_TRACK_ID = 6;
    /// <summary>
    /// Lies between the ids of the worlds, so going up or down the map by id has to step over it.
    /// </summary>
    public const int ONBOARDING_TRACK_ID = 7;
    public const int MOKUPREHISTORIC_TRACK_ID = 8;
    public const int MOKUOUTBACK_TRACK_ID = 9;
    /// <summary>
    /// Must stay one above the highest id, because IsValidTrackId uses it as its upper limit.
    /// </summary>
    public const int NUM_TRACKS = 10;
    public const string NET_COINS_KEY = "net_coins";

    public static readonly int ISLAND29_MAX_CROP_COLLECTS = 1;
    public static readonly int ISLAND29_CROP_COIN_REWARD = 5;
    public static readonly Dictionary<string, int> island29CropsCountMap = [];

    public PlayfieldTrack[] tracks = [];
    public float globalMarginMod = 1;
    public float streakBonusCurveMod = 30;
    public float stockBonusCurveMod = 30;
    public float maxStreakBonus = 20;
    public float maxStockBonus = 20;
    public float maxMoreCardsBaseMulti = 2;
    public float maxMoreCardsAddMulti = 1;
    public bool useDynamicMargin;
    public int minCoinsForDynamicMargin;
    public int minLevelForDynamicMargin;
    public int minGamesForDynamicMargin;
    public int maxGamesForDynamicMargin;
    /// <summary>
    /// When set, maxGamesForDynamicMargin is ignored, while the minimum number of games still
    /// holds.
    /// </summary>
    public bool useInfinityForMaxGamesForDynamicMargin;
    public int minGamesDayRangeForDynamicMargin;
    public int netCoinsDayRangeForDynamicMargin;
    /// <summary>
    /// The first band that fits is taken, so the order matters where bands touch. Both ends belong
    /// to a band: with 0 to 100 before 100 to 200, net coins of 100 take the first. Outside the
    /// bands the factor is 1.
    /// </summary>
    public DynamicMarginCfg[] dynamicMarginCfgs = [];

    [Serializable]
    public class DynamicMarginCfg
    {
        public int minNetCoins;
        public int maxNetCoins;
        public bool useInfinityForMax;
        public float mod;
    }

    [Serializable]
    public class LevelAutoTunerActiveLevels
    {
        public int track;
        public int levelRangeStart;
        public int levelRangeEnd;
    }
}
