using LorvaneGame.CCPA;
using LorvaneGame.GDPR;
using LorvaneGame.ROW;

/// <summary>The player's record on this device.</summary>
public interface IPlayerData
{
    string? userId { get; }

    string? playerName { get; set; }

    string? picId { get; set; }

    int nameChangeCount { get; set; }

    int thanksCount { get; set; }

    string? deviceId { get; set; }

    string? facebookId { get; set; }

    long serverCoins { get; set; }

    long clientCoinsPending { get; set; }

    long serverCoinsPending { get; set; }

    PlayerModelLevelTrack[]? levelData { get; set; }

    long version { get; set; }

    bool fbMsgGiven { get; set; }

    bool tracksFixed { get; set; }

    bool redStarBoosterTutorial { get; set; }

    string? leaderboardEventId { get; set; }

    string? created { get; set; }

    bool isBanned { get; set; }

    string lorvaneAccessToken { get; set; }

    string? helpshiftToken { get; set; }

    ClubLeaguesPlayerData? clubLeaguesPlayerData { get; set; }

    ClubLeaguesLocalPlayerData clubLeaguesLocalPlayerData { get; set; }

    ShopPlayerData? shopPlayerData { get; set; }

    ClubMVPPlayerData? clubMVPPlayerData { get; set; }

    ClubSeasonalEventMvpPlayerData? clubSeasonalEventMvpPlayerData { get; set; }

    LanguageSelectionPlayerData languageSelectionPlayerData { get; set; }

    GDPRPlayerData gdprData { get; set; }

    CCPAPlayerData ccpaData { get; set; }

    ROWPlayerData rowData { get; set; }

    bool doNotSellPii { get; set; }

    string? lastPurchasedGoalId { get; set; }

    bool usedFacebookCoinSharing { get; set; }

    RankedEventLocalPlayerData rankedEventLocalPlayerData { get; set; }

    int clientGamesPlayedPending { get; set; }

    PlayerStatsData? playerStatsData { get; set; }

    bool hasNewOnboardingFlow { get; set; }

    bool isPlayerCurrentlyInClubState { get; set; }

    GameStateMachine.State LastStateVisited { get; set; }

    long TotalZudizazStarCount { get; set; }

    long GetCoins();

    void ClearData();

    void ClearHighestLevelCache();

    void Save();

    void SaveAndSyncToServer(Action<PlayerNetwork.Result>? result = null);

    bool SetUserId(string? newUserId);

    void SyncRemoteCoins(bool updateHud);

    bool HasUnconfirmedCoins { get; }

    bool SendCoins(PlayerModel model);

    void TakeCoinsBack();

    void ConfirmCoins(string? postId);

    void GiveFirstCoins(long coins);

    void ForgetCoinsInAdvance(bool takeBack);

    void ForgetServer(long firstCoins);

    void KeepCoins(long oldBalance);

    void SyncRemoteLevelData(PlayerModelLevelTrack[]? remoteLevelTracks, bool isNewPlayer);

    System.Collections.IEnumerator SyncLevelDataToPlayerData();

    void RegisterSyncHandler(Action<Action<PlayerNetwork.Result>?> handler);

    void UnregisterSyncHandler(Action<Action<PlayerNetwork.Result>?> handler);

    void SavePlayerName(string name, Action<PlayerNetwork.Result>? result = null);

    void ChangeCoins(AbstractTokenAdjustment tokenAdjustment, bool flush, bool withAnim, bool withSFX, bool isPurchased,
        bool noFlushLocalSave);

    /// <summary>Runs at once when the player is known, else when they are.</summary>
    event Action<string> NotifyOnUserId;

    float GetDaysSinceCreated();

    bool IsSeaStar(string eventId);

    bool GetHighestLevelReached(out int trackId, out int levelId, bool useCache);
}
