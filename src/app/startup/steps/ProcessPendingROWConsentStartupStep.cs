/*
 * Posts a pending ROW consent through the player's rowData, once the base class has waited for the
 * right moment.
 */
using LorvaneGame.ROW;

namespace ContainerScripts.Startup.Resources.StartupSteps;

public sealed class ProcessPendingROWConsentStartupStep(IROWNetworkLayer rowNetwork, IPrivacyFlowStatus privacyFlowStatus, IUpdateMgrService updateMgr)
    : ProcessPendingConsentStartupStep(privacyFlowStatus, updateMgr)
{
    protected override void ProcessPendingConsent(PlayerData player, Action save) => player.rowData.ProcessPendingROWConsent(rowNetwork, save);
}
