namespace Server;

/// <summary>Members buy gifts for all, and the others thank them.</summary>
internal sealed class Gifts : Pastime
{
    public const string Gave = "gave", Thanked = "thanked";

    private const string Last = "gift given";
    private const double Giving = 0.06, Thanking = 0.67;

    private static readonly TimeSpan Pause = TimeSpan.FromDays(1.5), Fresh = TimeSpan.FromDays(1);

    public override void Share(Club club, Member who, int games)
    {
        var last = Club.Time(club[Last]);
        if (last > who.LastSeen && last > club.Now - Fresh && club.Roll("thanks", who) < Thanking)
        {
            var gift = club.Diary.Latest.First(static one => one.Kind == Gave);
            club.Note(Thanked, who.Id, gift.Number, gift.Who);
        }
        if (club.Now > last + Pause && club.Roll("gives", who) < Giving * who.Person!.Trait("warmth"))
            Give(club, who.Id, club.Roll("size", who) switch { < 0.7 => 1, < 0.95 => 2, _ => 3 });
    }

    /// <param name="size">1 for a shell, 2 for a coral, 3 for a pearl.</param>
    public static void Give(Club club, string who, int size)
    {
        club[Last] = club.Now.ToUnixTimeSeconds();
        club.Note(Gave, who, size);
    }
}
