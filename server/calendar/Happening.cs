namespace Server;

/// <summary>
/// One kind of thing that begins and ends. Every class that derives from this is found by itself, so a new kind is a new file in
/// <c>calendar/</c> and touches no other.
/// </summary>
public abstract class Happening
{
    /// <summary>All ids begin with it. Letters alone, and no kind ends in another's.</summary>
    public abstract string Kind { get; }

    /// <summary>How long its rows stay after the end, for prizes that are still to be fetched.</summary>
    public virtual TimeSpan Stays => TimeSpan.FromDays(7 * 8);

    /// <summary>Nothing of this kind lasts longer.</summary>
    public virtual int LongestWeeks => 4;

    /// <summary>So many weeks before it begins the game already knows of it.</summary>
    public virtual int WeeksAhead => 1;

    /// <summary>What begins in a week. It follows from the date alone, so that it may be asked for any week at any time.</summary>
    public abstract IEnumerable<Occasion> In(Week week);

    /// <summary>Writes the rows by which the game hears of it.</summary>
    public virtual void Tell(Occasion occasion, Sheet sheet)
    {
    }

    /// <summary>From the first day to the end of the last.</summary>
    protected Occasion Days(Week week, DayOfWeek first, DayOfWeek last, int weeks = 0) => new(Kind, week.At(first), week.At(last, 24, weeks));
}

/// <summary>Something that runs once, from its start up to its end.</summary>
public sealed record Occasion(string Kind, DateTimeOffset Start, DateTimeOffset End)
{
    /// <summary>Campaign, announcement and hub record share it; goals and rewards begin with it.</summary>
    public string Id => Kind + Week.Day(Start);

    public string StartText => Week.Text(Start);
    public string EndText => Week.Text(End);

    public bool IsOn(DateTimeOffset now) => now >= Start && now < End;
}
