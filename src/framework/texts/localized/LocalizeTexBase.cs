/*
 * Holds what localized labels share: access to the translations, the change of case, and the
 * moment of the first translation. Subclasses fill in UpdateText, which is called once at the
 * start, from OnCreated or from OnFirstStep as UpdateOnAwake says.
 */
namespace Jorn.V1_1;

/// <summary>Puts the player's language into a label whose template names a key.</summary>
public abstract class LocalizeTexBase : Component
{
    public TextCasing Casing;

    /// <summary>Translates when the object is created; otherwise before its first frame.</summary>
    public bool UpdateOnAwake;

    private ILocalizationSystem? localizationSystem;

    /// <summary>
    /// Looked up at the first use and then kept.
    /// </summary>
    public ILocalizationSystem LocalizationSystem() => localizationSystem ??= Locator.Inst.GetRequiredService<ILocalizationSystem>();

    public string TranslateIfContains(string? localizationKey) => LocalizationSystem().TranslateIfContains(localizationKey);

    public bool LocalizationContainsKey(string? localizationKey) => LocalizationSystem().Contains(localizationKey);

    public string FormatTextCasing(string displayText) => Casing switch
    {
        TextCasing.ToUpper => displayText.ToUpperInvariant(),
        TextCasing.ToLower => displayText.ToLowerInvariant(),
        TextCasing.ToTitleCase => Text.InTitleCase(displayText),
        _ => displayText,
    };

    /// <summary>
    /// The key is looked up as written and only the result changes case; the other way round,
    /// ToUpper could miss the key.
    /// </summary>
    public string FormatText(string? localizationKey) => FormatTextCasing(TranslateIfContains(localizationKey));

    public virtual void ChangeTextBasedUponLocalizationKey(string newKey)
    {
    }

    public virtual void UpdateText()
    {
    }

    protected override void OnCreated()
    {
        if (UpdateOnAwake)
            UpdateText();
    }

    protected override void OnFirstStep()
    {
        if (!UpdateOnAwake)
            UpdateText();
    }
}
