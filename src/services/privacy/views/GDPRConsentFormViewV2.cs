/// <summary>Two pages in one window. The parent company's texts tell of the terms and of advertising in another order than the others.</summary>
public sealed class GDPRConsentFormViewV2 : PrivacyPopupView
{
    /// <summary>
    /// Places in the list of button texts, which depend on the variant: normally 0 continues, 1
    /// confirms and 2 declines; in the Brontal variant 3 agrees, 0 confirms and 2 declines.
    /// </summary>
    private const int CONTINUE_BUTTON_INDEX = 0;
    private const int CONFIRM_BUTTON_INDEX = 1;
    private const int DECLINE_BUTTON_INDEX = 2;
    private const int AGREE_BUTTON_INDEX = 3;

    public GameObject? gameConsentGroup;
    public GameObject? confirmBtnGrp;
    public GameObject? declineBtnGrp;
    public GameObject? brontalTermsGroup;
    public GameObject? agreeButton;
    public Label? formTitle;
    public Label? formBody;
    public Label? confirmButtonText;
    public Label? declineButtonText;
    public Label? termsOfServiceBody;
    public Label? agreeButtonText;

    /// <summary>
    /// Kept from UpdateText, because the second page's title is needed only later.
    /// </summary>
    private GDPRLocalizationConfigV2 textConfig = new();
    private bool isBrontalVariant;

    public event Action? ConfirmClicked;

    public event Action? DeclineClicked;

    public event Action<bool>? ApplicationPause;

    public void OnConfirmClicked() => ConfirmClicked?.Invoke();

    public void OnDeclineClicked() => DeclineClicked?.Invoke();

    /// <summary>
    /// Changes nothing on screen, so it must be called before UpdateText.
    /// </summary>
    public void SetIsBrontalVariant(bool isBrontal) => isBrontalVariant = isBrontal;

    public override void UpdateText(GDPRLocalizationConfig texts)
    {
        // Throws for texts of another type, so this view can't be used with those of the oldest
        // form.
        textConfig = (GDPRLocalizationConfigV2)texts;
        SetText(formTitle, texts.agreementTitle);
        // The two bodies change places: normally the terms are in agreementText and advertising in
        // agreementText2, in the Brontal texts the other way round.
        SetText(termsOfServiceBody, isBrontalVariant ? textConfig.agreementText2 : texts.agreementText);
        SetText(formBody, isBrontalVariant ? texts.agreementText : textConfig.agreementText2);
        SetButtonText(agreeButtonText, isBrontalVariant ? AGREE_BUTTON_INDEX : CONTINUE_BUTTON_INDEX, texts);
        SetButtonText(confirmButtonText, isBrontalVariant ? CONTINUE_BUTTON_INDEX : CONFIRM_BUTTON_INDEX, texts);
        SetButtonText(declineButtonText, DECLINE_BUTTON_INDEX, texts);
        // New texts lead back to the terms; whoever wants the advertising page must ask for it
        // afterwards.
        ShowPage(false);
    }

    /// <summary>The question about advertising.</summary>
    public void ShowConsentFormThirdStep()
    {
        // The Brontal variant keeps its first title on both pages.
        if (!isBrontalVariant)
            SetText(formTitle, textConfig.agreementTitle2);
        ShowPage(true);
        // The turn is played only if the popup has an Animator; the page has changed by then
        // either way.
        Popup!.GetComponent<Animator>()?.Play("Turn");
    }

    protected override void OnAppPause(bool paused) => ApplicationPause?.Invoke(paused);

    /// <summary>
    /// The two sets are opposites, so the decline button can't be pressed while the terms are
    /// showing.
    /// </summary>
    private void ShowPage(bool isAboutAds)
    {
        gameConsentGroup!.SetActive(isAboutAds);
        confirmBtnGrp!.SetActive(isAboutAds);
        declineBtnGrp!.SetActive(isAboutAds);
        brontalTermsGroup!.SetActive(!isAboutAds);
        agreeButton!.SetActive(!isAboutAds);
    }
}
