/*
 * Turns requests into SceneOp entries and hands them to SceneManager one at a time. Enqueue adds
 * them, TryRunNext takes the next one, and Run starts it and sets isExecutingQueue; the engine's
 * loaded and unloaded events clear that flag and call TryRunNext again. An async caller holds an
 * AsyncSceneOperation from the start, which gets its inner operation when its turn comes. The
 * engine's events are followed from the constructor until Dispose.
 */
using Halcyra.Utils.Events;

/// <summary>
/// Keeps scene operations in a queue, so that one asked for while another runs waits until the engine has reported that one as done. A
/// single load first unloads every other scene but the active one, which the engine replaces itself.
/// </summary>
public sealed class EngineSceneManagerImpl : IEngineSceneManager, IDisposable
{
    private readonly ICustomLogger? logger;
    private readonly Queue<SceneOp> sceneOperations = [];
    /// <summary>
    /// True from the start of a single load until the engine reports the old active scene as
    /// unloaded. That report is only half of the operation and must not free the queue.
    /// </summary>
    private bool isPerformingLoadOperation;
    private bool isExecutingQueue;

    public EngineSceneManagerImpl(ICustomLogger? logger = null)
    {
        this.logger = logger;
        SceneManager.SceneLoaded += HandleSceneLoaded;
        SceneManager.SceneUnloaded += HandleSceneUnloaded;
    }

    public event Action<string, LoadSceneMode>? BeforeLoadingScene;

    public event Action<Scene, LoadSceneMode>? SceneLoaded;

    public event Action<string>? BeforeUnloadingScene;

    public event Action<Scene>? SceneUnloaded;

    public event Action? OnServiceUninstalled;

    public Scene GetActiveScene() => SceneManager.ActiveScene;

    public Scene? GetSceneByName(string sceneName) => SceneManager.Get(sceneName);

    public bool SetActiveScene(Scene scene)
    {
        if (!scene.IsLoaded)
            return false;
        SceneManager.SetActive(scene);
        return true;
    }

    public void LoadScene(string sceneName) => LoadScene(sceneName, LoadSceneMode.Single);

    public void LoadScene(string sceneName, LoadSceneMode loadSceneMode) => Enqueue(new SceneOp(sceneName, LoadType.Load, loadSceneMode));

    public void LoadScene(int sceneBuildIndex) => LoadScene(sceneBuildIndex, LoadSceneMode.Single);

    /// <summary>
    /// The index is converted before anything is queued, so a bad one throws to the caller and
    /// leaves the queue as it was.
    /// </summary>
    public void LoadScene(int sceneBuildIndex, LoadSceneMode loadSceneMode) => LoadScene(ConvertBuildIndexToSceneName(sceneBuildIndex), loadSceneMode);

    public IAsyncSceneOperation LoadSceneAsync(string sceneName, LoadSceneMode loadSceneMode) =>
        EnqueueAsync(new SceneOp(sceneName, LoadType.Load, loadSceneMode, new AsyncSceneOperation()));

    public IAsyncSceneOperation UnloadSceneAsync(string sceneName) =>
        EnqueueAsync(new SceneOp(sceneName, LoadType.Unload, LoadSceneMode.Single, new AsyncSceneOperation()));

    public void Dispose()
    {
        SceneManager.SceneLoaded -= HandleSceneLoaded;
        SceneManager.SceneUnloaded -= HandleSceneUnloaded;
        // Emptied before the call, so that a second Dispose tells nobody again.
        var listeners = OnServiceUninstalled;
        OnServiceUninstalled = null;
        listeners?.Invoke();
    }

    private static string ConvertBuildIndexToSceneName(int index) =>
        index >= 0 && index < SceneManager.BuildScenes.Count
            ? SceneManager.BuildScenes[index]
            : throw new ArgumentException($"Index {index} is out of range.", "sceneBuildIndex");

    private AsyncSceneOperation EnqueueAsync(SceneOp operation)
    {
        Enqueue(operation);
        // Both callers put an AsyncSceneOperation into the operation, so it can't be null here.
        return operation.AsyncOp!;
    }

    private void Enqueue(SceneOp operation)
    {
        // The list is made when the load is asked for, not when it runs. If Scenes holds A, B and
        // C and A is active, a single load of D queues: unload C, unload B, load D.
        if (operation is { Type: LoadType.Load, Mode: LoadSceneMode.Single })
            foreach (var scene in SceneManager.Scenes.Reverse().Where(static scene => scene != SceneManager.ActiveScene))
                sceneOperations.Enqueue(new SceneOp(scene.Name, LoadType.Unload, LoadSceneMode.Single));
        sceneOperations.Enqueue(operation);
        TryRunNext(operation);
    }

