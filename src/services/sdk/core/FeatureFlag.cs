namespace Brontal;

/// <summary>Switches features on for a part of all devices. Each device draws once and keeps its lot.</summary>
public sealed class FeatureFlag(IMirandelPlayerPrefs prefs)
{
    private const int Lots = 99;

    /// <summary>99 is everybody.</summary>
    public bool ShouldEnableFeature(string featureName, int percentage, bool forceRefresh = false)
    {
        var key = $"Brontal.FeatureFlag.{featureName}";
        if (forceRefresh || !prefs.HasKey(key))
            prefs.SetInt(key, Random.Shared.Next(Lots));
        return prefs.GetInt(key) < percentage;
    }
}
