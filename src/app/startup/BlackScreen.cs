using System.Collections;

/// <summary>
/// The first scene: begins the start-up, loads the main scene behind the welcome picture, and goes when the game shows its first screen.
/// </summary>
public sealed partial class BlackScreen : Component
{
    /// <summary>No more than a load reports that may not activate yet.</summary>
    private const float HeldBackProgress = 0.9f;
    private const float FirstMark = 0.3f;
    private const float FakeStart = 0.5f;
    private const float FakeEnd = 0.9f;

    /// <summary>How far the loading bar sinks while it goes.</summary>
    private const float BarDrop = 70;

    /// <summary>Nobody plays yet, so a frame may work for longer than the drawing of a game allows.</summary>
    private static readonly TimeSpan WelcomeBudget = TimeSpan.FromMilliseconds(30);

    public string nextSceneName = "PreOpening";

    /// <summary>Its width is the progress.</summary>
    public Transform? fillScaler;
    public GameObject? loadingBar;

    /// <summary>All graphics below it fade out at the end.</summary>
    public GameObject? fadeRoot;
    public Interpolator fade = new(1.5f, Interpolator.SlopeType.Slow, Interpolator.SlopeType.Slow, 0);
    public float fadeMinFrameRate = 30;
    public Material? fadeMaterial;
    public GameObject? eventSystemObject;

    private StartupService? startupService;
    private IEngineSceneManager sceneManager = null!;
    private IAsyncSceneOperation? loadSceneAsyncOp;
    private bool activateLorvaneSceneWasCalled;
    private bool isLeaving;
    private TimeSpan usualBudget = Clock.Budget;

    public event Action? AfterNextSceneLoaded;

    private bool IsGameThere => Lorvane.Inst.Exists() && Lorvane.Inst.introDone && !IsWaitingForStartingState;

    private static bool AreCloudsClosed => LoadingClouds.Inst is { IsAnimating: true, IsCloudClosing: false, IsWaiting: true } clouds && clouds.Exists();

    private static bool IsWaitingForStartingState =>
        !IslandController.CurrentController.Exists()
        && (!LorvaneDeco.Inst.Exists() || string.IsNullOrEmpty(LorvaneDeco.Inst.GetLoadedDecoScene()))
        && !Locator.Inst.GetRequiredService<IEndOfWorldManager>().IsShowingMainView();

    public void ActivateLorvaneScene()
    {
        if (!activateLorvaneSceneWasCalled)
        {
            activateLorvaneSceneWasCalled = true;
            ShowLoadingBar(true);
        }
        SceneHelper.ActivateIncludingParents(GameObject);
    }

    public void ShowLoadingBar(bool show)
    {
        if (loadingBar.Exists())
            loadingBar.SetActive(show);
    }

    /// <summary>Switches on all roots of a scene and makes it the active one.</summary>
    public static void ActivateScene(string sceneName, IEngineSceneManager sceneManager)
    {
        if (sceneManager.GetSceneByName(sceneName) is not { } scene)
            return;
        foreach (var root in scene.Roots.ToArray())
            root.SetActive(true);
        sceneManager.SetActiveScene(scene);
    }

    protected override void OnCreated() => ActivateLorvaneScene();

    protected override void OnFirstStep() => StartRoutine(Run());

    protected override void OnDestroyed() => Clock.Budget = usualBudget;

    private IEnumerator Run()
    {
        // After a restart the services of the old run end with its scene, within the frame in which this one comes.
        yield return null;
        if (usualBudget < WelcomeBudget)
            Clock.Budget = WelcomeBudget;
        NextPictures.Bring(GameStateMachine.State.None);
        sceneManager = Locator.Inst.GetRequiredService<IEngineSceneManager>();
        var loading = StartRoutine(BeginLoadNextConfiguredScene());
        yield return Clock.WaitForTime();
        startupService = Begin();
        yield return Clock.WaitForTime();
        ScreenTrackingController.TrackBaseLayerFocusChange(nameof(BlackScreen), nameof(BlackScreen), "out_of_app");
        WatchTheme();
        while (startupService is { Phases.BlackScreen.IsCompleted: false } && !startupService.HasError())
            yield return null;
        LorvaneTextureUnloader.disableUnloading = false;
        yield return PerformStartActionsWithDownloadProgressVisualsDisabled(loading);
        ForgetThemes();
        // The start leaves behind much that nobody needs again.
        GC.Collect(2, GCCollectionMode.Aggressive, true, true);
        sceneManager.UnloadSceneAsync(GameObject.Scene!.Name);
    }

