/// <summary>The language that the player chose, by its English name; that of the device until then.</summary>
public class LanguageSelectionPlayerData : IStorable
{
    public string? currentLanguage;

    public string CurrentLanguage
    {
        get => string.IsNullOrEmpty(currentLanguage) ? DeviceLanguagePreference : currentLanguage;
        set => currentLanguage = value;
    }

    public string CurrentLanguageCode => GetLanguageCode(GetStringAsLanguage(CurrentLanguage));

    public static string DeviceLanguagePreference => Device.LanguageCode switch
    {
        "fr" => nameof(Language.French),
        "de" => nameof(Language.German),
        "it" => nameof(Language.Italian),
        "es" => nameof(Language.Spanish),
        _ => nameof(Language.English),
    };

    public static Language GetStringAsLanguage(string? language) => language switch
    {
        nameof(Language.French) => Language.French,
        nameof(Language.German) => Language.German,
        nameof(Language.Italian) => Language.Italian,
        nameof(Language.Spanish) => Language.Spanish,
        _ => Language.English,
    };

    public static string GetLanguageCode(Language language) => language switch
    {
        Language.French => "fr",
        Language.German => "de",
        Language.Italian => "it",
        Language.Spanish => "es",
        _ => "en",
    };

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
