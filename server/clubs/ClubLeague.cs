namespace Server;

/// <summary>Clubs of about the same strength, which a perk week puts in order. The first of them go up to the next league, the last go down.</summary>
internal static class ClubLeague
{
    public const string Rose = "rose", Fell = "fell";
    public const int PointsToQualify = 3000;

    private const string Level = "league", Strength = "strength";
    private const int Rivals = 13, Groups = 40;

    /// <summary>The weakest and the strongest rival, measured by the club's own people.</summary>
    private const double Weakest = 0.7, Strongest = 1.4;

    /// <summary>In each league, up to and from which place.</summary>
    private static readonly int[] Up = [5, 5, 4, 4, 3, 3, 0], Down = [99, 12, 12, 12, 12, 12, 12];

    /// <summary>What the best get, by the place up to which they do. It grows with the league, and the first of the upper ones win gems.</summary>
    private static readonly (int Last, RewardItem[] ByLeague)[] Prizes =
    [
        (1, [.. Some("COIN", 400, 800, 1200, 1500), .. Some("GEM", 3, 4, 5)]), (3, Some("COIN", 200, 400, 600, 800, 1000, 1200, 1500)),
        (10, Some("COIN", 100, 200, 300, 400, 500, 600, 700)),
    ];

    private static readonly Lazy<double[]> Paces = new(() =>
        [.. Enumerable.Range(0, People.Clubs).Select(static club => People.OfClub(club).Sum(static one => one.Pace))]);

    /// <summary>For the game's table of prizes.</summary>
    public static IEnumerable<(int League, int First, int Last, RewardItem Prize)> AllPrizes => Enumerable.Range(0, Up.Length).SelectMany(static league =>
        Prizes.Select((prize, place) => (league, place == 0 ? 1 : Prizes[place - 1].Last + 1, prize.Last, prize.ByLeague[league])));

    public static RewardItem? PrizeFor(int league, int place) => place == 0 ? null : Array.Find(Prizes, prize => place <= prize.Last).ByLeague?[league];

    /// <summary>A club begins where its people would bring it.</summary>
    public static int Of(Club club)
    {
        if (club[Level] == 0) club[Level] = 1 + Beginning(club.Record);
        return (int)club[Level] - 1;
    }

    /// <summary>The game reads league and group out of it. Who hasn't qualified has none.</summary>
    public static string GroupOf(Club club) => Name(club.Id, Of(club), Perks.PointsOf(club), PerkWeek.At(club.Now));

    /// <summary>The same from outside, also for a week that is over.</summary>
    public static string GroupOf(Store store, ClubRecord club, Occasion week, long points)
    {
        var known = store.All($"select league from club_league_week where club = {club.Id} and week = {week.Id}", static row => (int?)row.GetInt32(0)).FirstOrDefault()
            ?? store.All($"select value - 1 from club_count where club = {club.Id} and name = {Level}", static row => (int?)row.GetInt32(0)).FirstOrDefault();
        return Name(club.Id, known ?? Beginning(club), points, week);
    }

    public static bool IsQualified(Club club) => Of(club) > 0 || Perks.PointsOf(club) >= PointsToQualify;

    /// <summary>The rivals of the running week, the best first. Who they are doesn't change while it runs.</summary>
    public static List<(int Club, long Points)> Table(Club club, DateTimeOffset now)
    {
        if (club[Strength] == 0) club[Strength] = 1 + (long)club.Members.Sum(static one => one.Person?.Pace ?? 10);
        var week = PerkWeek.At(now);
        var draw = week.Id + club.Id;
        var left = Enumerable.Range(0, People.Clubs).Where(one => one != club.Record.Number)
            .Select(one => (Club: one, Strength: Paces.Value[one] * Dice.Between(0.9, 1.1, draw, one))).ToList();
        var rivals = new List<(int, long)>();
        for (var place = 0; place < Rivals; place++)
        {
            var wanted = club[Strength] * (Weakest + (Strongest - Weakest) * place / (Rivals - 1));
            var rival = left.MinBy(one => Math.Abs(one.Strength - wanted));
            left.Remove(rival);
            rivals.Add((rival.Club, club.Customs.PointsOf(rival.Club, week, now)));
        }
        return [.. rivals.OrderByDescending(static one => one.Item2)];
    }

    /// <summary>Ties go to the player's club. Who hasn't qualified has no place.</summary>
    public static int PlaceOf(Club club, DateTimeOffset now) => IsQualified(club) ? 1 + Table(club, now).Count(one => one.Points > Perks.PointsOf(club)) : 0;

    /// <summary>The week is over.</summary>
    public static void Move(Club club, DateTimeOffset lastMoment)
    {
        var (league, place) = (Of(club), PlaceOf(club, lastMoment));
        club.Store.Run($"insert or replace into club_league_week values ({club.Id}, {PerkWeek.At(lastMoment).Id}, {league}, {place})");
        club[Strength] = 0;
        // Everybody has seen a club in its league before somebody joins it.
        if (club.IsNew) return;
        if (place > 0 && place <= Up[league]) Change(club, 1, Rose);
        else if (place >= Down[league]) Change(club, -1, Fell);
    }

    private static RewardItem[] Some(string kind, params int[] amounts) => Array.ConvertAll(amounts, amount => new RewardItem(kind, "", amount));

    private static int Beginning(ClubRecord club) =>
        club.Number is { } number ? Paces.Value.Count(one => one < Paces.Value[number]) * (Up.Length - 1) / People.Clubs : 0;

    private static string Name(string club, int league, long points, Occasion week) =>
        league > 0 || points >= PointsToQualify ? $"LeagueBucket_{league}_{Dice.Number(club) % Groups + 1}_{week.Id}" : "";

    private static void Change(Club club, int by, string deed)
    {
        club[Level] += by;
        club.Note(deed);
    }
}
