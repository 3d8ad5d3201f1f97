/// <summary>Asks everybody anew who accepted older terms than those of today.</summary>
public sealed class TOSViewController : ConsentViewController<ITOSPlayerData, PrivacyModel, ConsentFormResult>
{
    public override string PrivacyFlowName => "tos";

    public override PrivacyFlowType PrivacyFlowType => PrivacyFlowType.TOS;

    protected override (bool IsBrontal, bool IsStreamlined) GetMode(IPrivacyNetConfig config) => (config.BrontalTOS, config.StreamlineTOS);

    /// <summary>Each law keeps the terms in its own record.</summary>
    protected override ITOSPlayerData RecordOf(PlayerData player)
    {
        // Made anew for each call, so the region is judged when the record is asked for.
        var region = new RegionIdentifier();
        // The first match wins: American, then European, and the ROW record for the rest. The
        // answer must land in the record that the player's regional flow reads, or that flow
        // wouldn't see the new version.
        return region.IsInCCPARegion() ? player.ccpaData
            : region.IsInGDPRRegion(NetConfigMgr.GetConfiguration<GDPRNetConfig>()) ? player.gdprData
            : player.rowData;
    }

    protected override PrivacyConsentProcess<ITOSPlayerData, PrivacyModel, ConsentFormResult> CreateProcess(ConsentContext context, ITOSPlayerData player) =>
        new TOSConsentProcess(this, context, player);

    protected override IPrivacyConsentForm<PrivacyModel, ConsentFormResult> CreateForm(ConsentContext context, GameObject form) =>
        new TOSConsentForm(context, form.GetComponent<ConsentFormView>()!, PrivacyFlowName);
}

/// <summary>
/// Names no region of its own, unlike the regional processes; its record has already been chosen by
/// region in RecordOf.
/// </summary>
public sealed class TOSConsentProcess(TOSViewController view, ConsentContext context, ITOSPlayerData player)
    : PrivacyConsentProcess<ITOSPlayerData, PrivacyModel, ConsentFormResult>(view, context, player)
{
    /// <summary>
    /// Here an old version is enough to ask again, even if the terms were once accepted. What
    /// counts as old is decided by the inherited check.
    /// </summary>
    public override bool HasAlreadyConsentedAccordingToLocalCache(ITOSPlayerData record) =>
        record.AgeGatePrivacyPolicyTOSOK && !IsConsentedTermsVersionOutOfDate(record) && !Context.Tracking.IsAttFormNeeded;

    protected override PrivacyModel CreateModelFromCurrentState() => new(Player, Context.TextsOfPlayer, IsConsentedTermsVersionOutOfDate(Player));

    /// <summary>
    /// Stores only acceptance, version and timestamp. Game, advertising and residency answers
    /// aren't passed, as this form doesn't ask for them.
    /// </summary>
    protected override void SendPendingConsentToServer(ConsentFormResult result) =>
        Player.SetPendingTOSConsent(result.AgeGatePrivacyPolicyTOSOK, TermsVersion, result.Timestamp, ConsentContext.Save);
}

public sealed class TOSConsentForm(ConsentContext context, ConsentFormView view, string flowName)
    : ConsentForm<PrivacyModel, ConsentFormResult>(context, view, flowName)
{
    /// <summary>
    /// Replaces the inherited event name, so that renewed acceptance can be told apart in the
    /// reports.
    /// </summary>
    protected override string AgeGateEvent => "terms_and_privacy_consent";
}
