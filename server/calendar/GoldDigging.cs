namespace Server;

/// <summary>Five clubs dig for gold: a day to qualify, two days to dig.</summary>
public sealed class GoldDigging : Happening
{
    internal const string KindName = "golddigging";

    public override string Kind => KindName;

    public override IEnumerable<Occasion> In(Week week) =>
        week.Letter is 'B' or 'C' ? [new Occasion(Kind, week.At(DayOfWeek.Monday, 10), week.At(DayOfWeek.Thursday, 9))] : [];

    internal static DateTimeOffset DiggingStart(Occasion occasion) => Week.Of(occasion.Start).At(DayOfWeek.Tuesday, 10);
}
