using LorvaneGame.CCPA;
using LorvaneGame.GDPR;

public sealed class ProcessPendingCCPAConsentStartupStep(CCPAPlayerData data, IPrivacyFlowStatus privacyFlowStatus, IUpdateMgrService updateMgr)
    : ProcessPendingConsentStartupStep(privacyFlowStatus, updateMgr)
{
    protected override void ProcessPendingConsent(Action save) => data.ProcessPendingCCPAConsent(save);
}

public sealed class ProcessPendingGDPRConsentStartupStep(GDPRPlayerData data, IPrivacyFlowStatus privacyFlowStatus, IUpdateMgrService updateMgr)
    : ProcessPendingConsentStartupStep(privacyFlowStatus, updateMgr)
{
    protected override void ProcessPendingConsent(Action save) => data.ProcessPendingGDPRConsent(save);
}
