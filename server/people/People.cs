namespace Server;

/// <summary>The other people of the islands, always the same. Clubs, friends, boards and races find them here.</summary>
public static class People
{
    public const int Clubs = 150;

    private const int WithoutClub = 300;
    private const int TwoClubs = 36;
    private const int SmallestClub = 13;

    /// <summary>The best of a field ends at so many times the player's usual total, the last at such a part of that.</summary>
    private const double Best = 2.2, Last = 0.09;

    private static readonly Lazy<Person[]> Everybody = new(() => [.. ClubsInOrder().Select(static (club, number) => new Person(number, club))]);
    private static readonly Lazy<ILookup<int?, Person>> ByClub = new(() => Everybody.Value.ToLookup(static one => one.Club));
    private static readonly Lazy<Dictionary<string, Person>> ById = new(() => Everybody.Value.ToDictionary(static one => one.Id));

    public static IReadOnlyList<Person> All => Everybody.Value;

    public static Person? Get(string id) => ById.Value.GetValueOrDefault(id);

    /// <summary>Who has always been in a club; for null those who are in none.</summary>
    public static IEnumerable<Person> OfClub(int? number) => ByClub.Value[number];

    /// <summary>
    /// Who takes part, the best first: people whose own final scores lie around the one that the player usually reaches. So usual play ends in the
    /// upper third and double play among the first five, and nobody's score is ever bent.
    /// </summary>
    /// <param name="fromLevel">Where one has to have come to take part.</param>
    public static IReadOnlyList<Person> Field(Contest contest, int size, double total, int fromLevel = 0)
    {
        var left = All.Where(one => one.Level >= fromLevel).Select(one => (Person: one, Score: one.Score(contest, contest.End))).OrderBy(one => Dice.Number(contest.Id, one.Person.Number)).ToList();
        var field = new List<(Person Person, int Score)>();
        for (var place = 0; place < size; place++)
        {
            var wanted = total * (place == 0 ? Dice.Between(1.8, 4, contest.Id) : Best * Math.Pow(Last, (double)place / (size - 1)));
            var nearest = left.MinBy(one => Math.Abs(one.Score - wanted));
            left.Remove(nearest);
            field.Add(nearest);
        }
        return [.. field.OrderByDescending(static one => one.Score).Select(static one => one.Person)];
    }

    /// <summary>Two clubs together always have the same size, so that all people find their place.</summary>
    private static IEnumerable<int?> ClubsInOrder()
    {
        for (var club = 0; club < Clubs; club++)
        {
            var first = SmallestClub + (int)(Dice.Number("club", club / 2) % (TwoClubs - 2 * SmallestClub + 1));
            for (var member = club % 2 == 0 ? first : TwoClubs - first; member > 0; member--) yield return club;
        }
        for (var one = 0; one < WithoutClub; one++) yield return null;
    }
}
