using System.Collections;

/// <summary>The start-up barrier as the features see it, and what may start only behind it.</summary>
public partial class Lorvane
{
    /// <summary>Seconds until the next question after the player has chosen to go on waiting.</summary>
    private const float SyncRetryPatience = 5;

    public static bool AfterBarrier
    {
        get => BarrierService.AfterBarrier;
        set => BarrierService.AfterBarrier = value;
    }

    public static string EventAfterBarrier => IBarrierService.EventAfterBarrier;

    /// <summary>Who is new plays while the barrier is still waiting.</summary>
    public static bool IsInFirstGame => !AfterBarrier && Inst.OrNull() is { isMapSetupDone: true };

    private static IBarrierService BarrierService => Services.Of<IBarrierService>();

    public bool IsAfterBarrier() => AfterBarrier;

    public static void RunAfterBarrier(Action action, bool earlyPriorityOrder = false) => BarrierService.RunAfterBarrier(action, earlyPriorityOrder);

    public static object? Barrier(float timeout, string timeoutMessage, bool userCanSkip, Func<bool> isNotReady, string skipMsg,
        bool logTimeoutAsError, string barrierName) =>
        BarrierService.Barrier(timeout, timeoutMessage, userCanSkip, isNotReady, skipMsg, logTimeoutAsError, barrierName);

    public void CheckSeasonalAfterBarrier() => RunAfterBarrier(static () =>
    {
        if (SeasonalController.Inst.Exists())
            SeasonalController.Inst.CheckSeasonal();
    });

    /// <summary>Waits for the player's data from the server. Whenever that takes too long or fails, the player may wait on or restart.</summary>
    public IEnumerator WaitUntilZOZGetCallIsFinished(ZozWaitSyncState state, bool playerOnly)
    {
        var startup = Locator.Inst.GetRequiredService<StartupService>();
        if (IsSynced())
            yield break;
        _ = ZOZNetworkUtil.Inst;
        while (!IsSynced())
        {
            var hasError = startup.DoesZOZNetworkUtilHaveError;
            if (hasError)
                state.timeout = 0;
            if (Clock.Time - state.startTime >= state.timeout + ZOZNetworkUtil.loginTimeoutExtension)
            {
                yield return AskToGoOnWaiting(hasError);
                (state.startTime, state.timeout) = (Clock.Time - ZOZNetworkUtil.loginTimeoutExtension, SyncRetryPatience);
            }
            yield return null;
        }

        bool IsSynced() => startup.PlaysAlone || (playerOnly ? startup.IsZOZNetworkUtilPlayerSynced : startup.IsZOZNetworkUtilSynced);

        IEnumerator AskToGoOnWaiting(bool hasError)
        {
            var dialogs = Services.Of<ILorvaneDialogs>();
            CoroutineHandle? dialog = dialogs.ShowErrorRestartDialog(hasError ? "error_sync_msg" : "error_sync_timeout_msg", "retry", "error_restart",
                hasError ? "error" : "please_wait");
            while (dialog is { IsDone: false })
                if (IsSynced() || !hasError && startup.DoesZOZNetworkUtilHaveError)
                    dialogs.HideErrorRestartDialog(ref dialog);
                else
                    yield return null;
        }
    }

    /// <summary>A version that is too old gets no further than its dialog.</summary>
    public IEnumerator CheckToForceUpgrade()
    {
        if (!Services.Of<IForcedUpgradeAccessCheck>().CanAccessGame(GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID),
            PlayerData.GetPlayerData().GetDaysSinceCreated()))
        {
            Services.Of<IForcedUpgradePopupService>().ShowRequiredForcedUpgradeDialog();
            while (true)
                yield return null;
        }
        yield return null;
    }

    /// <summary>One feature that cannot start must not keep the map away.</summary>
    public void DoFeatureStartupPostMapLoad()
    {
        Action[] starts =
        [
            static () => Services.Of<IEventHubImageDownloader>().TryToDownloadAllEventImages(),
            static () => Services.Of<IScavengerHuntV2ImageService>().MapStartedToLoad(),
            static () => Services.Of<IClubSeasonalEventStartupService>().CheckToGetFinalEventScore(),
            static () => Services.Of<IDozodUVezProgressionController>().CheckAndUpdateSyncOnNewLevelForceQuits(),
            static () => Services.Of<IPowerStreakProgressionController>().CheckAndUpdateSyncOnNewLevelForceQuits(),
            static () => Services.Of<IUnrewardedGenericLeaderboardManager>().GetUnrewardedLeaderboardsFromServer(),
            static () => Services.Of<IGenericLeaderboardProgressManager>().SendWhatWaits(),
            GoalSpecialEventData.SendScoresOfRaces,
            static () => Services.Of<IBingoProgressionController>().CheckForBingo(),
            static () => Services.Of<IBingoV2ProgressionController>().CheckForBingo(),
            static () => Services.Of<ISplashScreenConfigController>().SetSplashScreenConfigForNextStartUp(),
            static () => Services.Of<IVidoruvurevManager>().CheckAndUpdateSyncOnNewLevelForceQuits(),
            static () => Services.Of<ICardGraphicsSideloadingController>().TryLoadAllSideloadableCardGraphicsConfigs(false),
            static () => Services.Of<IFriendReferralManager>().StartupStep_UpdateSelfData(),
            static () => Services.Of<IAnimalSanctuaryIAPService>().CheckAndCompletePendingSanctuaryPurchasesOnForceQuits(),
        ];
        foreach (var start in starts)
            Guarded(start);
    }

    /// <summary>Shows that the player has to wait until the server's clock is known.</summary>
    public IEnumerator DisplaySpinnerAndWaitForCurrentTimeSync()
    {
        var platform = VexoApplication.Instance?.PlatformProvider;
        platform?.StartActivity(0, 0);
        yield return new RunAfterCurrentCoroutine(_ => platform?.StopActivity());
        while (!CurrentTime.Inst.IsReady)
            yield return null;
    }

    private static void Guarded(Action action) => Guard.Run(action);
}
