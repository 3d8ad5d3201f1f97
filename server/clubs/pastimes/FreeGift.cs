namespace Server;

/// <summary>A box that opens when enough members tap it in time.</summary>
internal sealed class FreeGift : Pastime
{
    public const string Tapped = "tapped", Opened = "opened";

    private const string Start = "gift start", Taps = "gift taps";
    private const int Needed = 5;
    private const double Tapping = 0.45;

    private static readonly TimeSpan Open = TimeSpan.FromHours(8), Pause = TimeSpan.FromHours(16);

    public override void Share(Club club, Member who, int games)
    {
        if (club.Roll("tap", who) < Tapping) Tap(club, who);
    }

    public static void Tap(Club club, Member who)
    {
        var start = Club.Time(club[Start]);
        if (club.Now > start + Open + Pause) (start, club[Start], club[Taps]) = (club.Now, club.Now.ToUnixTimeSeconds(), 0);
        if (club.Now > start + Open || club[Taps] == Needed) return;
        if (club.Diary.Latest.TakeWhile(one => one.Time >= start).Any(one => one.Kind == Tapped && one.Who == who.Id)) return;
        club[Taps]++;
        if (club[Taps] < Needed) club.Note(Tapped, who.Id, Needed - (int)club[Taps]);
        else club.Note(Opened, who.Id);
    }
}
