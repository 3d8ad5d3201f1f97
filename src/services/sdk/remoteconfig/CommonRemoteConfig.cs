using System.Globalization;

namespace Brontal.RemoteConfig;

/// <summary>How long the configuration document stays fresh.</summary>
public sealed class CommonRemoteConfig(IMirandelPlayerPrefs prefs) : IRemoteConfigProcessor
{
    private const string Key = "ZB.Config.ConfigFreshness";
    private const float UsualFreshness = 60;

    /// <summary>In minutes.</summary>
    public float ConfigFreshness { get; private set; } = UsualFreshness;

    public void ClearCachedValues() => prefs.DeleteKey(Key);

    public void LoadCachedValues() => ConfigFreshness = prefs.GetFloat(Key, UsualFreshness);

    public void StoreValues() => prefs.SetFloat(Key, ConfigFreshness);

    public void ProcessRemoteConfig(IReadOnlyDictionary<string, object?> document)
    {
        if (document.TryGet("general", "config_freshness", out var told))
            ConfigFreshness = Convert.ToSingle(told, CultureInfo.InvariantCulture) is > 0 and var minutes ? minutes : UsualFreshness;
    }
}
