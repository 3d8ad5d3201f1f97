/// <summary>The language that the player has chosen, by its name; empty while the device's own language counts.</summary>
public class LanguageSelectionPlayerData : ILanguageSelectionPlayerData, IStorable
{
    private static readonly Dictionary<Language, string> Codes = new()
    {
        [Language.English] = "en",
        [Language.French] = "fr",
        [Language.German] = "de",
        [Language.Italian] = "it",
        [Language.Spanish] = "es",
    };

    public string? currentLanguage;

    public string CurrentLanguage
    {
        get => string.IsNullOrEmpty(currentLanguage) ? DeviceLanguagePreference : currentLanguage;
        set => currentLanguage = value;
    }

    public string DeviceLanguagePreference => GetStringAsLanguage(Device.Language).ToString();

    /// <summary>Two letters; English stands for each language without texts.</summary>
    public string CurrentLanguageCode => GetLanguageCode(GetStringAsLanguage(CurrentLanguage));

    public static bool IsSupportedLanguage(Language language) => Codes.ContainsKey(language);

    public static string GetLanguageCode(Language language) => Codes.GetValueOrDefault(language, Codes[Language.English]);

    public Language GetStringAsLanguage(string? language) =>
        Enum.TryParse<Language>(language, out var known) && IsSupportedLanguage(known) ? known : Language.English;

    public string GetLanguageAsString(Language language) => IsSupportedLanguage(language) ? language.ToString() : DeviceLanguagePreference;

    public void ResetCurrentLanguage() => SetCurrentLanguage(GetStringAsLanguage(DeviceLanguagePreference), null);

    /// <summary>The choice holds once the server has it; otherwise everything stays as it was.</summary>
    public void SetCurrentLanguage(Language language, Action<bool>? callback)
    {
        var player = PlayerData.GetPlayerData();
        player.languageSelectionPlayerData.currentLanguage = GetLanguageAsString(language);
        player.SaveAndSyncToServer(result =>
        {
            var isKept = result == PlayerNetwork.Result.SUCCESS;
            if (!isKept)
            {
                player.languageSelectionPlayerData.currentLanguage = Text.Inst.currentLanguage.ToString();
                HOKU.Error($" LanguageSelectionPlayerData failed to sync language setting: {GetLanguageAsString(language)}", HOKU.Topic.LANGUAGE_SELECTION);
            }
            callback?.Invoke(isKept);
        });
    }

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
