namespace Server;

/// <summary>Now and then somebody finds the club, and somebody else moves on. A small club grows fast.</summary>
internal sealed class Comings : Pastime
{
    public const string Joined = "joined", Left = "left", Sent = "sent away", Invited = "invited", Knocked = "knocked";

    /// <summary>So many who are invited come, and all of them soon.</summary>
    public const double Coming = 0.6;

    public static readonly TimeSpan Soon = TimeSpan.FromMinutes(50);

    private static readonly TimeSpan Youth = TimeSpan.FromDays(14);

    private const string Next = "next coming", Count = "comings";
    private const int MostAtDoor = 3;
    private const int Small = 12, Large = 20;

    public override DateTimeOffset Due(Club club)
    {
        if (club.Members.Count == 0) return DateTimeOffset.MaxValue;
        // Whoever was on the list that made somebody choose the club is there.
        if (club[Next] == 0) Plan(club, club.Record.Number == null ? club.Now : club.Look, club.Members.Count > 1 ? null
            : TimeSpan.FromMinutes(3 + 6 * club.Roll("first")));
        return Club.Time(club[Next]);
    }

    public override void Happen(Club club)
    {
        // One comes, one goes.
        if (club.Members.Count >= Large || (!IsGrowing(club) && club[Count]++ % 2 == 1)) Leave(club);
        else Join(club);
        Plan(club, club.Now);
    }

    private static void Plan(Club club, DateTimeOffset from, TimeSpan? first = null)
    {
        var days = (IsGrowing(club) ? 0.3 : 2.5) * (1 + 0.8 * club.Roll("coming"));
        club[Next] = (first is { } soon ? from + soon : club.Customs.ByDay(from.AddDays(days))).ToUnixTimeSeconds();
    }

    /// <summary>New clubs find their people in two weeks.</summary>
    private static bool IsGrowing(Club club) => club.Members.Count < (club.Record.Founded > club.Now - Youth ? Large : Small);

    private static void Join(Club club)
    {
        var free = People.OfClub(null).Where(one => one.Level >= ClubRecord.FirstLevel && club.Find(one.Id) == null).ToList();
        var who = Dice.Pick(free, club.Id, club.Now.ToUnixTimeSeconds()).Id;
        if (IsAsked(club)) club.Note(Knocked, who);
        else club.Welcome(who);
    }

    /// <summary>Whether players decide who comes in.</summary>
    private static bool IsAsked(Club club) => !club.Record.IsPublic && club.Members.Exists(one => one.Person == null && club.Record.IsLeader(one.Id));

    /// <summary>Who has asked to be let in, lately.</summary>
    public static IEnumerable<Person> AtTheDoor(Club club) =>
        club.Diary.Latest.Where(one => one.Kind == Knocked && club.Find(one.Who) == null).Take(MostAtDoor).Select(static one => People.Get(one.Who)!);

    /// <summary>Whoever feels least at home goes, but nobody who has just come, and nobody from a player who has.</summary>
    private static void Leave(Club club)
    {
        if (club.Members.Exists(one => one.Person == null && one.Since > club.Now.AddDays(-4))) return;
        var who = club.Members.Where(one => one.Person != null && one.Since < club.Now.AddDays(-14) && !Lapsing.IsAway(club, one)).MinBy(one => one.Person!.Trait("faith " + club.Id));
        if (who == null) return;
        if (Lapsing.IsSilent(club, who)) Lapsing.Begin(club, who);
        else club.Part(who);
    }
}
