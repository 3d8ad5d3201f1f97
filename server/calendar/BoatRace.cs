namespace Server;

/// <summary>Five clubs sail against each other for three days. Whoever wants to come along qualifies on the day before.</summary>
public sealed class BoatRace : Happening
{
    internal const string KindName = "boatrace";

    public override string Kind => KindName;

    public override IEnumerable<Occasion> In(Week week) =>
        week.Letter is 'B' or 'C' ? [new Occasion(Kind, week.At(DayOfWeek.Thursday, 9), week.At(DayOfWeek.Monday, 10, 1))] : [];

    internal static DateTimeOffset QualifyingEnd(Occasion occasion) => Week.Of(occasion.Start).At(DayOfWeek.Friday, 9);

    internal static DateTimeOffset SailingStart(Occasion occasion) => Week.Of(occasion.Start).At(DayOfWeek.Friday, 10);
}
