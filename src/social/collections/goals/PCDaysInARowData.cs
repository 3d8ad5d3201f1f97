using System.Globalization;

/// <summary>Counts days in a row on which the player has begun a game.</summary>
public class PCDaysInARowData : CollectionGoalBaseData
{
    public override Type GetSyncDataType() => typeof(PCDaysInARowSyncData);
}

public class PCDaysInARowSyncData : CollectionGoalSyncData
{
    /// <summary>The midnight with which the last counted day began, by the player's own clock.</summary>
    public SyncPrimitiveData<string> lastProgressAdd = new();

    /// <summary>The row that the clock has broken last, and the day on which it had come so far. It goes on if that clock was wrong.</summary>
    public SyncPrimitiveData<int> brokenRow = new();
    public SyncPrimitiveData<string> brokenDay = new();

    public static void ReportProgress(PCGoalTaskType taskType)
    {
        foreach (var goal in CollectionDataDB.GetGoalsOfType<PCDaysInARowData>())
            (CollectionSyncNamespace.Inst.GetOrCreateSyncData(goal.id, true) as PCDaysInARowSyncData)?.CountDay();
    }

    public override Type GetStaticDataType() => typeof(PCDaysInARowData);

    public override void Initialize(CollectionGoalBaseData goalData)
    {
        base.Initialize(goalData);
        lastProgressAdd.Data = Write(DateTime.MinValue);
    }

    private static string Write(DateTime day) => day.ToString(CultureInfo.GetCultureInfo("en-US"));

    private static double DaysSince(string? day, DateTime now) => (DateTime.SpecifyKind(now, DateTimeKind.Unspecified)
        - DateTime.SpecifyKind(TimeUtils.GetDateTimeFromString(day ?? "", TimeUtils.DefaultTimeZone.UTC, TimeUtils.DefaultTime.Min), DateTimeKind.Unspecified)).TotalDays;

    private void CountDay()
    {
        var now = CurrentTime.Now().ToLocalTime();
        if (isComplete.Enabled)
            return;
        if (DaysSince(lastProgressAdd.Data, now) is < 0 or > 2)
            Leap(now);
        if (DaysSince(lastProgressAdd.Data, now) <= 1)
            return;
        AddProgress(1, false);
        lastProgressAdd.Data = Write(now.Date);
        CollectionSyncNamespace.Inst.Flush(null);
    }

    /// <summary>He was away, or one of two clocks is wrong.</summary>
    private void Leap(DateTime now)
    {
        var (row, day) = (Current, lastProgressAdd.Data);
        if (DaysSince(brokenDay.Data, now) is >= 0 and <= 2)
        {
            current.ChangeTo(brokenRow.Data);
            (lastProgressAdd.Data, row, day) = (brokenDay.Data, 0, "");
        }
        else if (DaysSince(day, now) < 0)
            // What seems to lie ahead was counted today.
            lastProgressAdd.Data = Write(now.Date);
        else
            current.ChangeTo(0);
        (brokenRow.Data, brokenDay.Data) = (row, day);
        CollectionSyncNamespace.Inst.Flush(null);
    }
}
