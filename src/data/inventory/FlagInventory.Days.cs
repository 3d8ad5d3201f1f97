using System.Globalization;

public sealed partial class FlagInventory
{
    private const string DayFormat = "M-d-yyyy";

    private static DateTime LocalNow => CurrentTime.Now().ToLocalTime();

    /// <summary>As in 3-7-2024: month, day and year without leading zeros.</summary>
    public static string GetDayStr(DateTime date) => date.ToString(DayFormat, CultureInfo.InvariantCulture);

    /// <summary>Counts events of today. Several keys are separated by commas.</summary>
    public void RecordDailyAnalytics(string keys, bool flush, int delta, bool allowNegative)
    {
        var day = Find<SyncDictData>(flags, GetDayStr(LocalNow));
        foreach (var key in keys.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            var counter = Find<SyncIntData>(day, key);
            if (allowNegative)
                counter.min = int.MinValue;
            if (counter.Data == 0)
                RecordFirstDayValue(key);
            counter.ApplyDelta(delta);
        }
        if (flush)
            Flush(null);
        else
            QueueFlush();
    }

    /// <summary>The first day stays, unless a wrong clock has put it into the future.</summary>
    public void RecordFirstDayValue(string key)
    {
        if (GetNumDaysSinceFirst(key) < 0)
            firstDay[key] = new SyncPrimitiveData<string>(GetDayStr(LocalNow));
    }

    public string? GetFirstDayValue(string key) => (firstDay[key] as SyncPrimitiveData<string>)?.Data;

    /// <summary>The smallest number if there was no such day.</summary>
    public int GetNumDaysSinceFirst(string key) =>
        DateTime.TryParseExact(GetFirstDayValue(key), DayFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var first)
            ? (int)(LocalNow - first).TotalDays
            : int.MinValue;

    /// <summary>The counters of the days on which the event was counted, both ends included.</summary>
    public List<SyncDictData> GetDateObjs(string key, int daysAgoStart, int daysAgoEnd)
    {
        var found = new List<SyncDictData>();
        for (var daysAgo = daysAgoStart; daysAgo <= daysAgoEnd; daysAgo++)
            if (FindDay(key, daysAgo) is { } day)
                found.Add(day);
        return found;
    }

    public int GetNumDaysWithEvent(string key, int daysAgoStart, int daysAgoEnd) => GetDateObjs(key, daysAgoStart, daysAgoEnd).Count;

    public int GetTotalNumEvents(string key, int daysAgoStart, int daysAgoEnd) =>
        (int)Math.Clamp(GetDateObjs(key, daysAgoStart, daysAgoEnd).Sum(day => (long)((day[key] as SyncIntData)?.Data ?? 0)), int.MinValue, int.MaxValue);

    /// <summary>How many days ago it was; the smallest number if it never was in the days that are searched.</summary>
    public int GetMostRecentDayWithEvent(string key)
    {
        for (var daysAgo = 0; daysAgo <= (DailyAnalyticsTrackerDB.Inst?.maxDaysToTrack ?? DailyAnalyticsTrackerDB.DaysToTrack); daysAgo++)
            if (FindDay(key, daysAgo) != null)
                return daysAgo;
        return int.MinValue;
    }

    private SyncDictData? FindDay(string key, int daysAgo) =>
        flags[GetDayStr(LocalNow.AddDays(-daysAgo))] is SyncDictData day && day.Contains(key) ? day : null;
}
