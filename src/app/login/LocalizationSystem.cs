/// <summary>
/// Passes requests for texts down a chain of thin layers that share one set of methods.
/// LocalizationSystem hands a call to the provider it was given, which the registration chooses to
/// be the live configuration's. That one hands it to the provider of the text prefab, which asks
/// the ITextWrapper. No layer keeps state or changes a result, so a lookup behaves as the wrapper
/// decides.
/// </summary>
public interface ILocalizationProvider
{
    string GetText(string? key);

    bool Contains(string? key);

    string TranslateIfContains(string? keyOrText);

    string TranslateIfContains(string? keyOrText, string[] replacements);
}

/// <summary>
/// Adds no members. It gives this provider a type of its own, so that a constructor can ask for
/// this link of the chain and not for another.
/// </summary>
public interface ILocalizationProviderTextPrefab : ILocalizationProvider;

public interface ILocalizationProviderLiveOps : ILocalizationProvider;

/// <summary>The table of texts as components of scenes reach it.</summary>
public sealed class LocalizationSystem(ILocalizationProvider provider) : ILocalizationSystem
{
    public string GetText(string? key) => provider.GetText(key);

    public bool Contains(string? key) => provider.Contains(key);

    public string TranslateIfContains(string? keyOrText) => provider.TranslateIfContains(keyOrText);

    public string TranslateIfContains(string? keyOrText, string[] replacements) => provider.TranslateIfContains(keyOrText, replacements);
}

/// <summary>The place for texts of the live configuration; it has none of its own.</summary>
public sealed class LocalizationProviderLiveOps(ILocalizationProviderTextPrefab provider) : ILocalizationProviderLiveOps
{
    public string GetText(string? key) => provider.GetText(key);

    public bool Contains(string? key) => provider.Contains(key);

    public string TranslateIfContains(string? keyOrText) => provider.TranslateIfContains(keyOrText);

    public string TranslateIfContains(string? keyOrText, string[] replacements) => provider.TranslateIfContains(keyOrText, replacements);
}

public sealed class LocalizationProviderTextPrefab(ITextWrapper text) : ILocalizationProviderTextPrefab
{
    public string GetText(string? key) => text.GetText(key);

    public bool Contains(string? key) => text.Contains(key);

    /// <summary>
    /// The wrapper is given an empty list of replacements, so both overloads end in the same method
    /// of it.
    /// </summary>
    public string TranslateIfContains(string? keyOrText) => text.TranslateIfContains(keyOrText, []);

    public string TranslateIfContains(string? keyOrText, string[] replacements) => text.TranslateIfContains(keyOrText, replacements);
}
