using LorvaneGame.CCPA;
using LorvaneGame.GDPR;
using LorvaneGame.ROW;

/// <summary>A player as the server sends one. The field names are those of the wire.</summary>
[NotBuilt]
public partial class PlayerModel
{
    public string? uuid;
    public string? deviceId;
    public string? facebookId;
    public string? hashedUUID;
    public PlayerModel.PlayerLinkedIdentifier[]? linkedIdentifiers;
    public string? playerName;
    public string? picId;
    public int nameChangeCount;
    public int thanksCount;
    public long tokenBalance;
    public PlayerModelLevelTrack[]? levelData;
    public long version;
    public string? error;
    public string? vexoGuestId;
    public string? quilletGuestId;
    public string? created;
    public string? updated;
    public double serverTimestamp;
    public bool redStarBoosterTutorial;
    public string? leaderboardEventId;
    public PlayerAnalytics? analytics;
    public bool isBanned;
    public string? lorvaneAccessToken;
    public string? helpshiftToken;
    public GDPRPlayerData? gdprPlayerData;
    public CCPAPlayerData? ccpaPlayerData;
    public ROWPlayerData? rowPlayerData;
    public bool doNotSellPii;
    public bool isFirstTimePlayerCreation;
    public ClubLeaguesPlayerData? clubLeaguesPlayerData;
    public ShopPlayerData? shopV2PlayerData;
    public ClubMVPPlayerData? clubMVPPlayerData;
    public ClubSeasonalEventMvpPlayerData? clubSeasonalEventMvpPlayerData;
    public LanguageSelectionPlayerData? languageSelectionPlayerData;
    public long totalZudizazStarsEarned;
    public bool hasNewOnboardingFlow;
    public bool isPlayerCurrentlyInClubState;
    public List<int>? movingAvgGamesWindow;
    public string? lastWindowDay;
    public int gamesPlayedCount;
    public double playerActivenessPercent;
    public bool isNewClubPlayer;
    public long playerMMROfLastTwoEvents;
    public int newPlayerMaxLeagueId;

    public bool CalculateHighestLevelReached(out int trackId, out int levelId)
    {
        trackId = 0;
        levelId = 0;
        return false;
    }

    public class PlayerLinkedIdentifier
    {
        public string? identifierType;
        public string? identifierValue;
        public string? identifierValueHashed;
    }
}

/// <summary>The progress on one track: three bits for each level, packed into text.</summary>
[NotBuilt]
public partial class PlayerModelLevelTrack : IStorable
{
    public int trackId;
    public string? unlocked;
    public int numFails;

    public IStorable Clone() => (IStorable)MemberwiseClone();

    public static bool ShouldCountStarsInTrack(int trackId) => trackId != PlayfieldDataDB.ONBOARDING_TRACK_ID;

    public static int CalculateStarCount(string? encodedProgress, int firstLevel, int lastLevel) => 0;

    public int CalculateStarCount(int firstLevel, int lastLevel) => 0;
}

public partial class PlayerAnalytics
{
    public string? appVersion;
    public long tokensPurchased;
    public string? facebookName;
    public string? deviceModel;
    public string? deviceName;
    public string? deviceUniqueIdentifier;
    public string? operationSystem;
}

/// <summary>How much the player plays.</summary>
public partial class PlayerStatsData
{
    public List<int> movingAvgGamesWindow = [];
    public string? lastWindowDay;
    public double playerActivenessPercent;
    public bool isNewClubPlayer;
    public long playerMMROfLastTwoEvents;
    public int playerMaxleagueId;
}
