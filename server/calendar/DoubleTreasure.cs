namespace Server;

/// <summary>One weekend in four weeks, the dog digs up everything twice.</summary>
public sealed class DoubleTreasure : Happening
{
    public override string Kind => "doubledig";
    public override TimeSpan Stays => TimeSpan.Zero;

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'D' ? [Days(week, DayOfWeek.Saturday, DayOfWeek.Sunday)] : [];

    /// <summary>For players who know the hub, where its boat lies.</summary>
    public override void Tell(Occasion occasion, Sheet sheet) =>
        sheet.SetDuring(occasion, "zuvsTreasureConfig", new { Zuv2xRewardsActive = true, Zuv2xEndDate = occasion.EndText, Zuv2xEnableLevel = 14 });
}
