/// <summary>The clubs that dig against each other, and what their places pay. Who has passed another climbs to the new place.</summary>
public class ClubCompetitionClubRankView : Component
{
    private const float SecondsToClimb = 0.6f, Pause = 0.8f;

    /// <summary>From the first place on.</summary>
    public ClubCompetitionClubRankListItemView[] rows = [];

    private readonly Dictionary<string, int> placesBefore = [];
    private float[]? heights;

    /// <param name="rewards">What places pay; nothing is said of it without them.</param>
    /// <param name="lobby">Hears of a touch on the own club.</param>
    public void SetClubs(List<ClubCompetitionClubModel> clubs, List<ClubCompetitionRewardsConfig>? rewards = null, ClubCompetitionLobbyController? lobby = null)
    {
        heights ??= [.. rows.Select(static row => row.Place.AnchoredPosition.y)];
        for (var i = 0; i < rows.Length; i++)
        {
            rows[i].GameObject.SetActive(i < clubs.Count);
            if (i >= clubs.Count)
                continue;
            var (club, place) = (clubs[i], i + 1);
            rows[i].Init(club, rewards?.LastOrDefault(one => one.rank == (club.IsRanked() ? club.ranking : place)), lobby);
            var before = placesBefore.GetValueOrDefault(club.clubId ?? "", i);
            placesBefore[club.clubId ?? ""] = i;
            rows[i].Climb(heights[before], heights[i], Pause, before == i ? 0 : SecondsToClimb);
        }
    }
}
