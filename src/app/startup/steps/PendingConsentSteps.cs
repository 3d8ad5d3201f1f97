/*
 * Posts a pending CCPA or GDPR consent. The base class does the waiting and passes in the current
 * player record and a save action; the classes here only choose the part of the record and the
 * network layer that belong together.
 */
using LorvaneGame.CCPA;
using LorvaneGame.GDPR;

public sealed class ProcessPendingCCPAConsentStartupStep(ICCPANetworkLayer ccpaNetwork, IPrivacyFlowStatus privacyFlowStatus, IUpdateMgrService updateMgr)
    : ProcessPendingConsentStartupStep(privacyFlowStatus, updateMgr)
{
    protected override void ProcessPendingConsent(PlayerData player, Action save) => player.ccpaData.ProcessPendingCCPAConsent(ccpaNetwork, save);
}

public sealed class ProcessPendingGDPRConsentStartupStep(IGDPRNetworkLayer gdprNetwork, IPrivacyFlowStatus privacyFlowStatus, IUpdateMgrService updateMgr)
    : ProcessPendingConsentStartupStep(privacyFlowStatus, updateMgr)
{
    protected override void ProcessPendingConsent(PlayerData player, Action save) => player.gdprData.ProcessPendingGDPRConsent(gdprNetwork, save);
}
