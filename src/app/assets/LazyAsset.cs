/// <summary>Names one asset, packaged or in a downloaded bundle, that is loaded when it is first wanted and can be let go again. Records write its path.</summary>
public class LazyAsset : ValidatedMonoBehaviour, IWrittenAsText
{
    public enum BundleState
    {
        Initial,
        Loading,
        Done,
    }

    public string resourcePath = "";
    public string path = "";
    public string assetBundleName = "";

    [NotStored]
    public object? asset;

    /// <summary>The last load found nothing; it is not tried again until <see cref="ClearCache"/>.</summary>
    [NotStored]
    public bool failed;

    [NotStored]
    public BundleState bundleState;

    private AsyncOperation? asyncRequest;
    private Func<object?>? asyncResult;

    private static ILoadedEngineObjectsTracker? Tracker => Locator.Inst.GetService<ILoadedEngineObjectsTracker>();

    /// <summary>The asset itself, or the component of the wanted type that sits beside it.</summary>
    public static T? Cast<T>(object? asset) where T : class => asset switch
    {
        null => null,
        _ when !asset.Exists() => null,
        T wanted => wanted,
        GameObject owner => owner.GetComponent<T>(),
        Component neighbour => neighbour.GetComponent<T>(),
        _ => null,
    };

    public static void UnloadAll()
    {
        foreach (var one in SceneManager.FindComponents<LazyAsset>(true))
            one.Unload();
    }

    /// <summary>Lets all that failed try again.</summary>
    public static void ClearAllErrors()
    {
        foreach (var one in SceneManager.FindComponents<LazyAsset>(true))
            if (one.failed)
                one.ClearCache();
    }

    void IWrittenAsText.ReadText(ContentNode node, Binder binder) => resourcePath = node.Text!;

    public T? GetAsset<T>(bool ignoreCache = false) where T : class
    {
        if (assetBundleName.Length > 0)
            throw new InvalidOperationException("can't load asset bundle synchronously.");
        if (ignoreCache || !asset.Exists() && !failed)
            Keep(IsPartOfTemplate<T>() ? Resources.Find<GameObject>(resourcePath) : Resources.Find<T>(resourcePath));
        return Cast<T>(asset);
    }

    /// <summary>One look at a load in progress: true once it is over, with the asset or without.</summary>
    public bool GetAssetAsync<T>(out T? result) where T : class
    {
        if (assetBundleName.Length > 0)
            return GetAssetFromBundle(out result);
        // Where nothing runs beside the game, loading beside it only takes longer.
        if (Device.ProcessorCount == 1)
        {
            result = GetAsset<T>();
            return true;
        }
        if (!asset.Exists() && !failed)
        {
            if (asyncRequest == null)
            {
                Tracker?.BeginSample(resourcePath);
                Request<T>();
            }
            if (asyncRequest!.IsDone)
            {
                Tracker?.EndSample(resourcePath);
                Keep(asyncResult!());
                asyncRequest = null;
            }
        }
        result = Cast<T>(asset);
        return asset.Exists() || failed;
    }

    public void Unload(object? subAssetToUnload = null)
    {
        if (assetBundleName.Length > 0)
        {
            // A load that failed holds nothing.
            if (asset.Exists())
                JornAssetBundleManager.UnloadAssetBundle(assetBundleName);
        }
        else
        {
            UnloadHelper.Unload(subAssetToUnload as EngineObject);
            UnloadHelper.Unload(asset as EngineObject);
            if (resourcePath.Length > 0)
                Tracker?.ClearSample(resourcePath);
        }
        ClearCache();
    }

    public void ClearCache() => (asset, failed, bundleState, asyncRequest) = (null, false, BundleState.Initial, null);

    /// <summary>Where a downloaded bundle lies.</summary>
    public static string GetAssetBundlePath(string name) => Path.Combine(Application.CacheFolder, name);

    private bool GetAssetFromBundle<T>(out T? result) where T : class
    {
        if (bundleState == BundleState.Initial && !asset.Exists() && !failed)
        {
            bundleState = BundleState.Loading;
            JornAssetBundleManager.LoadAssetBundleAs<EngineObject>(assetBundleName, resourcePath, loaded =>
            {
                Keep(loaded);
                bundleState = BundleState.Done;
            }, GetAssetBundlePath);
        }
        result = Cast<T>(asset);
        return bundleState == BundleState.Done;
    }

    private static bool IsPartOfTemplate<T>() => typeof(T) == typeof(GameObject) || typeof(T).IsAssignableTo(typeof(Component));

    private void Request<T>() where T : class
    {
        if (IsPartOfTemplate<T>())
            Begin(Resources.LoadAsync<GameObject>(resourcePath));
        else
            Begin(Resources.LoadAsync<T>(resourcePath));

        void Begin<TAsset>(AsyncOperation<TAsset> request) where TAsset : class => (asyncRequest, asyncResult) = (request, () => request.Result);
    }

    private void Keep(object? loaded) => (asset, failed) = (loaded, loaded == null);
}
