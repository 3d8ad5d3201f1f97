/// <summary>Which events the game counts by day.</summary>
[NotBuilt]
public partial class DailyAnalyticsTrackerDB : DataAsset
{
    /// <summary>So far back look the conditions that ask for days.</summary>
    public int maxDaysToTrack = 60;

    public static DailyAnalyticsTrackerDB Inst => LorvaneGlobals.Inst?.dailyAnalyticsTrackerDB ?? new();
}
