namespace Server;

/// <summary>
/// Each second weekend, what one buys for the club holds more for the same price: twice as much, or by turns a card that doubles the points or the tributes
/// of a game.
/// </summary>
public sealed class Giving : Happening
{
    /// <summary>Behind the id of a bundle, the one that gives so much more.</summary>
    internal const string Twice = "-twice", Points = "-points", Tributes = "-tributes";

    private static readonly (string Type, string Ending)[] Extras = [("CPB", Points), ("TD", Tributes)];

    public override string Kind => "giving";
    public override TimeSpan Stays => TimeSpan.Zero;

    public override IEnumerable<Occasion> In(Week week) => week.Letter is 'A' or 'C' ? [Days(week, DayOfWeek.Friday, DayOfWeek.Sunday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var week = Week.Of(occasion.Start);
        var (type, ending) = week.Letter == 'A' ? ("CDG", Twice) : week.Turn(Extras);
        sheet.SetDuring(occasion, """giftShopCfg.GetGiftShopById("village")""",
            new { saleType = type, bundleIds = new[] { "bundle-2-shell" + ending, "bundle-3-coral" + ending, "bundle-4-pearl" + ending } });
    }
}
