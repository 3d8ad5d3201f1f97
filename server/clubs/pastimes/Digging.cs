namespace Server;

/// <summary>In every second fortnight the club digs for gold, from Tuesday to Thursday. Whoever ends a hole that others began has the best of it.</summary>
internal sealed class Digging : Pastime
{
    public const string Began = "began", Dug = "dug";

    private const string Next = "next digging", End = "digging end", Hole = "hole", Left = "digs left";
    private const int GamesPerDig = 4, MostAtOnce = 3;

    private static readonly int[] Depths = [2, 3, 4, 6, 8, 12];

    public override DateTimeOffset Due(Club club)
    {
        if (club[Next] == 0) Plan(club);
        return Club.Time(club[Next]);
    }

    public override void Happen(Club club)
    {
        (club[End], club[Hole], club[Left]) = (Week.Of(club.Now).At(DayOfWeek.Thursday, 9).ToUnixTimeSeconds(), 0, 0);
        Plan(club);
    }

    public override void Share(Club club, Member who, int games) => Dig(club, who, Math.Min(games / GamesPerDig, MostAtOnce));

    public static void Dig(Club club, Member who, int digs)
    {
        if (club.Now.ToUnixTimeSeconds() >= club[End]) return;
        while (digs > 0)
        {
            if (club[Left] == 0)
            {
                club[Left] = Dice.Pick(Depths, club.Id, club[End], ++club[Hole]);
                club.Note(Began, who.Id, (int)club[Hole]);
            }
            var done = (int)Math.Min(digs, club[Left]);
            digs -= done;
            club[Left] -= done;
            if (club[Left] > 0) return;
            var first = club.Diary.Latest.First(static one => one.Kind == Began).Who;
            club.Note(Dug, who.Id, (int)club[Hole], first == who.Id ? "" : first);
        }
    }

    private static void Plan(Club club)
    {
        var week = Week.Of(club.Now);
        while (week.Letter is not ('B' or 'C') || week.At(DayOfWeek.Tuesday, 10) <= club.Now) week = week.After(1);
        club[Next] = week.At(DayOfWeek.Tuesday, 10).ToUnixTimeSeconds();
    }
}
