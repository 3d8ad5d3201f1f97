namespace Server;

/// <summary>A fortnight's story that the members of a club play together.</summary>
public sealed class ClubSeason : Happening
{
    internal const string KindName = "clubseason";

    public override string Kind => KindName;
    public override TimeSpan Stays => TimeSpan.FromDays(2 * 28);

    public override IEnumerable<Occasion> In(Week week) =>
        week.Letter == 'D' ? [new Occasion(Kind, week.At(DayOfWeek.Monday, 10), week.At(DayOfWeek.Monday, 10, 2))] : [];
}
