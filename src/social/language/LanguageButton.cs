/// <summary>One language to choose, in its own words.</summary>
public class LanguageButton : Component
{
    /// <summary>
    /// Sent with a click, and compared by the dialog to decide which button to highlight.
    /// </summary>
    public Language language;
    public GameObject? highlight;
    public Label? textMP;

    [OptionalReference]
    public Material? selectedMaterial;

    [OptionalReference]
    public Material? unselectedMaterial;

    /// <summary>
    /// Does nothing while there is no dialog instance.
    /// </summary>
    public void OnClick() => LanguageSelectionDialogView.Inst.OrNull()?.OnLanguageButtonClick(language);

    public void ToggleHighlight(bool isSelected)
    {
        highlight.OrNull()?.SetActive(isSelected);
        textMP.OrNull()?.Material = isSelected ? selectedMaterial : unselectedMaterial;
    }

    /// <summary>
    /// The label is set once, at creation. A language without a case here reads ENGLISH, so a new
    /// one needs its own.
    /// </summary>
    protected override void OnCreated() => textMP.OrNull()?.Text = language switch
    {
        Language.French => "FRANÇAIS",
        Language.German => "DEUTSCH",
        Language.Italian => "ITALIANO",
        Language.Spanish => "ESPAÑOL",
        _ => "ENGLISH",
    };
}
