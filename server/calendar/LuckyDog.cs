namespace Server;

/// <summary>Every fourth weekend the treasure dog finds everything twice.</summary>
public sealed class LuckyDog : Happening
{
    public override string Kind => "luckydog";
    public override TimeSpan Stays => TimeSpan.Zero;

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'D' ? [Days(week, DayOfWeek.Saturday, DayOfWeek.Sunday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        sheet.SetDuring(occasion, "zuvsTreasureConfig", new
        {
            Zuv2xRewardsActive = true, Zuv2xEndDate = occasion.EndText,
        });
        new News("ftue_lucky_zuv_title", "lucky_zuv_msg", "hub/dog", News.FirstLevel, "true").Tell(occasion, sheet);
    }
}
