namespace Server;

/// <summary>What runs always, and begins anew on Monday at ten.</summary>
public abstract class WholeWeek : Happening
{
    private const int Hour = 10;

    public override IEnumerable<Occasion> In(Week week) => [From(Kind, week)];

    protected static Occasion At(string kind, DateTimeOffset time)
    {
        var week = Week.Of(time);
        return From(kind, time < week.At(DayOfWeek.Monday, Hour) ? week.After(-1) : week);
    }

    private static Occasion From(string kind, Week week) => new(kind, week.At(DayOfWeek.Monday, Hour), week.At(DayOfWeek.Monday, Hour, 1));
}
