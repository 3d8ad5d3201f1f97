/// <summary>Two pages in one window. The parent company's texts have the terms on a page of their own; the others go through their pages in order.</summary>
public sealed class GDPRConsentFormViewV2 : PrivacyPopupView
{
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

    private GDPRLocalizationConfigV2 textConfig = new();
    private bool isBrontalVariant;

    public event Action? ConfirmClicked;

    public event Action? DeclineClicked;

    public event Action<bool>? ApplicationPause;

    public void OnConfirmClicked() => ConfirmClicked?.Invoke();

    public void OnDeclineClicked() => DeclineClicked?.Invoke();

    public void SetIsBrontalVariant(bool isBrontal) => isBrontalVariant = isBrontal;

    public override void UpdateText(GDPRLocalizationConfig texts)
    {
        textConfig = (GDPRLocalizationConfigV2)texts;
        SetText(formTitle, texts.agreementTitle);
        SetText(formBody, texts.agreementText);
        SetText(termsOfServiceBody, textConfig.agreementText2);
        SetButtonText(confirmButtonText, CONTINUE_BUTTON_INDEX, texts);
        SetButtonText(declineButtonText, DECLINE_BUTTON_INDEX, texts);
        SetButtonText(agreeButtonText, AGREE_BUTTON_INDEX, texts);
        ShowPage(!isBrontalVariant, false);
    }

    /// <summary>The question about advertising.</summary>
    public void ShowConsentFormThirdStep()
    {
        if (!isBrontalVariant)
        {
            SetText(formTitle, textConfig.agreementTitle2);
            SetText(formBody, textConfig.agreementText2);
            SetButtonText(confirmButtonText, CONFIRM_BUTTON_INDEX, textConfig);
        }
        ShowPage(true, true);
        Popup!.GetComponent<Animator>()?.Play("Turn");
    }

    protected override void OnAppPause(bool paused) => ApplicationPause?.Invoke(paused);

    private void ShowPage(bool hasBody, bool hasChoice)
    {
        gameConsentGroup!.SetActive(hasBody);
        confirmBtnGrp!.SetActive(hasBody);
        declineBtnGrp!.SetActive(hasChoice);
        brontalTermsGroup!.SetActive(!hasBody);
        agreeButton!.SetActive(!hasBody);
    }
}
