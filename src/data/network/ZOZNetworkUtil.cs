/// <summary>
/// Runs one sync at a time: Sync fetches the player's record, and on success ContinueWithPlayer
/// starts the league, club, login streak and document requests. Just the record and the documents
/// decide IsSynced. A run ends through the setter of SyncInProgress, which starts a queued sync or
/// else tells onSync if everything is loaded. A failure sets SyncFailed, which ends the run the
/// same way, while a rejected access token leads to another round, up to a limit. Answers that
/// arrive after Dispose are treated as failures.
/// </summary>
public interface IGAENetworkUtil
{
    bool FirstSyncComplete { get; }
}

/// <summary>Brings the player's record and documents into step with the backend when a session starts, and what follows from them.</summary>
public sealed partial class ZOZNetworkUtil(IUpdateMgrService updateMgrService, PlayerNetwork playerNetwork, IFacebookService facebook,
    ClubsOperationManager clubsOperationManager) : IGAENetworkUtil, IDisposable
{
    private const string FailureEvent = "ZOZ_Sync_Failure";
    private const int MostTokenRounds = 3;

    /// <summary>A sync has ended with everything loaded.</summary>
    public static Action? onSync;

    /// <summary>Seconds more that the game's root waits for a sync.</summary>
    public static float loginTimeoutExtension;

    private readonly IGAENetworkUtilFlowTracker _flowTracker = new ZOZNetworkUtilNullFlowTracker();
    private bool isDestroyed;
    private bool syncQueued;
    private bool playerSynced;
    private bool syncDataSynced;
    private bool syncFailed;
    private bool mSyncInProgress;
    private int tokenRounds;

    public static ZOZNetworkUtil Inst => Locator.Inst.GetRequiredService<ZOZNetworkUtil>();

    public bool FirstSyncComplete => playerNetwork.FirstSyncComplete;

    public bool IsSynced => playerSynced && syncDataSynced;

    public bool IsPlayerSynced => playerSynced;

    /// <summary>Since the program started.</summary>
    public bool SyncedPlayerOnce { get; set; }

    public bool SyncCancelled { get; private set; }

    public bool SyncFailed
    {
        get => syncFailed;
        private set
        {
            syncFailed = value;
            if (!value)
                return;
            // This may start a queued sync at once, and that clears syncFailed again before the
            // setter returns.
            SyncInProgress = false;
            LeaveUnknownSocialLogin();
        }
    }

    public bool SyncInProgress
    {
        get => mSyncInProgress;
        private set
        {
            // Only a change counts, so ending a run twice neither starts another sync nor tells
            // onSync again.
            if (mSyncInProgress == value)
                return;
            mSyncInProgress = value;
            if (value)
                return;
            // A queued sync goes first, and onSync waits for the end of that run. If this one
            // failed and nothing is queued, onSync isn't told.
            if (syncQueued)
                Sync();
            else if (IsSynced)
                TellSynced();
        }
    }

    /// <summary>While one runs, one more is remembered.</summary>
    public void Sync()
    {
        if (mSyncInProgress)
        {
            syncQueued = true;
            return;
        }
        syncQueued = false;
        _flowTracker.BeginSyncFlowTracker();
        playerSynced = syncDataSynced = syncFailed = SyncCancelled = false;
        loginTimeoutExtension = 0;
        SyncInProgress = true;
        _flowTracker.BeginPlayerDataSyncFlowTracker();
        try
        {
            playerNetwork.Get(HandlePlayer, true);
        }
        catch (Exception exception)
        {
            // Get throws once playerNetwork is disposed. Without this the run would stay in
            // progress, and later calls of Sync would only be queued.
            FailSync(exception.Message);
            SyncCancelled = false;
            UIAnalyticHelper.SendLegacyUIEvent(FailureEvent, exception.Message + exception.StackTrace);
            HOKU.Error("Sync", HOKU.Topic.ZOZ, exception);
            throw;
        }
    }

    /// <summary>
    /// Starts nothing by itself: the flag is read when a running sync ends, and a Sync that starts
    /// before then clears it.
    /// </summary>
    public void SetPendingSyncFlag() => syncQueued = true;

    public void ClearPendingSyncFlag() => syncQueued = false;

    public void ClearAllLocalData() => playerNetwork.RemoveLocalData();

    public void ResetAccessToken() => PlayerData.GetPlayerData().ResetLorvaneAccessToken();

    public void Dispose() => isDestroyed = true;

    private static void TellSynced()
    {
        // Handlers are called one by one, since an exception in a plain call of onSync would keep
        // the remaining ones from hearing.
        foreach (var handler in onSync?.GetInvocationList() ?? [])
            try
            {
                ((Action)handler)();
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
    }

    private static void WithSupport(Action<ILorvaneHelpshift> action)
    {
        // The barrier is asked first, so support isn't even looked up before it. An action that
        // comes too early is dropped, not kept for later.
        if (Locator.Inst.GetRequiredService<IBarrierService>().AfterBarrier
            && Locator.Inst.GetRequiredService<ILorvaneHelpshift>() is { IsEnabled: true } support)
            action(support);
    }

    private void HandlePlayer(PlayerNetwork.Result result)
    {
        // A sync that breaks off has failed too, or nobody would try again.
        if (result == PlayerNetwork.Result.SUCCESS && !isDestroyed)
            Guard.Run(ContinueWithPlayer, failure => FailSync(failure.Message));
        else
            FailPlayer(result);
    }

    private void ContinueWithPlayer()
    {
        tokenRounds = 0;
        _flowTracker.LogSuccessPlayerDataSyncFlowTracker();
        FTUEAnalyticHelper.SendEventForParams(new ZozLoginFTUEEventParams());
        // Set before the documents are asked for, because HandleDocuments can end the run only if
        // the record counts as synced.
        playerSynced = SyncedPlayerOnce = true;
        Locator.Inst.GetRequiredService<INetConfigMgr>().ConditionallyRefreshIfUserIDChanged();
        updateMgrService.StartCoroutine(SyncLeague());
        var userId = PlayerData.GetPlayerData().userId!;
        IAPUserId.UserId = userId;
        SyncClub(userId);
        Locator.Inst.GetRequiredService<LoginStreakNetwork>().Get(null);
        _flowTracker.BeginSyncDataFlowTracker();
        LorvaneSyncNamespaces.SyncAll(HandleDocuments);
        WithSupport(static support => support.Login());
        // While the documents are under way this leaves the run open, and HandleDocuments calls it
        // again.
        EndIfDone();
    }

    private void SyncClub(string userId)
    {
        _flowTracker.BeginClubSyncFlowTracker();
        clubsOperationManager.GetClubByUserId(userId, (_, error) =>
        {
            if (error == null && !isDestroyed)
            {
                _flowTracker.SucceedClubSyncFlowTracker();
                ClubPerkRecovery.Inst.TryRecoverPerkProgress();
                return;
            }
            _flowTracker.FailClubSyncFlowTracker(error);
            // If not destroyed, there must be an error here, since the branch above took the other
            // case; hence the order of the two checks.
            if (!isDestroyed && error!.code != ZOZNetworkError.NOT_FOUND)
                HOKU.Error("Fetch club information for myself failed...", HOKU.Topic.ZOZ, userId, error.ToString());
        });
        clubsOperationManager.CheckForLapsedMemberReactivation();
    }

    private void HandleDocuments(bool success, string? error)
    {
        // A success that arrives after Dispose counts as a failure, and its message is replaced
        // below.
        syncDataSynced = success && !isDestroyed;
        if (syncDataSynced)
        {
            _flowTracker.SucceedSyncDataFlowTracker();
            // Comes before the run ends, as ending it calls the onSync handlers or starts the next
            // sync.
            SyncDataRecovery.Inst.RecoverLocalChange();
            EndIfDone();
            return;
        }
        if (isDestroyed)
            error = "ZOZNetworkUtil being shutdown";
        _flowTracker.FailSyncDataFlowTracker(error);
        FailSync(error);
        SyncCancelled = false;
        if (!isDestroyed)
            Complain("Sync Data when starting the game failed " + error, HOKU.Topic.SYNC_DATA);
    }

    private void EndIfDone()
    {
        // With the record there and the documents missing this stays true. Once both are there it
        // turns false, and the setter tells onSync before the tracker hears of the success.
        SyncInProgress = !IsSynced && !syncFailed;
        if (IsSynced)
            _flowTracker.SucceedSyncFlowTracker();
    }

    private void FailPlayer(PlayerNetwork.Result result)
    {
        _flowTracker.FailPlayerDataSyncFlowTracker(result);
        // The first three rejections in a row give 1, 2 and 3 and start over; the fourth gives 4
        // and fails the sync like any other error. Other results don't raise the count, as the
        // checks before it stop first.
        if (result == PlayerNetwork.Result.INVALID_ACCESS_TOKEN && !isDestroyed && ++tokenRounds <= MostTokenRounds)
        {
            ClearAllLocalDataAndResync();
            return;
        }
        // Whoever asks for the next sync waits a while first.
        tokenRounds = 0;
        FailSync(result.ToString());
        SyncCancelled = result == PlayerNetwork.Result.CANCEL;
        if (result == PlayerNetwork.Result.FAILURE)
            Complain("failed to get player data on sync", HOKU.Topic.PLAYERDATA);
    }

    /// <summary>The account was used elsewhere, and what is here is outdated. It goes before any other sync may start.</summary>
    private void ClearAllLocalDataAndResync()
    {
        // Comes first because it reads the record's facebookId, which has to happen before local
        // data is cleared.
        LeaveUnknownSocialLogin();
        MultiDeviceMgr.SendClearDataAnalytic(true);
        if (!MultiDeviceMgr.DARK_LAUNCH_ENABLED)
            ClearAllLocalData();
        ResetAccessToken();
        WithSupport(static support => support.Logout());
        // The flag must be set before the run ends, since it is the setter of SyncInProgress that
        // starts the new round. SyncFailed stays false meanwhile.
        syncQueued = true;
        SyncInProgress = false;
    }

    /// <summary>A login that the player's record doesn't know would lead to another player.</summary>
    private void LeaveUnknownSocialLogin()
    {
        // A login stays if the record has any facebookId; the two aren't compared.
        if (!string.IsNullOrEmpty(PlayerData.GetPlayerData().facebookId) || !facebook.IsLoggedIn)
            return;
        HOKU.Warn("logout of FB SDK because ZOZ sync failed", HOKU.Topic.LOGIN);
        facebook.LogOut();
    }

    private void FailSync(string? message)
    {
        // Checked before SyncFailed is set, so that a run failing first in ContinueWithPlayer and
        // then in the documents isn't reported twice.
        if (!syncFailed)
            _flowTracker.FailSyncFlowTracker(message);
        SyncFailed = true;
    }

    private static void Complain(string message, HOKU.Topic topic)
    {
        HOKU.Warn(message, topic);
        UIAnalyticHelper.SendLegacyUIEvent(FailureEvent, message);
    }
}
