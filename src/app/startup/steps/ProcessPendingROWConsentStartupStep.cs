using System.Collections;
using LorvaneGame.ROW;

namespace ContainerScripts.Startup.Resources.StartupSteps;

/// <summary>Posts a pending consent once the consent screens are over and the player has an account. The start-up doesn't wait for it.</summary>
public sealed class ProcessPendingROWConsentStartupStep(IROWNetworkLayer rowNetwork, IPrivacyFlowStatus privacyFlowStatus, IUpdateMgrService updateMgr)
    : StartupStep
{
    public override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
    {
        updateMgr.StartSequence(ProcessWhenReady(startupServiceBridge is StartupService));
        yield return null;
    }

    private IEnumerator ProcessWhenReady(bool waits)
    {
        while (waits && (!privacyFlowStatus.IsPastPrivacyFlow || string.IsNullOrWhiteSpace(PlayerData.GetPlayerData().userId)))
            yield return null;
        // The record may have been replaced since the step was made, so it is asked for only now.
        var player = PlayerData.GetPlayerData();
        player.rowData.ProcessPendingROWConsent(rowNetwork, static () => PlayerData.GetPlayerData().Save());
    }
}
