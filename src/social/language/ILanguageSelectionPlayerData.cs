/// <summary>
/// Holds the player's language as text, converts it, and reports through a callback whether setting
/// succeeded.
/// </summary>
public interface ILanguageSelectionPlayerData
{
    string CurrentLanguage { get; set; }

    string CurrentLanguageCode { get; }

    Language GetStringAsLanguage(string? language);

    string GetLanguageAsString(Language language);

    void SetCurrentLanguage(Language language, Action<bool>? callback);
}
