using System.Globalization;

/// <summary>
/// Reads and writes times. Configuration carries dates as texts in US Pacific time, unless their last word names another zone; the game
/// computes in UTC against the server's clock.
/// </summary>
public static partial class TimeUtils
{
    /// <summary>The zone of a time that names none.</summary>
    public enum DefaultTimeZone
    {
        Pacific,
        UTC,
        Local,
    }

    /// <summary>What stands for a time that cannot be read.</summary>
    public enum DefaultTime
    {
        Min,
        Max,
        Now,
    }

    private static readonly PacificTimeZone Pacific = new();
    private static readonly CultureInfo English = CultureInfo.GetCultureInfo("en-US");

    public static TimeZoneInfo CurrentTimeZone => TimeZoneInfo.Local;

    /// <summary>The result is UTC. A text that cannot be read is logged, and gives tick 0 and false.</summary>
    public static bool TryGetDateTimeFromString(string? time, out DateTime dateTime, DefaultTimeZone defaultZone = DefaultTimeZone.Pacific)
    {
        dateTime = default;
        if (string.IsNullOrEmpty(time))
            return false;
        var (prepared, zone) = SplitZone(time, defaultZone);
        if (DateTime.TryParse(prepared, English, DateTimeStyles.AllowWhiteSpaces, out var parsed))
            return TryConvertToUniversalTime(parsed, out dateTime, zone);
        HOKU.Error(nameof(TryGetDateTimeFromString), HOKU.Topic.TIME_UTILS, time, prepared);
        return false;
    }

    public static DateTime GetDateTimeFromString(string? time, DefaultTimeZone defaultZone = DefaultTimeZone.Pacific,
        DefaultTime defaultTime = DefaultTime.Min) =>
        TryGetDateTimeFromString(time, out var dateTime, defaultZone) ? dateTime : ValueOf(defaultTime);

    public static DateTime GetDateTimeFromString(string? time, DefaultTime defaultTime, DefaultTimeZone defaultZone = DefaultTimeZone.Pacific) =>
        GetDateTimeFromString(time, defaultZone, defaultTime);

    /// <summary>The zone given here counts only for a time that carries none.</summary>
    public static bool TryConvertToUniversalTime(DateTime time, out DateTime universalTime, DefaultTimeZone defaultZone = DefaultTimeZone.Pacific)
    {
        try
        {
            universalTime = (time.Kind, defaultZone) switch
            {
                (DateTimeKind.Unspecified, DefaultTimeZone.Pacific) => Pacific.ToUniversalTime(time),
                (DateTimeKind.Unspecified, not DefaultTimeZone.Local) => DateTime.SpecifyKind(time, DateTimeKind.Utc),
                _ => time.ToUniversalTime(),
            };
            return true;
        }
        catch (ArgumentOutOfRangeException)
        {
            universalTime = default;
            return false;
        }
    }

    public static DateTime ConvertToUniversalTime(DateTime time, DefaultTimeZone defaultZone = DefaultTimeZone.Pacific,
        DefaultTime defaultTime = DefaultTime.Min) =>
        TryConvertToUniversalTime(time, out var universalTime, defaultZone) ? universalTime : ValueOf(defaultTime);

    public static DateTime ConvertToUniversalTime(DateTime time, DefaultTime defaultTime, DefaultTimeZone defaultZone = DefaultTimeZone.Pacific) =>
        ConvertToUniversalTime(time, defaultZone, defaultTime);

    public static DateTime ConvertToPacificTime(DateTime time, DefaultTimeZone defaultZone = DefaultTimeZone.UTC,
        DefaultTime defaultTime = DefaultTime.Min) => Pacific.ToLocalTime(ConvertToUniversalTime(time, defaultZone, defaultTime));

    /// <summary>-1, 0 or 1.</summary>
    public static int CompareTimes(DateTime a, DateTime b)
    {
        AlignKinds(ref a, ref b);
        return a.CompareTo(b);
    }

    public static TimeSpan SubtractTimes(DateTime a, DateTime b)
    {
        AlignKinds(ref a, ref b);
        return a - b;
    }

    private static void AlignKinds(ref DateTime a, ref DateTime b)
    {
        if (a.Kind != b.Kind)
            (a, b) = (a.ToUniversalTime(), b.ToUniversalTime());
    }

    private static DateTime ValueOf(DefaultTime defaultTime) => defaultTime switch
    {
        DefaultTime.Max => DateTime.MaxValue,
        DefaultTime.Now => CurrentTime.Now(),
        _ => DateTime.MinValue,
    };

    /// <summary>The last word may name the zone: local, Pacific (but not "PM") or UTC. The date alone says whether it is summer time.</summary>
    private static (string Time, DefaultTimeZone Zone) SplitZone(string time, DefaultTimeZone defaultZone)
    {
        var space = time.LastIndexOf(' ');
        if (space < 0 || space == time.Length - 1)
            return (time, defaultZone);
        var word = time[(space + 1)..].ToUpperInvariant();
        return word[0] switch
        {
            'L' => (time[..space], DefaultTimeZone.Local),
            'P' when word.Length == 1 || word[1] != 'M' => (time[..space], DefaultTimeZone.Pacific),
            'U' => (time[..(space + 1)] + "Z", defaultZone),
            _ => (time, defaultZone),
        };
    }
}
