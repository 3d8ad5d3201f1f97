/*
 * Brings the scenery of a level in beside the game's scene and takes the former one away.
 * LoadDecoScene shows or hides the scene it already has, starts a load, or queues the request
 * behind a running one. DoLoad unloads the old scene, loads the new one and waits for its prefabs.
 * During a load, ShowDeco and HideDeco(false) only change hideRequested, which the load obeys;
 * afterwards they switch the root object directly.
 */
using System.Collections;

/// <summary>Loads the scenery of a level as a scene of its own beside the game's, shows and hides it. There is one at a time.</summary>
public partial class LorvaneDeco : Component
{
    private const string Root = "Deco_all";

    /// <summary>The next load holds the frame; the caller sets it just before.</summary>
    [NotStored]
    public bool requestSyncLoad;

    private IEngineSceneManager _sceneManager = null!;
    private Transform? decoAll;
    /// <summary>
    /// Set when a load begins, so it can name a scene that isn't there yet.
    /// </summary>
    private string loadedDecoSceneName = "";
    private bool hideRequested;
    /// <summary>
    /// ShowDeco and HideDeco test this for null, not for IsDone, so it has to be emptied when a
    /// load ends.
    /// </summary>
    private CoroutineHandle? activeLoading;

    // One request can wait behind a running load; a later one takes its place.
    private CoroutineHandle? pendingLoad;
    private string pendingSceneName = "";
    private bool pendingAsync;
    private bool pendingHide;

    public static LorvaneDeco? Inst { get; protected set; }

    public bool IsDecoOn
    {
        get
        {
            if (!decoAll.Exists())
                FindDecoAll();
            return decoAll.Exists() && decoAll.GameObject.ActiveInHierarchy;
        }
    }

    public string GetLoadedDecoScene() => loadedDecoSceneName;

    /// <summary>A scene that is there or on its way is only shown or hidden. Answers null when there is nothing to wait for.</summary>
    public CoroutineHandle? LoadDecoScene(string? sceneName, bool show)
    {
        // The wish holds for one call and is used up even if that call loads nothing.
        var isSync = requestSyncLoad;
        requestSyncLoad = false;
        // Behind a waiting request, the scene that is on its way would go again.
        var isAnotherWaiting = pendingLoad is { IsDone: false };
        if (!string.IsNullOrEmpty(sceneName) && sceneName == loadedDecoSceneName && !isAnotherWaiting)
        {
            if (show)
                ShowDeco();
            else
                HideDeco(false);
            return activeLoading;
        }
        if (string.IsNullOrEmpty(sceneName))
        {
            HOKU.Error("LorvaneDeco.LoadDecoScene - Scene name is blank or null", HOKU.Topic.SOLITAIRE_GAME);
            return null;
        }
        return isAnotherWaiting || activeLoading is { IsDone: false } ? Queue(sceneName, !isSync, !show) : StartLoad(sceneName, !isSync, !show);
    }

    public void ShowDeco()
    {
        if (activeLoading != null)
            hideRequested = false;
        else if (decoAll.Exists())
            decoAll.GameObject.SetActive(true);
    }

    /// <summary>
    /// The running load passes true to hide its own scenery at once; with false, a hide during a
    /// load stays a wish.
    /// </summary>
    public void HideDeco(bool evenIfLoading)
    {
        if (activeLoading != null && !evenIfLoading)
            hideRequested = true;
        else if (decoAll.Exists())
            decoAll.GameObject.SetActive(false);
    }

    public void FindDecoAll() => decoAll = Find(Root)?.Transform;

    /// <summary>Takes over a scenery that was there before the game.</summary>
    public void FirstTimeStart()
    {
        // With the name known, the next load unloads this scenery, or merely shows or hides it if
        // it is the one asked for.
        if (loadedDecoSceneName.Length == 0 && (Find(Root) ?? Find("SceneryChanger") ?? Find("zuvSettings")) is { Scene: { } scene })
            loadedDecoSceneName = scene.Name;
    }

