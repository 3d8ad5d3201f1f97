using static ClubRaceActivityType;

/// <summary>Makes a story of what the player hasn't seen of a club's log.</summary>
public interface IClubRacePlayBackService
{
    /// <summary>
    /// The steps that the race's sea shows, one after the other. An empty <see cref="ClubRaceActivity.otherClubId"/> means the club whose log it is. The log
    /// stays as it is.
    /// </summary>
    List<ClubRaceActivity> ActivitiesForPlayback(List<ClubRaceActivity>? activities, int lastSeenActivity, string eventId);
}

public sealed class ClubRacePlayBackService(IClubRaceDataService data) : IClubRacePlayBackService
{
    private static readonly ClubRaceActivityType[] NeverPlayed = [NONE, QUALIFICATION, SHIELD_REMEDIES, BOAT_ATTACKING, BOAT_REPAIRING];

    /// <summary>What an attack is on either side.</summary>
    private static readonly (ClubRaceActivityType Sent, ClubRaceActivityType Received)[] Attacks =
        [(ATTACK_SENT_SUCCESS, ATTACK_RECEIVED_SUCCESS), (ATTACK_SENT_BLOCKED, ATTACK_RECEIVED_BLOCKED)];

    public List<ClubRaceActivity> ActivitiesForPlayback(List<ClubRaceActivity>? activities, int lastSeenActivity, string eventId)
    {
        if (activities == null)
        {
            HOKU.Error("ClubRacePlayBackService.FilterActivites received null for activities", HOKU.Topic.CLUB_RACE);
            return [];
        }
        var news = activities.Where(one => one.number > lastSeenActivity && IsPlayed(one)).Select(static one => one.Copy());
        return [.. MergeMovement(news).SelectMany(SplitHit).SelectMany(ShowBothSides)];
    }

    private bool IsPlayed(ClubRaceActivity activity) => !NeverPlayed.Contains(activity.activityType)
        && (activity.activityType != BOAT_MOVEMENT || !Maths.AreAlmostEqual(activity.priorBoatDistance, activity.newBoatDistance))
        && (activity.activityType < BOAT_ATTACKING || data.AttackAndRepairFeaturesEnabled());

    /// <summary>A run of moves becomes one.</summary>
    private static List<ClubRaceActivity> MergeMovement(IEnumerable<ClubRaceActivity> activities)
    {
        var merged = new List<ClubRaceActivity>();
        foreach (var one in activities)
            if (one.activityType == BOAT_MOVEMENT && merged.LastOrDefault() is { activityType: BOAT_MOVEMENT } last)
                merged[^1] = Move(last.priorBoatDistance, one.newBoatDistance);
            else
                merged.Add(one);
        return merged;
    }

    /// <summary>A boat sails up to the hazard before it is hit.</summary>
    private static IEnumerable<ClubRaceActivity> SplitHit(ClubRaceActivity activity)
    {
        if (activity.activityType == HAZARD_HIT)
        {
            yield return Move(activity.priorBoatDistance, activity.hazardDistance);
            activity.priorBoatDistance = activity.hazardDistance;
        }
        yield return activity;
    }

    /// <summary>First somebody throws, then somebody is hit.</summary>
    private static IEnumerable<ClubRaceActivity> ShowBothSides(ClubRaceActivity activity)
    {
        var other = activity.otherClubId;
        foreach (var (sent, received) in Attacks)
        {
            if (activity.activityType != sent && activity.activityType != received)
                continue;
            var isSender = activity.activityType == sent;
            var answer = new ClubRaceActivity { activityType = isSender ? received : sent, otherClubId = other };
            activity.otherClubId = "";
            return isSender ? [activity, answer] : [answer, activity];
        }
        return [activity];
    }

    private static ClubRaceActivity Move(float from, float to) => new() { activityType = BOAT_MOVEMENT, priorBoatDistance = from, newBoatDistance = to };
}
