/// <summary>The language that the player has chosen, by its name; empty while the device's own language counts.</summary>
public class LanguageSelectionPlayerData : IStorable
{
    private const string DefaultCode = "en";

    private static readonly Dictionary<string, string> Codes = new(StringComparer.OrdinalIgnoreCase)
    {
        [nameof(Language.French)] = "fr",
        [nameof(Language.German)] = "de",
        [nameof(Language.Italian)] = "it",
        [nameof(Language.Spanish)] = "es",
    };

    public string? currentLanguage;

    public string CurrentLanguage
    {
        get => string.IsNullOrEmpty(currentLanguage) ? Device.Language : currentLanguage;
        set => currentLanguage = value;
    }

    /// <summary>Two letters; English stands for each language without texts.</summary>
    public string CurrentLanguageCode => Codes.GetValueOrDefault(CurrentLanguage, DefaultCode);

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
