namespace Server;

/// <summary>From Wednesday to Sunday of every second week, four star chests earn a great one.</summary>
public sealed class StarBash : Happening
{
    public override string Kind => "starbash";
    public override TimeSpan Stays => TimeSpan.Zero;

    public override IEnumerable<Occasion> In(Week week) => week.Letter is 'A' or 'C' ? [Days(week, DayOfWeek.Wednesday, DayOfWeek.Sunday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet) =>
        sheet.SetDuring(occasion, "starRewardSpecialEventDBCfg", new { eventId = occasion.Id, eventEndDate = occasion.EndText });
}

/// <summary>In the weeks between, the star chest itself is a greater one for three days.</summary>
public sealed class StarFeast : Happening
{
    internal const string KindName = "starfeast";

    public override string Kind => KindName;
    public override TimeSpan Stays => TimeSpan.Zero;

    public override IEnumerable<Occasion> In(Week week) => week.Letter is 'B' or 'D' ? [Days(week, DayOfWeek.Wednesday, DayOfWeek.Friday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet) =>
        sheet.SetDuring(occasion, "starRewardSpecialEventDBCfg", new { eventId = occasion.Id, eventEndDate = occasion.EndText, benefitId = "star_feast" });
}
