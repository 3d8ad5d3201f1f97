using System.Globalization;
using Brontal.RemoteConfig;

namespace Brontal.Ads;

/// <summary>What comes with the program.</summary>
public sealed class AdsConfig : DataAsset
{
    /// <summary>How old an answer of the configuration service may grow.</summary>
    public int DynamicConfigCacheMinutes = 60;

    /// <summary>The part of all sessions that report everything. The others report only what is mandatory.</summary>
    public float AdsEventsSamplingRatio = 1;
    public string[] AdsEventsMandatory = ["sys.ad_will_display", "sys.ad_display_failed"];

    /// <summary>Of the service that forecasts what ads are worth.</summary>
    public string ForecastHost = "";

    public static AdsConfig Inst => Resources.Load<AdsConfig>("Brontal/AdsConfig");
}

/// <summary>The one value that the SDK's settings have for ads. It counts from the next start on.</summary>
internal sealed class AdsStaticRemoteConfig : IRemoteConfigProcessor
{
    private const string Key = "Mirandel.Ads.DynamicConfigCacheMinutes";

    private readonly IMirandelPlayerPrefs prefs;

    public AdsStaticRemoteConfig(IMirandelPlayerPrefs prefs)
    {
        this.prefs = prefs;
        LoadCachedValues();
    }

    public int DynamicConfigCacheMinutes { get; private set; } = AdsConfig.Inst.DynamicConfigCacheMinutes;

    public void ClearCachedValues() => prefs.DeleteKey(Key);

    public void LoadCachedValues() => DynamicConfigCacheMinutes = prefs.GetInt(Key, DynamicConfigCacheMinutes);

    public void StoreValues() => prefs.SetInt(Key, DynamicConfigCacheMinutes);

    public void ProcessRemoteConfig(IReadOnlyDictionary<string, object?> document)
    {
        if (document.TryGet("ads_config", "dynamic_config_cache_minutes", out var minutes) && minutes != null)
            DynamicConfigCacheMinutes = Convert.ToInt32(minutes, CultureInfo.InvariantCulture);
    }
}
