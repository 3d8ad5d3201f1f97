using System.Globalization;
using Brontal.RemoteConfig;

namespace Brontal.Analytics;

/// <summary>A setting of the collector: where the configuration document has it, and what counts when it hasn't.</summary>
public sealed class AnalyticsSetting
{
    public string Name = "";

    /// <summary>Under which it is kept for the next start.</summary>
    public string Key = "";
    public string Section = "";
    public string Member = "";

    /// <summary>"true", "false" or a number; nothing for a text.</summary>
    public string Otherwise = "";
    public float Least = float.MinValue;
    public float Most = float.MaxValue;

    public object? Usual => Otherwise.Length == 0 ? null : bool.TryParse(Otherwise, out var flag) ? flag : float.Parse(Otherwise, CultureInfo.InvariantCulture);

    /// <summary>Numbers out of their range count as missing.</summary>
    public object? Read(object? told) => Usual switch
    {
        bool => told is true,
        float usual => Convert.ToSingle(told, CultureInfo.InvariantCulture) is var number && number >= Least && number <= Most ? number : usual,
        _ => told as string,
    };
}

public sealed class AnalyticsSettings : DataAsset
{
    public List<AnalyticsSetting> Settings = [];
}

/// <summary>How the collector's side of the game works, as far as it can be changed from outside.</summary>
public sealed class AnalyticsRemoteConfig(IMirandelPlayerPrefs prefs) : IRemoteConfigProcessor
{
    private const string SamplingKey = "ZB.Heartbeat.SamplingId";
    private const int NotDrawn = 100;

    private readonly List<AnalyticsSetting> settings = Resources.Load<AnalyticsSettings>("Brontal/AnalyticsSettings").Settings;
    private readonly Dictionary<string, object?> values = [];

    public bool HeartbeatPulseEnabled => Get<bool>(nameof(HeartbeatPulseEnabled));

    /// <summary>In seconds, as are all times here.</summary>
    public float HeartbeatPulseInterval => Get<float>(nameof(HeartbeatPulseInterval));

    public float HeartbeatBackfillThreshold => Get<float>(nameof(HeartbeatBackfillThreshold));

    public bool PerformanceFPSReportingEnabled => Get<bool>(nameof(PerformanceFPSReportingEnabled));

    public float PerformanceFPSReportingInterval => Get<float>(nameof(PerformanceFPSReportingInterval));

    public int FlushTime => (int)Get<float>(nameof(FlushTime));

    public float RegisterRetryBaseDelay => Get<float>(nameof(RegisterRetryBaseDelay));

    public float RegisterRetryMaxDelay => Get<float>(nameof(RegisterRetryMaxDelay));

    public float SendEventsRetryBaseDelay => Get<float>(nameof(SendEventsRetryBaseDelay));

    public float SendEventsRetryMaxDelay => Get<float>(nameof(SendEventsRetryMaxDelay));

    public int SendEventsRetryMaxRetries => (int)Get<float>(nameof(SendEventsRetryMaxRetries));

    public int MaxStoredBatches => (int)Get<float>(nameof(MaxStoredBatches));

    /// <summary>In percent of all devices.</summary>
    public int WatchdogFeatureFlagPercentage => (int)Get<float>(nameof(WatchdogFeatureFlagPercentage));

    public string? FilteringEventsToTrack => values.GetValueOrDefault(nameof(FilteringEventsToTrack)) as string;

    public void ClearCachedValues()
    {
        foreach (var setting in settings)
            prefs.DeleteKey(setting.Key);
        prefs.DeleteKey(SamplingKey);
    }

    public void LoadCachedValues()
    {
        foreach (var setting in settings)
            values[setting.Name] = setting.Usual switch
            {
                bool usual => prefs.HasKey(setting.Key) ? prefs.GetString(setting.Key) == "true" : usual,
                float usual => prefs.GetFloat(setting.Key, usual),
                _ => prefs.GetString(setting.Key, null),
            };
    }

    public void StoreValues()
    {
        foreach (var setting in settings)
            Store(setting.Key, values.GetValueOrDefault(setting.Name, setting.Usual));
    }

    public void ProcessRemoteConfig(IReadOnlyDictionary<string, object?> document)
    {
        // The only one that goes when nobody speaks of it any more.
        values[nameof(FilteringEventsToTrack)] = null;
        foreach (var setting in settings)
            if (document.TryGet(setting.Section, setting.Member, out var told))
                values[setting.Name] = setting.Read(told);
        if (document.ContainsKey("heartbeat") && SamplingPercentage(document) < DrawHeartbeatSamplingId())
            values[nameof(HeartbeatPulseEnabled)] = false;
    }

    private static int SamplingPercentage(IReadOnlyDictionary<string, object?> document) =>
        document.TryGet("heartbeat", "samplingPercentage", out var told) ? Convert.ToInt32(told, CultureInfo.InvariantCulture) : 0;

    /// <summary>From 1 to 99; each device draws once.</summary>
    private int DrawHeartbeatSamplingId()
    {
        if (prefs.GetInt(SamplingKey, NotDrawn) == NotDrawn)
            prefs.SetInt(SamplingKey, Random.Shared.Next(1, NotDrawn));
        return prefs.GetInt(SamplingKey);
    }

    private T Get<T>(string name) => (T)(values.GetValueOrDefault(name) ?? settings.Find(setting => setting.Name == name)!.Usual!);

    private void Store(string key, object? value)
    {
        if (value is float number)
            prefs.SetFloat(key, number);
        else if (value is null)
            prefs.DeleteKey(key);
        else
            prefs.SetString(key, value is bool flag ? flag ? "true" : "false" : (string)value);
    }
}
