public sealed class ProcessPendingCCPAConsentStartupStep(IPrivacyFlowStatus privacyFlowStatus, IUpdateMgrService updateMgr)
    : ProcessPendingConsentStartupStep(privacyFlowStatus, updateMgr)
{
    protected override void ProcessPendingConsent(PlayerData player, Action save) => player.ccpaData.ProcessPendingCCPAConsent(save);
}

public sealed class ProcessPendingGDPRConsentStartupStep(IPrivacyFlowStatus privacyFlowStatus, IUpdateMgrService updateMgr)
    : ProcessPendingConsentStartupStep(privacyFlowStatus, updateMgr)
{
    protected override void ProcessPendingConsent(PlayerData player, Action save) => player.gdprData.ProcessPendingGDPRConsent(save);
}
