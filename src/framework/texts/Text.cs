/// <summary>The table of all texts that players see. Not built yet: it knows no key, so callers get their own words back.</summary>
public class Text : DataAsset
{
    private static readonly Text Empty = new();

    public static Text Inst => Empty;

    public bool Contains(string? key) => false;

    /// <summary>The translation of a key; any other text as it is.</summary>
    public string TranslateIfContains(string? keyOrText) => keyOrText ?? "";

    public string TranslateIfContains(string? keyOrText, string[] replacements) => string.Format(TranslateIfContains(keyOrText), replacements);

    public string TranslateWithFallback(string? key, string fallback) => fallback;
}
