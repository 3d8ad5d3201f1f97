namespace Server;

/// <summary>A box that opens when enough members tap it in time.</summary>
internal sealed class FreeGift : Pastime
{
    public const string Tapped = "tapped", Opened = "opened";
    public const int Needed = 5;

    private const string Begin = "gift start";
    private const double Tapping = 0.45;

    private static readonly TimeSpan Open = TimeSpan.FromHours(8), Pause = TimeSpan.FromHours(16);

    /// <summary>The box of today; null when nobody has ever tapped one.</summary>
    public static Box? Of(Club club)
    {
        if (club[Begin] == 0) return null;
        var start = Club.Time(club[Begin]);
        return new Box(start, start + Open, [.. club.Diary.Latest.TakeWhile(one => one.Time >= start).Where(static one => one.Kind is Tapped or Opened)
            .Select(static one => one.Who)]);
    }

    public override void Share(Club club, Member who, int games)
    {
        if (club.Roll("tap", who) < Tapping) Tap(club, who);
    }

    public static void Tap(Club club, Member who)
    {
        if (Of(club) is not { } box || club.Now > box.End + Pause)
        {
            club[Begin] = club.Now.ToUnixTimeSeconds();
            box = new Box(club.Now, club.Now + Open, []);
        }
        if (club.Now > box.End || box.Tappers.Count == Needed || box.Tappers.Contains(who.Id)) return;
        var missing = Needed - box.Tappers.Count - 1;
        club.Note(missing == 0 ? Opened : Tapped, who.Id, missing);
    }

    /// <param name="Tappers">Nobody taps twice.</param>
    internal sealed record Box(DateTimeOffset Start, DateTimeOffset End, IReadOnlyList<string> Tappers);
}
