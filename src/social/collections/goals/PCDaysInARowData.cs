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

    private void CountDay()
    {
        var last = TimeUtils.GetDateTimeFromString(lastProgressAdd.Data ?? "", TimeUtils.DefaultTimeZone.UTC, TimeUtils.DefaultTime.Min);
        var now = CurrentTime.Now().ToLocalTime();
        var days = (DateTime.SpecifyKind(now, DateTimeKind.Unspecified) - DateTime.SpecifyKind(last, DateTimeKind.Unspecified)).TotalDays;
        if (days < 0)
        {
            // A clock that was ahead has counted a day that is still to come.
            lastProgressAdd.Data = Write(now.Date);
            CollectionSyncNamespace.Inst.Flush(null);
        }
        if (days <= 1)
            return;
        AddProgress(days > 2 ? 1 - Current : 1, true);
        lastProgressAdd.Data = Write(now.Date);
        CollectionSyncNamespace.Inst.Flush(null);
    }
}
