/// <summary>Starting all over without ending the program: after a time-out, another account, another language.</summary>
public partial class Lorvane
{
    private const string FirstScene = "BlackScreen";
    private const string EmptyScene = "soft_restart_empty_scene";
    private const string QuitScene = "application_quit";

    /// <summary>Begins again with the first scene and, once all of the old run is gone, with new services.</summary>
    public static void RestartApp() => Restart(null);

    /// <summary>Another player begins.</summary>
    /// <param name="forget">Empties what belonged to the one before, once nothing is left that shows it.</param>
    public static void RestartForAnother(Action forget) => Restart(forget);

    public void RestartApp_NonStatic() => RestartApp();

    /// <summary>Comes over the running scenes, which still save when the program ends.</summary>
    public static void LoadApplicationQuitScene() => SceneManager.Load(QuitScene, LoadMode.Additive);

    public static void SetErrorDialogAsUnavailable() => Services.Of<ILorvaneDialogs>().SetErrorDialogState(ErrorDialogState.Unavailable);

    private static void Restart(Action? forget)
    {
        if (cleaningUpForRestart || intentionallyDestroyingGame)
            return;
        Guarded(SendRestartEvent);
        PauseMusic();
        if (forget != null || ShouldLoadEmptySceneBeforeSoftRestart)
            LoadEmptySceneBeforeRestart(forget);
        else
            RestartGameInternal();
    }

    private static void SendRestartEvent() =>
        UIAnalyticHelper.SendLegacyUIEvent("system", "restart", ShouldLoadEmptySceneBeforeSoftRestart.ToString());

    private static void PauseMusic()
    {
        if (Jukebox.InstNoCreate is { } jukebox)
            jukebox.PauseMusic();
    }

    private static void LoadEmptySceneBeforeRestart(Action? forget)
    {
        SceneManager.SceneLoaded += RestartInEmptyScene;
        SceneManager.Load(EmptyScene);

        void RestartInEmptyScene(Scene loaded, LoadMode mode)
        {
            if (loaded.Name != EmptyScene)
                return;
            SceneManager.SceneLoaded -= RestartInEmptyScene;
            if (forget != null)
                Guarded(forget);
            RestartGameInternal();
        }
    }

    private static void RestartGameInternal()
    {
        cleaningUpForRestart = true;
        // Whatever fails to clean up after itself, the player gets his restart.
        foreach (var step in (Action[])
            [
                GamePrefs.Inst.UrgentlyPerformAnyPendingFlushes,
                static () => AfterBarrier = false,
                LeaveAllModalStates,
                static () => LorvaneTextureUnloader.disableUnloading = true,
                SetErrorDialogAsUnavailable,
                SyncDataNetwork.Inst.Reset,
                static () => (currentLevelText, myActivePowerUps) = (1, PowerUp.PowerUpType.None),
                SyncDataNamespace.StaticCleanup,
                LorvaneIAPSyncNamespace.StaticCleanup,
                ReflectionUtil.StaticCleanup,
                ReflectionUtilsModule.StaticCleanup,
                ObjectByPath.StaticCleanup,
                SceneHelper.StaticCleanup,
                DownloadProgressTracker.StaticCleanup,
                LorvaneWorldPurchaseDialog.StaticCleanunp,
                LorvaneIAPManager.StaticCleanUp,
                LorvaneAnalyticsV2.StaticCleanup,
                AnnouncementPreloader.StaticCleanup,
                MultiDeviceMgr.OnRestartApp,
                LeaderboardV2Manager.StaticCleanup,
                // It plays once, and the next start wants it again.
                static () => StaticInstantiator.StaticDestroy(FindThemeMusic()),
                LazyAsset.UnloadAll,
                JornAssetBundleManager.UnloadAll,
                static () => Camera.Main?.CullingMask = 0,
            ])
            Guarded(step);
        cleaningUpForRestart = false;
        intentionallyDestroyingGame = true;
        SceneManager.SceneUnloaded += TearDownInSceneUnloaded;
        SceneManager.Load(FirstScene);
    }

    private static void LeaveAllModalStates()
    {
        while (VexoApplication.Instance is { ApplicationState: VexoApplicationState.Modal })
            SetVexoApplicationStateActive(nameof(RestartApp));
    }

    /// <summary>The services go when the last old scene has gone and before the first new object comes.</summary>
    private static void TearDownInSceneUnloaded(Scene unloaded)
    {
        if (SceneManager.Scenes.Count > 0)
            return;
        SceneManager.SceneUnloaded -= TearDownInSceneUnloaded;
        cleaningUpForRestart = true;
        Locator.TearDown();
        cleaningUpForRestart = false;
        intentionallyDestroyingGame = false;
    }
}
