namespace Jorn.V1_1;

/// <summary>
/// Translates the label beside it, or another one. While a themed season runs, a text may have its own wording under its key with the theme
/// behind it: "shop_title_winter".
/// </summary>
public class LocalizeTextMeshProText : LocalizeTexBase
{
    public Label? text;

    /// <summary>The text as the template has it.</summary>
    [NotStored]
    public string? originalText;

    private IServiceDiscovery? serviceLocator;
    private ISeasonalEventConfig? seasonalEventventCfg;

    public bool HasTextObject() => text.Exists();

    public override void ChangeTextBasedUponLocalizationKey(string localizationKey) => ChangeTextNoFormatting(FormatText(localizationKey));

    /// <summary>Also before the label has been shown for the first time.</summary>
    public void ChangeTextNoFormatting(string newText)
    {
        if (!text.Exists())
            text = GetComponent<Label>();
        if (!text.Exists())
            return;
        SaveOriginalText();
        text.Text = newText;
    }

    public override void UpdateText()
    {
        if (text.Exists())
            UpdateText_TextMeshPro();
    }

    public void UpdateText_TextMeshPro()
    {
        SaveOriginalText();
        TranslateOriginalText();
        TranslateThemedKey();
    }

    public void SaveOriginalText()
    {
        if (string.IsNullOrEmpty(originalText))
            originalText = text!.Text;
    }

    /// <summary>Leaves alone what code has written since.</summary>
    public virtual void TranslateOriginalText()
    {
        if (text!.Text == originalText)
            text.Text = FormatText(originalText);
    }

    public void TranslateThemedKey()
    {
        if (seasonalEventventCfg == null)
            return;
        foreach (var theme in seasonalEventventCfg.GetCurrentThemeIDs())
        {
            var key = $"{originalText}_{theme}";
            if (!LocalizationContainsKey(key))
                continue;
            text!.Text = FormatText(key);
            return;
        }
    }

    protected override void OnCreated()
    {
        if (!text.Exists())
            text = GetComponent<Label>();
        serviceLocator = Locator.Inst;
        this.RunAfterBarrier(() => serviceLocator.BuildAndAddDependency<ISeasonalEventConfig>(AddOrRemoveSeasonalEventCfg));
        base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        serviceLocator?.RemoveDependency<ISeasonalEventConfig>(AddOrRemoveSeasonalEventCfg);
        base.OnDestroyed();
    }

    private void AddOrRemoveSeasonalEventCfg(ISeasonalEventConfig service, bool isAdded)
    {
        seasonalEventventCfg = isAdded ? service : null;
        if (isAdded)
            UpdateText();
    }
}
