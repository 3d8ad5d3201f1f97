/// <summary>What a player must have done.</summary>
[Serializable]
public abstract class SegmentCondion
{
    public string id = "";

    /// <summary>An aggregation comes before a single condition of the same name.</summary>
    public static SegmentCondion? Find(string id) =>
        (SegmentCondion?)SegmentAggregationDB.Inst?.GetSegmentAggregationById(id) ?? SegmentConditionCfgDB.Inst?.GetSegmentConditionCfgById(id);

    /// <param name="allConditionIds">The aggregations on the way here, by which circles are found.</param>
    public abstract bool IsConditionMet(List<string> allConditionIds);
}

/// <summary>Two conditions in one.</summary>
[Serializable]
public class SegmentAggregation : SegmentCondion
{
    public SegmentAggregationDB.SegmentConditionOperator operation;
    public string conditionIdA = "";
    public string conditionIdB = "";

    public override bool IsConditionMet(List<string> allConditionIds)
    {
        if (allConditionIds.Contains(id))
        {
            HOKU.Error("Abort! Detected infitite reference with Segment condition ID: {info1}", HOKU.Topic.MISC, id);
            return false;
        }
        allConditionIds.Add(id);
        return (Find(conditionIdA), Find(conditionIdB)) switch
        {
            ({ } a, { } b) => operation switch
            {
                SegmentAggregationDB.SegmentConditionOperator.AND => a.IsConditionMet(allConditionIds) && b.IsConditionMet(allConditionIds),
                SegmentAggregationDB.SegmentConditionOperator.OR => a.IsConditionMet(allConditionIds) || b.IsConditionMet(allConditionIds),
                _ => false,
            },
            var (a, b) => (a ?? b)?.IsConditionMet(allConditionIds) ?? false,
        };
    }
}

public class SegmentAggregationDB : DataAsset
{
    public SegmentAggregation[] segmentAggregation = [];

    public enum SegmentConditionOperator
    {
        NONE = 0,
        AND = 1,
        OR = 2,
    }

    public static SegmentAggregationDB? Inst => LorvaneGlobals.Inst?.segmentAggregationDB;

    public SegmentAggregation? GetSegmentAggregationById(string id) => Array.Find(segmentAggregation, one => one.id == id);
}

/// <summary>How often something happened on the days that are counted. Today is day 0, and -1 sets no bound.</summary>
[Serializable]
public class SegmentConditionCfg : SegmentCondion
{
    private const int NoBound = -1;

    public string eventName = "";
    public int daysStart;

    /// <summary>Below 0 as far back as days are kept.</summary>
    public int daysEnd;
    public int minRecentDays;
    public int maxRecentDays;
    public int minNumOfDays;
    public int maxNumOfDays;
    public int minNumOfEvents;
    public int maxNumOfEvents;
    public int minDaysSinceFirst;
    public int maxDaysSinceFirst;

    public override bool IsConditionMet(List<string> allConditionIds)
    {
        if (daysEnd < 0)
            daysEnd = DailyAnalyticsTrackerDB.Inst?.maxDaysToTrack ?? DailyAnalyticsTrackerDB.DaysToTrack;
        var days = FlagInventory.Inst;
        return daysEnd >= daysStart
            && IsWithin(days.GetNumDaysWithEvent(eventName, daysStart, daysEnd), minNumOfDays, maxNumOfDays)
            && IsWithin(days.GetMostRecentDayWithEvent(eventName), Least(minRecentDays), maxRecentDays)
            && IsWithin(days.GetTotalNumEvents(eventName, daysStart, daysEnd), minNumOfEvents, maxNumOfEvents)
            && IsWithin(days.GetNumDaysSinceFirst(eventName), Least(minDaysSinceFirst), maxDaysSinceFirst);
    }

    /// <summary>What never happened lies at the smallest number.</summary>
    private static int Least(int bound) => bound == NoBound ? int.MinValue : bound;

    private static bool IsWithin(int value, int least, int most) => value >= least && (most == NoBound || value <= most);
}

public class SegmentConditionCfgDB : DataAsset
{
    public SegmentConditionCfg[] segmentConditions = [];

    public static SegmentConditionCfgDB? Inst => LorvaneGlobals.Inst?.segmentConditionCfgDB;

    public SegmentConditionCfg? GetSegmentConditionCfgById(string id) => Array.Find(segmentConditions, one => one.id == id);
}
