namespace Server;

/// <summary>A fortnight's story that all play together. Whoever plays for it adds to the club's score, and days on which enough do bring more.</summary>
internal sealed class Season : Pastime
{
    private const string Start = "season start", End = "season end", Score = "season score", By = "season of ", Seen = "season seen ", Day = "season day",
        Today = "season today";

    private const double Interested = 0.7;
    private const int MostAtOnce = 12;

    public override DateTimeOffset Due(Club club)
    {
        if (club[End] == 0) Plan(club);
        return Club.Time(club[End]);
    }

    public override void Happen(Club club)
    {
        var places = club.Members.Where(one => club[By + one.Id] > 0).OrderByDescending(one => club[By + one.Id]).ToList();
        for (var place = 0; place < places.Count; place++)
            club.Store.Run($"insert or replace into club_season values ({club.Id}, {IdOf(club)}, {places[place].Id}, {club[By + places[place].Id]}, {club[Score]})");
        foreach (var count in new[] { By, Seen }) club.Forget(count);
        club[Score] = club[Today] = club[Day] = 0;
        Plan(club);
    }

    public override void Share(Club club, Member who, int games)
    {
        if (IsOn(club) && Dice.Roll("season", who.Person!.Number, club[Start]) < Interested) Add(club, who, Math.Min(MostAtOnce, 2 + games));
    }

    public static bool IsOn(Club club) => club.Now.ToUnixTimeSeconds() >= club[Start];

    /// <summary>Of the one that runs or comes next.</summary>
    public static string IdOf(Club club) => ClubSeason.KindName + Week.Day(Club.Time(club[Start]));

    public static void Add(Club club, Member who, int points)
    {
        var day = 1 + (club.Now.ToUnixTimeSeconds() - club[Start]) / 86400;
        if (club[Day] != day) (club[Day], club[Today]) = (day, 0);
        if (club[Seen + who.Id] < club[Start] + (day - 1) * 86400 && ++club[Today] == ClubSeason.Needed) club[Score] += ClubSeason.Bonus;
        club[Seen + who.Id] = club.Now.ToUnixTimeSeconds();
        club[By + who.Id] += points;
        club[Score] += points;
    }

    public static long ScoreOf(Club club) => club[Score];

    public static long ScoreOf(Club club, Member who) => club[By + who.Id];

    public static IEnumerable<string> ContributorsSince(Club club, DateTimeOffset time) =>
        club.Members.Where(one => club[Seen + one.Id] > 0 && club[Seen + one.Id] >= time.ToUnixTimeSeconds()).Select(static one => one.Id);

    public static IEnumerable<(string Who, long Score)> Places(Club club) =>
        club.Members.Select(one => (one.Id, club[By + one.Id])).Where(static one => one.Item2 > 0).OrderByDescending(static one => one.Item2);

    private static void Plan(Club club)
    {
        var week = Week.Of(club.Now).After(-2);
        Occasion? next = null;
        for (; next == null || next.End <= club.Now; week = week.After(1)) next = new ClubSeason().In(week).FirstOrDefault() ?? next;
        (club[Start], club[End]) = (next.Start.ToUnixTimeSeconds(), next.End.ToUnixTimeSeconds());
    }
}
