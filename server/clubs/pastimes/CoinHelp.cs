namespace Server;

/// <summary>Who runs out of coins asks, and others send some.</summary>
internal sealed class CoinHelp : Pastime
{
    public const string Asked = "asked", Helped = "helped";

    private const string Last = "asked for coins";
    private const int Helps = 5;
    private const double Asking = 0.05, Helping = 0.6;

    private static readonly TimeSpan Pause = TimeSpan.FromDays(2.5), Open = TimeSpan.FromHours(8);

    public override void Share(Club club, Member who, int games)
    {
        var last = Club.Time(club[Last]);
        if (club.Now < last + Open && club.Roll("helps", who) < Helping) Help(club, who, club.Diary.Latest.First(static one => one.Kind == Asked));
        if (club.Now > last + Pause && club.Roll("asks", who) < Asking) Ask(club, who);
    }

    public static void Ask(Club club, Member who)
    {
        club[Last] = club.Now.ToUnixTimeSeconds();
        club.Note(Asked, who.Id);
    }

    private static void Help(Club club, Member who, Deed call)
    {
        var helps = club.Diary.Latest.TakeWhile(one => one.Id > call.Id).Where(static one => one.Kind == Helped).ToList();
        if (call.Who == who.Id || helps.Count == Helps || helps.Exists(one => one.Who == who.Id)) return;
        var help = club.Note(Helped, who.Id, 0, call.Who);
        if (helps.Count == 0) Talking.Expect(club, help, 1);
    }
}