    /// <param name="asked">If this fails at once, whoever asked hears so. What fails later is logged, ends its wait and holds up no other.</param>
    private void TryRunNext(SceneOp? asked = null)
    {
        // An operation that the engine refuses leaves isExecutingQueue false, so the loop takes
        // the next one. One that has started sets the flag and ends the loop until the engine
        // reports back.
        while (!isExecutingQueue && sceneOperations.TryDequeue(out var operation))
            try
            {
                Run(operation);
            }
            catch (Exception exception) when (!ReferenceEquals(operation, asked))
            {
                // The filter above compares references because SceneOp is a record: two requests
                // for the same scene can be equal by value, yet only the caller's own may throw to
                // him.
                Log.Exception(exception);
                operation.AsyncOp?.Fail();
            }
    }

    private void Run(SceneOp operation)
    {
        // What the engine refuses must not hold up the others, so it is asked before anybody is told. It acts at the end of the frame.
        var inner = operation.Type == LoadType.Unload
            ? SceneManager.Unload(SceneManager.Get(operation.SceneName) ?? throw new ArgumentException($"Scene '{operation.SceneName}' is not loaded"))
            : operation.AsyncOp == null ? SceneManager.Load(operation.SceneName, (LoadMode)operation.Mode)
            : SceneManager.LoadAsync(operation.SceneName, (LoadMode)operation.Mode);
        isExecutingQueue = true;
        // This also passes on the allowSceneActivation that the caller may have set while the
        // operation waited.
        operation.AsyncOp?.SetInnerOperation(inner);
        TellBefore(operation);
    }

    private void TellBefore(SceneOp operation)
    {
        if (operation.Type == LoadType.Unload)
        {
            WriteLog($"UnloadSceneAsync: {operation.SceneName}");
            BeforeUnloadingScene?.Invoke(operation.SceneName);
        }
        else if (operation.Mode == LoadSceneMode.Additive)
        {
            TellBeforeLoading(operation);
        }
        else
        {
            var leaving = SceneManager.ActiveScene.Name;
            WriteLog($"UnloadSceneImplicit: {leaving}");
            BeforeUnloadingScene?.Invoke(leaving);
            isPerformingLoadOperation = true;
            // Added after HandleSceneUnloaded, which has listened since the constructor and so
            // runs first. It must still find isPerformingLoadOperation set; were the flag cleared
            // before, the next operation would start in the middle of this load.
            SceneManager.SceneUnloaded += HandleImplicitUnload;
        }

        void HandleImplicitUnload(Scene scene)
        {
            SceneManager.SceneUnloaded -= HandleImplicitUnload;
            isPerformingLoadOperation = false;
            // A single load is thus told in this order: before unloading the old scene, old scene
            // unloaded, before loading the new one, new scene loaded.
            TellBeforeLoading(operation);
        }
    }

    private void TellBeforeLoading(SceneOp operation)
    {
        WriteLog($"{(operation.AsyncOp == null ? "LoadScene" : "LoadSceneAsync")}: {operation.SceneName} mode: {operation.Mode}");
        EventHelpers.FireEvent(BeforeLoadingScene, [operation.SceneName, operation.Mode]);
    }

    private void HandleSceneLoaded(Scene scene, LoadMode mode)
    {
        WriteLog($"SceneLoaded: {scene.Name} mode: {mode}");
        // The flag is still set during this call, so a scene that a listener asks for now goes to
        // the end of the queue instead of starting at once.
        EventHelpers.FireEvent(SceneLoaded, [scene, (LoadSceneMode)mode]);
        isExecutingQueue = false;
        TryRunNext();
    }

    private void HandleSceneUnloaded(Scene scene)
    {
        WriteLog($"SceneUnloaded: {scene.Name}");
        EventHelpers.FireEvent(SceneUnloaded, scene);
        // Within a single load the queue goes on only when the new scene is there.
        if (isPerformingLoadOperation)
            return;
        isExecutingQueue = false;
        TryRunNext();
    }

    private void WriteLog(string message) => logger?.InfoLog($"[{nameof(EngineSceneManagerImpl)}] {message}");

    private enum LoadType
    {
        Load,
        Unload,
    }

    /// <summary>
    /// AsyncOp is null for plain loads and for the unloads that a single load brings along; Run
    /// chooses between Load and LoadAsync by it. Mode means nothing for an unload, which is why
    /// Enqueue checks Type as well.
    /// </summary>
    private sealed record SceneOp(string SceneName, LoadType Type, LoadSceneMode Mode, AsyncSceneOperation? AsyncOp = null);
}
