/// <summary>
/// Declares no aggregation rules and is listed as not built.
/// </summary>
[NotBuilt]
public class SegmentAggregationDB : DataAsset;
