namespace Server;

/// <summary>
/// Every game helps the perks, which are stones on an island: first the one that somebody has chosen, then the next that is open. On Monday the best
/// three are named, and all begins anew.
/// </summary>
internal sealed class Perks : Pastime
{
    public const string Played = "played", Lucky = "lucky", Unlucky = "unlucky", Filled = "filled", Nearly = "nearly filled", Reached = "reached", Won = "won";

    public const int PerGame = 24, PerTribute = 40;

    /// <summary>What all perks have together, and how many are full.</summary>
    public const string Total = "perk points", Full = "full perks";

    public const string All = "club points";

    public const string End = "perk week";

    private const string Progress = "perk ", Helps = "helps ", Place = "place ";

    /// <summary>In fewer games nobody speaks of luck, and from so many on of anything else.</summary>
    private const int Few = 5, Many = 25;

    /// <summary>Most games are not worth a word.</summary>
    private const double Telling = 0.3;

    /// <summary>One in so many has a prize, three at most.</summary>
    private const int PerPrize = 5, Prizes = 3;

    /// <summary>From such a part on a perk is nearly full.</summary>
    private const double NearlyFull = 0.9;

    /// <summary>Points in a week that others notice.</summary>
    private static readonly int[] Milestones = [1000, 3000, 10000];

    public override DateTimeOffset Due(Club club)
    {
        if (club[End] == 0) Plan(club);
        return Club.Time(club[End]);
    }

    public override void Happen(Club club)
    {
        var places = club.Members.Where(static one => one.Points > 0).OrderByDescending(static one => one.Points).ToList();
        var week = PerkWeek.At(club.Now.AddDays(-1)).Id;
        ClubWeeks.SettleBefore(club, week);
        ClubWeeks.Keep(club, week, places);
        ClubLeague.Move(club, club.Now.AddSeconds(-1));
        for (var place = Math.Min(places.Count, Math.Min(Prizes, club.Members.Count / PerPrize)); place > 0; place--) club.Note(Won, places[place - 1].Id, place);
        foreach (var member in club.Members) member.Points = member.Tributes = 0;
        // A choice is for the week: all begin with the first perk again.
        club.Forget(Helps);
        for (var perk = 0; perk < club.Customs.Perks.Length; perk++) club[Progress + perk] = 0;
        club[Total] = club[Full] = club[All] = 0;
        Volcano.Sleep(club);
        Plan(club);
    }

    public override void Share(Club club, Member who, int games)
    {
        var tributes = Volcano.TributesIn(games);
        who.Tributes += tributes;
        var points = PointsOf(who.Person!, games, club.Now);
        Remark(club, who, games, points);
        Give(club, who, points);
    }

    /// <summary>What somebody has done this week in a club that nobody has looked into.</summary>
    public static void Recall(Member who, DateTimeOffset now)
    {
        var (start, longAgo) = (PerkWeek.At(now).Start, now.AddDays(-8));
        who.LastSeen = longAgo;
        who.Person!.TellVisits(longAgo, now, (end, games) =>
        {
            if (end > who.LastSeen) who.LastSeen = end;
            // A visit that ends in the week's first second still belongs to the last one.
            if (Club.Time(end.ToUnixTimeSeconds()) <= start) return;
            who.Points += PointsOf(who.Person, games, Club.Time(end.ToUnixTimeSeconds()));
            who.Tributes += Volcano.TributesIn(games);
        });
    }

    public static int PointsIn(Person who, DateTimeOffset start, DateTimeOffset until)
    {
        var points = 0;
        who.TellVisits(start, until, (end, games) => points += PointsOf(who, games, Club.Time(end.ToUnixTimeSeconds())));
        return points;
    }

    private static void Remark(Club club, Member who, int games, int points)
    {
        var luck = games < Few ? 1 : (double)points / games / PerGame;
        if (luck is < 0.6 or > 1.4) club.Note(luck < 1 ? Unlucky : Lucky, who.Id, games);
        else if (games >= Many || club.Roll("tells", who) < Telling) club.Note(Played, who.Id, games);
    }

    /// <summary>Somebody has won points, perhaps the player.</summary>
    public static void Give(Club club, Member who, int points)
    {
        if (Milestones.LastOrDefault(one => one > who.Points && one <= who.Points + points) is > 0 and var milestone) club.Note(Reached, who.Id, milestone);
        who.Points += points;
        club[All] += points;
        Volcano.Rise(club);
        Fill(club, who, points);
    }

    public static int ProgressOf(Club club, int perk) => (int)club[Progress + perk];

    public static long PointsOf(Club club) => club[All];

    /// <summary>The perk that somebody works on: his own choice, or the first in the club's order that isn't full.</summary>
    public static int HelpedBy(Club club, string who)
    {
        var chosen = (int)club[Helps + who] - 1;
        return chosen >= 0 && !IsFull(club, chosen) ? chosen : Order(club).FirstOrDefault(perk => !IsFull(club, perk), Order(club)[^1]);
    }

    public static void Help(Club club, string who, string perkId) =>
        club[Helps + who] = Array.FindIndex(club.Customs.Perks, one => perkId.StartsWith(one.Id, StringComparison.Ordinal)) + 1;

    /// <summary>Which perk stands at each place.</summary>
    public static int[] Order(Club club) => [.. Enumerable.Range(0, club.Customs.Perks.Length)
        .OrderBy(perk => club[Place + perk] is > 0 and var place ? place : perk + 1)];

    public static void Arrange(Club club, IReadOnlyList<int> order)
    {
        for (var place = 0; place < order.Count; place++) club[Place + order[place]] = place + 1;
    }

    private static bool IsFull(Club club, int perk) => club[Progress + perk] >= club.Customs.Perks[perk].Max;

    private static void Fill(Club club, Member who, int points)
    {
        while (points > 0 && club[Full] < club.Customs.Perks.Length)
        {
            var perk = HelpedBy(club, who.Id);
            var part = Math.Min(points, club.Customs.Perks[perk].Max - ProgressOf(club, perk));
            points -= part;
            var (before, near) = (club[Progress + perk], club.Customs.Perks[perk].Max * NearlyFull);
            club[Progress + perk] += part;
            club[Total] += part;
            if (!IsFull(club, perk))
            {
                if (before < near && before + part >= near) club.Note(Nearly, who.Id, perk + 1);
                return;
            }
            club[Full]++;
            club.Note(Filled, who.Id, perk + 1);
        }
    }

    private static int PointsOf(Person who, int games, DateTimeOffset end) =>
        (int)(games * PerGame * Dice.Between(0.4, 1.6, "luck", who.Number, end.ToUnixTimeSeconds()));

    private static void Plan(Club club) => club[End] = PerkWeek.At(club.Now).End.ToUnixTimeSeconds();
}
