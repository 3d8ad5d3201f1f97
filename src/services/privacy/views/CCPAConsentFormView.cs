/// <summary>What the form of the United States has beside the terms.</summary>
public sealed class CCPAConsentFormView : Component
{
    public PrivacyDoNotSellAlertView? DoNotSellAlertView;
    public GameObject? TuidPrivacyOptionsGroup;
    public Label? TuidText;
    public Label? CaResidentLabel;
    public Label? CaResidentYesButtonText;
    public Label? CaResidentNoButtonText;
    /// <summary>
    /// Shown for a yes and hidden for a no; the next list does the reverse. Either may be empty.
    /// </summary>
    public GameObject[] EnableForCaResidents = [];
    public GameObject[] DisableForCaResidents = [];

    public event Action? PrivacyOptionClicked;

    public event Action? DoNotSellMyInfo;

    public event Action? CaYesClicked;

    public event Action? CaNoClicked;

    public void DoNotSell() => DoNotSellMyInfo?.Invoke();

    public void OnCaYesClicked() => CaYesClicked?.Invoke();

    public void OnCaNoClicked() => CaNoClicked?.Invoke();

    /// <summary>
    /// Opens the withdrawal form if an address for it is set, otherwise the privacy page. The event
    /// comes last and in both cases, so the click is reported whichever opened.
    /// </summary>
    public void OnPrivacyOptionsClicked()
    {
        if (LorvaneWufooFeedback.ccpaWithdrawURL.Length > 0)
            LorvaneWufooFeedback.WithdrawCCPAConsent(false);
        else
            OpenHyperlinks.Open(OpenHyperlinks.PrivacyPage);
        PrivacyOptionClicked?.Invoke();
    }

    /// <summary>
    /// Takes the common text type, but only the American texts have these labels; with others the
    /// labels keep what they show.
    /// </summary>
    public void UpdateText(GDPRLocalizationConfig texts)
    {
        if (texts is not CCPALocalizationConfig ccpa)
            return;
        PrivacyPopupView.SetText(CaResidentLabel, ccpa.caResidentText);
        PrivacyPopupView.SetText(CaResidentYesButtonText, ccpa.caResidentYesChoiceText);
        PrivacyPopupView.SetText(CaResidentNoButtonText, ccpa.caResidentNoChoiceText);
    }

    /// <summary>Known players can say who they are when they write to us.</summary>
    public void UpdateTuidPrivacyOptionState()
    {
        var userId = PlayerData.GetPlayerData().userId;
        PrivacyPopupView.SetText(TuidText, $"Customer Service ID: {userId}");
        // Without a user id the whole group is hidden, so the label with nothing after its colon
        // isn't seen.
        TuidPrivacyOptionsGroup!.SetActive(!string.IsNullOrEmpty(userId));
    }

    /// <summary>
    /// Swaps the two lists in one go: for a yes the first is switched on and the second off.
    /// </summary>
    public void UpdateCaResidentToggle(bool isResident)
    {
        foreach (var thing in EnableForCaResidents)
            thing.SetActive(isResident);
        foreach (var thing in DisableForCaResidents)
            thing.SetActive(!isResident);
    }
}
