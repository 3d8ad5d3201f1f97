/*
 * Answers questions about the race that the service holds, without asking the server. The reads
 * start from clubRace, which is null until a request has brought a race; without one they give
 * null, an empty collection or false. Info and ShieldsOf do the shared lookups and log what is
 * missing under the name of the method that called them. What is handed out can be the race's own
 * objects, and the next good answer replaces the race, so callers should ask again rather than
 * keep them. Boat positions and activities already seen come from device storage instead.
 */
using System.Runtime.CompilerServices;
using static LorvaneActiveGameInfo;

public sealed partial class ClubRaceDataService
{
    public ClubRaceTrackShieldInfo? ShieldInfo(string shieldId) => Info(GetTrack()?.shieldInfo, shieldId, "a shield");

    public ClubRaceTrackHazardInfo? HazardInfo(string hazardId) => Info(GetTrack()?.hazardInfo, hazardId, "a hazard");

    public ClubRaceTrack? GetTrack() => clubRace?.clubRaceTrack;

    public DateTime? GetQualificationStartDateTime() => clubRace?.qualificationStartDateTime;

    public DateTime? GetQualificationEndDateTime() => clubRace?.qualificationEndDateTime;

    public DateTime? GetRaceStartDateTime() => clubRace?.raceStartDateTime;

    public DateTime? GetRaceEndDateTime() => clubRace?.raceEndDateTime;

    /// <summary>
    /// The attack range goes by the numeric order of ClubRaceActivityType: a value placed between
    /// BOAT_ATTACKING and ATTACK_RECEIVED_BLOCKED counts as an attack without a change here.
    /// </summary>
    public LorvaneGameSubType GetGameSubtypeForActivityType(ClubRaceActivityType activityType) => activityType switch
    {
        ClubRaceActivityType.BOAT_MOVEMENT or ClubRaceActivityType.HAZARD_HIT or ClubRaceActivityType.HAZARD_CLEARED or ClubRaceActivityType.HAZARD_MISSED =>
            LorvaneGameSubType.ClubRace_Travel,
        ClubRaceActivityType.SHIELD_REMEDIES => LorvaneGameSubType.ClubRace_Shields,
        ClubRaceActivityType.QUALIFICATION => LorvaneGameSubType.ClubRace_Qualify,
        >= ClubRaceActivityType.BOAT_ATTACKING and <= ClubRaceActivityType.ATTACK_RECEIVED_BLOCKED => LorvaneGameSubType.ClubRace_Attack,
        ClubRaceActivityType.BOAT_REPAIRING or ClubRaceActivityType.BOAT_REPAIRED => LorvaneGameSubType.ClubRace_Repair,
        _ => LorvaneGameSubType.None,
    };

    /// <summary>
    /// Together with the map above, BOAT_MOVEMENT leads to ClubRace_Travel and from there to
    /// TRAVEL. Other subtypes give NONE, which PostStarsEarned doesn't post.
    /// </summary>
    public ClubRaceGameType GetClubRaceGameTypeForGameSubtype(LorvaneGameSubType gameSubType) => gameSubType switch
    {
        LorvaneGameSubType.ClubRace_Qualify => ClubRaceGameType.QUALIFICATION,
        LorvaneGameSubType.ClubRace_Travel => ClubRaceGameType.TRAVEL,
        LorvaneGameSubType.ClubRace_Shields => ClubRaceGameType.DEFENSE,
        LorvaneGameSubType.ClubRace_Attack => ClubRaceGameType.ATTACK,
        LorvaneGameSubType.ClubRace_Repair => ClubRaceGameType.REPAIR,
        _ => ClubRaceGameType.NONE,
    };

    /// <summary>
    /// With a race this is its own list, so a change to it changes the race; without one it is a
    /// new empty list.
    /// </summary>
    public List<ClubRaceClub> GetClubs() => clubRace?.clubs ?? [];

    public ClubRaceClub? GetClub(string? clubId) => GetClubs().Find(one => one.clubId == clubId);

    /// <summary>
    /// The list is new, but the interactions in it are those of the race.
    /// </summary>
    public List<ClubRaceClubHazardInteraction> GetClubHazardInterations(string clubId) => [.. GetClub(clubId)?.hazardInteractions.Values.AsEnumerable() ?? []];

    public List<ClubRaceTrackHazardNode> GetTrackHazardNodes() => GetTrack()?.hazards ?? [];

    public ClubRaceTrackHazardNode? GetTrackHazardNode(string? key) =>
        string.IsNullOrEmpty(key) ? null : GetTrackHazardNodes().Find(one => one.key == key);

    public ClubRaceClubShield? GetClubShield(string clubId, string shieldid)
    {
        // ShieldsOf logs a missing race or a club without shields; the check below logs a club
        // that lacks just this kind. Both end in null.
        if (ShieldsOf(clubId, "null", shieldid) is not { } shields)
            return null;
        if (!shields.TryGetValue(shieldid, out var shield))
            HOKU.Error("ClubRaceDataService.GetClubShield club does not a shield for hazard type, returning null", HOKU.Topic.CLUB_RACE, clubId, shieldid);
        return shield;
    }

