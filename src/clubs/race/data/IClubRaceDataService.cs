using static LorvaneActiveGameInfo;

/// <summary>The race that the client holds. Questions are answered from it without a request; what they give belongs to it and is for reading.</summary>
public interface IClubRaceDataService
{
    /// <summary>Who subscribes while there is a race hears of it at once.</summary>
    event Action<ClubRace?>? OnDataChanged;

    bool V1_1Enable();

    string GetMinVersionForV1_1();

    ClubRace? GetExistingClubRace();

    bool ThereIsACurrentRace();

    ClubRaceState RaceState();

    void LoadExistingRace(Action<bool>? done, bool skipPendingTravelStarsResending);

    /// <summary>The server has been asked at least once.</summary>
    bool DataLoaded();

    bool DataIsLoading();

    ClubRaceTrackShieldInfo? ShieldInfo(string shieldId);

    ClubRaceTrackHazardInfo? HazardInfo(string hazardId);

    ClubRaceTrack? GetTrack();

    DateTime? GetQualificationStartDateTime();

    DateTime? GetQualificationEndDateTime();

    DateTime? GetRaceStartDateTime();

    DateTime? GetRaceEndDateTime();

    LorvaneGameSubType GetGameSubtypeForActivityType(ClubRaceActivityType activityType);

    ClubRaceGameType GetClubRaceGameTypeForGameSubtype(LorvaneGameSubType gameSubType);

    List<ClubRaceClub> GetClubs();

    ClubRaceClub? GetClub(string? clubId);

    List<ClubRaceClubHazardInteraction> GetClubHazardInterations(string clubId);

    List<ClubRaceTrackHazardNode> GetTrackHazardNodes();

    ClubRaceTrackHazardNode? GetTrackHazardNode(string? key);

    ClubRaceClubShield? GetClubShield(string clubId, string shieldid);

    ClubRaceClubShield? GetClubShieldFromHazard(string clubId, string hazardId);

    List<ClubRaceClubShield> GetClubShields(string clubId);

    IClubRaceActivity? GetClubsMostRecentRaceActivity(string clubId);

    bool HasCrossedFinishLine(ClubRaceClub club);

    /// <summary>The player, once he has qualified.</summary>
    ClubRaceParticipant? GetParticipant();

    List<ClubRaceGamesAllowed> GetParticipantGamesAllowed();

    Dictionary<string, ClubRaceParticipant> GetParticipants();

    IClubRaceActivity? TryGetMostRecentRaceActivityOfParticipant(ClubRaceParticipant? participant);

    ClubRaceParticipant? GetParticipantOfActivity(IClubRaceActivity? activity);

    ClubRaceBoatPosition LastSeenBoatPosition(string eventId, string clubId);

    int LastActivitySeen(string eventId, string clubId);

    void StoreLastSeenBoatPosition(string eventId, string clubId, ClubRaceBoatPosition currentPosition, int lastActivitySeen);

    /// <summary>Tells that the player is about to play.</summary>
    void PostQualification(Action<bool>? callback);

    /// <summary>Counts a game as begun.</summary>
    void PostPlayUsed(ClubRaceGameType gameType, Action<bool>? callback);

    void PostStarsEarned(ClubRaceGameType clubRaceGameType, int starsEarned, bool encounterGame, float encounterBonus, string shieldId,
        Action<bool>? callback);

    void CollectReward(Action<bool, ClubRaceNetworkRewardResponse?>? callback);

    /// <summary>For debugging.</summary>
    void ProtoTypeAction(string action, string data, string clubId);

    bool IsAttackConfigAvailable();

    bool IsRepairConfigAvailable();

    bool AttackAndRepairFeaturesEnabled();

    bool IsTargetAvailableForAnAttack();
}
