namespace Server;

/// <summary>Now and then somebody finds the club, and somebody else moves on. A small club grows fast.</summary>
internal sealed class Comings : Pastime
{
    public const string Joined = "joined", Left = "left";

    private const string Next = "next coming", Count = "comings";
    private const int Small = 12, Large = 20;

    public override DateTimeOffset Due(Club club)
    {
        if (club[Next] == 0) Plan(club, club.Members.Count > 1 ? null : TimeSpan.FromMinutes(3 + 6 * club.Roll("first")));
        return Club.Time(club[Next]);
    }

    public override void Happen(Club club)
    {
        // One comes, one goes.
        if (club.Members.Count >= Large || (club.Members.Count > Small && club[Count]++ % 2 == 1)) Leave(club);
        else Join(club);
        Plan(club, null);
    }

    private static void Plan(Club club, TimeSpan? first)
    {
        var days = club.Members.Count < Small ? 0.25 + 0.25 * club.Roll("coming") : 2.5 + 2 * club.Roll("coming");
        club[Next] = (club.Now + (first ?? TimeSpan.FromDays(days))).ToUnixTimeSeconds();
    }

    private static void Join(Club club)
    {
        var free = People.All.Where(one => one.Club == null && club.Find(one.Id) == null).ToList();
        club.Welcome(Dice.Pick(free, club.Id, club.Now.ToUnixTimeSeconds()).Id);
    }

    /// <summary>Whoever feels least at home goes, but nobody who has just come, and nobody from a player who has.</summary>
    private static void Leave(Club club)
    {
        if (club.Members.Exists(one => one.Person == null && one.Since > club.Now.AddDays(-4))) return;
        var who = club.Members.Where(one => one.Person != null && one.Since < club.Now.AddDays(-14)).MinBy(one => one.Person!.Trait("faith " + club.Id));
        if (who != null) club.Part(who);
    }
}
