using System.Globalization;

namespace Server;

/// <summary>A week of the calendar, from Monday on. Four of them, A to D, repeat. Times are those of the Pacific coast.</summary>
public readonly record struct Week(DateTime Monday)
{
    private static readonly DateTime FirstA = new(2024, 1, 1);

    /// <summary>By fixed rules, whatever time zones the machine knows.</summary>
    private static readonly TimeZoneInfo Pacific = TimeZoneInfo.CreateCustomTimeZone("Pacific", TimeSpan.FromHours(-8), null, null, null,
    [
        TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(DateTime.MinValue.Date, DateTime.MaxValue.Date, TimeSpan.FromHours(1),
            TimeZoneInfo.TransitionTime.CreateFloatingDateRule(new DateTime(1, 1, 1, 2, 0, 0), 3, 2, DayOfWeek.Sunday),
            TimeZoneInfo.TransitionTime.CreateFloatingDateRule(new DateTime(1, 1, 1, 2, 0, 0), 11, 1, DayOfWeek.Sunday)),
    ]);

    /// <summary>Which of the four it is: 'A' to 'D'.</summary>
    public char Letter => (char)('A' + (Count % 4 + 4) % 4);

    /// <summary>Weeks since the first.</summary>
    public int Count => (Monday - FirstA).Days / 7;

    /// <summary>How often the four have begun; 1 for the first time.</summary>
    public int Round => (int)Math.Floor((Monday - FirstA).Days / 28.0) + 1;

    public static Week Of(DateTimeOffset time)
    {
        var day = ToPacific(time).Date;
        return new Week(day.AddDays(-((int)day.DayOfWeek + 6) % 7));
    }

    /// <summary>What takes turns every four weeks, also where a clock shows a year before the first.</summary>
    public T Turn<T>(T[] among) => among[(Round % among.Length + among.Length) % among.Length];

    public Week After(int weeks) => new(Monday.AddDays(7 * weeks));

    /// <summary>A moment of this week or of a later one, such as At(DayOfWeek.Sunday, 24): hours may lead into the next day.</summary>
    public DateTimeOffset At(DayOfWeek day, double hour = 0, int weeks = 0) =>
        InPacific(Monday.AddDays(((int)day + 6) % 7 + 7 * weeks).AddHours(hour));

    /// <summary>As the game reads it in configuration.</summary>
    public static string Text(DateTimeOffset time) =>
        ToPacific(time).ToString("yyyy-MM-dd HH:mm:ss 'P'", CultureInfo.InvariantCulture);

    internal static string Day(DateTimeOffset time) => ToPacific(time).ToString("yyMMdd", CultureInfo.InvariantCulture);

    internal static DateTimeOffset ToPacific(DateTimeOffset time) => TimeZoneInfo.ConvertTime(time, Pacific);

    internal static DateTimeOffset InPacific(DateTime time) => new(time, Pacific.GetUtcOffset(time));
}
