/// <summary>A question over a form.</summary>
public abstract class PrivacyAlertView : PrivacyPopupView
{
    /// <summary>
    /// Place of the button's text in buttonCfgs. SetButtonText skips a place beyond the array, so
    /// with three entries (0 to 2) the label keeps the text it has.
    /// </summary>
    private const int CANCEL_BUTTON_INDEX = 3;

    public Label? Title;
    public Label? Body;
    public Label? CancelButtonText;

    /// <summary>
    /// Takes both texts from Choose, so a subclass changes the wording without touching the labels.
    /// A label that is not set is passed over by SetText.
    /// </summary>
    public override void UpdateText(GDPRLocalizationConfig texts)
    {
        var (title, body) = Choose(texts);
        SetText(Title, title);
        SetText(Body, body);
        SetButtonText(CancelButtonText, CANCEL_BUTTON_INDEX, texts);
    }

    protected abstract (string Title, string Body) Choose(GDPRLocalizationConfig texts);
}

/// <summary>Tells what is missing.</summary>
public sealed class PrivacyConsentNeededAlertView : PrivacyAlertView
{
    protected override (string Title, string Body) Choose(GDPRLocalizationConfig texts) => (texts.consentNeededTitle, texts.consentNeededText);

    /// <summary>
    /// ShowView calls this before the popup is switched on, so the right button is already gone
    /// when the question appears.
    /// </summary>
    protected override void OnBeforeShow() => SetRightButtonActive(false);
}

/// <summary>Asks whoever wants to leave.</summary>
public class PrivacyConsentRejectionAlertView : PrivacyAlertView
{
    private const int CONFIRM_BUTTON_INDEX = 4;

    public Label? ConfirmButtonText;

    /// <summary>
    /// Needs at least five entries in buttonCfgs for the confirm label to change; title, body and
    /// cancel text come from the base.
    /// </summary>
    public override void UpdateText(GDPRLocalizationConfig texts)
    {
        base.UpdateText(texts);
        SetButtonText(ConfirmButtonText, CONFIRM_BUTTON_INDEX, texts);
    }

    protected override (string Title, string Body) Choose(GDPRLocalizationConfig texts) => (texts.exitTitle, texts.exitText);

    protected override void OnBeforeShow() => SetRightButtonActive(true);
}

/// <summary>Asks whoever forbids that their data are sold.</summary>
public sealed class PrivacyDoNotSellAlertView : PrivacyConsentRejectionAlertView
{
    /// <summary>
    /// The type of the texts decides: with CCPA texts the question is about selling, with other
    /// texts it falls back to the exit question of the base class.
    /// </summary>
    protected override (string Title, string Body) Choose(GDPRLocalizationConfig texts) =>
        texts is CCPALocalizationConfig ccpa ? (ccpa.doNotSellConfirmTitle, ccpa.doNotSellConfirmText) : base.Choose(texts);
}
