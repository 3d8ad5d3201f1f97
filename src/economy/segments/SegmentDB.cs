/// <summary>To which groups the player belongs.</summary>
public interface ISegmentDB
{
    string? GetSegmentValueByType(string? segmentType);
}

public sealed class SegementDbWrapper : ISegmentDB
{
    public string? GetSegmentValueByType(string? segmentType) => SegmentDB.Inst is { } segments ? segments.GetSegmentValueByType(segmentType) : "";
}

/// <summary>Sorts the player into one group of each type, by what he did on the last days.</summary>
public class SegmentDB : DataAsset
{
    private const string ReportAction = "lifecycle_segment";
    private const float ReportInterval = 3600;

    public Segment[] segments = [];

    private readonly Dictionary<string, SegmentValueCache> segmentValueCache = [];

    public static SegmentDB? Inst => LorvaneGlobals.Inst?.segmentDB;

    public static bool liveOpsSet { get; set; }

    public static bool evaluateAllSegmentTypesOnStartup { get; set; }

    /// <summary>The first that applies, by priority. Null where none does.</summary>
    public string? GetSegmentValueByType(string? segmentType)
    {
        if (string.IsNullOrEmpty(segmentType))
            return null;
        segments = [.. segments.Order()];
        foreach (var segment in segments.Where(one => segmentType.Equals(one.segmentType, StringComparison.OrdinalIgnoreCase)))
            if (GetSegmentValue(segment) is { Length: > 0 } value)
            {
                UpdateSegment(segmentType, value);
                return value;
            }
        return null;
    }

    public void EvaluateAllSegmentTypes()
    {
        foreach (var type in segments.Select(static segment => segment.segmentType).Distinct().ToArray())
            GetSegmentValueByType(type);
    }

    public string? GetSegmentValue(Segment segment)
    {
        if (SegmentCondion.Find(segment.segmentAggregationId) is { } condition)
            return condition.IsConditionMet([]) ? segment.segmentValue : null;
        HOKU.Warn("cannot find segment cfg: " + segment.segmentAggregationId);
        return null;
    }

    private void UpdateSegment(string type, string value)
    {
        var oldValue = FlagInventory.Inst.GetCachedSegmentValueByType(type) ?? "";
        if (value != oldValue)
            FlagInventory.Inst.StoreSegmentValue(type, value);
        if (segmentValueCache.TryGetValue(type, out var last) && (last.value, last.oldValue) == (value, oldValue) && Clock.Time - last.lastReportedTime < ReportInterval)
            return;
        segmentValueCache[type] = new(value, oldValue, Clock.Time);
        UIAnalyticHelper.SendLegacyUIEvent(ReportAction, "segment_evaluated", type, value, oldValue);
    }

    /// <summary>What was reported last, and when.</summary>
    private sealed record SegmentValueCache(string value, string oldValue, double lastReportedTime);
}

/// <summary>A group, and who is in it.</summary>
[Serializable]
public class Segment : IComparable<Segment>, ICloneable
{
    public string segmentType = "";

    /// <summary>The lowest is tried first.</summary>
    public int priority;
    public string segmentValue = "";

    /// <summary>Of an aggregation or of a single condition.</summary>
    public string segmentAggregationId = "";

    public int CompareTo(Segment? other) => priority.CompareTo(other?.priority);

    public object Clone() => MemberwiseClone();
}
