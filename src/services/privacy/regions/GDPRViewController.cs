/*
 * Runs the consent flow for players in Europe. The controller picks one of two forms, the oldest
 * with its switches or the newer one with two pages, together with the texts that fit it. The
 * process decides from the local record whether to ask, and stores the answer as pending on the
 * player's record. The advertising answer is also passed to the Brontal package. A rejection is
 * posted at once through the network layer.
 */
using LorvaneGame.GDPR;

/// <summary>Asks players in Europe, for the terms and for advertising apart from each other.</summary>
public sealed class GDPRViewController : ConsentViewController<IGDPRPlayerData, GDPRModel, GDPRConsentFormResult>
{
    public override string PrivacyFlowName => "gdpr";

    public override PrivacyFlowType PrivacyFlowType => PrivacyFlowType.GDPR;

    protected override (bool IsBrontal, bool IsStreamlined) GetMode(IPrivacyNetConfig config) => (config.BrontalGDPR, config.StreamlineGDPR);

    protected override IGDPRPlayerData RecordOf(PlayerData player) => player.gdprData;

    /// <summary>The oldest form takes its texts from the backend.</summary>
    protected override IConsentConfig LoadTexts() => ActiveConfig == originalConfig ? NetConfigMgr.GetConfiguration<GDPRNetConfig>() : base.LoadTexts();

    protected override PrivacyConsentProcess<IGDPRPlayerData, GDPRModel, GDPRConsentFormResult> CreateProcess(ConsentContext context, IGDPRPlayerData player) =>
        new GDPRConsentProcess(this, context, player, GDPRNetworkLayer.GDPRNetworkInstance);

    /// <summary>
    /// Makes the same test as LoadTexts, and the two must agree: the newer view casts its texts to
    /// GDPRLocalizationConfigV2, while the oldest form gets those of the backend.
    /// </summary>
    protected override IPrivacyConsentForm<GDPRModel, GDPRConsentFormResult> CreateForm(ConsentContext context, GameObject form) => ActiveConfig == originalConfig
        ? new GDPRConsentForm(context, form, PrivacyFlowName)
        : new GDPRConsentFormV2(context, form.GetComponent<GDPRConsentFormViewV2>()!, PrivacyFlowName);
}

public sealed class GDPRConsentProcess(GDPRViewController view, ConsentContext context, IGDPRPlayerData player, IGDPRNetworkLayer network)
    : PrivacyConsentProcess<IGDPRPlayerData, GDPRModel, GDPRConsentFormResult>(view, context, player)
{
    /// <summary>
    /// Game consent is the base, and three things can still bring the form back: SkipTOS with terms
    /// not accepted, the updated Brontal consent, and a needed tracking form. With GameConsentOK
    /// true, SkipTOS true and the terms not accepted, the result is false. Older terms alone don't
    /// count here.
    /// </summary>
    public override bool HasAlreadyConsentedAccordingToLocalCache(IGDPRPlayerData record) => record.GameConsentOK
        && !(Context.NetConfig.SkipTOS && !record.AgeGatePrivacyPolicyTOSOK)
        && !IsBrontalGdpr2023UpdatedConsentRequired(record)
        && !Context.Tracking.IsAttFormNeeded;

    /// <summary>
    /// The cast needs texts that also carry region codes, as GDPRConfig and GDPRNetConfig do.
    /// </summary>
    protected override bool IsInApplicableRegion() => Context.Region.IsInGDPRRegion((IGDPRConfig)Context.Texts);

    protected override void FlagLocalPlayerDataAsBeingInRegion()
    {
        Player.IsInEU = true;
        AdsConsent.TellSdk();
    }

    /// <summary>
    /// Accepting the terms isn't enough, game consent is needed too. A no to advertising still
    /// counts as approval.
    /// </summary>
    protected override bool IsConsentApproved(GDPRConsentFormResult result) => base.IsConsentApproved(result) && result.GameConsentOk;

    /// <summary>
    /// Compares the version kept for the terms: accepted 3 with 4 in force is out of date, 4 with 4
    /// isn't.
    /// </summary>
    protected override bool IsConsentedTermsVersionOutOfDate(IGDPRPlayerData record) => record.TosConsentVersion < TermsVersion;

    protected override GDPRModel CreateModelFromCurrentState() => new(Player, Context.TextsOfPlayer, IsConsentedTermsVersionOutOfDate(Player));

    /// <summary>
    /// Saves both consents first, then tells the Brontal package about advertising alone; without a
    /// ConsentApi that step is skipped.
    /// </summary>
    protected override void SendPendingConsentToServer(GDPRConsentFormResult result)
    {
        Player.SetPendingGDPRConsent(result.AgeGatePrivacyPolicyTOSOK, TermsVersion, result.GameConsentOk, result.AdsConsentOk, SecondsSinceStart,
            result.Timestamp, ConsentContext.Save);
        Brontal.CorePackage.ConsentApi?.SetDataSharingGranted(result.AdsConsentOk);
    }

    /// <summary>
    /// Version -1 marks the refusal, and both consents stay unset. Any outcome leads on to then, so
    /// a failed post doesn't stop the flow.
    /// </summary>
    protected override void SendRejectionToServerThen(Action then) => network.ProcessGDPRPostRequest(
        new PendingGDPRConsent { TermsAndPrivacyVersionAccepted = -1, SecondsToDecision = SecondsSinceStart, Timestamp = CurrentTime.Now().Ticks }, _ => then());
}
