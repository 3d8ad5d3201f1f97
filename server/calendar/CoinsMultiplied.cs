namespace Server;

/// <summary>Every fourth weekend new levels pay more coins.</summary>
public sealed class CoinsMultiplied : Happening
{
    public override string Kind => "multiplier";
    public override TimeSpan Stays => TimeSpan.Zero;

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'B' ? [Days(week, DayOfWeek.Saturday, DayOfWeek.Sunday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        sheet.SetDuring(occasion, "multiplierEventCfg", new
        {
            isEnabled = true, endDate = occasion.EndText, eventType = "COINS", eventMultiplier = 1.2, minLevel = 0,
        });
        new News("multiplierEvent_COINS_title", "multiplierEvent_COINS_new_levels", "hub/coins", News.FirstLevel, News.ToNextLevel).Tell(occasion, sheet);
    }
}
