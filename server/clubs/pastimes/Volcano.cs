namespace Server;

/// <summary>
/// It stirs as soon as the perks have grown, and rises the faster the more of them are full. While it erupts they give nothing, until the club has calmed it
/// with tributes.
/// </summary>
internal sealed class Volcano : Pastime
{
    public const string Erupted = "erupted", Fed = "fed", Calmed = "calmed";
    public const int Hunger = 12, Top = 100;

    /// <summary>When so much of all perks is filled, the volcano stirs.</summary>
    public const double Stirring = 0.05;

    /// <summary>Up to which height it rises how fast, in a second.</summary>
    public static readonly (double Height, double Speed)[] Slopes = [(50, 0.0006), (Top, 0.0007)];

    private const string Height = "volcano", Seen = "volcano seen", Number = "eruptions", Eaten = "tributes eaten", Active = "erupting";
    private const double Fine = 1e6;
    private const int GamesPerTribute = 6, MostAtOnce = 3;

    public override DateTimeOffset Due(Club club) => IsErupting(club) || !IsStirring(club) ? DateTimeOffset.MaxValue : EruptionTime(club);

    public override void Happen(Club club)
    {
        (club[Height], club[Active], club[Eaten]) = ((long)(Top * Fine), 1, 0);
        club[Number]++;
        club.Note(Erupted);
    }

    public override void Share(Club club, Member who, int games) => Feed(club, who, TributesIn(games));

    public static int TributesIn(int games) => Math.Min(games / GamesPerTribute, MostAtOnce);

    public static bool IsErupting(Club club) => club[Active] == 1;

    public static bool IsStirring(Club club) => club[Perks.Total] > Stirring * club.Customs.PerkPoints;

    public static double HeightOf(Club club) => club[Height] / Fine;

    public static int EatenBy(Club club) => (int)club[Eaten];

    /// <summary>Each eruption has its own.</summary>
    public static string? IdOf(Club club) => IsErupting(club) ? $"volcano{club[Number]}" : null;

    public static DateTimeOffset EruptionTime(Club club)
    {
        var (seconds, height) = (0.0, HeightOf(club));
        foreach (var (top, speed) in Slopes)
        {
            if (top <= height) continue;
            seconds += (top - height) / speed / Haste(club);
            height = top;
        }
        return Club.Time(club[Seen] + (long)Math.Ceiling(seconds));
    }

    /// <summary>To be called before the perks change, for they change its haste.</summary>
    public static void Rise(Club club)
    {
        var now = club.Now.ToUnixTimeSeconds();
        var (seconds, height) = ((double)(now - club[Seen]), HeightOf(club));
        club[Seen] = now;
        if (IsErupting(club) || !IsStirring(club)) return;
        foreach (var (top, speed) in Slopes)
        {
            if (top <= height) continue;
            var risen = Math.Min(top - height, seconds * speed * Haste(club));
            height += risen;
            seconds -= risen / speed / Haste(club);
        }
        club[Height] = (long)(height * Fine);
    }

    public static void Feed(Club club, Member who, int tributes)
    {
        if (tributes <= 0 || !IsErupting(club)) return;
        club[Eaten] = Math.Min(Hunger, club[Eaten] + tributes);
        if (club[Eaten] < Hunger) club.Note(Fed, who.Id, Hunger - EatenBy(club));
        else
        {
            club.Note(Calmed, who.Id);
            Sleep(club);
        }
    }

    public static void Sleep(Club club) => (club[Height], club[Active], club[Eaten], club[Seen]) = (0, 0, 0, club.Now.ToUnixTimeSeconds());

    private static double Haste(Club club) => 1 + club[Perks.Full] * club.Customs.Perks[0].Speed;
}
