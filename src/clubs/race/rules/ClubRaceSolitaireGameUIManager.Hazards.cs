using System.Runtime.CompilerServices;
using static ClubRaceActivityType;

/// <summary>What lies in the way, and what helps against it.</summary>
public sealed partial class ClubRaceSolitaireGameUIManager
{
    public static bool IsHazardActivityType(ClubRaceActivityType type) => type is HAZARD_HIT or HAZARD_CLEARED or HAZARD_MISSED;

    public List<ClubRaceClubShield> GetClubShields() => IsInClub("an empty list") ? data.GetClubShields(ClubId) : [];

    public ClubRaceClubShield? GetPreGameRecommendedShield() => recommendations.GetPreGameRecommendedShield(ClubId);

    public float PointsTowardsNextShield(ClubRaceClubShield shield) => shield.defensePointsTowardsNextShield;

    public float PointsRequiredForNextShield(ClubRaceClubShield shield) => Known(data.ShieldInfo(shield.shieldId), shield.shieldId)?.defensePointsRequiredToEarnAShield ?? 0;

    public string GetLocalizedShieldName(string shieldId) => Translate(Known(data.ShieldInfo(shieldId), shieldId)?.name_loc_key);

    public string GetLocalizedShieldDesc(string shieldId) => Translate(Known(data.ShieldInfo(shieldId), shieldId)?.desc_loc_key);

    public string GetLocalizedHazardName(string hazardId) => Translate(Known(data.HazardInfo(hazardId), hazardId)?.name_loc_key);

    public string GetLocalizedHazardDesc(string hazardId) => Translate(Known(data.HazardInfo(hazardId), hazardId)?.desc_loc_key);

    public ClubRaceTrackHazardNode? GetTrackHazardNode(string? key) => data.GetTrackHazardNode(key);

    /// <summary>The first that lay before the boat.</summary>
    public ClubRaceTrackHazardNode? GetHazardNodeOfActivity(IClubRaceActivity? activity) => activity == null ? null
        : data.GetTrackHazardNodes().Find(one => one.distanceFromStart >= activity.PriorBoatDistance
            && (!IsHazardActivityType(activity.ActivityType) || one.hazardID == activity.HazardId));

    public ClubRaceClubShield? GetShieldOfActivity(IClubRaceActivity? activity)
    {
        if (activity == null)
            return null;
        var clubId = data.GetParticipantOfActivity(activity)?.clubId ?? "";
        return activity.ActivityType switch
        {
            HAZARD_HIT or HAZARD_CLEARED or HAZARD_MISSED => data.GetClubShieldFromHazard(clubId, activity.HazardId),
            SHIELD_REMEDIES or ATTACK_SENT_BLOCKED => data.GetClubShield(clubId, activity.ShieldId),
            _ => null,
        };
    }

    private string Translate(string? key) => key == null ? "" : Translate(key, []);

    private static T? Known<T>(T? info, string id, [CallerMemberName] string operation = "") where T : class
    {
        if (info == null)
            Complain($"error, there is not a {(typeof(T) == typeof(ClubRaceTrackShieldInfo) ? "shield" : "hazard")} info object on the race track", id, operation);
        return info;
    }
}
