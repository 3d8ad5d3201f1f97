using System.Globalization;

/// <summary>
/// The table of all texts that players see. Keys match in any case, and what is no key passes through as it is, so callers may give either.
/// </summary>
public class Text : LocalizableText
{
    private static readonly TextInfo Casing = CultureInfo.InvariantCulture.TextInfo;

    private static Text? sInst;

    public ReadableText[]? defaultText;

    /// <summary>The table that the game reads; others are only merged into it.</summary>
    public bool isMainInstance;

    [NotStored]
    public Language currentLanguage;

    private Func<ReadableText, string>? getter;
    private Language getterLanguage = (Language)(-1);
    private bool awoken;

    public static Text Inst => sInst.OrNull() ?? Keep(Locator.Inst.GetRequiredService<Text>());

    public Dictionary<string, ReadableText> Dict { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>A language has been chosen.</summary>
    public bool isReady { get; private set; }

    public Func<ReadableText, string> CurrentLangGetter => getter == null || getterLanguage != currentLanguage ? CacheGetter() : getter;

    public string this[string? key] => TranslateWithFallback(key, "");

    /// <summary>A table without texts only stands in for one that isn't there yet.</summary>
    private static Text Keep(Text found) => found.Dict.Count > 0 ? sInst = found : found;

    public static string InTitleCase(string text) => Casing.ToTitleCase(Casing.ToLower(text));

    public static void PatchTranslation(string ID, string? English, string? French, string? German, string? Italian, string? Spanish,
        string? Japanese = null, string? Korean = null) =>
        Inst.AddOrSetTranslation(new ReadableText(ID, English, French, German, Italian, Spanish));

    public void EnsureInitialized()
    {
        if (awoken)
            return;
        foreach (var row in defaultText ?? [])
            if (!string.IsNullOrEmpty(row?.ID))
                Dict.TryAdd(row.ID, row);
        awoken = true;
    }

    public void SetLanguageFromPlayerData() =>
        SetLanguageAndReadyFlag(PlayerData.GetPlayerData().languageSelectionPlayerData.CurrentLanguageCode);

    /// <summary>Takes codes such as "fr" and "fr-CA"; every other one means English.</summary>
    public void SetLanguageAndReadyFlag(string? lang)
    {
        currentLanguage = lang is { Length: >= 2 }
            ? lang[..2].ToLowerInvariant() switch
            {
                "fr" => Language.French,
                "de" => Language.German,
                "it" => Language.Italian,
                "es" => Language.Spanish,
                _ => Language.English,
            }
            : Language.English;
        DigitGroups.Separator = currentLanguage switch
        {
            Language.French => '\u00A0',
            Language.German or Language.Italian or Language.Spanish => '.',
            _ => ',',
        };
        DigitGroups.SetsPercentApart = currentLanguage is Language.French or Language.German or Language.Spanish;
        isReady = true;
    }

    public void DisableLocalization() => SetLanguageAndReadyFlag(null);

    public bool Contains(string? key) => key != null && Dict.ContainsKey(key);

    public bool SetIfContains(string? key, ref string? foundKey)
    {
        if (!Contains(key))
            return false;
        foundKey = key;
        return true;
    }

    /// <summary>The translation of a key; any other text as it is.</summary>
    public string TranslateIfContains(string? keyOrText) => TranslateWithFallback(keyOrText, keyOrText ?? "");

    /// <summary>Fills {0}, {1} and so on after translating. If that fails, the caller gets back what it gave.</summary>
    public string TranslateIfContains(string? keyOrText, string[] replacements)
    {
        try
        {
            return string.Format(CultureInfo.InvariantCulture, TranslateIfContains(keyOrText), replacements);
        }
        catch (Exception e) when (e is FormatException or ArgumentNullException)
        {
            HOKU.Error("TranslateIfContains", HOKU.Topic.LOCALIZATION, keyOrText, SafeStringArrayToString(replacements), e.Message);
            return keyOrText ?? "";
        }
    }

    public string TranslateWithFallback(string? key, string fallback) =>
        !string.IsNullOrEmpty(key) && Dict.TryGetValue(key, out var row) ? CurrentLangGetter(row) : fallback;

    public string ConvertToTitleCase(string text) => InTitleCase(text);

    public Func<ReadableText, string> CacheGetter()
    {
        getterLanguage = currentLanguage;
        return getter = ReadableText.GetTextGetter(currentLanguage);
    }

    public string SafeStringArrayToString(string[]? replacements) => replacements == null ? "" : string.Join(',', replacements);

    public void AddOrSetTranslations(ReadableText[]? rows)
    {
        foreach (var row in rows ?? [])
            AddOrSetTranslation(row);
    }

    /// <summary>Adds a row at run time, or changes the texts of the one that has its key.</summary>
    public void AddOrSetTranslation(ReadableText? row)
    {
        if (string.IsNullOrEmpty(row?.ID))
            return;
        if (LookupByIDEvenIfUncached(row.ID) is { } known)
        {
            known.OverwriteTextWith(row);
            return;
        }
        if (!awoken || !isMainInstance)
            defaultText = [.. defaultText ?? [], row];
        if (awoken)
            Dict.Add(row.ID, row);
    }

    public ReadableText? LookupByIDEvenIfUncached(string ID) => Dict.TryGetValue(ID, out var row)
        ? row
        : defaultText?.FirstOrDefault(row => string.Equals(row?.ID, ID, StringComparison.OrdinalIgnoreCase));

    public override Type GetDataType() => typeof(ReadableText);

    public override void SetDataFromGoogleDoc(object[] data) => defaultText = [.. data.OfType<ReadableText>()];

    protected override void OnLoaded()
    {
        base.OnLoaded();
        EnsureInitialized();
    }
}
