namespace Server;

/// <summary>Whoever owns a club makes a player a coordinator who has been there for long and does as much as most.</summary>
internal sealed class Trust : Pastime
{
    private const double Often = 0.25;

    private static readonly TimeSpan Loyal = TimeSpan.FromDays(10);

    public override void Share(Club club, Member who, int games)
    {
        if (who.Id != club.Record.Owner || club.Roll("trusts", who) >= Often) return;
        var usual = club.Members.Select(static one => one.Points).Order().ElementAt(club.Members.Count / 2);
        var loyal = club.Members.Find(one => one.Person == null && !club.Record.IsLeader(one.Id) && one.Since < club.Now - Loyal && one.Points > 0 && one.Points >= usual);
        if (loyal == null) return;
        club.Record.MakeCoordinator(loyal.Id);
        Talking.Expect(club, club.Note(ClubNews.MadeCoordinator, who.Id, 0, loyal.Id), 2);
    }
}
