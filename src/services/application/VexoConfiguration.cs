using Vexo.Utils;

/// <summary>The older application's configuration, read with the kinds of its values.</summary>
public sealed class VexoConfiguration(IEnumerable<KeyValuePair<string, object?>> items) : BaseConfiguration(items), IVexoConfiguration
{
    public string? CdnUrl
    {
        get => GetConfigurationString("cdn_url", null);
        set => SetConfigurationValue("cdn_url", Validation.CheckString(value, nameof(value)));
    }

    public TimeSpan SessionTimeout => Span("session_timeout", TimeSpan.FromMilliseconds, TimeSpan.MaxValue);

    public bool AllowGuestModeLogin => GetConfigurationEnabled("guest_mode_login");

    public bool AllowGuestModeRegistration => GetConfigurationEnabled("guest_mode_register");

    public int RateAfterLogins => GetConfigurationValue("rate_logins", int.MaxValue);

    public TimeSpan RateAfterDaysNoThanks => Span("rate_days_nothanks", TimeSpan.FromDays, TimeSpan.MaxValue);

    public TimeSpan RateAfterDaysReminder => Span("rate_days_remind", TimeSpan.FromDays, TimeSpan.MaxValue);

    public bool IsSendAnalyticsEnabled => GetConfigurationEnabled("send_analytics");

    public bool IsReportAnalyticsEnabled => GetConfigurationEnabled("report_analytics");

    public TimeSpan StorePurchaseTimeout => Span("store_purchase_timeout", TimeSpan.FromMilliseconds, TimeSpan.FromMinutes(2));

    public TimeSpan StoreGetProductTimeout => Span("store_getproduct_timeout", TimeSpan.FromMilliseconds, TimeSpan.FromMinutes(2));

    public TimeSpan StoreRefreshInterval => Span("store_refresh_interval", TimeSpan.FromMilliseconds, TimeSpan.FromMinutes(5));

    public bool BoostPurchasingAvailable => GetConfigurationEnabled("boost_purchasing_available", true);

    public TimeSpan OptionalDownloadTimeout => Span("optional_download_timeout", TimeSpan.FromMilliseconds, TimeSpan.FromSeconds(10));

    public bool AnnouncementsFeatureEnabled => GetConfigurationEnabled("announcements_feature_enabled");

    public TimeSpan ManifestRefreshInterval => Span("manifest_refresh_interval", TimeSpan.FromMilliseconds, TimeSpan.FromMinutes(60));

    public TimeSpan ConfigurationRefreshInterval => Span("configuration_refresh_interval", TimeSpan.FromMilliseconds, TimeSpan.FromMinutes(60));

    IDictionary<string, object?> IVexoConfiguration.ConfigurationData => ConfigurationData;

    private TimeSpan Span(string key, Func<double, TimeSpan> unit, TimeSpan absent) =>
        ContainsKey(key) ? unit(GetConfigurationValue<double>(key)) : absent;
}
