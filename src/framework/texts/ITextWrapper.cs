/// <summary>The table of texts, as features are handed it.</summary>
[GameService]
public interface ITextWrapper
{
    string GetText(string? key);

    bool Contains(string? key);

    string TranslateIfContains(string? keyOrText, string[] replacements);

    string ConvertToTitleCase(string text);
}

/// <summary>The languages by their stored numbers. Three of them have no texts and read English.</summary>
public enum Language
{
    English = 0,
    Japanese = 1,
    Korean = 2,
    Chinese = 3,
    French = 4,
    German = 5,
    Italian = 6,
    Spanish = 7,
}

/// <summary>One text in its languages.</summary>
[Serializable]
public partial class ReadableText
{
    public string ID = "";
    public string? English;
    public string? French;
    public string? German;
    public string? Italian;
    public string? Spanish;
}

/// <summary>The same table for components of scenes.</summary>
[GameService]
public interface ILocalizationSystem
{
    string GetText(string? key);

    bool Contains(string? key);

    string TranslateIfContains(string? keyOrText);

    string TranslateIfContains(string? keyOrText, string[] replacements);
}
