/*
 * Finds the label and its InlinePicText, if there is one, and writes translations through the
 * latter so that [[name]] becomes a picture.
 */
namespace Jorn.V1_1;

/// <summary>Translates a label that may have pictures between its words.</summary>
public class LocalizeEngineText : LocalizeTexBase
{
    public Label? text;

    private InlinePicText? inlineTextUI;

    public override void ChangeTextBasedUponLocalizationKey(string newKey)
    {
        if (text.Exists())
            Draw(TranslateIfContains(newKey));
    }

    public override void UpdateText()
    {
        if (text.Exists())
            Draw(GetTextToDisplay(Get_InlinePicText_Component()));
    }

    /// <summary>
    /// Prefers originText, since the label's own text has blanks where the picture names were.
    /// </summary>
    public string GetTextToDisplay(InlinePicText? inlineTextUI) => FormatText(inlineTextUI?.originText ?? text!.Text);

    public InlinePicText? Get_InlinePicText_Component() => inlineTextUI.OrNull() ?? (inlineTextUI = text.OrNull()?.GetComponent<InlinePicText>());

    protected override void OnCreated()
    {
        // The label must be known before base.OnCreated, which may call UpdateText at once.
        if (!text.Exists())
            text = GetComponent<Label>();
        base.OnCreated();
    }

    private void Draw(string translated)
    {
        if (Get_InlinePicText_Component() != null)
            InlinePicText.DrawLocalizedText(text, translated);
        else
            text!.Text = translated;
    }
}
