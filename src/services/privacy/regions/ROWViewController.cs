/*
 * Runs the consent flow for players whom neither the American nor the European rules cover. The
 * controller joins the player's ROW record to a process and to the common form with one thing to
 * accept. The process works out the region by exclusion and stores the accepted answer as pending.
 * In the Brontal variant it writes that answer to the CCPA record too, as the American flow does
 * the other way round.
 */
using LorvaneGame.CCPA;
using LorvaneGame.ROW;

/// <summary>Asks new players where no law of its own holds.</summary>
public sealed class ROWViewController : ConsentViewController<IROWPlayerData, PrivacyModel, ConsentFormResult>
{
    public override string PrivacyFlowName => "row";

    public override PrivacyFlowType PrivacyFlowType => PrivacyFlowType.ROW;

    protected override (bool IsBrontal, bool IsStreamlined) GetMode(IPrivacyNetConfig config) => (config.BrontalROW, config.StreamlineROW);

    protected override IROWPlayerData RecordOf(PlayerData player) => player.rowData;

    /// <summary>
    /// The European country list comes from the backend's configuration, because this flow's own
    /// texts needn't carry one.
    /// </summary>
    protected override PrivacyConsentProcess<IROWPlayerData, PrivacyModel, ConsentFormResult> CreateProcess(ConsentContext context, IROWPlayerData player) =>
        new ROWConsentProcess(this, context, player, PlayerData.GetPlayerData().ccpaData, NetConfigMgr.GetConfiguration<GDPRNetConfig>());

    protected override IPrivacyConsentForm<PrivacyModel, ConsentFormResult> CreateForm(ConsentContext context, GameObject form) =>
        new ROWConsentForm(context, form.GetComponent<ConsentFormView>()!, PrivacyFlowName);
}

public sealed class ROWConsentProcess(ROWViewController view, ConsentContext context, IROWPlayerData player, ICCPAPlayerData ccpaPlayerData, IGDPRConfig gdprConfig)
    : PrivacyConsentProcess<IROWPlayerData, PrivacyModel, ConsentFormResult>(view, context, player)
{
    /// <summary>Newer terms are the business of the terms' own form.</summary>
    public override bool HasAlreadyConsentedAccordingToLocalCache(IROWPlayerData record) =>
        record.AgeGatePrivacyPolicyTOSOK && !IsInitialBrontalConsentRequired(record) && !Context.Tracking.IsAttFormNeeded;

    /// <summary>
    /// Must stay the exact rest of the other two regions: a code the backend adds to the European
    /// list leaves this flow at once.
    /// </summary>
    protected override bool IsInApplicableRegion() => !Context.Region.IsInCCPARegion() && !Context.Region.IsInGDPRRegion(gdprConfig);

    protected override PrivacyModel CreateModelFromCurrentState() => new(Player, Context.TextsOfPlayer, IsConsentedTermsVersionOutOfDate(Player));

    protected override void SendPendingConsentToServer(ConsentFormResult result)
    {
        // This form doesn't ask about California, so null is stored for residency instead of a no.
        // Terms version, seconds and timestamp are the same in both records.
        if (Context.IsBrontalVariant)
            ccpaPlayerData.SetPendingCCPAConsent(result.AgeGatePrivacyPolicyTOSOK, TermsVersion, null, SecondsSinceStart, result.Timestamp, ConsentContext.Save);
        Player.SetPendingROWConsent(result.AgeGatePrivacyPolicyTOSOK, TermsVersion, SecondsSinceStart, result.Timestamp, ConsentContext.Save);
    }
}

/// <summary>
/// Adds nothing to the common form; it only fixes the model and result types.
/// </summary>
public sealed class ROWConsentForm(ConsentContext context, ConsentFormView view, string flowName)
    : ConsentForm<PrivacyModel, ConsentFormResult>(context, view, flowName);
