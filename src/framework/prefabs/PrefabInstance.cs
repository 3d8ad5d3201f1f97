using System.Collections;

namespace Jorn.V1_1;

/// <summary>
/// A placeholder that turns a template into a live copy below itself: when it is created, at its first frame, or when somebody needs what is
/// in it. While it is inactive it does not load, and whoever asked waits.
/// </summary>
public partial class PrefabInstance : Component
{
    /// <summary>The template itself, given by the scene or brought by <see cref="lazyPrefab"/>.</summary>
    public Transform? prefab;

    /// <summary>The template as an asset that is loaded on demand; it takes <see cref="asyncLoading"/> to do so.</summary>
    public LazyAsset? lazyPrefab;

    [OverridablePrefabProperty(true)]
    public bool asyncLoading;

    public InstantiateTiming instantiateTiming;
    public LayerMode layerMode;

    /// <summary>What becomes of the placeholder once the copy is there. Only what is kept can be unloaded and opened again.</summary>
    public DestructionMode selfDestruct;

    [HideUnless("instantiateTiming!=InstantiateTiming.OnBuild", 0)]
    public EventCallback onFailure = new();

    [HideUnless("instantiateTiming!=InstantiateTiming.OnBuild", 0)]
    public EventCallback onSuccess = new();

    /// <summary>The callbacks above run once in the placeholder's life.</summary>
    public bool oneshotCallback;

    public Transform? child;

    /// <summary>Holds back a running attempt.</summary>
    [NotStored]
    public bool pauseInstantiate;

    private List<Action<Transform?>?> pendingOnFinished = [];
    private bool ranCallback;
    private bool tempOneshot;
    private CoroutineHandle? activeAsyncLoad;

    public enum InstantiateTiming
    {
        /// <summary>As <see cref="OnAwake"/>.</summary>
        OnBuild = 0,
        OnAwake = 1,
        OnStart = 2,
        ManualActivation = 3,
    }

    public enum LayerMode
    {
        FromPrefab = 0,
        FromInstanceNonRecursive = 1,
        FromInstanceRecursive = 2,
    }

    public enum DestructionMode
    {
        RemoveComponent = 0,
        DestroyGameObject = 1,
        KeepAround = 2,
    }

    /// <summary>An attempt is under way.</summary>
    public bool IsLoading => activeAsyncLoad != null;

    /// <summary>
    /// Makes the copy, or joins the attempt that is under way. The handler gets the copy, or nothing if there is none. Answers null if all is
    /// over already.
    /// </summary>
    public CoroutineHandle? Instantiate(Action<Transform?>? onFinished = null)
    {
        if (activeAsyncLoad != null)
        {
            pendingOnFinished.Add(onFinished);
            return activeAsyncLoad;
        }
        // Each attempt has handlers of its own: if it is cut short, they are not left to the next one.
        pendingOnFinished = [onFinished];
        var handle = UpdateMgr.Inst.StartSequence(GameObject, Attempt(pendingOnFinished));
        if (handle.IsDone)
            return null;
        activeAsyncLoad = handle;
        handle.onStopped += () =>
        {
            if (activeAsyncLoad == handle)
                activeAsyncLoad = null;
        };
        return handle;
    }

    /// <summary>Makes the copy inside the call, if there is a template, and keeps the placeholder.</summary>
    public Transform? InstantiatePrefab() => child.Exists() || !prefab.Exists() ? child.OrNull() : InstantiateInternal(false);

    /// <summary>Destroys the copy and lets its template go, if that can be loaded again.</summary>
    public void UnInstantiate()
    {
        if (!prefab.Exists() || !lazyPrefab.Exists())
            return;
        DestroyChild();
        UnloadPrefabAndResetPrefabInstance();
    }

    /// <summary>Destroys the copy, but keeps the template loaded.</summary>
    public void UnInstantiateAndDestroyPrefab()
    {
        if (!prefab.Exists())
            return;
        DestroyChild();
        Enabled = true;
    }

    public void UnloadPrefabAndResetPrefabInstance()
    {
        prefab = null;
        if (lazyPrefab.Exists())
            lazyPrefab.Unload();
        Enabled = true;
    }

    protected override void OnCreated()
    {
        if (instantiateTiming is InstantiateTiming.OnBuild or InstantiateTiming.OnAwake)
            Instantiate();
    }

    protected override void OnFirstStep()
    {
        if (instantiateTiming == InstantiateTiming.OnStart)
            Instantiate();
    }

    protected override void OnDestroyed()
    {
        if (selfDestruct == DestructionMode.KeepAround && prefab != null)
            lazyPrefab?.Unload();
    }

    private IEnumerator Attempt(List<Action<Transform?>?> handlers)
    {
        while (asyncLoading && !prefab.Exists() && lazyPrefab.Exists() && !lazyPrefab.GetAssetAsync(out prefab))
            yield return null;
        while (pauseInstantiate)
            yield return null;
        var copy = Build();
        // Who asks from now on begins anew.
        activeAsyncLoad = null;
        TellFinished(handlers, copy);
        if (!ranCallback || !oneshotCallback && !tempOneshot)
        {
            ranCallback = true;
            (copy != null ? onSuccess : onFailure).Invoke();
        }
        if (asyncLoading)
            BatteryOptimizer.WakeUp();
        tempOneshot = false;
    }

    /// <summary>Nothing if it can't be built: who waits for it, perhaps behind closed clouds, has to hear that too.</summary>
    private Transform? Build()
    {
        try
        {
            return prefab.Exists() && !child.Exists() ? InstantiateInternal(true) : child.OrNull();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
            return null;
        }
    }

    /// <summary>One that fails must not keep the others from hearing.</summary>
    private void TellFinished(List<Action<Transform?>?> handlers, Transform? copy)
    {
        foreach (var handler in handlers)
        {
            try
            {
                handler?.Invoke(copy);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, this);
            }
        }
    }

    private Transform InstantiateInternal(bool andRemoveSelf)
    {
        if (!child.Exists() || child.Parent != Transform)
            child = Spawn(Transform);
        if (!andRemoveSelf)
            return child;
        switch (selfDestruct)
        {
            case DestructionMode.RemoveComponent:
                Destroy(this);
                break;
            case DestructionMode.DestroyGameObject:
                child.SetParent(Transform.Parent);
                Destroy(GameObject);
                break;
            default:
                Enabled = false;
                break;
        }
        return child;
    }

    private Transform Spawn(Transform parent)
    {
        var template = prefab.OrNull();
        Transform copy;
        if (template != null)
        {
            copy = Instantiate(template, parent);
            copy.Name = template.Name;
        }
        else
        {
            copy = new GameObject().Transform;
            copy.SetParent(parent, false);
        }
        if (copy is RectTransform rectangle)
            rectangle.AnchoredPosition = Vector2.zero;
        else
            copy.LocalPosition = Vector3.zero;
        copy.LocalRotation = Quaternion.identity;
        copy.LocalScale = template?.LocalScale ?? Vector3.one;
        if (layerMode == LayerMode.FromInstanceRecursive)
            SceneHelper.SetLayerRecursively(copy.GameObject, GameObject.Layer);
        else if (layerMode == LayerMode.FromInstanceNonRecursive)
            copy.GameObject.Layer = GameObject.Layer;
        return copy;
    }

    private void DestroyChild()
    {
        if (child.Exists())
        {
            foreach (var listener in child.GameObject.GetComponentsInChildren<IPrefabInstanceUnloadListener>(true))
                listener.OnUnloadParent(this);
            SceneHelper.Destroy(child);
        }
        child = null;
    }
}
