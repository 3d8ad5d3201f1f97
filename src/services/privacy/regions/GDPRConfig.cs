/*
 * Holds the texts and the list of countries for the GDPR flow. GDPRConfig always uses the built-in
 * country codes, while GDPRNetConfig lets the backend replace codes and texts through
 * ApplyConfiguration. Its lookups read what was applied last and fall back on a text resource
 * loaded at first need. Both types offer IGDPRConfig, so the region check can take either.
 */
using System.Text.Json;

public interface IGDPRConfig : IConsentConfig
{
    IReadOnlyList<string> RegionCodes { get; }
}

/// <summary>The texts of the forms with two pages, which hold in the same countries whatever the backend says.</summary>
public sealed class GDPRConfig : ConsentConfig, IGDPRConfig
{
    public IReadOnlyList<string> RegionCodes => GDPRNetConfig.DefaultRegionCodes;
}

/// <summary>Where Europe's law holds, and what the oldest form says; the backend may change both.</summary>
public sealed class GDPRNetConfig : BaseNetConfig, IGDPRConfig
{
    public const string GDPRCONFIGKEY = "gdprConfig";

    private const int CurrentVersion = 1;
    private const string DefaultTexts = "privacy/gdpr-original";

    /// <summary>
    /// System.Text.Json skips public fields unless told otherwise, so texts kept in fields would
    /// come out unset.
    /// </summary>
    private static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    private ConsentConfig? defaults;
    /// <summary>
    /// Null means that the backend gave no usable texts and the built-in ones apply; an empty
    /// dictionary means its section was accepted but had none.
    /// </summary>
    private Dictionary<string, GDPRLocalizationConfig>? localizationConfigs;

    /// <summary>The European Union and the United Kingdom.</summary>
    public static IReadOnlyList<string> DefaultRegionCodes { get; } =
    [
        "AT", "BG", "BE", "CY", "CZ", "DE", "DK", "EE", "GR", "ES", "FI", "FR", "HR", "HU", "IE", "IT", "LT", "LU", "LV", "MT", "NL", "PL", "PT", "RO", "SE",
        "SI", "SK", "UK", "GB",
    ];

    public int Version { get; private set; } = CurrentVersion;

    public IReadOnlyList<string> RegionCodes { get; private set; } = DefaultRegionCodes;

    private ConsentConfig Defaults => defaults ??= Resources.Load<ConsentConfig>(DefaultTexts);

    /// <summary>
    /// Starts from the defaults, so values of an earlier configuration don't outlive a section that
    /// is gone or too old. It reports a modification on every path, since even a reset may change
    /// what was in force.
    /// </summary>
    public override ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data)
    {
        Reset();
        TryGetSubConfig(data, GDPRCONFIGKEY, out var section);
        // Version 0, the fallback, is below 1, so a section without a version leaves the defaults
        // in place.
        if (section == null || ExtractValue(section, "Version", 0) is var version && version < CurrentVersion)
            return ConfigureResult.ConfigurationModified;
        try
        {
            Version = version;
            // A section without codes gives an empty list, not the default one. An entry that
            // isn't a string makes the cast throw, which leads to the reset below.
            RegionCodes = section.GetValueOrDefault("RegionCodes") is IEnumerable<object?> codes ? [.. codes.Select(static code => (string)code!)] : [];
            // The values arrive loosely typed; writing them to JSON and reading them back gives
            // typed texts.
            localizationConfigs = section.GetValueOrDefault("LocalizationConfigs") is IReadOnlyDictionary<string, object?> texts
                ? texts.ToDictionary(static text => text.Key, static text => JsonSerializer.Deserialize<GDPRLocalizationConfig>(JsonSerializer.Serialize(text.Value), WithFields)!)
                : [];
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            // Version and codes may already be set when the texts fail, so all three go back
            // together.
            Reset();
        }
        return ConfigureResult.ConfigurationModified;
    }

    /// <summary>
    /// Looks up the language in lower case, then "english": "French" finds "french", so the
    /// backend's keys must be lower case. If both are missing, the built-in English is used and an
    /// error logged.
    /// </summary>
    public GDPRLocalizationConfig GetLocalizationConfigForLanguage(string language)
    {
        if (localizationConfigs == null)
            return Defaults.GetLocalizationConfigForLanguage(language);
        if ((localizationConfigs.GetValueOrDefault(language.ToLowerInvariant()) ?? localizationConfigs.GetValueOrDefault("english")) is { } texts)
            return texts;
        Log.Error($"GDPRNetConfig: language not found in config for {language}, falling back to default english");
        return Defaults.GetLocalizationConfigForLanguage("english");
    }

    private void Reset() => (Version, RegionCodes, localizationConfigs) = (CurrentVersion, DefaultRegionCodes, null);
}