    /// <summary>
    /// The dictionary is keyed by shield, so the hazard has to be sought among the values. If
    /// several shields name it, the last one enumerated is taken.
    /// </summary>
    public ClubRaceClubShield? GetClubShieldFromHazard(string clubId, string hazardId) =>
        ShieldsOf(clubId, "null", hazardId)?.Values.LastOrDefault(one => one.hazardId == hazardId);

    public List<ClubRaceClubShield> GetClubShields(string clubId) => [.. ShieldsOf(clubId, "empty list")?.Values.AsEnumerable() ?? []];

    /// <summary>
    /// The log runs from old to new, so its last entry is the newest. The same order lets FindLast
    /// below find a member's newest entry.
    /// </summary>
    public IClubRaceActivity? GetClubsMostRecentRaceActivity(string clubId) => GetClub(clubId)?.recentActivities.LastOrDefault();

    public bool HasCrossedFinishLine(ClubRaceClub club) => GetTrack() is { } track && club.progressDistance >= track.totalDistance;

    /// <summary>
    /// A missing user id becomes an empty key, because a dictionary lookup throws on null.
    /// </summary>
    public ClubRaceParticipant? GetParticipant() => clubRace?.participants.GetValueOrDefault(player.UserId ?? "");

    public List<ClubRaceGamesAllowed> GetParticipantGamesAllowed() => GetParticipant()?.gamesAllowed ?? [];

    public Dictionary<string, ClubRaceParticipant> GetParticipants() => clubRace?.participants ?? [];

    public IClubRaceActivity? TryGetMostRecentRaceActivityOfParticipant(ClubRaceParticipant? participant) =>
        participant == null ? null : GetClub(participant.clubId)?.recentActivities.FindLast(one => one.tuid == participant.tuid);

    public ClubRaceParticipant? GetParticipantOfActivity(IClubRaceActivity? activity) => clubRace?.participants.GetValueOrDefault(activity?.Tuid ?? "");

    public ClubRaceBoatPosition LastSeenBoatPosition(string eventId, string clubId) => storage.LastSeenBoatPosition(eventId, clubId);

    public int LastActivitySeen(string eventId, string clubId) => storage.LastActivitySeen(eventId, clubId);

    public void StoreLastSeenBoatPosition(string eventId, string clubId, ClubRaceBoatPosition currentPosition, int lastActivitySeen) =>
        storage.StoreLastSeenBoatPosition(eventId, clubId, currentPosition, lastActivitySeen);

    /// <summary>
    /// A target needs a weight of at least 1. With a rank weight of 2 and a factor of 0.4, a
    /// repaired boat comes to 0.8 and is left out, while one in another state keeps 2. Ranks 0 and
    /// 1 both read the first weight; a rank past the end of the list reads 0.
    /// </summary>
    public bool IsTargetAvailableForAnAttack() => GetTrack()?.attackInfo is { } attack
        && GetClubs().Exists(one => one.clubId != club.GetClubId() && one.boatState != ClubRaceBoatState.DAMAGED && !HasCrossedFinishLine(one)
            && WeightOf(one, attack) >= 1);

    /// <summary>How likely a club is to be attacked.</summary>
    private static float WeightOf(ClubRaceClub target, ClubRaceTrackAttackInfo attack) =>
        attack.rankAttackChanceWeight.ElementAtOrDefault(Math.Max(target.rank - 1, 0))
        * (target.boatState == ClubRaceBoatState.REPAIRED ? attack.prevAttackedWeightFactor : 1);

    /// <summary>
    /// The compiler fills in operation with the caller's name, so the log tells ShieldInfo from
    /// HazardInfo. A helper put in between would be logged in their place.
    /// </summary>
    private static T? Info<T>(Dictionary<string, T>? infos, string id, string what, [CallerMemberName] string operation = "") where T : class
    {
        if (infos == null)
            HOKU.Error($"ClubRaceDataService.{operation} error, there is not a current race track", HOKU.Topic.CLUB_RACE);
        else if (!infos.ContainsKey(id))
            HOKU.Error($"ClubRaceDataService.{operation} error, there is not {what} info object on the race track", HOKU.Topic.CLUB_RACE, id);
        return infos?.GetValueOrDefault(id);
    }

    /// <summary>
    /// The text in answer goes into the log only; what comes back is the club's own dictionary or
    /// null.
    /// </summary>
    private Dictionary<string, ClubRaceClubShield>? ShieldsOf(string clubId, string answer, string? wanted = null, [CallerMemberName] string operation = "")
    {
        var shields = clubRace?.clubShields.GetValueOrDefault(clubId);
        if (shields == null)
            HOKU.Error($"ClubRaceDataService.{operation} {(clubRace == null ? "does not have a race" : "club does not have any shields")}, returning {answer}",
                HOKU.Topic.CLUB_RACE, clubId, wanted);
        return shields;
    }
}
