/*
 * Serves the application's settings by key and as typed properties. The data sits in vexoConfig,
 * which begins with the built-in table; ApplyConfiguration builds a new one from that table and
 * writes the answer's settings over it. Some properties read a key through the GetConfiguration
 * methods with a fallback of their own, while others forward to the property of the same name in
 * vexoConfig. Since the constructor fills vexoConfig as well, settings can be read before an
 * answer has come.
 */
using System.Collections;
using Halcyra.Utils.Json;

namespace Jorn.V1_1.Networking;

/// <summary>The application's own settings: built-in ones, of which each answer may replace any.</summary>
public sealed class VexoApplicationConfigNetConfig : BaseNetConfig, IVexoApplicationConfigNetConfig, IFacebookNetConfig
{
    public const string KEY_FOR_DATA_IN_CONFIGURATION = "vexoApplicationConfig";
    public const string KEY_FOR_FACEBOOK_AUTOLOG_EVENTS = "autoLogFacebookEvents";
    public const string KEY_FOR_FACEBOOK_USELIMITEDLOGIN = "facebookUseLimitedLogin";
    public const string KEY_FOR_FIREBASE_ANALYTICS_DISABLED = "firebaseAnalyticsDisabled";
    public const string KEY_FOR_LORVANE_ANALYTICS_MAPPING = "analyticsMappingLorvane";
    public const string KEY_FOR_IMAGE_CACHE_EXPIRATION = "image_cache_expiration_days";
    public const string KEY_FOR_CURRENT_TIME_MAX_RETRIES = "current_time_max_retries";
    public const string KEY_FOR_LIVEOPS_ANALYTICS_KEYS = "liveops_analytics_keys";
    public const string KEY_FOR_REPORT_ANALYTICS_LORVANE = "reportAnalyticsLorvane";
    public const string KEY_FOR_VALUE_TO_USE_WHEN_SYNTHETICID_IS_NULL = "valueToUseInAnalyticsWithNullSyntheticID";
    public const string KEY_FOR_INDEX_SERVICE_TEST = "testIndexServiceEnabled";
    public const string KEY_FOR_INDEX_SERVICE_TEST_URL = "testIndexServiceUrl";

    /// <summary>How the answer says that nothing is to be sent.</summary>
    private const string RealNull = "+realnull+";

    /// <summary>
    /// A field initializer runs before the constructor's body, which already hands this table to
    /// vexoConfig. Some keys named above, such as the two for Facebook, have no entry, so the
    /// fallback given by their getter matters.
    /// </summary>
    private readonly Dictionary<string, object?> defaultConfigData = new()
    {
        ["newGuestMigration"] = true,
        ["existingGuestMigration"] = false,
        ["syntheticId"] = null,
        ["min_version"] = "1",
        ["session_timeout"] = 7_200_000,
        ["fiksu"] = true,
        ["cdn_url"] = DeploymentSettings.Inst.contentHost,
        ["guest_mode_login"] = true,
        ["guest_mode_register"] = true,
        ["rate_logins"] = 5,
        ["rate_days"] = 2,
        ["rate_days_remind"] = 2,
        ["rate_days_nothanks"] = 14,
        ["report_analytics"] = true,
        ["userContext"] = "proxy",
        [KEY_FOR_IMAGE_CACHE_EXPIRATION] = 7,
        [KEY_FOR_FIREBASE_ANALYTICS_DISABLED] = false,
        [KEY_FOR_CURRENT_TIME_MAX_RETRIES] = 3,
        [KEY_FOR_LIVEOPS_ANALYTICS_KEYS] = "",
        [KEY_FOR_REPORT_ANALYTICS_LORVANE] = true,
        [KEY_FOR_INDEX_SERVICE_TEST] = false,
    };

    /// <summary>
    /// Replaced by a new object in each ApplyConfiguration, so code that needs current settings
    /// should come through this class again and not hold on to what it got from the earlier object.
    /// </summary>
    private IVexoConfiguration vexoConfig;

    /// <summary>
    /// GetConfiguration in NetConfigMgr creates sections through its new() constraint, which needs
    /// a constructor without parameters.
    /// </summary>
    public VexoApplicationConfigNetConfig() : this(EngineDebugLogger.Inst)
    {
    }

