namespace Server;

/// <summary>Every other day the volcano wakes, and the stones give nothing until the club has calmed it with tributes.</summary>
internal sealed class Volcano : Pastime
{
    public const string Erupted = "erupted", Fed = "fed", Calmed = "calmed";

    private const string Next = "eruption", Missing = "tributes missing";
    private const int Hunger = 12;
    private const int GamesPerTribute = 6, MostAtOnce = 3;

    public override DateTimeOffset Due(Club club)
    {
        if (club[Next] == 0) Plan(club);
        return club[Missing] > 0 ? DateTimeOffset.MaxValue : Club.Time(club[Next]);
    }

    public override void Happen(Club club)
    {
        club[Missing] = Hunger;
        club.Note(Erupted);
    }

    public override void Share(Club club, Member who, int games) => Feed(club, who, Math.Clamp(games / GamesPerTribute, 0, MostAtOnce));

    public static void Feed(Club club, Member who, int tributes)
    {
        if (tributes == 0 || club[Missing] == 0) return;
        club[Missing] = Math.Max(0, club[Missing] - tributes);
        if (club[Missing] > 0) club.Note(Fed, who.Id, (int)club[Missing]);
        else
        {
            club.Note(Calmed, who.Id);
            Plan(club);
        }
    }

    private static void Plan(Club club) => club[Next] = club.Now.AddHours(40 + 12 * club.Roll("volcano")).ToUnixTimeSeconds();
}
