/*
 * Answers for the application's settings with fixed values, so that code written against the
 * interface runs without a fetched section.
 */
namespace Jorn.V1_1.Networking;

/// <summary>The application's settings while nobody fetches them: all at their defaults, and nothing to wait for.</summary>
internal sealed class AbsentApplicationConfig : IVexoApplicationConfigNetConfig
{
    /// <summary>
    /// Nothing in this class raises it, so a handler added here is not called.
    /// </summary>
    public event Action<object>? OnConfigurationUpdated;

    public NetConfigState NetworkState => NetConfigState.Finalized;

    /// <summary>
    /// Together with Finalized, this looks like an applied answer of the backend to code that
    /// checks the state.
    /// </summary>
    public ConfiguredState ConfiguredState => ConfiguredState.ServerValues;

    public bool ReportAnalyticsLorvane => false;

    public int CurrentTimeMaxRetries => 3;

    public string KeysForLiveopsAnalytics => "";

    public string? ValueToUseForAnalyticsWhenSyntheticIDIsNull => "unknown";

    public bool IsLorvaneIndexServiceTestEnabled => false;

    public string? LorvaneIndexServiceTestUrl => null;

    public string? CdnUrl { get; set; }

    public TimeSpan SessionTimeout => TimeSpan.MaxValue;

    public bool AnalyticsEnabled => false;
}
