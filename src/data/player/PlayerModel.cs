/*
 * Carries a player's record between the game and the server. PlayerModelManager fills a new one
 * for a post, and PlayerInfoUtil counts the stars of one that was fetched. It is nearly all plain
 * fields, so whatever isn't set stays null, zero or false. The few members with logic derive a
 * display name and the highest level from those fields and store nothing.
 */
using LorvaneGame.CCPA;
using LorvaneGame.GDPR;
using LorvaneGame.ROW;

public interface IPlayerModel
{
    string PlayerName { get; }
}

/// <summary>A player as the server sends one. The field names are those of the wire.</summary>
public class PlayerModel : IPlayerModel
{
    public string? uuid;
    public string? deviceId;
    public string? facebookId;
    public string? hashedUUID;
    public PlayerLinkedIdentifier[]? linkedIdentifiers;

    /// <summary>
    /// Null in a post if the local name is a guest name; PlayerName then supplies a text to show.
    /// </summary>
    [WrittenByPlayers]
    public string? playerName;
    /// <summary>
    /// A post leaves this null for the default portrait.
    /// </summary>
    public string? picId;
    public int nameChangeCount;
    public int thanksCount;
    public long tokenBalance;
    public PlayerModelLevelTrack[]? levelData;
    /// <summary>
    /// A post for a new user carries 1, any other the local version plus one, so 7 goes out as 8.
    /// </summary>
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
    /// <summary>
    /// In a post this is filled from the player's clientGamesPlayedPending.
    /// </summary>
    public int gamesPlayedCount;
    public double playerActivenessPercent;
    public bool isNewClubPlayer;
    public long playerMMROfLastTwoEvents;
    public int newPlayerMaxLeagueId;

    /// <summary>Names one change of the coins until the server has it, so that a repeated post counts once.</summary>
    public string? postId;

    /// <summary>
    /// For display only: a null, empty or blank name becomes the translated guest text, while the
    /// field keeps what it held.
    /// </summary>
    public string PlayerName => string.IsNullOrWhiteSpace(playerName) ? Text.Inst.TranslateIfContains("guest") : playerName;

    /// <summary>
    /// Reads the levels of this record and not those of the local player, and calculates them anew
    /// at each call.
    /// </summary>
    public bool CalculateHighestLevelReached(out int trackId, out int levelId) =>
        PlayerData.CalculateHighestLevelReachedUncached(levelData, out trackId, out levelId);

    public int CalculateHighestLevelReached(int trackId) => PlayerData.CalculateHighestLevelReachedUncached(levelData, trackId);

    public class PlayerLinkedIdentifier
    {
        public string? identifierType;
        public string? identifierValue;
        public string? identifierValueHashed;
    }
}
