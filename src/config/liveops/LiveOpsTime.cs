using System.Globalization;
using System.Text.RegularExpressions;

namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>Reads lengths of time such as "1w2d", "3h30m" or "1mo". Only the first number with each unit counts.</summary>
public sealed partial class LiveOpsTime
{
    /// <summary>Months and years are as long as the calendar makes them from the start on.</summary>
    public TimeSpan ParseTimeSpan(string input, DateTime start)
    {
        var days = checked(Read(Days(), input) + 7 * Read(Weeks(), input)
            + (start.AddMonths(Read(Months(), input)) - start).Days + (start.AddYears(Read(Years(), input)) - start).Days);
        return new TimeSpan(days, Read(Hours(), input), Read(Minutes(), input), Read(Seconds(), input));
    }

    /// <summary>Whether the length depends on the start.</summary>
    public bool TimeSpanNeedsToBeReparsedEachTime(string input) => Months().IsMatch(input) || Years().IsMatch(input);

    private static int Read(Regex unit, string input) =>
        unit.Match(input) is { Success: true } match ? int.Parse(match.Groups[1].ValueSpan, CultureInfo.InvariantCulture) : 0;

    [GeneratedRegex(@"(\d+)s", RegexOptions.IgnoreCase)]
    private static partial Regex Seconds();

    [GeneratedRegex(@"(\d+)m([^o]+|$)", RegexOptions.IgnoreCase)]
    private static partial Regex Minutes();

    [GeneratedRegex(@"(\d+)h", RegexOptions.IgnoreCase)]
    private static partial Regex Hours();

    [GeneratedRegex(@"(\d+)d", RegexOptions.IgnoreCase)]
    private static partial Regex Days();

    [GeneratedRegex(@"(\d+)w", RegexOptions.IgnoreCase)]
    private static partial Regex Weeks();

    [GeneratedRegex(@"(\d+)mo", RegexOptions.IgnoreCase)]
    private static partial Regex Months();

    [GeneratedRegex(@"(\d+)y", RegexOptions.IgnoreCase)]
    private static partial Regex Years();
}
