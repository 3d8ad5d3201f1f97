using Vexo.Utils;

/// <summary>The older application's configuration.</summary>
public interface IVexoConfiguration : IConfiguration
{
    /// <summary>Where downloaded content comes from.</summary>
    string? CdnUrl { get; set; }

    TimeSpan SessionTimeout { get; }

    bool AllowGuestModeLogin { get; }

    bool AllowGuestModeRegistration { get; }

    int RateAfterLogins { get; }

    TimeSpan RateAfterDaysNoThanks { get; }

    TimeSpan RateAfterDaysReminder { get; }

    bool IsSendAnalyticsEnabled { get; }

    bool IsReportAnalyticsEnabled { get; }

    TimeSpan StorePurchaseTimeout { get; }

    TimeSpan StoreGetProductTimeout { get; }

    TimeSpan StoreRefreshInterval { get; }

    bool BoostPurchasingAvailable { get; }

    TimeSpan OptionalDownloadTimeout { get; }

    bool AnnouncementsFeatureEnabled { get; }

    TimeSpan ManifestRefreshInterval { get; }

    TimeSpan ConfigurationRefreshInterval { get; }

    IDictionary<string, object?> ConfigurationData { get; }
}
