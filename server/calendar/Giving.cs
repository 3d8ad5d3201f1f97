namespace Server;

/// <summary>Each second weekend, what one buys for the club is twice as much for the same price.</summary>
public sealed class Giving : Happening
{
    /// <summary>Behind the id of a bundle, the one that gives double.</summary>
    internal const string Twice = "-twice";

    public override string Kind => "giving";
    public override TimeSpan Stays => TimeSpan.Zero;

    public override IEnumerable<Occasion> In(Week week) => week.Letter is 'A' or 'C' ? [Days(week, DayOfWeek.Friday, DayOfWeek.Sunday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet) => sheet.SetDuring(occasion, """giftShopCfg.GetGiftShopById("village")""",
        new { saleType = "CDG", bundleIds = new[] { "bundle-2-shell" + Twice, "bundle-3-coral" + Twice, "bundle-4-pearl" + Twice } });
}