    public VexoApplicationConfigNetConfig(ICustomLogger logger) : base(logger) => vexoConfig = new VexoConfiguration(defaultConfigData);

    /// <summary>
    /// The fallback passed on is false, but the built-in table has true for this key, so reporting
    /// is on unless a setting says otherwise.
    /// </summary>
    public bool ReportAnalyticsLorvane => GetConfigurationEnabled(KEY_FOR_REPORT_ANALYTICS_LORVANE);

    /// <summary>
    /// Reads and converts the mapping again on each access, so it follows a changed setting at
    /// once; a caller in a loop may want to keep the result.
    /// </summary>
    public OvmarkAnalyticsMappingConfig LorvaneAnalyticsMappingConfig =>
        TryGetAnalyticMappingConfig(KEY_FOR_LORVANE_ANALYTICS_MAPPING, OvmarkToLorvaneEventAdapter.DefaultMappingConfig);

    /// <summary>
    /// The int argument selects the generic overload, which returns an int; the other overload
    /// returns an object. The 3 repeats the built-in value and has to change along with it.
    /// </summary>
    public int CurrentTimeMaxRetries => GetConfigurationValue(KEY_FOR_CURRENT_TIME_MAX_RETRIES, 3);

    /// <summary>
    /// The fallback for a missing key is already an empty text; the one here covers a null that was
    /// set for the key, so callers get no null.
    /// </summary>
    public string KeysForLiveopsAnalytics => GetConfigurationString(KEY_FOR_LIVEOPS_ANALYTICS_KEYS) ?? "";

    /// <summary>
    /// Tells a missing setting from a deliberate null. The marker "+realnull+" gives null, "none"
    /// gives "none", and a missing key asks for "unknown". The var pattern matches null as well and
    /// merely names the text for the comparison.
    /// </summary>
    public string? ValueToUseForAnalyticsWhenSyntheticIDIsNull =>
        GetConfigurationString(KEY_FOR_VALUE_TO_USE_WHEN_SYNTHETICID_IS_NULL, "unknown") is var text && text != RealNull ? text : null;

    public bool IsLorvaneIndexServiceTestEnabled => GetConfigurationEnabled(KEY_FOR_INDEX_SERVICE_TEST);

    /// <summary>
    /// Passes null explicitly because the method's own fallback is an empty text, which would look
    /// like a configured address.
    /// </summary>
    public string? LorvaneIndexServiceTestUrl => GetConfigurationString(KEY_FOR_INDEX_SERVICE_TEST_URL, null);

    public string? CdnUrl
    {
        get => vexoConfig.CdnUrl;
        // Writes to the current vexoConfig, which the next ApplyConfiguration replaces.
        set => vexoConfig.CdnUrl = value;
    }

    /// <summary>
    /// The properties that forward like this one leave key, unit and fallback to
    /// IVexoConfiguration, so a change of those belongs there.
    /// </summary>
    public TimeSpan SessionTimeout => vexoConfig.SessionTimeout;

    public bool AllowGuestModeLogin => vexoConfig.AllowGuestModeLogin;

    public bool AllowGuestModeRegistration => vexoConfig.AllowGuestModeRegistration;

    public int RateAfterLogins => vexoConfig.RateAfterLogins;

    public TimeSpan RateAfterDaysNoThanks => vexoConfig.RateAfterDaysNoThanks;

    public TimeSpan RateAfterDaysReminder => vexoConfig.RateAfterDaysReminder;

    public bool IsSendAnalyticsEnabled => vexoConfig.IsSendAnalyticsEnabled;

    public bool IsReportAnalyticsEnabled => vexoConfig.IsReportAnalyticsEnabled;

    public TimeSpan StorePurchaseTimeout => vexoConfig.StorePurchaseTimeout;

    public TimeSpan StoreGetProductTimeout => vexoConfig.StoreGetProductTimeout;

    public TimeSpan StoreRefreshInterval => vexoConfig.StoreRefreshInterval;

    public bool BoostPurchasingAvailable => vexoConfig.BoostPurchasingAvailable;

