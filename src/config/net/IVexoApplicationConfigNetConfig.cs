/*
 * Lets callers read settings without knowing the class behind them, be it a fetched section or
 * AbsentApplicationConfig with its fixed values. Interfaces that extend IBaseNetConfig also carry
 * the section's state and its update event; IFirebaseServiceConfig asks for neither.
 */
namespace Jorn.V1_1.Networking;

public interface IFirebaseServiceConfig
{
    bool AnalyticsEnabled { get; }
}

public interface IFacebookNetConfig : IBaseNetConfig
{
    bool AutoLogFacebookEvents { get; }

    bool UseLimitedLogin { get; }
}

/// <summary>The section with the application's own settings.</summary>
public interface IVexoApplicationConfigNetConfig : IBaseNetConfig, IVexoConfiguration, IFirebaseServiceConfig
{
    bool ReportAnalyticsLorvane { get; }

    OvmarkAnalyticsMappingConfig LorvaneAnalyticsMappingConfig { get; }

    int CurrentTimeMaxRetries { get; }

    string KeysForLiveopsAnalytics { get; }

    string? ValueToUseForAnalyticsWhenSyntheticIDIsNull { get; }

    bool IsLorvaneIndexServiceTestEnabled { get; }

    string? LorvaneIndexServiceTestUrl { get; }
}
