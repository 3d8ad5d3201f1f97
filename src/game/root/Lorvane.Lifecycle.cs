using System.Collections;

/// <summary>From the scene's creation to its end: login, the start-up barrier, the map, restart.</summary>
[NotBuilt("lifecycle")]
public partial class Lorvane
{
    private const string FirstScene = "BlackScreen";

    /// <summary>Runs at once when the root exists, else when it does.</summary>
    public static event Action? onCreated;

    public void StartAfterLogin(Dispatcher? sender)
    {
    }

    public void SetupMap(Dispatcher? sender)
    {
    }

    public static bool IsIntentionallyDestroyingGame() => false;

    public static void HandleSessionTimeout()
    {
    }

    public static bool AfterBarrier
    {
        get => Locator.Inst.GetRequiredService<IBarrierService>().AfterBarrier;
        set => Locator.Inst.GetRequiredService<IBarrierService>().AfterBarrier = value;
    }

    public static string EventAfterBarrier => IBarrierService.EventAfterBarrier;

    public bool IsAfterBarrier() => AfterBarrier;

    public static void RunAfterBarrier(Action action, bool earlyPriorityOrder = false) =>
        Locator.Inst.GetRequiredService<IBarrierService>().RunAfterBarrier(action, earlyPriorityOrder);

    public static object? Barrier(float timeout, string timeoutMessage, bool userCanSkip, Func<bool> isNotReady, string skipMsg,
        bool logTimeoutAsError, string barrierName) =>
        Locator.Inst.GetRequiredService<IBarrierService>()
            .Barrier(timeout, timeoutMessage, userCanSkip, isNotReady, skipMsg, logTimeoutAsError, barrierName);

    public IEnumerator WaitUntilZOZGetCallIsFinished(ZozWaitSyncState state, bool playerOnly)
    {
        yield break;
    }

    public void CheckSeasonalAfterBarrier()
    {
    }

    public void ForceSaveAll()
    {
    }

    /// <summary>Begins again with the first scene and, once all of the old run is gone, with new services.</summary>
    public static void RestartApp()
    {
        if (cleaningUpForRestart)
            return;
        cleaningUpForRestart = true;
        GamePrefs.Inst.FlushAll();
        AfterBarrier = false;
        SceneManager.SceneUnloaded += TearDownWithLastScene;
        SceneManager.Load(FirstScene);
    }

    private static void TearDownWithLastScene(Scene unloaded)
    {
        if (SceneManager.Scenes.Count > 0)
            return;
        SceneManager.SceneUnloaded -= TearDownWithLastScene;
        Locator.TearDown();
    }

    public void RestartApp_NonStatic() => RestartApp();

    public static void LoadApplicationQuitScene() => Application.Quit();

    public void SetErrorDialogAsUnavailable()
    {
    }

    public void OnBackButton()
    {
    }

    public bool IsMapShowing() => false;

    public bool IsHomeScreenShowing() => false;

    public bool IsResultsShowing() => false;

    public IEnumerator OnFinishedLoadingEndOfWorld()
    {
        yield break;
    }

    protected override void OnCreated()
    {
        Inst = this;
        coreGame = new Game(this, Services.Of<IJukeboxWrapper>());
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }
}
