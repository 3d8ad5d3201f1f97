using System.Text.Json;
using Halcyra.JointMarketing;
using Halcyra.Utils.Json;

namespace Halcyra.SkAdNetwork;

public sealed class SKAdNetworkConfig
{
    public bool enabled;
    public int minHoursBetweenInactivityUpdates;
    public bool renewEarlyOnNewDay;
    public bool limitDailyUpdates;
    public int hourOfNewDayStart;
    public int maxHoursSinceInstallToUpdate;
    public int nativeTimerDurationHours;
    public List<double> revenueBucketDollarValues = [];
    public bool includeAdRevenue;
    public double iapRevenueMultiplier;
    public bool renewActivityBitsOnNewRevenueBucket;
    public int reduceRenewedHours;
}

/// <summary>
/// Keeps the value that an ad network is told of this installation. Each change gives the network's timer a new start; once that has run out, or
/// the installation is too old, or the player has paid the highest amount, nothing more is told. No such network listens on a desktop.
/// </summary>
public sealed class SKAdNetworkService
{
    private const string Key = "com.vexogames.halcyra.skadnetwork";
    private const string Group = "skadnetwork";

    private readonly SKAdNetworkConfig config;
    private readonly JointMarketingAnalytics analytics;
    private readonly TimeProvider time;
    private readonly SkAdNetworkConversionValueLogic values;
    private readonly SKAdNetworkData data;

    public SKAdNetworkService(SKAdNetworkConfig config, JointMarketingAnalytics analytics, TimeProvider time)
    {
        (this.config, this.analytics, this.time) = (config, analytics, time);
        values = new SkAdNetworkConversionValueLogic(config.revenueBucketDollarValues, config.renewActivityBitsOnNewRevenueBucket);
        data = Load();
        if (data.isRegistered)
            return;
        data.installTimestamp = Now.Ticks;
        data.isRegistered = true;
        StartTimer();
        analytics.Send(Group, "register");
        Save();
    }

    private DateTime Now => time.GetUtcNow().UtcDateTime;

    private int HoursSinceInstall => HoursSince(data.installTimestamp);

    private int HoursSinceTimerStart => HoursSince(data.timerStartTimestamp);

    private bool IsPastInstallLimit => HoursSinceInstall >= config.maxHoursSinceInstallToUpdate;

    private bool IsNewDay => DayOf(Now.Ticks) != DayOf(data.timerStartTimestamp);

    public void OnConfirmedPurchase(double dollars) => AddRevenue(dollars * config.iapRevenueMultiplier);

    public void OnConfirmedAdRevenue(double dollars)
    {
        if (config.includeAdRevenue)
            AddRevenue(dollars);
    }

    /// <summary>The player is still there.</summary>
    public void Update()
    {
        if (data.updatesStopped || TryStopUpdatesIfPastTime())
            return;
        var pause = config.minHoursBetweenInactivityUpdates - (data.renewedTimesRemaining > 0 ? config.reduceRenewedHours : 0);
        if (HoursSinceTimerStart < pause && !(config.renewEarlyOnNewDay && IsNewDay))
            return;
        var value = data.lastReportedConversionValue;
        if (config.limitDailyUpdates && !IsNewDay && data.numDailyTimerStartsOnLastTimerStart > 1 || !values.TryIncrementTimerBits(ref value))
            return;
        data.renewedTimesRemaining = Math.Max(0, data.renewedTimesRemaining - 1);
        Report(value, "extend_timer");
        Save();
    }

    private static SKAdNetworkData Load()
    {
        try
        {
            return Preferences.GetString(Key) is { Length: > 0 } stored ? JsonText.Read<SKAdNetworkData>(stored)! : new SKAdNetworkData();
        }
        catch (JsonException exception)
        {
            Log.Exception(exception);
            return new SKAdNetworkData();
        }
    }

    private void AddRevenue(double dollars)
    {
        if (dollars <= 0 || TryStopUpdatesIfPastTime() && IsPastInstallLimit)
            return;
        data.revenueDollarsThisInstall += dollars;
        var value = data.lastReportedConversionValue;
        if (values.TryIncrementRevenueBucket(ref value, ref data.renewedTimesRemaining, data.revenueDollarsThisInstall))
            ReportBucket(value);
        Save();
    }

    private void ReportBucket(int value)
    {
        if (data.updatesStopped)
        {
            analytics.Send(Group, "timer_already_expired", values.BucketOf(data.lastReportedConversionValue), values.BucketOf(value), HoursSinceInstall,
                HoursSinceTimerStart);
            return;
        }
        Report(value, "increment_bucket");
        if (values.BucketOf(value) == values.HighestBucket)
            StopUpdates("reached_last_rev_bucket");
    }

    private void Report(int value, string reason)
    {
        data.lastReportedConversionValue = value;
        StartTimer();
        analytics.Send(Group, "update_conversion_value", reason, value, values.BucketOf(value), values.ActivityOf(value));
    }

    private bool TryStopUpdatesIfPastTime()
    {
        var timerOver = HoursSinceTimerStart - config.nativeTimerDurationHours;
        var installOver = HoursSinceInstall - config.maxHoursSinceInstallToUpdate;
        if (timerOver < 0 && installOver < 0)
            return false;
        StopUpdates(timerOver < installOver ? "reached_max_hrs_since_install" : "past_24_hrs_since_last_update");
        return true;
    }

    private void StopUpdates(string reason)
    {
        if (data.updatesStopped)
            return;
        data.updatesStopped = true;
        analytics.Send(Group, "updates_stopped", reason, data.lastReportedConversionValue, values.BucketOf(data.lastReportedConversionValue),
            HoursSinceInstall, HoursSinceTimerStart);
    }

    private void StartTimer()
    {
        data.numDailyTimerStartsOnLastTimerStart = IsNewDay ? 1 : data.numDailyTimerStartsOnLastTimerStart + 1;
        data.timerStartTimestamp = Now.Ticks;
    }

    private int HoursSince(long ticks) => (int)TimeSpan.FromTicks(Now.Ticks - ticks).TotalHours;

    /// <summary>The player's day, which may begin later than the calendar's.</summary>
    private int DayOf(long ticks) => ticks == 0 ? 0
        : TimeZoneInfo.ConvertTimeFromUtc(new DateTime(ticks, DateTimeKind.Utc), time.LocalTimeZone).AddHours(-config.hourOfNewDayStart).DayOfYear;

    private void Save() => Preferences.SetString(Key, JsonText.Write(data));

    private sealed class SKAdNetworkData
    {
        public bool isRegistered;
        public bool updatesStopped;
        public double revenueDollarsThisInstall;
        public int lastReportedConversionValue;
        public int renewedTimesRemaining;
        public long installTimestamp;
        public long timerStartTimestamp;
        public int numDailyTimerStartsOnLastTimerStart;
    }
}