    protected override void OnCreated()
    {
        if (Inst.Exists())
        {
            Log.Warning("There is already an instance of LorvaneDeco!", this);
            return;
        }
        Inst = this;
        _sceneManager = Locator.Inst.GetRequiredService<IEngineSceneManager>();
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    /// <summary>Hidden sceneries count as well.</summary>
    private static GameObject? Find(string name) => SceneManager.AllObjects(true).FirstOrDefault(found => found.Name == name);

    private CoroutineHandle Queue(string sceneName, bool async, bool hide)
    {
        // Tells the running load to end hidden, as its scenery is about to be replaced. With A
        // loading, B queued and then C asked for, C overwrites B; both callers get the same
        // handle, and only C is loaded.
        hideRequested = true;
        (pendingSceneName, pendingAsync, pendingHide) = (sceneName, async, hide);
        if (pendingLoad is { IsDone: false })
            return pendingLoad;
        var handle = pendingLoad = UpdateMgr.Inst.StartCoroutine(DoPendingLoad());
        handle.onStopped += () =>
        {
            if (pendingLoad == handle)
                pendingLoad = null;
        };
        return handle;
    }

    private IEnumerator DoPendingLoad()
    {
        while (activeLoading is { IsDone: false })
            yield return null;
        // Emptied before the call below, or LoadDecoScene would take this very coroutine for a
        // waiting request and queue the scene again instead of loading it.
        pendingLoad = null;
        requestSyncLoad = !pendingAsync;
        yield return LoadDecoScene(pendingSceneName, !pendingHide);
    }

    private CoroutineHandle StartLoad(string sceneName, bool async, bool hideInitially)
    {
        // A load that has its first steps behind it when this returns must still count as running within them.
        activeLoading = CoroutineHandle.COMPLETEDCOROUTINE;
        var handle = UpdateMgr.Inst.StartCoroutine(DoLoad(sceneName, async, hideInitially));
        activeLoading = handle.IsDone ? null : handle;
        // By the time it has ended, the next one may have begun.
        handle.onStopped += () =>
        {
            if (activeLoading == handle)
                activeLoading = null;
        };
        return handle;
    }

    private IEnumerator DoLoad(string sceneName, bool async, bool hideInitially)
    {
        var before = loadedDecoSceneName;
        (loadedDecoSceneName, hideRequested) = (sceneName, hideInitially);
        // The old scene must be gone before the new one comes: the root is looked up by name, and
        // with two sceneries the old one could be found.
        if (_sceneManager.GetSceneByName(before) != null)
            yield return WaitFor(_sceneManager.UnloadSceneAsync(before));
        IAsyncSceneOperation? operation = null;
        // A scene that can't be loaded still goes through the wait below, which reports it when no
        // such scene is found.
        if (!SceneManager.CanLoad(sceneName))
            async = false;
        else if (async)
            operation = _sceneManager.LoadSceneAsync(sceneName, LoadSceneMode.Additive);
        else
            _sceneManager.LoadScene(sceneName, LoadSceneMode.Additive);
        yield return DoWaitForDecoLoad(sceneName, operation);
    }

    private IEnumerator DoWaitForDecoLoad(string sceneName, IAsyncSceneOperation? operation)
    {
        var showsProgress = false;
        yield return new RunAfterCurrentCoroutine(_ => HideProgress());
        yield return operation == null ? null : WaitFor(operation);
        var scene = _sceneManager.GetSceneByName(sceneName);
        if (scene == null)
            HOKU.Error("LorvaneDeco.DoWaitForDecoLoad - Scene is INVALID.  Scene may be missing in the build settings or an AssetBundle is not loaded",
                HOKU.Topic.SOLITAIRE_GAME, sceneName);
        var wasHidden = false;
        if (scene is { IsLoaded: true })
        {
            var placeholders = scene.Roots.SelectMany(static root => root.GetComponents<PrefabInstance>()).Where(static found => found.IsLoading).ToList();
            if (hideRequested)
            {
                // The prefabs of a hidden scenery are held back until it is to be shown.
                placeholders.ForEach(static placeholder => placeholder.pauseInstantiate = true);
                FindDecoAll();
                HideDeco(true);
                wasHidden = true;
                // A load that is to stay hidden waits here, and its handle stays unfinished, until
                // ShowDeco clears the wish or Queue puts another scene behind it. Whoever waits
                // for the handle waits just as long.
                while (hideRequested && pendingLoad == null)
                    yield return null;
            }
            if (!hideRequested)
            {
                placeholders.ForEach(static placeholder => placeholder.pauseInstantiate = false);
                DownloadProgressTracker.Show();
                showsProgress = true;
                // They are awaited one after another, but those that finish meanwhile cost no
                // further frame, and destroyed ones are passed over.
                foreach (var placeholder in placeholders)
                    while (placeholder.Exists() && placeholder.IsLoading)
                        yield return null;
                HideProgress();
            }
        }
        if (!wasHidden || !decoAll.Exists())
            FindDecoAll();
        // Must come before the calls below: while this is set, ShowDeco and HideDeco(false) only
        // change hideRequested and leave the scenery as it is.
        activeLoading = null;
        if (hideRequested)
            HideDeco(false);
        else if (wasHidden)
            ShowDeco();

        void HideProgress()
        {
            // HideProgress is called after the prefabs and is also handed to
            // RunAfterCurrentCoroutine; the flag keeps one Show from being followed by two Hides.
            if (showsProgress)
                DownloadProgressTracker.Hide();
            showsProgress = false;
        }
    }

    private static IEnumerator WaitFor(IAsyncSceneOperation operation)
    {
        while (!operation.isDone)
            yield return null;
    }
}
