using LorvaneGame.ROW;

namespace ContainerScripts.Startup.Resources.StartupSteps;

public sealed class ProcessPendingROWConsentStartupStep(IROWNetworkLayer rowNetwork, IPrivacyFlowStatus privacyFlowStatus, IUpdateMgrService updateMgr)
    : ProcessPendingConsentStartupStep(privacyFlowStatus, updateMgr)
{
    // The record may have been replaced since the step was made, so it is asked for only now.
    protected override void ProcessPendingConsent(Action save) => PlayerData.GetPlayerData().rowData.ProcessPendingROWConsent(rowNetwork, save);
}
