using System.Globalization;
using Halcyra.Utils.Json;
using LorvaneGame.CCPA;
using LorvaneGame.GDPR;
using LorvaneGame.ROW;

/// <summary>The player's record on this device. Coins, levels and the hand-over to the server have files of their own.</summary>
public sealed partial class PlayerData : IStorableRootWithPriority, IPlayerData
{
    public const string STORABLEROOT_KEY = "LorvanePlayerDataV1";
    public const string DEFAULT_ACCESS_TOKEN = "HT_XBAZKVG_FQEZDR_KECIH";

    private static PlayerData? instance;
    private static IGamePrefs? loadedFrom;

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

    /// <summary>Names the change of the coins that is on its way, until the server has confirmed it.</summary>
    public string? coinPostId;
    public long coinPostDelta;

    /// <summary>What a new player had in advance, because no server answered at the first start.</summary>
    public long coinsInAdvance;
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

    private Action<string>? notifyOnUserId;

    /// <summary>Runs at once when the player is known, else when they are.</summary>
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

    /// <summary>The one record, loaded on first use and anew when the program starts over.</summary>
    public static PlayerData GetPlayerData()
    {
        if (instance == null || loadedFrom != GamePrefs.Inst)
            LoadPlayerData();
        return instance!;
    }

    public static void LoadPlayerData()
    {
        if (loadedFrom != GamePrefs.Inst)
            instance = null;
        loadedFrom = GamePrefs.Inst;
        GamePrefs.Inst.Load(ref instance);
        if (instance == null)
            throw new InvalidOperationException("player data could not be loaded!!! GamePrefs.Inst.Load(ref playerData) failed!");
        if (!instance.tracksFixed)
            instance.FixTracks();
    }

    public void GetInfo(out string KEY) => KEY = STORABLEROOT_KEY;

    public void GetPriorityInfo(out float secondsBetweenFlushes) => secondsBetweenFlushes = CommonSecondsBetweenFlushesValues.Important;

    public IStorable Clone()
    {
        var copy = (PlayerData)MemberwiseClone();
        copy.levelData = GamePrefs.CloneStorableArray(levelData);
        return copy;
    }

    public void Save() => GamePrefs.Inst.Save(this, true);

    /// <summary>True if another player took the place of one who was known.</summary>
    public bool SetUserId(string? newUserId)
    {
        var former = userId;
        userId = newUserId;
        if (!string.IsNullOrEmpty(former))
            return former != newUserId;
        if (!string.IsNullOrEmpty(newUserId))
            TellUserId(newUserId);
        return false;
    }

    public void ResetLorvaneAccessToken() => lorvaneAccessToken = DEFAULT_ACCESS_TOKEN;

    public bool IsSeaStar(string eventId) =>
        clubLeaguesPlayerData != null && clubSeasonalEventMvpPlayerData?.IsSeaStar(clubLeaguesPlayerData.lastKnownClubId, eventId) == true;

    /// <summary>−1 if nobody knows.</summary>
    public float GetDaysSinceCreated()
    {
        if (!DateTime.TryParse(created, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var date))
            return -1;
        var utc = TimeUtils.ConvertToUniversalTime(date, TimeUtils.DefaultTimeZone.Local, TimeUtils.DefaultTime.Min);
        return Math.Max((float)(CurrentTime.Now() - utc).TotalDays, 0);
    }

    public float GetDaysSinceInstall() => GetDaysSinceCreated();

    /// <summary>Forgets the player, but not what belongs to this installation.</summary>
    public void ClearData()
    {
        playerLevelTracks = null;
        redStarBoosterTutorial = false;
        playerName = picId = deviceId = facebookId = leaderboardEventId = created = coinPostId = null;
        levelData = null;
        ClearHighestLevelCache();
        nameChangeCount = thanksCount = 0;
        serverCoins = clientCoinsPending = serverCoinsPending = coinPostDelta = coinsInAdvance = version = zudizazStarsEarnedSoFar = 0;
        clubLeaguesPlayerData = new ClubLeaguesPlayerData();
        clubLeaguesLocalPlayerData = new ClubLeaguesLocalPlayerData();
        rankedEventLocalPlayerData = new RankedEventLocalPlayerData();
        shopPlayerData = new ShopPlayerData();
        clubMVPPlayerData = new ClubMVPPlayerData();
        clubSeasonalEventMvpPlayerData = new ClubSeasonalEventMvpPlayerData();
        languageSelectionPlayerData = new LanguageSelectionPlayerData();
        hasNewOnboardingFlow = isPlayerCurrentlyInClubState = false;
        gdprData = gdprData.Cleared();
        ccpaData = ccpaData.Cleared();
        rowData = new ROWPlayerData();
        Locator.Inst.GetRequiredService<IPrivacyFlowStatus>().IsPastPrivacyFlow = false;
    }

    /// <summary>The next start makes a fresh record.</summary>
    public static void ClearCache()
    {
        if (instance != null)
        {
            instance.ClearData();
            instance.userId = null;
        }
        // Taking the record out of memory alone would bring the file, and with it the former player, back.
        GamePrefs.Inst.DeleteKey(STORABLEROOT_KEY);
        GamePrefs.Inst.Save(new PlayerData(), true);
    }

    public override string ToString() =>
        $"userId:{userId} deviceId:{deviceId} facebookId:{facebookId} serverCoins:{serverCoins} clientCoinsPending:{clientCoinsPending} "
        + $"serverCoinsPending:{serverCoinsPending} levelStr:{JsonText.Write(levelData)} playerName:{playerName} playerPicId:{picId}";

    private void TellUserId(string newUserId)
    {
        foreach (var handler in Interlocked.Exchange(ref notifyOnUserId, null)?.GetInvocationList() ?? [])
            try
            {
                ((Action<string>)handler)(newUserId);
            }
            catch (Exception exception)
            {
                global::Engine.Log.Exception(exception);
            }
    }

    /// <summary>Records of early versions named the second track wrongly and kept tracks twice.</summary>
    private void FixTracks()
    {
        tracksFixed = true;
        if (levelData is { Length: > 1 } && levelData[1] is { trackId: >= 2 } second && HasProgressOnLevel11(second.unlocked))
            second.trackId = 1;
        if (levelData is not { Length: > 2 })
            return;
        var tracks = Enumerable.Range(2, 8).Select(FindTrackModelWithMostProgressByTrackId).OfType<PlayerModelLevelTrack>().ToArray();
        levelData = [levelData[0], levelData[1], .. tracks];
    }

    private static bool HasProgressOnLevel11(string? unlocked) =>
        unlocked.ReadBase64() is { Length: >= 4 } bytes && (bytes.Length > 4 || (bytes[3] & 3) != 0);
}