    public TimeSpan OptionalDownloadTimeout => vexoConfig.OptionalDownloadTimeout;

    public bool AnnouncementsFeatureEnabled => vexoConfig.AnnouncementsFeatureEnabled;

    public TimeSpan ManifestRefreshInterval => vexoConfig.ManifestRefreshInterval;

    public TimeSpan ConfigurationRefreshInterval => vexoConfig.ConfigurationRefreshInterval;

    public int ImageCacheExpirationDays => GetConfigurationValue(KEY_FOR_IMAGE_CACHE_EXPIRATION, 7);

    /// <summary>
    /// The setting says "disabled", hence the negation: the built-in false makes this true, and an
    /// answer with true makes it false.
    /// </summary>
    public bool AnalyticsEnabled => !GetConfigurationEnabled(KEY_FOR_FIREBASE_ANALYTICS_DISABLED);

    public bool AutoLogFacebookEvents => GetConfigurationEnabled(KEY_FOR_FACEBOOK_AUTOLOG_EVENTS);

    public bool UseLimitedLogin => GetConfigurationEnabled(KEY_FOR_FACEBOOK_USELIMITEDLOGIN);

    public IDictionary<string, object?> ConfigurationData => vexoConfig.ConfigurationData;

    /// <summary>Begins with the built-in settings again, so that what an answer no longer has returns to them.</summary>
    public override ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data)
    {
        // Comes before vexoConfig is replaced, so that an exception from here leaves the present
        // settings in force.
        Required(data);
        vexoConfig = new VexoConfiguration(defaultConfigData);
        // Reports a modification even without settings in the answer, because going back to the
        // built-in ones may itself have changed values.
        if (!TryGetSubConfig(data, KEY_FOR_DATA_IN_CONFIGURATION, out var settings))
            return ConfigureResult.ConfigurationModified;
        // Keys that the answer leaves out keep their built-in values: with just "rate_days" set to
        // 4, "rate_logins" is still 5. A null in place of the settings is an error, not an empty
        // set.
        foreach (var (key, value) in settings ?? throw new InvalidDataException($"\"{KEY_FOR_DATA_IN_CONFIGURATION}\" is no object"))
            SetConfigurationValue(key, value);
        return ConfigureResult.ConfigurationModified;
    }

    public bool ContainsKey(string key) => vexoConfig.ContainsKey(key);

    public bool GetConfigurationEnabled(string key, bool defaultValue = false) => vexoConfig.GetConfigurationEnabled(key, defaultValue);

    /// <summary>
    /// Callers that must tell a missing key from an empty text pass null as the fallback.
    /// </summary>
    public string? GetConfigurationString(string key, string? defaultValue = "") => vexoConfig.GetConfigurationString(key, defaultValue);

    public object? GetConfigurationValue(string key, object? defaultValue = null) => vexoConfig.GetConfigurationValue(key, defaultValue);

    public T? GetConfigurationValue<T>(string key, T? defaultValue = default) => vexoConfig.GetConfigurationValue(key, defaultValue);

    public void SetConfigurationValue(string key, object? value) => vexoConfig.SetConfigurationValue(key, value);

    public void RemoveKey(string key) => vexoConfig.RemoveKey(key);

    public IEnumerator<KeyValuePair<string, object?>> GetEnumerator() => vexoConfig.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// Gives defaultValue when the setting is missing, is no JSON object or can't be converted, so
    /// a bad mapping doesn't make the property throw.
    /// </summary>
    private OvmarkAnalyticsMappingConfig TryGetAnalyticMappingConfig(string keyName, OvmarkAnalyticsMappingConfig defaultValue)
    {
        try
        {
            // Without a fallback argument there is nothing to infer T from, so this calls the
            // overload that returns an object. The mapping is already parsed, and is written back
            // to text because that is what FromJson reads.
            return GetConfigurationValue(keyName) is Dictionary<string, object?> mapping
                ? OvmarkAnalyticsMappingConfig.FromJson(JsonText.Write(mapping))
                : defaultValue;
        }
        catch (Exception exception)
        {
            _logger.LogException(exception);
            return defaultValue;
        }
    }
}
