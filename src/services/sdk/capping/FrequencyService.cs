/*
 * Decides by impression counts and time windows whether something may be shown, and when it may be
 * shown next. Callers ask CanDisplay, show the thing and then report it with AddImpression, which
 * alone changes the counts in the frequency's state. Both questions judge the options one by one
 * and join the results by the frequency's operator.
 */
namespace Brontal.FrequencyCapping;

public enum NextOpportunityType
{
    /// <summary>
    /// The default value, which NextOpportunity returns for a frequency without options.
    /// </summary>
    UNKNOWN = 0,
    NEVER = 1,
    NEXT_SESSION = 2,
    DATE_TIME = 3,
}

/// <summary>When something may be shown again. The time belongs to the last type alone.</summary>
public readonly record struct NextOpportunity(NextOpportunityType Type, DateTime? NextTime = null);

/// <summary>Says whether something may be shown by its frequency, and counts when it was.</summary>
public sealed class FrequencyService(AtomicReference<IClockProvider> clock)
{
    private DateTime Now => clock.Get()!.GetServerTime();

    public bool CanDisplay(Frequency frequency)
    {
        // Read once, so that the options are judged by the same moment.
        var now = Now;
        // Without options, OR refuses, as Any is false on an empty list, while AND allows, as All
        // is true on it.
        return frequency.Operator == FrequencyOperator.OR
            ? frequency.FrequencyOptions.Any(option => CanDisplay(frequency.Stats, option, now))
            : frequency.FrequencyOptions.All(option => CanDisplay(frequency.Stats, option, now));
    }

    public void AddImpression(Frequency frequency)
    {
        var (state, now) = (frequency.Stats, Now);
        state.totalImpressions++;
        state.SessionImpressions++;
        foreach (var window in state.windows)
        {
            // Must come before the count: RollOver sets a finished window to 0, and would
            // otherwise wipe out this impression.
            window.RollOver(now);
            window.totalImpressions++;
        }
    }

    /// <summary>The latest of all options where each must allow, the earliest where one is enough.</summary>
    public NextOpportunity NextOpportunity(Frequency frequency)
    {
        var now = Now;
        var each = frequency.FrequencyOptions.Select(option => NextOpportunity(frequency.Stats, option, now));
        // The empty list is sorted out first, since MinBy and MaxBy throw on an empty sequence of
        // structs. Example for AND: if one option opens at 15:00 and another next session, the
        // result is NEXT_SESSION, which Lateness ranks later; OR would give 15:00.
        return frequency.FrequencyOptions.Count == 0 ? default
            : frequency.Operator == FrequencyOperator.OR ? each.MinBy(Lateness)
            : each.MaxBy(Lateness);
    }

    /// <summary>
    /// A windowed option allows if its window is missing, has not begun or is over, whatever its
    /// count. Example: 2 impressions per hour, the first at 12:00 and the second at 12:10. It
    /// refuses up to and including 13:00:00 and allows after that, the same border that RollOver
    /// uses.
    /// </summary>
    private static bool CanDisplay(FrequencyState state, FrequencyOption option, DateTime now) => option.Unit switch
    {
        FrequencyUnit.TOTAL => state.totalImpressions < option.Impressions,
        FrequencyUnit.SESSION => state.SessionImpressions < option.Impressions,
        _ => WindowOf(state, option) is not { End: { } end } window || now > end || window.totalImpressions < option.Impressions,
    };

    /// <summary>
    /// An option that allows now yields the present time. The window can be taken as present in the
    /// last case, because CanDisplay refuses a windowed option only if its window exists and has an
    /// end.
    /// </summary>
    private static NextOpportunity NextOpportunity(FrequencyState state, FrequencyOption option, DateTime now) =>
        CanDisplay(state, option, now) ? new NextOpportunity(NextOpportunityType.DATE_TIME, now) : option.Unit switch
        {
            FrequencyUnit.TOTAL => new NextOpportunity(NextOpportunityType.NEVER),
            FrequencyUnit.SESSION => new NextOpportunity(NextOpportunityType.NEXT_SESSION),
            _ => new NextOpportunity(NextOpportunityType.DATE_TIME, WindowOf(state, option)!.End),
        };

    /// <summary>
    /// Compares impressions, unit and period by value, so an option with a changed limit no longer
    /// finds its old window.
    /// </summary>
    private static FrequencyWindow? WindowOf(FrequencyState state, FrequencyOption option) => state.windows.Find(window => window.frequencyOption == option);

    /// <summary>A time comes before the next session, and that before never.</summary>
    private static DateTime Lateness(NextOpportunity next) => next.Type switch
    {
        NextOpportunityType.NEVER => DateTime.MaxValue,
        NextOpportunityType.NEXT_SESSION => DateTime.MaxValue.AddTicks(-1),
        _ => next.NextTime!.Value,
    };
}
