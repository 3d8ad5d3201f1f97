/*
 * Runs the sync as a real-time sequence beside the start-up and reports its progress to the
 * bridge. DoNetworkUtilSync calls Sync until IsSynced holds, waiting in each round first for the
 * player and then for the rest. A cancel before the consents are given leads to a wait for them;
 * other failures lead to a retry. Two fields keep what has happened so far, and Progress turns
 * them into a status. RunStep returns at once, so IsCompleted, not its end, tells when the sync is
 * done.
 */
using System.Collections;

/// <summary>Brings player and documents into step with the backend, however long that takes; the start-up goes on meanwhile.</summary>
public sealed class SSGAENetworkSync : StartupStep
{
    private const float RetryDelay = 5;

    private readonly IUpdateMgrService updateMgrService;
    private readonly IPrivacyFlowStatus privacyFlowStatus;
    private readonly ZOZNetworkUtil zOZNetworkUtil;
    private bool isCompleted;
    private bool syncedPlayer;
    private bool reportedRetrying;

    public SSGAENetworkSync(IUpdateMgrService updateMgrService, IPrivacyFlowStatus privacyFlowStatus, ZOZNetworkUtil zOZNetworkUtil)
    {
        ArgumentNullException.ThrowIfNull(updateMgrService);
        ArgumentNullException.ThrowIfNull(privacyFlowStatus);
        ArgumentNullException.ThrowIfNull(zOZNetworkUtil);
        this.updateMgrService = updateMgrService;
        this.privacyFlowStatus = privacyFlowStatus;
        this.zOZNetworkUtil = zOZNetworkUtil;
    }

    public override bool IsCompleted => isCompleted;

    private ZOZNetworkUtilSyncStatus Progress => (syncedPlayer, reportedRetrying) switch
    {
        (true, true) => ZOZNetworkUtilSyncStatus.PLAYER_SYNCED_BUT_ERROR_RETRYING,
        (true, false) => ZOZNetworkUtilSyncStatus.PLAYER_COMPLETED_BUT_STILL_SYNCING,
        (false, true) => ZOZNetworkUtilSyncStatus.ERROR_RETRYING,
        _ => ZOZNetworkUtilSyncStatus.SYNCING,
    };

    public override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
    {
        updateMgrService.StartSequence(DoNetworkUtilSync(startupServiceBridge), SequenceType.RealTime);
        yield break;
    }

    private IEnumerator DoNetworkUtilSync(IStartupServiceBridge bridge)
    {
        (syncedPlayer, reportedRetrying) = (false, false);
        // retryCount rises only in the else branch below, so a round that waited for consent does
        // not count. The first counted failure compares 0 > 0 and stays silent; the second
        // compares 1 > 0 and is reported.
        for (var retryCount = 0; !zOZNetworkUtil.IsSynced;)
        {
            zOZNetworkUtil.Sync();
            // A failure has to end this wait as well, or a round without a player would never
            // reach the retry.
            while (!zOZNetworkUtil.IsPlayerSynced && !zOZNetworkUtil.SyncFailed)
                yield return null;
            if (!zOZNetworkUtil.SyncFailed)
            {
                syncedPlayer = true;
                bridge.SetZOZNetworkUtilSyncStatus(Progress);
            }
            while (!zOZNetworkUtil.IsSynced && !zOZNetworkUtil.SyncFailed)
                yield return null;
            // Once the player is past the privacy flow, a cancel is handled like any other round
            // below.
            if (zOZNetworkUtil.SyncCancelled && !privacyFlowStatus.IsPastPrivacyFlow)
            {
                yield return DoWaitUntilConsentOnCancel(bridge);
                // Replaces the ERROR_RETRYING set during the wait with what the two fields say.
                bridge.SetZOZNetworkUtilSyncStatus(Progress);
            }
            else if (retryCount++ > 0 && zOZNetworkUtil.SyncFailed)
            {
                // The first failure is nobody's business.
                reportedRetrying = true;
                bridge.SetZOZNetworkUtilSyncStatus(Progress);
            }
            // The pause follows a successful round too, so COMPLETED is reported only after it.
            yield return RetryDelay;
        }
        isCompleted = true;
        bridge.SetZOZNetworkUtilSyncStatus(ZOZNetworkUtilSyncStatus.COMPLETED);
    }

    private IEnumerator DoWaitUntilConsentOnCancel(IStartupServiceBridge bridge)
    {
        bridge.SetZOZNetworkUtilSyncStatus(ZOZNetworkUtilSyncStatus.ERROR_RETRYING);
        while (!privacyFlowStatus.IsPastPrivacyFlow)
            yield return null;
    }
}
