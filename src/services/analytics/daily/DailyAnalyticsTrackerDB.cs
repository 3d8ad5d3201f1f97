public interface IDailyAnalyticsTrackerDB
{
    DailyAnalyticsCfg? GetDailyAnalyticsCfg(string eventName, string? action, string? value_varchar2, string? value_varchar3, string? value_varchar4,
        string? value_varchar5);
}

/// <summary>Events that are counted by day, and the counters that they raise. An empty condition fits every event.</summary>
public class DailyAnalyticsCfg
{
    public string eventName = "";
    public string action = "";
    public string value_varchar2 = "";
    public string value_varchar3 = "";
    public string value_varchar4 = "";
    public string value_varchar5 = "";

    /// <summary>The count reaches the server at once, so that no quick restart undoes it.</summary>
    public bool flushImmediate;

    /// <summary>Separated by commas.</summary>
    public string keys = "";
}

/// <summary>Which events the game counts by day. The first rule that fits is the one that counts.</summary>
public partial class DailyAnalyticsTrackerDB : DataAsset, IDailyAnalyticsTrackerDB
{
    internal const int DaysToTrack = 60;

    public DailyAnalyticsCfg?[] analyticsCfgs = [];

    /// <summary>So far back look the conditions that ask for days.</summary>
    public int maxDaysToTrack = DaysToTrack;

    public static DailyAnalyticsTrackerDB? Inst => LorvaneGlobals.Inst?.dailyAnalyticsTrackerDB;

    public DailyAnalyticsCfg? GetDailyAnalyticsCfg(string eventName, string? action, string? value_varchar2, string? value_varchar3,
        string? value_varchar4, string? value_varchar5) => Array.Find(analyticsCfgs, rule => rule != null
            && Fits(rule.eventName, eventName) && Fits(rule.action, action)
            && Fits(rule.value_varchar2, value_varchar2) && Fits(rule.value_varchar3, value_varchar3)
            && Fits(rule.value_varchar4, value_varchar4) && Fits(rule.value_varchar5, value_varchar5));

    private static bool Fits(string condition, string? value) => condition.Length == 0 || condition == value;
}
