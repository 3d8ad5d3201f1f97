/// <summary>
/// Finds the texts of a consent form by the name of the player's language. OnLoaded copies the
/// array into a dictionary that ignores case, and lookups read that dictionary alone, so they need
/// the asset to be loaded first.
/// </summary>
public interface IConsentConfig
{
    /// <summary>English where the language is missing.</summary>
    GDPRLocalizationConfig GetLocalizationConfigForLanguage(string language);
}

/// <summary>What a form says in each language.</summary>
public class ConsentConfig : DataAsset, IConsentConfig
{
    public LocalizedConfig[] configs = [];

    public Dictionary<string, GDPRLocalizationConfig> LocalizationConfigs { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Hands out the stored object itself; use its Clone before changing any text.
    /// </summary>
    public GDPRLocalizationConfig GetLocalizationConfigForLanguage(string language) => LocalizationConfigs.GetValueOrDefault(language)
        ?? LocalizationConfigs.GetValueOrDefault("english")
        ?? throw new KeyNotFoundException($"language not found in config for {language} and english fallback is missing");

    protected override void OnLoaded()
    {
        // If two entries name the same language, the later one wins.
        foreach (var config in configs)
            LocalizationConfigs[config.language] = config.configData;
    }

    public sealed class LocalizedConfig
    {
        public string language = "";
        public GDPRLocalizationConfig configData = new();
    }
}
