using static LorvaneActiveGameInfo;

/// <summary>The rules of the race, for all that shows it. Nothing throws: without a race, answers are neutral.</summary>
public interface IClubRaceSolitaireGameUIManager
{
    event Action<ClubRace?>? OnClubRaceChanged;

    bool IsV1_1Enabled();

    /// <summary>The program is new enough for the race.</summary>
    bool IsAppVerAllowedForV1_1();

    /// <summary>Something waits for the player: a reward or a game.</summary>
    bool HasActionAvailable();

    /// <summary>A game waits for the player.</summary>
    bool CanShowEventTrayIcon();

    bool HasCrossedFinishLine(ClubRaceClub club);

    int PlaysRemainingToday();

    /// <summary>The player has played all that he may today.</summary>
    bool MaxPlaysReached();

    int GamesPlayedToday();

    bool InQualificationState();

    bool CanPlayTravelOrShieldGames();

    bool CanPlayerQualify();

    bool PlayerHasQualified();

    void StartGame(LorvaneGameSubType gameSubType);

    int TravelPointsBetweenTrackPoints(float trackDistanceA, float trackDistanceB);

    int TravelPointsFromBoat(float trackDistance);

    int participantsTotalTravelPoints();

    int BoatTotalTravelPoints(ClubRaceClub? club);

    int BoatTotalDefensePoints(ClubRaceClub? club);

    void PostQualification(Action<bool>? callback);

    void PostPlayUsed(Action<bool>? callback);

    void PostGoldStarsEarned(ClubRaceGameType clubRaceGameType, int goldStars, bool encounterGame, float encounterBonus, string? shieldId,
        Action<bool>? callback);

    string GetQualificationMsg(ClubRacePlayerQualificationState reason);

    TimeSpan GetTimeSpanUntilNextRace();

    string GetTimeUntilNextRaceString(TimeSpan timeSpan);

    DateTime? GetPlayerClubJoinedDateTime();

    void GetClubMemberAsync(bool forceFetch, Action<bool>? done);

    List<ClubRaceClubShield> GetClubShields();

    ClubRaceClub? GetMyClub();

    ClubRaceClub? GetClubById(string? clubId);

    /// <summary>What the club sails for; more participants reach a higher tier.</summary>
    int GetClubRewardTier();

    int GetClubRank(string clubId);

    /// <summary>The place at the finish, or else the present one.</summary>
    int GetClubRank(ClubRaceClub? club);

    /// <summary>In the order of their places.</summary>
    List<ClubRaceClub> GetAllClubs();

    /// <summary>Those of the player's club who sail along.</summary>
    List<ClubRaceParticipant> GetAllMembers();

    Dictionary<string, ClubRaceParticipant> GetAllMembersDict();

    ClubRaceParticipant? GetParticipant();

    ClubRaceClubShield? GetPreGameRecommendedShield();

    IClubRaceActivity? GetClubsMostRecentRaceActivity(string clubId);

    IClubRaceActivity? TryGetMostRecentRaceActivityOfCurrentParticipant();

    List<ClubRaceActivity> GetClubsRecentRaceActivities(string clubId, int howMany);

    float PointsTowardsNextShield(ClubRaceClubShield shield);

    float PointsRequiredForNextShield(ClubRaceClubShield shield);

    string GetLocalizedShieldName(string shieldId);

    string GetLocalizedShieldDesc(string shieldId);

    string GetLocalizedHazardName(string hazardId);

    string GetLocalizedHazardDesc(string hazardId);

    ClubRacePlayerQualificationState GetPlayerQualificationState();

    bool CheckPlayerEligibleToPlay();

    int TotalDaysInRace();

    int CurrentDayInRace();

    TimeSpan TimeLeftInCurrentRaceDay();

    bool ThereIsACurrentRace();

    void LoadExistingRace(Action<bool>? done);

    ClubRaceState GetClubRaceState();

    ClubRaceClubState GetClubRaceClubState();

    ClubRaceTrackHazardNode? GetTrackHazardNode(string? key);

    ClubRace? GetClubRace();

    string GetClubRacePregameThemeId();

    /// <summary>The chest for a place, the first being 0.</summary>
    string? GetRewardIdByIndex(int rank);

    string? GetConsolationReward();

    ClubRaceRewardTierConfig? GetRewardTierConfig(int tier);

    ClubRaceTrackHazardNode? GetHazardNodeOfActivity(IClubRaceActivity? activity);

    ClubRaceClubShield? GetShieldOfActivity(IClubRaceActivity? activity);

    bool AttackAndRepairFeaturesEnabled();

    bool ShouldShowEncounterOneTime();

    ClubRaceEncounter? GetEncounter();

    /// <summary>A part of the points: 0.15 for 15 per cent.</summary>
    float GetEncounterBonusFromPlayerChoice();

    bool LastGameWasAnEncounterGame();
}
