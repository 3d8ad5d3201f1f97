namespace Brontal.FrequencyCapping;

public enum FrequencyUnit
{
    /// <summary>Since it was shown first.</summary>
    TOTAL = 0,

    /// <summary>Since the state was made.</summary>
    SESSION = 1,
    SECOND = 2,
    MINUTE = 3,
    HOUR = 4,
    DAY = 5,
    WEEK = 6,
    MONTH = 7,
}

public enum FrequencyOperator
{
    AND = 0,
    OR = 1,
}

/// <summary>So many impressions in so many units of time.</summary>
public record struct FrequencyOption
{
    public int Impressions;
    public FrequencyUnit Unit;
    public int Period;

    public FrequencyOption(int impressions, FrequencyUnit unit, int period = 1) => (Impressions, Unit, Period) = (impressions, unit, period);

    public readonly bool IsWindowed => Unit > FrequencyUnit.SESSION;
}

/// <summary>How often something may be shown, and how often it has been.</summary>
public sealed class Frequency(IReadOnlyList<FrequencyOption> options, FrequencyOperator combination = FrequencyOperator.AND)
{
    public IReadOnlyList<FrequencyOption> FrequencyOptions => options;

    public FrequencyOperator Operator => combination;

    public FrequencyState Stats { get; set; } = new(options);
}

/// <summary>Counted impressions. Written as a record, it begins a new session when it is read again.</summary>
public sealed class FrequencyState
{
    public int totalImpressions;
    public List<FrequencyWindow> windows = [];

    public FrequencyState()
    {
    }

    public FrequencyState(IEnumerable<FrequencyOption> options) =>
        windows = [.. options.Where(static option => option.IsWindowed).Select(static option => new FrequencyWindow { frequencyOption = option })];

    public int SessionImpressions { get; set; }

    /// <summary>Takes over what was counted for the same options.</summary>
    public void MergeState(FrequencyState stored)
    {
        foreach (var window in stored.windows)
            if (windows.FindIndex(known => known.frequencyOption == window.frequencyOption) is >= 0 and var place)
                windows[place] = window;
        (totalImpressions, SessionImpressions) = (stored.totalImpressions, stored.SessionImpressions);
    }
}

/// <summary>A stretch of time that begins with an impression. Both ends are Unix seconds, and 0 before the first one.</summary>
public sealed class FrequencyWindow
{
    public long startJson;
    public long endJson;
    public int totalImpressions;
    public FrequencyOption frequencyOption;

    public DateTime? End => endJson == 0 ? null : DateTime.UnixEpoch.AddSeconds(endJson);

    /// <summary>Begins anew when its time is over.</summary>
    public void RollOver(DateTime now)
    {
        if (End is { } end && now <= end)
            return;
        startJson = ToSeconds(now);
        endJson = ToSeconds(CalculateEnd(frequencyOption.Unit, now, frequencyOption.Period));
        totalImpressions = 0;
    }

    public static DateTime CalculateEnd(FrequencyUnit unit, DateTime start, int period) => unit switch
    {
        FrequencyUnit.SECOND => start.AddSeconds(period),
        FrequencyUnit.MINUTE => start.AddMinutes(period),
        FrequencyUnit.HOUR => start.AddHours(period),
        FrequencyUnit.DAY => start.AddDays(period),
        FrequencyUnit.WEEK => start.AddDays(7 * period),
        FrequencyUnit.MONTH => start.AddMonths(period),
        _ => throw new ArgumentException($"Not supported FrequencyUnit: {unit}"),
    };

    private static long ToSeconds(DateTime time) => (long)Math.Round((time - DateTime.UnixEpoch).TotalSeconds);
}