    /// <summary>Nothing when the service cannot even be made; the main scene meets the same failure and tells the player.</summary>
    private static StartupService? Begin()
    {
        try
        {
            var service = Locator.Inst.GetRequiredService<StartupService>();
            service.Begin(null, null);
            return service;
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return null;
        }
    }

    private IEnumerator BeginLoadNextConfiguredScene()
    {
        loadSceneAsyncOp = sceneManager.LoadSceneAsync(nextSceneName, LoadSceneMode.Additive);
        loadSceneAsyncOp.allowSceneActivation = false;
        foreach (var _ in LorvaneGlobals.ReadTables())
            if (Clock.IsFrameSpent)
                yield return null;
        while (loadSceneAsyncOp.progress < HeldBackProgress)
            yield return null;
    }

    private IEnumerator PerformStartActionsWithDownloadProgressVisualsDisabled(Routine loading)
    {
        DownloadProgressTracker.DisableVisualProgressIndicator();
        SetProgress(0);
        yield return PerformLoadWithProgressIndicator(loading);
        DownloadProgressTracker.RestoreVisualProgressIndicator();
    }

    private IEnumerator PerformLoadWithProgressIndicator(Routine loading)
    {
        SetProgress(FirstMark);
        yield return null;
        yield return CompleteLoadNextConfiguredScene(loading);
        yield return AnimateFakeProgressBar(FakeStart, FakeEnd);
        FTUEAnalyticHelper.SendEventForParams(new LoadingCompleteFTUEEventParams());
        StopWatchingTheme();
        isLeaving = true;
        Clock.Budget = usualBudget;
        if (patiencePanel.Exists())
            patiencePanel.GameObject.SetActive(false);
        yield return PlayOutroAnimations(FakeEnd);
    }

    private IEnumerator CompleteLoadNextConfiguredScene(Routine loading)
    {
        while (!activateLorvaneSceneWasCalled)
            yield return null;
        yield return loading;
        loadSceneAsyncOp!.allowSceneActivation = true;
        while (!loadSceneAsyncOp.isDone)
            yield return null;
        // Who presses a button just now would lose his click.
        while (EventSystem.Current?.PointerOf(PointerEvent.Main) is { IsDown: true, Pressed: not null })
            yield return null;
        if (eventSystemObject.Exists())
            eventSystemObject.SetActive(false);
        ActivateScene(nextSceneName, sceneManager);
        AfterNextSceneLoaded?.Invoke();
    }

    /// <summary>Creeps towards its end until the game is there. A failed start-up brings no game, but a dialog that must be seen.</summary>
    private IEnumerator AnimateFakeProgressBar(float start, float end)
    {
        var progress = start;
        const float factor = 0.1f / Clock.MaxDelta;
        while (!IsGameThere && startupService?.HasError() == false)
        {
            SetProgress(progress);
            progress += (end - progress) * factor * Clock.Delta;
            yield return null;
        }
    }

    private IEnumerator PlayOutroAnimations(float startMark)
    {
        while (IsThemeChanging)
            yield return null;
        if (splashThemeTransitionGraphic.Exists() && fadeMaterial.Exists())
            splashThemeTransitionGraphic.Material = fadeMaterial;
        var effects = fadeRoot.Exists() ? Array.ConvertAll(fadeRoot.GetComponentsInChildren<Graphic>(), TransitionEffect.Create) : [];
        fade.Init();
        BatteryOptimizer.WakeUp(fade.duration);
        var barPosition = loadingBar.Exists() ? loadingBar.Transform.LocalPosition : Vector3.zero;
        for (var gone = 0f; !fade.AtEnd && gone < 1;)
        {
            // Behind closed clouds nobody sees it go, and it must not stand before the map when they open.
            gone = AreCloudsClosed ? 1 : fade.Advance(MathF.Min(Clock.Delta, 1 / fadeMinFrameRate), 0f, 1f);
            foreach (var effect in effects)
                effect.SetAlpha(1 - gone);
            if (loadingBar.Exists())
                loadingBar.Transform.LocalPosition = barPosition + new Vector3(0, -BarDrop * gone, 0);
            SetProgress(startMark + MathUtil.Clamp01(3 * gone) * (1 - startMark));
            yield return null;
        }
    }

    private void SetProgress(float progress)
    {
        if (fillScaler.Exists())
            fillScaler.LocalScale = fillScaler.LocalScale with { x = progress };
    }
}
