using System.Collections;

// Where the start-up meets the consents of the player.

/// <summary>Hands on the configuration of the consents once it is there; nothing waits for that here.</summary>
public sealed class SSGetPrivacyFlowNetConfig(INetConfigMgr netConfigMgr, IPrivacyFlowManager privacyFlowManager, IUpdateMgrService updateMgr)
    : StartupStep
{
    public override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
    {
        updateMgr.StartSequence(WaitForPrivacyNetConfig());
        yield return null;
    }

    private IEnumerator WaitForPrivacyNetConfig()
    {
        yield return netConfigMgr.WaitForConfig<PrivacyNetConfig>(true, true);
        privacyFlowManager.OnGetPrivacyNetConfig();
    }
}

/// <summary>Waits for that configuration. The consent dialogs follow as soon as the player's record is in.</summary>
public sealed class SSStartPrivacyConsentFlow(IPrivacyFlowManager privacyFlowManager, IUpdateMgrService updateMgr) : StartupStep
{
    public override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
    {
        yield return new RunAfterCurrentCoroutine(_ =>
            updateMgr.StartSequence(DoAfterPlayerSync(privacyFlowManager.StartPrivacyConsentProcess, startupServiceBridge)));
        while (!privacyFlowManager.HasPrivacyNetConfig && startupServiceBridge is not StartupService { PlaysAlone: true })
            yield return null;
        yield return null;
    }

    private static IEnumerator DoAfterPlayerSync(Action action, IStartupServiceBridge bridge)
    {
        while (bridge is StartupService { IsZOZNetworkUtilPlayerSynced: false, PlaysAlone: false })
            yield return null;
        action();
    }
}

public sealed class SSWaitForPrivacyConsentFlow(IPrivacyFlowStatus privacyFlowStatus) : StartupStep
{
    public override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
    {
        while (!privacyFlowStatus.IsPastPrivacyFlow)
            yield return null;
    }
}

/// <summary>
/// Posts a consent that the player gave and the server has not confirmed, as soon as the player is past the dialogs and known to the
/// backend. If the post fails, the next start tries again.
/// </summary>
public abstract class ProcessPendingConsentStartupStep(IPrivacyFlowStatus privacyFlowStatus, IUpdateMgrService updateMgr) : StartupStep
{
    public sealed override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
    {
        updateMgr.StartSequence(DoAfterPrivacyConsentFlow(startupServiceBridge));
        yield return null;
    }

    protected abstract void ProcessPendingConsent(PlayerData player, Action save);

    private IEnumerator DoAfterPrivacyConsentFlow(IStartupServiceBridge bridge)
    {
        while (bridge is StartupService && (!privacyFlowStatus.IsPastPrivacyFlow || string.IsNullOrWhiteSpace(PlayerData.GetPlayerData().userId)))
            yield return null;
        // The record may have been replaced since the step began.
        ProcessPendingConsent(PlayerData.GetPlayerData(), static () => PlayerData.GetPlayerData().Save());
    }
}
