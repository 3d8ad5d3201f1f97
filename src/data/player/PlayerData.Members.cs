using LorvaneGame.CCPA;
using LorvaneGame.GDPR;
using LorvaneGame.ROW;

/// <summary>The record's fields as its interface names them; they are fields because fields are what is stored.</summary>
public partial class PlayerData
{
    string? IPlayerData.userId => userId;

    string? IPlayerData.playerName
    {
        get => playerName;
        set => playerName = value;
    }

    string? IPlayerData.picId
    {
        get => picId;
        set => picId = value;
    }

    int IPlayerData.nameChangeCount
    {
        get => nameChangeCount;
        set => nameChangeCount = value;
    }

    int IPlayerData.thanksCount
    {
        get => thanksCount;
        set => thanksCount = value;
    }

    string? IPlayerData.deviceId
    {
        get => deviceId;
        set => deviceId = value;
    }

    string? IPlayerData.facebookId
    {
        get => facebookId;
        set => facebookId = value;
    }

    long IPlayerData.serverCoins
    {
        get => serverCoins;
        set => serverCoins = value;
    }

    long IPlayerData.clientCoinsPending
    {
        get => clientCoinsPending;
        set => clientCoinsPending = value;
    }

    long IPlayerData.serverCoinsPending
    {
        get => serverCoinsPending;
        set => serverCoinsPending = value;
    }

    PlayerModelLevelTrack[]? IPlayerData.levelData
    {
        get => levelData;
        set => levelData = value;
    }

    long IPlayerData.version
    {
        get => version;
        set => version = value;
    }

    bool IPlayerData.fbMsgGiven
    {
        get => fbMsgGiven;
        set => fbMsgGiven = value;
    }

    bool IPlayerData.tracksFixed
    {
        get => tracksFixed;
        set => tracksFixed = value;
    }

    bool IPlayerData.redStarBoosterTutorial
    {
        get => redStarBoosterTutorial;
        set => redStarBoosterTutorial = value;
    }

    string? IPlayerData.leaderboardEventId
    {
        get => leaderboardEventId;
        set => leaderboardEventId = value;
    }

    string? IPlayerData.created
    {
        get => created;
        set => created = value;
    }

    bool IPlayerData.isBanned
    {
        get => isBanned;
        set => isBanned = value;
    }

    string IPlayerData.lorvaneAccessToken
    {
        get => lorvaneAccessToken;
        set => lorvaneAccessToken = value;
    }

    string? IPlayerData.helpshiftToken
    {
        get => helpshiftToken;
        set => helpshiftToken = value;
    }

    ClubLeaguesPlayerData? IPlayerData.clubLeaguesPlayerData
    {
        get => clubLeaguesPlayerData;
        set => clubLeaguesPlayerData = value;
    }

    ClubLeaguesLocalPlayerData IPlayerData.clubLeaguesLocalPlayerData
    {
        get => clubLeaguesLocalPlayerData;
        set => clubLeaguesLocalPlayerData = value;
    }

    ShopPlayerData? IPlayerData.shopPlayerData
    {
        get => shopPlayerData;
        set => shopPlayerData = value;
    }

    ClubMVPPlayerData? IPlayerData.clubMVPPlayerData
    {
        get => clubMVPPlayerData;
        set => clubMVPPlayerData = value;
    }

    ClubSeasonalEventMvpPlayerData? IPlayerData.clubSeasonalEventMvpPlayerData
    {
        get => clubSeasonalEventMvpPlayerData;
        set => clubSeasonalEventMvpPlayerData = value;
    }

    LanguageSelectionPlayerData IPlayerData.languageSelectionPlayerData
    {
        get => languageSelectionPlayerData;
        set => languageSelectionPlayerData = value;
    }

    GDPRPlayerData IPlayerData.gdprData
    {
        get => gdprData;
        set => gdprData = value;
    }

    CCPAPlayerData IPlayerData.ccpaData
    {
        get => ccpaData;
        set => ccpaData = value;
    }

    ROWPlayerData IPlayerData.rowData
    {
        get => rowData;
        set => rowData = value;
    }

    bool IPlayerData.doNotSellPii
    {
        get => doNotSellPii;
        set => doNotSellPii = value;
    }

    string? IPlayerData.lastPurchasedGoalId
    {
        get => lastPurchasedGoalId;
        set => lastPurchasedGoalId = value;
    }

    bool IPlayerData.usedFacebookCoinSharing
    {
        get => usedFacebookCoinSharing;
        set => usedFacebookCoinSharing = value;
    }

    RankedEventLocalPlayerData IPlayerData.rankedEventLocalPlayerData
    {
        get => rankedEventLocalPlayerData;
        set => rankedEventLocalPlayerData = value;
    }

    int IPlayerData.clientGamesPlayedPending
    {
        get => clientGamesPlayedPending;
        set => clientGamesPlayedPending = value;
    }

    PlayerStatsData? IPlayerData.playerStatsData
    {
        get => playerStatsData;
        set => playerStatsData = value;
    }

    bool IPlayerData.hasNewOnboardingFlow
    {
        get => hasNewOnboardingFlow;
        set => hasNewOnboardingFlow = value;
    }

    bool IPlayerData.isPlayerCurrentlyInClubState
    {
        get => isPlayerCurrentlyInClubState;
        set => isPlayerCurrentlyInClubState = value;
    }

    public GameStateMachine.State LastStateVisited
    {
        get => lastStateVisited;
        set => lastStateVisited = value;
    }

    public long TotalZudizazStarCount
    {
        get => zudizazStarsEarnedSoFar;
        set => zudizazStarsEarnedSoFar = value;
    }
}
