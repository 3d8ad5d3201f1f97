/*
 * Runs the consent flow for players in the United States. The controller supplies the record, the
 * process and the form. The form gathers the answer, with the Californian question kept in
 * IsCaResident until Complete copies it into the result. The process decides whether the form is
 * needed and stores an accepted answer as pending on the player's record; only a rejection goes
 * straight to the network layer.
 */
using LorvaneGame.CCPA;
using LorvaneGame.ROW;

/// <summary>Asks new players in the United States.</summary>
public sealed class CCPAViewController : ConsentViewController<ICCPAPlayerData, CCPAModel, CCPAConsentFormResult>
{
    public override string PrivacyFlowName => "ccpa";

    public override PrivacyFlowType PrivacyFlowType => PrivacyFlowType.CCPA;

    protected override (bool IsBrontal, bool IsStreamlined) GetMode(IPrivacyNetConfig config) => (config.BrontalCCPA, config.StreamlineCCPA);

    protected override ICCPAPlayerData RecordOf(PlayerData player) => player.ccpaData;

    /// <summary>
    /// The ROW record goes along because the Brontal variant writes the answer there too.
    /// </summary>
    protected override PrivacyConsentProcess<ICCPAPlayerData, CCPAModel, CCPAConsentFormResult> CreateProcess(ConsentContext context, ICCPAPlayerData player) =>
        new CCPAConsentProcess(this, context, player, CCPANetworkLayer.CCPANetworkInstance, PlayerData.GetPlayerData().rowData);

    /// <summary>
    /// The last argument is true when the flow isn't streamlined; a player who leaves the
    /// Californian question open then counts as a no.
    /// </summary>
    protected override IPrivacyConsentForm<CCPAModel, CCPAConsentFormResult> CreateForm(ConsentContext context, GameObject form) =>
        new CCPAConsentForm(context, form, PrivacyFlowName, !context.NetConfig.StreamlineCCPA);
}

public sealed class CCPAConsentProcess(CCPAViewController view, ConsentContext context, ICCPAPlayerData player, ICCPANetworkLayer network, IROWPlayerData rowPlayerData)
    : PrivacyConsentProcess<ICCPAPlayerData, CCPAModel, CCPAConsentFormResult>(view, context, player)
{
    /// <summary>
    /// Acceptance alone isn't enough: a player who has accepted is still asked while the tracking
    /// form is needed or the first Brontal consent is missing.
    /// </summary>
    public override bool HasAlreadyConsentedAccordingToLocalCache(ICCPAPlayerData record) =>
        record.AgeGatePrivacyPolicyTOSOK && !IsInitialBrontalConsentRequired(record) && !Context.Tracking.IsAttFormNeeded;

    protected override bool IsInApplicableRegion() => Context.Region.IsInCCPARegion();

    protected override void FlagLocalPlayerDataAsBeingInRegion() => Player.IsInUS = true;

    protected override CCPAModel CreateModelFromCurrentState() => new(Player, Context.TextsOfPlayer, IsConsentedTermsVersionOutOfDate(Player));

    protected override void SendPendingConsentToServer(CCPAConsentFormResult result)
    {
        // In the Brontal variant one answer serves two records, with the same terms version and
        // timestamp, so the ROW record holds it as well.
        if (Context.IsBrontalVariant)
            rowPlayerData.SetPendingROWConsent(result.AgeGatePrivacyPolicyTOSOK, TermsVersion, SecondsSinceStart, result.Timestamp, ConsentContext.Save);
        Player.SetPendingCCPAConsent(result.AgeGatePrivacyPolicyTOSOK, TermsVersion, result.IsCaResident, SecondsSinceStart, result.Timestamp, ConsentContext.Save);
    }

    /// <summary>
    /// A refusal is posted with -1 in place of a terms version, and no consent is set. The outcome
    /// is ignored, so then also runs after a failed post.
    /// </summary>
    protected override void SendRejectionToServerThen(Action then) => network.ProcessCCPAPostRequest(
        new PendingCCPAConsent { TermsAndPrivacyVersionAccepted = -1, SecondsToDecision = SecondsSinceStart, Timestamp = CurrentTime.Now().Ticks }, _ => then());
}

/// <summary>Also asks Californians to say so, and lets them forbid that their data are sold; without these data the game can't go on.</summary>
public sealed class CCPAConsentForm : ConsentForm<CCPAModel, CCPAConsentFormResult>
{
    private readonly CCPAConsentFormView view;
    private readonly bool defaultCaToFalse;

    /// <summary>
    /// Both views must sit on the same form object: ConsentFormView serves the base class,
    /// CCPAConsentFormView the Californian part.
    /// </summary>
    public CCPAConsentForm(ConsentContext context, GameObject form, string flowName, bool defaultCaToFalse)
        : base(context, form.GetComponent<ConsentFormView>()!, flowName)
    {
        (view, this.defaultCaToFalse) = (form.GetComponent<CCPAConsentFormView>()!, defaultCaToFalse);
        view.CaYesClicked += () => SetCaResident(true);
        view.CaNoClicked += () => SetCaResident(false);
        view.PrivacyOptionClicked += () => Report("clicked_privacy_options");
        view.DoNotSellMyInfo += () => ShowLeaveAlert(view.DoNotSellAlertView!, "dont_sell_pii");
        ListenTo(view.DoNotSellAlertView!);
    }

    /// <summary>
    /// Null as long as the player hasn't answered and no default has been applied.
    /// </summary>
    public bool? IsCaResident { get; private set; }

    /// <summary>
    /// Null and false both give an empty detail; only a yes is marked "CA".
    /// </summary>
    protected override string AcceptDetail => IsCaResident == true ? "CA" : "";

    /// <summary>
    /// A known yes goes through SetCaResident, which redraws the toggle and reports it. A known no,
    /// or an open answer with defaultCaToFalse, only sets the property and reports nothing. An open
    /// answer without the default leaves it as it was, so on a new form it stays null.
    /// </summary>
    protected override void Prepare(CCPAModel model)
    {
        view.UpdateText(model.GetConfig());
        view.UpdateTuidPrivacyOptionState();
        if (model.IsCaResident == true)
            SetCaResident(true);
        else if (model.IsCaResident == false || defaultCaToFalse)
            IsCaResident = false;
    }

    /// <summary>
    /// May pass on null, which tells an open question from a no.
    /// </summary>
    protected override void Complete(CCPAConsentFormResult result) => result.IsCaResident = IsCaResident;

    /// <summary>
    /// Shared by both buttons and by Prepare, so a stored yes is reported as 1 just like a click.
    /// </summary>
    private void SetCaResident(bool isResident)
    {
        IsCaResident = isResident;
        view.UpdateCaResidentToggle(isResident);
        Report("ca_resident", number: isResident ? 1 : 0);
    }
}
