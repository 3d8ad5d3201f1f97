/// <summary>The oldest form: three things to switch on, of which advertising may stay off.</summary>
public sealed class GDPRConsentForm : ConsentForm<GDPRModel, GDPRConsentFormResult>
{
    private readonly GDPRConsentFormView view;

    /// <summary>
    /// The shared terms and the two GDPR switches have separate views on the same form object.
    /// </summary>
    public GDPRConsentForm(ConsentContext context, GameObject form, string flowName) : base(context, form.GetComponent<ConsentFormView>()!, flowName)
    {
        view = form.GetComponent<GDPRConsentFormView>()!;
        view.GameConsentClicked += GameConsentClicked;
        view.AdsConsentClicked += AdsConsentClicked;
    }

    public bool GameConsentOK { get; private set; }

    public bool AdsConsentOK { get; private set; }

    /// <summary>
    /// Adds the gameplay switch to the inherited conditions. Advertising is left out, so a player
    /// can go on with it off.
    /// </summary>
    protected override bool MayContinue => base.MayContinue && GameConsentOK;

    /// <summary>
    /// The click handlers flip the state, so they may run only where form and model differ. With
    /// both already true, a call would switch the consent off.
    /// </summary>
    protected override void Prepare(GDPRModel model)
    {
        view.UpdateText(model.GetConfig());
        if (AdsConsentOK != model.HasConsentedToAds)
            AdsConsentClicked();
        if (GameConsentOK != model.HasConsentedToGame)
            GameConsentClicked();
    }

    /// <summary>
    /// Switches on what is needed to continue and leaves advertising as the player set it.
    /// </summary>
    protected override void SwitchAllOn()
    {
        base.SwitchAllOn();
        if (!GameConsentOK)
            GameConsentClicked();
    }

    protected override void Complete(GDPRConsentFormResult result) => (result.GameConsentOk, result.AdsConsentOk) = (GameConsentOK, AdsConsentOK);

    private void GameConsentClicked()
    {
        GameConsentOK = !GameConsentOK;
        view.UpdateGameConsentToggle(GameConsentOK);
        // MayContinue depends on this switch, so the button must be refreshed after the flip; the
        // advertising switch has no such step.
        RefreshContinueButton();
        Report("gameplay_data_consent", number: GameConsentOK ? 1 : 0);
    }

    private void AdsConsentClicked()
    {
        AdsConsentOK = !AdsConsentOK;
        view.UpdateAdsConsentToggle(AdsConsentOK);
        Report("targeted_ads_consent", number: AdsConsentOK ? 1 : 0);
    }
}
