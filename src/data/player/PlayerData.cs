using LorvaneGame.CCPA;
using LorvaneGame.GDPR;
using LorvaneGame.ROW;

/// <summary>
/// The player's record. The balance is what the server knew last, with what was sent and what is still to be sent; nothing refuses an overdraft.
/// </summary>
[NotBuilt]
public partial class PlayerData : IStorableRootWithPriority, IPlayerData
{
    public const string STORABLEROOT_KEY = "LorvanePlayerDataV1";
    public const string DEFAULT_ACCESS_TOKEN = "HT_XBAZKVG_FQEZDR_KECIH";

    private static PlayerData? instance;

    public string? userId;
    public string? playerName;
    public string? picId;
    public int nameChangeCount;
    public int thanksCount;
    public string? deviceId;
    public string? facebookId;
    public long serverCoins;
    public long clientCoinsPending;
    public long serverCoinsPending;
    public PlayerModelLevelTrack[]? levelData;
    public long version;
    public bool fbMsgGiven;
    public bool tracksFixed;
    public bool redStarBoosterTutorial;
    public string? leaderboardEventId;
    public string? created;
    public bool isBanned;
    public string lorvaneAccessToken = DEFAULT_ACCESS_TOKEN;
    public string? helpshiftToken;
    public ClubLeaguesPlayerData? clubLeaguesPlayerData;
    public ClubLeaguesLocalPlayerData clubLeaguesLocalPlayerData = new();
    public ShopPlayerData? shopPlayerData;
    public ClubMVPPlayerData? clubMVPPlayerData;
    public ClubSeasonalEventMvpPlayerData? clubSeasonalEventMvpPlayerData;
    public GDPRPlayerData gdprData = new();
    public CCPAPlayerData ccpaData = new();
    public ROWPlayerData rowData = new();
    public bool doNotSellPii;
    public string? lastPurchasedGoalId;
    public bool usedFacebookCoinSharing;
    public RankedEventLocalPlayerData rankedEventLocalPlayerData = new();
    public GameStateMachine.State lastStateVisited;
    public long zudizazStarsEarnedSoFar;
    public LanguageSelectionPlayerData languageSelectionPlayerData = new();
    public bool hasNewOnboardingFlow;
    public bool isPlayerCurrentlyInClubState;
    public int clientGamesPlayedPending;
    public PlayerStatsData? playerStatsData;

    /// <summary>While set, the coin counters stand still.</summary>
    [NotStored]
    public bool pauseCoinAnim;

    public static PlayerData GetPlayerData() => instance ??= new PlayerData();

    public void GetInfo(out string KEY) => KEY = STORABLEROOT_KEY;

    public void GetPriorityInfo(out float secondsBetweenFlushes) => secondsBetweenFlushes = CommonSecondsBetweenFlushesValues.Important;

    public IStorable Clone() => (IStorable)MemberwiseClone();

    public void Save()
    {
    }

    private Action<string>? notifyOnUserId;

    public event Action<string> NotifyOnUserId
    {
        add
        {
            if (string.IsNullOrEmpty(userId))
                notifyOnUserId += value;
            else
                value(userId);
        }
        remove => notifyOnUserId -= value;
    }

    public bool SetUserId(string? newUserId)
    {
        var switched = !string.IsNullOrEmpty(userId) && userId != newUserId;
        userId = newUserId;
        if (!string.IsNullOrEmpty(newUserId))
            Interlocked.Exchange(ref notifyOnUserId, null)?.Invoke(newUserId);
        return switched;
    }

    public long GetCoins() => Math.Max(serverCoins + clientCoinsPending + serverCoinsPending, 0);

    public void ChangeCoins(AbstractTokenAdjustment tokenAdjustment, bool flush, bool withAnim, bool withSFX, bool isPurchased,
        bool noFlushLocalSave) =>
        NO_ANALYTIC_ChangeCoins(tokenAdjustment.delta, flush, withAnim, withSFX);

    public void ChangeCoins(long delta, bool flush, string source, bool isPurchased) => NO_ANALYTIC_ChangeCoins(delta, flush, true, true);

    /// <summary>Changes the coins without a report, as payouts in play do.</summary>
    public void NO_ANALYTIC_ChangeCoins(long delta, bool flush, bool withAnim, bool withSFX) => clientCoinsPending += delta;

    public void RollUpCoinsToCurrentBalance(bool withSFX, bool setPrevCoinsToCurrentlyDisplayedCoins)
    {
    }

    public void PauseCoinAnim() => pauseCoinAnim = true;

    public void ResumeCoinAnim() => pauseCoinAnim = false;

    public bool CoinAnimPaused() => pauseCoinAnim;

    public static void FlushCoins()
    {
    }

    public void SaveAndSyncToServer(Action<PlayerNetwork.Result>? result = null) => result?.Invoke(PlayerNetwork.Result.SUCCESS);

    public void AddAndSyncPlayerGamesPlayed()
    {
    }

    public void SavePlayerName(string name, Action<PlayerNetwork.Result>? result = null)
    {
        playerName = name;
        SaveAndSyncToServer(result);
    }

    public void SavePlayerPic(string picId, Action<PlayerNetwork.Result>? result = null)
    {
        this.picId = picId;
        SaveAndSyncToServer(result);
    }

    public void SaveNewPlayerOnboardingState(Action<PlayerNetwork.Result>? result = null)
    {
    }

    public void SavePlayerCurrentClubState(Action<PlayerNetwork.Result>? result = null)
    {
    }

    public bool IsSeaStar(string eventId) => false;

    public float GetDaysSinceCreated() => 0;

    public string? GetProgressByTrackId(int trackId) => null;

    public static int GetHighestCompletedLevel(int trackId) => 0;

    public bool GetHighestLevelReached(out int trackId, out int levelId, bool useCache)
    {
        trackId = 0;
        levelId = 0;
        return false;
    }

    public int GetHighestLevelReachedOnTrack(int trackId, bool useCache) => 0;

    public void ClearHighestLevelCache()
    {
    }
}
