/// <summary>
/// Tracks nothing by itself; it only gives the asset a type.
/// </summary>
[NotBuilt]
public class DailyAnalyticsTrackerDB : DataAsset;
