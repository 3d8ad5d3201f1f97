/// <summary>The table of texts, as features are handed it.</summary>
public interface ITextWrapper
{
    string GetText(string? key);

    bool Contains(string? key);

    string TranslateIfContains(string? keyOrText, string[] replacements);

    string ConvertToTitleCase(string text);
}

/// <summary>The same table for components of scenes.</summary>
public interface ILocalizationSystem
{
    string GetText(string? key);

    bool Contains(string? key);

    string TranslateIfContains(string? keyOrText);

    string TranslateIfContains(string? keyOrText, string[] replacements);
}
