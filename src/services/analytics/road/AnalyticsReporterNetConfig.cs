using Halcyra.Analytics;
using Vexo.Utils;

/// <summary>How many events go out at a time, and how long to rest in between.</summary>
public sealed class AnalyticsReporterNetConfig : BaseNetConfig, AnalyticsReporterController.IConfiguration
{
    public const string CONFIGKEY = "analyticsReporterConfig";

    private const string KEY_MaxItemsToProcessInOneBatch = "maxItemsToProcessInOneBatch";
    private const string KEY_SleepTimeWhenThereAreNoPendingEventsToProcessInMilliseconds =
        "sleepTimeWhenThereAreNoPendingEventsToProcessInMilliseconds";
    private const string KEY_SleepTimeWhenThereArePendingEventsToProcessInMilliseconds =
        "sleepTimeWhenThereArePendingEventsToProcessInMilliseconds";
    private const int DEFAULT_MaxItemsToProcessInOneBatch = 100;
    private const int DefaultRest = 30000;
    private const int DefaultRestBetweenBatches = 10000;

    private BaseConfiguration _config = new([]);

    public int MaxItemsToProcessInOneBatch => _config.GetConfigurationValue(KEY_MaxItemsToProcessInOneBatch, DEFAULT_MaxItemsToProcessInOneBatch);

    public int SleepTimeWhenThereAreNoPendingEventsToProcessInMilliseconds =>
        _config.GetConfigurationValue(KEY_SleepTimeWhenThereAreNoPendingEventsToProcessInMilliseconds, DefaultRest);

    public int SleepTimeWhenThereArePendingEventsToProcessInMilliseconds =>
        _config.GetConfigurationValue(KEY_SleepTimeWhenThereArePendingEventsToProcessInMilliseconds, DefaultRestBetweenBatches);

    /// <summary>A section replaces the one before; what it leaves out has its default.</summary>
    public override ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data)
    {
        _config = new(TryGetSubConfig(data, CONFIGKEY, out var section) && section != null ? section : new Dictionary<string, object?>());
        return ConfigureResult.ConfigurationModified;
    }
}
