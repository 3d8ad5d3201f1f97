<<<<<<< HEAD
using LorvaneGame.CCPA;
using LorvaneGame.GDPR;
=======
using LorvaneGame.ROW;
>>>>>>> environment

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
<<<<<<< HEAD
=======

public sealed class ProcessPendingROWConsentStartupStep(IROWNetworkLayer network, IPrivacyFlowStatus privacyFlowStatus, IUpdateMgrService updateMgr)
    : ProcessPendingConsentStartupStep(privacyFlowStatus, updateMgr)
{
    protected override void ProcessPendingConsent(PlayerData player, Action save) => player.rowData.ProcessPendingROWConsent(network, save);
}
>>>>>>> environment
