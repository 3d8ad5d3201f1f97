/// <summary>
/// Sets out what the race of clubs offers to other code: its data, its configuration, its level
/// selector and its games, with the small types that they pass. The data interface hands out the
/// race through OnDataChanged, while the games' interface answers questions about race, club and
/// player and posts what was played. The posting methods return nothing and report through an
/// optional callback that takes a bool.
/// </summary>
public interface IClubRaceActivity
{
    ClubRaceActivityType ActivityType { get; }
}

[NotBuilt]
public partial class ClubRaceParticipant
{
    public float lastGameDefensePointsTotal;
    public float lastGameTravelPointsTotal;
    public float lastGameRepairPointsTotal;
    public float lastGameAttackPointsTotal;
}

public partial class ShieldSprite
{
    public string shieldId = "";
    public Sprite? sprite;
}

[GameService]
public interface IClubRaceClubService;

[GameService]
public interface IClubRace_CfgDB_Wrapper
{
    bool FeatureEnabled();

    string GetDecoSceneName();

    /// <summary>
    /// The id, the answer and the sprite inside it may each be null, so a caller must cope with a
    /// shield that has no picture.
    /// </summary>
    ShieldSprite? GetShieldSprite(string? shieldId);
}

[GameService]
public interface IClubRaceLevelSelectorService
{
    void LevelWasPlayed();
}

[GameService]
public interface IClubRaceDataService
{
    /// <summary>
    /// The race can be null. ClubRaceDataService raises this after each good answer to a race
    /// request, and calls a new subscriber at once if it holds a race.
    /// </summary>
    event Action<ClubRace?>? OnDataChanged;

    LorvaneActiveGameInfo.LorvaneGameSubType GetGameSubtypeForActivityType(ClubRaceActivityType activityType);
}

/// <summary>What the race of clubs asks of its games.</summary>
[GameService]
public interface IClubRaceSolitaireGameUIManager
{
    [WhenAbsent("default")]
    string GetClubRacePregameThemeId();

    /// <summary>Something waits for the player.</summary>
    bool HasActionAvailable();

    bool CanShowEventTrayIcon();

    bool ThereIsACurrentRace();

    /// <summary>The player has played all that he may today.</summary>
    bool MaxPlaysReached();

    ClubRaceState GetClubRaceState();

    ClubRaceClubState GetClubRaceClubState();

    ClubRacePlayerQualificationState GetPlayerQualificationState();

    ClubRaceClub? GetMyClub();

    bool InQualificationState();

    void PostQualification(Action<bool>? callback);

    void PostPlayUsed(Action<bool>? callback);

    bool ShouldShowEncounterOneTime();

    bool LastGameWasAnEncounterGame();

    float GetEncounterBonusFromPlayerChoice();

    void PostGoldStarsEarned(ClubRaceGameType clubRaceGameType, int goldStars, bool encounterGame, float encounterBonus,
        string? shieldId, Action<bool>? callback);

    bool AttackAndRepairFeaturesEnabled();

    bool CanPlayTravelOrShieldGames();

    ClubRaceParticipant? GetParticipant();

    IClubRaceActivity? TryGetMostRecentRaceActivityOfCurrentParticipant();
}
