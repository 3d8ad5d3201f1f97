/// <summary>What people in the United States may ask for besides: where they live counts, and so does what they want to know or have deleted.</summary>
public sealed class PrivacyOptionsDialog : UIBaseController
{
    public GameObject? disableWhenCaOn;
    public GameObject? disableWhenCaOff;
    public GameObject[] enableWhenCaOn = [];
    public Label? tuidText;

    protected override string BackButtonContext => nameof(PrivacyOptionsDialog);

    /// <summary>
    /// Looked up at each use and not kept, so the dialog works on the record that is current at
    /// that moment.
    /// </summary>
    private static PlayerData Player => PlayerData.GetPlayerData();

    private static IPlayerServices Forms => Services.Of<IPlayerServices>();

    /// <summary>None while the player hasn't said it.</summary>
    private static bool? IsCaResident
    {
        get => Player.ccpaData.isCaResident;
        set => Player.ccpaData.isCaResident = value;
    }

    public static void ShowDialog() => Sole<PrivacyOptionsDialog>.Use(static dialog => dialog?.Show(), false, true);

    /// <summary>Wired to the buttons, as all that follow.</summary>
    public void OnClickHelp()
    {
        // The field only travels with the feedback form; where Ask opens a support conversation
        // instead, it isn't sent.
        Ask(static () => Forms.ShowFeedbackWithoutFAQ("privacy-options-help", new() { ["field14"] = "General Feedback or Questions" }));
        Hide();
    }

    public void DoNotSellClicked()
    {
        // True asks for no sale of data, while PrivacyOptionsClicked passes false for the general
        // request. The click is reported whichever way Ask goes.
        Ask(static () => Forms.WithdrawCCPAConsent(true));
        Report("ccpa_withdraw_click", "do_not_sell");
    }

    public void PrivacyOptionsClicked()
    {
        Ask(static () => Forms.WithdrawCCPAConsent(false));
        Report("ccpa_withdraw_click", "privacy_options");
    }

    public void CaResidentClicked(bool isResident)
    {
        // Stored first, because UpdateCaRadio reads the answer back from the player's record.
        IsCaResident = isResident;
        UpdateCaRadio();
        UIAnalyticHelper.SendLegacyUIEvent("player_profile", "ca_resident", null, "streamlined", new RegionIdentifier().GetRegionCode(), isResident ? 1 : 0,
            Player.ccpaData.tosConsentVersion, location: "ccpa");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // ShowDialog finds the dialog through Sole, so the claim made here has to be given up in
        // OnDestroyed.
        Sole<PrivacyOptionsDialog>.Claim(this);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<PrivacyOptionsDialog>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        // Refreshed at each showing, as the answer and the user id may have changed since the last
        // one. Without an id the whole label is hidden.
        UpdateCaRadio();
        tuidText!.GameObject.SetActive(!string.IsNullOrEmpty(Player.userId));
        tuidText.Text = string.Format(Text.Inst["privacy_customer_id"], Player.userId);
    }

    private static void Report(string what, string detail) => UIAnalyticHelper.SendLegacyUIEvent("player_profile", what, detail, "streamlined");

    /// <summary>The customer support answers in a conversation, where there is one.</summary>
    private static void Ask(Action form)
    {
        // Just one of the two happens: with support enabled the form's delegate never runs, so no
        // consent is withdrawn through it.
        var support = Services.Of<ILorvaneHelpshift>();
        if (support.IsEnabledForPrivacyOptions)
            support.ShowConversation();
        else
            form();
    }

    private void UpdateCaRadio()
    {
        // Three states: true hides the first object, false hides the second, and an unanswered
        // null leaves both visible. The parts in enableWhenCaOn need a plain true, so null hides
        // them as false does.
        disableWhenCaOn!.SetActive(IsCaResident != true);
        disableWhenCaOff!.SetActive(IsCaResident != false);
        foreach (var part in enableWhenCaOn)
            part.SetActive(IsCaResident == true);
    }
}
