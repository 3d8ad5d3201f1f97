/*
 * Works out whether a row applies at a given time and when that answer changes next. Both
 * questions walk Occurrences from the start of the row, earliest first, and stop at the first one
 * that ends after the given time.
 */
namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>When a row applies: from its start to its end, or for a while at the start and again after each period.</summary>
public sealed class LiveOpsWindow(LiveOpsRow row, LiveOpsTime liveOpsTime)
{
    /// <summary>
    /// Bounds the walk for short periods: an hourly one is followed for about 170 days from the
    /// start.
    /// </summary>
    private const int MostOccurrences = 4096;

    private readonly DateTime start = TimeUtils.GetDateTimeFromString(row["startDate"]);
    private readonly DateTime end = TimeUtils.GetDateTimeFromString(row["endDate"], TimeUtils.DefaultTime.Max);
    private readonly string? duration = row["duration"];
    private readonly string? recurring = row["recurring"];

    private bool IsWhole => string.IsNullOrWhiteSpace(duration) || duration == "0";

    /// <summary>
    /// An occurrence includes its start but not its end. If none is left, the default pair ends at
    /// the least time, so the row is closed.
    /// </summary>
    public bool IsOpen(DateTime now) =>
        now >= start && now <= end && (IsWhole || Occurrences().FirstOrDefault(one => now < one.End) is var next && next.Start <= now && now < next.End);

    /// <summary>When the answer changes next; the greatest time if never.</summary>
    public DateTime NextChange(DateTime now)
    {
        if (now > end)
            return DateTime.MaxValue;
        if (now < start)
            return start;
        if (IsWhole)
            return end;
        foreach (var one in Occurrences())
            if (now < one.End)
                return now < one.Start ? one.Start : one.End;
        return DateTime.MaxValue;
    }

    private IEnumerable<(DateTime Start, DateTime End)> Occurrences()
    {
        var from = start;
        var length = liveOpsTime.ParseTimeSpan(duration!, from);
        var period = string.IsNullOrWhiteSpace(recurring) ? TimeSpan.Zero : liveOpsTime.ParseTimeSpan(recurring, from);
        var until = from + length;
        for (var i = 0; i < MostOccurrences; i++)
        {
            if (from >= end)
                yield break;
            yield return (from, until);
            if (length == TimeSpan.Zero || period == TimeSpan.Zero)
                yield break;
            from += period;
            until = from + length;
            // The last occurrence is cut at the end of the row. With start 0h, duration 3h, period
            // 10h and end 21h, the walk gives 0–3, 10–13 and 20–21, then stops at 30.
            if (until > end)
            {
                until = end;
                continue;
            }
            // A period that depends on where it begins is measured again from the new start, for
            // the step after this one.
            if (liveOpsTime.TimeSpanNeedsToBeReparsedEachTime(recurring!))
                period = liveOpsTime.ParseTimeSpan(recurring!, from);
            if (liveOpsTime.TimeSpanNeedsToBeReparsedEachTime(duration!))
                length = liveOpsTime.ParseTimeSpan(duration!, from);
        }
        Log.Error("Too much recurring...");
    }
}
