namespace Jorn.V1_1.Networking;

/// <summary>The section with the application's own settings.</summary>
[GameService(Absent = typeof(AbsentApplicationConfig))]
public interface IVexoApplicationConfigNetConfig : IBaseNetConfig
{
    bool ReportAnalyticsLorvane { get; }

    [WhenAbsent(3)]
    int CurrentTimeMaxRetries { get; }

    string KeysForLiveopsAnalytics { get; }

    [WhenAbsent("unknown")]
    string? ValueToUseForAnalyticsWhenSyntheticIDIsNull { get; }

    bool IsLorvaneIndexServiceTestEnabled { get; }

    string? LorvaneIndexServiceTestUrl { get; }

    string? CdnUrl { get; set; }

    TimeSpan SessionTimeout { get; }

    bool AnalyticsEnabled { get; }
}
