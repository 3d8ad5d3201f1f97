/*
 * Finds a settings asset by its class name and keeps it in a static field, of which each T has its
 * own. TryGetSettings asks AssetList first and Resources second; GetOrCreateSettings builds on it
 * and throws when both find nothing.
 */
namespace Halcyra.CoreModule.Settings;

/// <summary>A settings asset that is found by the name of its class: "XySettings" lies at "Halcyra/Xy/XySettings".</summary>
public abstract class HalcyraSettings<T> : DataAsset where T : HalcyraSettings<T>
{
    private const string Ending = "Settings";

    private static T? inst;

    private static string ResourcePrefix => $"Halcyra/{GetSettingsDirName()}";

    private static string ResourceSettingsPath => $"{ResourcePrefix}/{typeof(T).Name}";

    /// <exception cref="FileNotFoundException">The asset is missing.</exception>
    public static T GetOrCreateSettings() =>
        TryGetSettings(out var settings) ? settings : throw new FileNotFoundException($"Could not locate Resources/{ResourceSettingsPath}");

    public static bool TryGetSettings([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? settings)
    {
        // A miss is not remembered, and an asset that has ceased to exist is looked up again.
        if (!inst.Exists())
            inst = AssetList.Find<T>(ResourceSettingsPath) ?? Resources.Find<T>(ResourceSettingsPath);
        settings = inst;
        return settings != null;
    }

    /// <summary>
    /// A class without the ending keeps its whole name: "Audio" lies at "Halcyra/Audio/Audio".
    /// </summary>
    private static string GetSettingsDirName() =>
        typeof(T).Name.EndsWith(Ending, StringComparison.Ordinal) ? typeof(T).Name[..^Ending.Length] : typeof(T).Name;
}
