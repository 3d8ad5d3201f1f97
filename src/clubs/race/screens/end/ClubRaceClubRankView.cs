/// <summary>The clubs of a race by their places.</summary>
public class ClubRaceClubRankView : Component
{
    [OptionalReference]
    public GameObject? playersBoatPrefab;

    [OptionalReference]
    public GameObject? otherBoatPrefab;

    /// <summary>One for each place.</summary>
    public ClubRaceClubRankListItemView[] clubRanks = [];

    private static IClubRaceSolitaireGameUIManager Race => Services.Of<IClubRaceSolitaireGameUIManager>();

    /// <summary>
    /// Who has finished keeps his rank. Behind them, clubs with the same whole number of points share a place, and the next one follows as if each had its
    /// own: 1, 2, 3, 3, 5.
    /// </summary>
    public static Dictionary<string, int> RanksOf(IReadOnlyCollection<ClubRaceClub> clubs)
    {
        var ranks = clubs.Where(static one => one.rank > 0).ToDictionary(static one => one.clubId, static one => one.rank);
        var next = clubs.LastOrDefault(static one => one.rank > 0)?.rank + 1 ?? 1;
        foreach (var equal in clubs.Where(static one => one.rank <= 0).GroupBy(static one => (int)one.travelPoints).OrderByDescending(static group => group.Key))
        {
            foreach (var one in equal)
                ranks[one.clubId] = next;
            next += equal.Count();
        }
        return ranks;
    }

    public void SetClubRanks(List<ClubRaceClub>? clubs, string myClubId)
    {
        if (clubs == null || myClubId.Length == 0)
            return;
        var ranks = RanksOf(clubs);
        foreach (var (place, row) in clubRanks.Index())
        {
            row.GameObject.SetActive(place < clubs.Count);
            if (place >= clubs.Count)
                continue;
            var (club, rank) = (clubs[place], ranks[clubs[place].clubId]);
            var isMine = club.clubId == myClubId;
            row.SetupClubRank(club, isMine ? playersBoatPrefab : otherBoatPrefab, isMine, rank, nameof(ClubRaceClubRankView));
            row.SetupRewardImg(Race.GetRewardIdByIndex(rank - 1));
        }
    }

    public void ClearClubRanks()
    {
        foreach (var row in clubRanks)
            row.Reset();
    }

    public int GetClubsQuantity() => Race.GetAllClubs().Count;

    public int GetClubsThatReachedGoalQuantity() => Race.GetAllClubs().Count(Race.HasCrossedFinishLine);
}
