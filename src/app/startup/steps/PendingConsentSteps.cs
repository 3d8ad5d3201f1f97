using LorvaneGame.CCPA;
using LorvaneGame.GDPR;
using LorvaneGame.ROW;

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

public sealed class ProcessPendingROWConsentStartupStep(ROWPlayerData data, IPrivacyFlowStatus privacyFlowStatus, IUpdateMgrService updateMgr)
    : ProcessPendingConsentStartupStep(privacyFlowStatus, updateMgr)
{
    protected override void ProcessPendingConsent(Action save) => data.ProcessPendingROWConsent(save);
}
