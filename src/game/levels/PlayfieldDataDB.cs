/// <summary>All levels, by track. A track's place in the list is its id.</summary>
[NotBuilt]
public partial class PlayfieldDataDB : ValidatedScriptableObjectWithAssetRefs
{
    public const int INVALID_TRACK_ID = -1;
    public const int MAIN_TRACK_ID = 0;
    public const int EXPERT_TRACK_ID = 1;
    public const int MOKU_TRACK_ID = 2;
    public const int ZUV_TRACK_ID = 3;
    public const int MOKUSKIES_TRACK_ID = 4;
    public const int MOKUSEAS_TRACK_ID = 5;
    public const int MOKUPARADISE_TRACK_ID = 6;
    public const int ONBOARDING_TRACK_ID = 7;
    public const int MOKUPREHISTORIC_TRACK_ID = 8;
    public const int MOKUOUTBACK_TRACK_ID = 9;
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
    public bool useInfinityForMaxGamesForDynamicMargin;
    public int minGamesDayRangeForDynamicMargin;
    public int netCoinsDayRangeForDynamicMargin;
    public DynamicMarginCfg[] dynamicMarginCfgs = [];

    public PlayfieldData? this[string levelName] => null;

    public PlayfieldData[] MainTrackPlayfields => GetTrack(MAIN_TRACK_ID)?.playfieldDatas ?? [];

    public PlayfieldTrack? GetTrack(int trackId) => trackId >= 0 && trackId < tracks.Length ? tracks[trackId] : null;

    public bool Contains(PlayfieldData playfieldData) => false;

    public PlayfieldTrack? GetTrackByUnlockLevel(int levelId) => null;

    public int GetLevelNumAndTrackIdByPlayFieldData_Slow(PlayfieldData pfData, out int trackId)
    {
        trackId = 0;
        return 0;
    }

    public float GetDynamicMargin() => 1;

    public static bool IsValidTrackId(int trackId) => false;

    public static bool IsMapTrack(int trackId) => false;

    public static bool IsNormalMapTrack(int trackId) => false;

    public static bool IsZuvsTreasureTrack(int trackId) => false;

    public static bool IsMapTrackWithIslandSectors(int trackId) => false;

    public static bool IsBriefcaseTrack(int trackId) => false;

    public static bool IsExpertTrack(int trackId) => false;

    public static bool IsBoatTrack(int trackId) => false;

    public static bool IsTrackReleased(int trackId) => false;

    public static bool IsTrackUnlocked(int trackId) => false;

    public static bool IsMokuIslandsUnlocked() => false;

    public static bool IsFirstLevelOnTrackCompleted(int trackId, FlagInventory flagInventory) => false;

    public static bool IsTrackPurchased(int trackId, FlagInventory flagInventory) => false;

    public static int GetFirstMapTrackId() => 0;

    public static int GetNextMapTrackId(int trackId) => 0;

    public static int GetPreviousMapTrackId(int trackId) => 0;

    public static int GetFinalNormalMapTrackId() => 0;

    public static int GetLatestReleasedMapTrackId() => 0;

    public static int GetLatestUnlockedMapTrackId() => 0;

    public static int[] GetNormalMapTracksAscending(bool unlockedTracksOnly) => [];

    public static int[] GetNormalMapTracksDescending(bool unlockedTracksOnly) => [];

    public static int CompareTrackIdsByProgressionOrder(int trackIdA, int trackIdB) => 0;

    public static int GetLastLevelOnTrack(int trackId) => 0;

    public static bool TryGetTrackIdFromTrackName(string trackName, out int trackId)
    {
        trackId = 0;
        return false;
    }

    public static bool TryParseTrackId(string playfieldAssetName, out int trackId)
    {
        trackId = 0;
        return false;
    }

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

[GameService]
public interface IPlayfieldDataDB
{
    bool IsMapTrack(int trackId);

    bool IsZuvsTreasureTrack(int trackId);

    int GetFinalNormalMapTrackId();
}
