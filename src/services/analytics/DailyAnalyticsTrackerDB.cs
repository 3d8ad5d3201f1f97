/// <summary>Which events the game counts by day.</summary>
[NotBuilt]
public partial class DailyAnalyticsTrackerDB : DataAsset
{
    public int maxDaysToTrack;

    public static DailyAnalyticsTrackerDB Inst => LorvaneGlobals.Inst?.dailyAnalyticsTrackerDB ?? new();
}
