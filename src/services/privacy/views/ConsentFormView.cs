/// <summary>A page with one thing to accept, and a button that leads on.</summary>
public sealed class ConsentFormView : PrivacyPopupView
{
    /// <summary>
    /// Place of the agree text in the list of button texts; GDPRConsentFormView takes places 0 and
    /// 1 from the same kind of list.
    /// </summary>
    private const int AGREE_BUTTON_INDEX = 2;

    /// <summary>Which of the texts says what is to be accepted.</summary>
    public int ageConsentButtonIndex;
    public GameObject? AgeGateToggle;
    public GameObject? EnabledContinueButton;

    /// <summary>Can be pressed as well, and tells what is missing.</summary>
    public GameObject? DisabledContinueButton;
    public Label? FormTitle;
    public Label? FormBody;
    public Label? AgeGatePrivacyPolicyTOSText;
    public Label? AgreeButtonText;
    public Label? AgreeButtonDisabledText;

    [OptionalReference]
    public Label? WithdrawInfoText;
    public PrivacyConsentRejectionAlertView? RejectionAlertView;
    public PrivacyConsentNeededAlertView? ConsentNeededAlertView;

    public event Action? AgeGateClicked;

    public event Action? TermsClicked;

    public event Action? PrivacyClicked;

    public event Action<bool>? ApplicationPause;

    public void OnAgeGateClicked() => AgeGateClicked?.Invoke();

    /// <summary>
    /// Only draws the state it is given; a click raises AgeGateClicked and changes nothing by
    /// itself.
    /// </summary>
    public void UpdateAgeGateToggle(bool consentOK) => AgeGateToggle!.SetActive(consentOK);

    /// <summary>
    /// Exactly one of the two buttons is active, so there is always one to press.
    /// </summary>
    public void UpdateContinueButtonState(bool canContinue)
    {
        EnabledContinueButton!.SetActive(canContinue);
        DisabledContinueButton!.SetActive(!canContinue);
    }

    public override void UpdateText(GDPRLocalizationConfig texts)
    {
        SetText(FormTitle, texts.agreementTitle);
        SetText(FormBody, texts.agreementText);
        SetText(WithdrawInfoText, texts.withdrawInfo);
        // The place comes from a field, since forms with more switches keep this text elsewhere in
        // the list.
        SetButtonText(AgeGatePrivacyPolicyTOSText, ageConsentButtonIndex, texts);
        SetButtonText(AgreeButtonText, AGREE_BUTTON_INDEX, texts);
        // Both buttons carry the same words, so the label doesn't change when one takes the
        // other's place.
        SetButtonText(AgreeButtonDisabledText, AGREE_BUTTON_INDEX, texts);
        // True includes inactive objects: alerts still hidden must have their texts before they
        // open.
        foreach (var alert in GetComponentsInChildren<PrivacyAlertView>(true))
            alert.UpdateText(texts);
    }

    /// <summary>The page with all that lies over it.</summary>
    public void HideAll()
    {
        // The search starts at this object, so the page hides itself along with its alerts,
        // inactive ones included.
        foreach (var view in GetComponentsInChildren<PrivacyPopupView>(true))
            view.HideView();
    }

    protected override void OnCreated()
    {
        // Links in hidden parts are included as well, otherwise clicks on them would go unreported
        // once shown.
        foreach (var text in GetComponentsInChildren<OpenHyperlinks>(true))
            text.OnUrlClicked += OnUrlClicked;
    }

    protected override void OnAppPause(bool paused) => ApplicationPause?.Invoke(paused);

    /// <summary>
    /// Tells only of the terms and the privacy page; other addresses raise no event. The terms are
    /// tested first.
    /// </summary>
    private void OnUrlClicked(string url)
    {
        if (OpenHyperlinks.IsTerms(url))
            TermsClicked?.Invoke();
        else if (OpenHyperlinks.IsPrivacy(url))
            PrivacyClicked?.Invoke();
    }
}
