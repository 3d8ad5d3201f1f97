/// <summary>Which shield a club needs most.</summary>
public interface IClubRaceRecommendationEngine
{
    ClubRaceClubShield? GetPreGameRecommendedShield(string clubId);

    ClubRaceClubShield? ShieldForNextHazard(string clubId);
}

public sealed class ClubRaceRecommendationEngine(IClubRaceDataService data, IRandomUtils random) : IClubRaceRecommendationEngine
{
    /// <summary>One that is missing for the next two hazards, else any.</summary>
    public ClubRaceClubShield? GetPreGameRecommendedShield(string clubId)
    {
        try
        {
            var ahead = HazardsAhead(clubId);
            return ahead.Take(2).Select(one => data.GetClubShieldFromHazard(clubId, one.hazardID)).FirstOrDefault(static one => one is { IsOutOfStock: true })
                ?? RandomShield(clubId, ahead);
        }
        catch (Exception error)
        {
            HOKU.Error(nameof(GetPreGameRecommendedShield), HOKU.Topic.CLUB_RACE, error);
            return null;
        }
    }

    public ClubRaceClubShield? ShieldForNextHazard(string clubId) =>
        data.GetClub(clubId) != null && HazardsAhead(clubId) is [var next, ..] ? data.GetClubShieldFromHazard(clubId, next.hazardID) : null;

    private List<ClubRaceTrackHazardNode> HazardsAhead(string clubId)
    {
        var boat = data.GetClub(clubId) ?? throw new InvalidOperationException($"The club '{clubId}' doesn't race.");
        return data.GetTrackHazardNodes().FindAll(one => one.distanceFromStart >= boat.progressDistance);
    }

    private ClubRaceClubShield? RandomShield(string clubId, List<ClubRaceTrackHazardNode> ahead) => ahead.Count > 0
        ? data.GetClubShieldFromHazard(clubId, AnyOf(ahead)!.hazardID)
        : AnyOf(data.GetClubShields(clubId));

    private T? AnyOf<T>(List<T> items) where T : class =>
        items.Count == 0 ? null : items[random.WithinRangeInclusive(Chance.Source, 0, items.Count - 1)];
}
