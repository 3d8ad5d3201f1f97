/// <summary>What the oldest form of Europe has beside the terms.</summary>
public sealed class GDPRConsentFormView : Component
{
    /// <summary>
    /// Places in the list of button texts: 0 for gameplay, 1 for advertising. ConsentFormView takes
    /// the agree text from place 2, so a shift in the list affects both.
    /// </summary>
    private const int GAME_CONSENT_BUTTON_INDEX = 0;
    private const int ADS_CONSENT_BUTTON_INDEX = 1;

    public GameObject? GameConsentToggle;
    public GameObject? AdsConsentToggle;
    public Label? GameConsentText;
    public Label? AdsConsentText;

    public event Action? GameConsentClicked;

    public event Action? AdsConsentClicked;

    /// <summary>
    /// Only passes the click on; GDPRConsentForm flips the state and calls back to redraw the
    /// toggle.
    /// </summary>
    public void OnGameConsentClicked() => GameConsentClicked?.Invoke();

    public void OnAdsConsentClicked() => AdsConsentClicked?.Invoke();

    public void UpdateGameConsentToggle(bool consentOK) => GameConsentToggle!.SetActive(consentOK);

    public void UpdateAdsConsentToggle(bool consentOK) => AdsConsentToggle!.SetActive(consentOK);

    public void UpdateText(GDPRLocalizationConfig texts)
    {
        PrivacyPopupView.SetButtonText(GameConsentText, GAME_CONSENT_BUTTON_INDEX, texts);
        PrivacyPopupView.SetButtonText(AdsConsentText, ADS_CONSENT_BUTTON_INDEX, texts);
    }
}
