using System.Collections;

/// <summary>
/// Loads assets out of fetched bundles. It waits for a file that is still on its way, has it come first, opens only what is as it was packed, and
/// has a damaged one fetched again. A bundle stays open as long as somebody who loaded it has not unloaded it.
/// </summary>
public static class JornAssetBundleManager
{
    /// <summary>The bundle that knows which bundles need which others.</summary>
    public const string manifestAssetBundleName = "u5bundles";

    private const string ManifestAsset = "AssetBundleManifest";
    private const int maxNumRetriesForCorruptedBundle = 9;
    private const float maxWaitBeforeRestartSideloadingService = 1;
    private const float SecondsWithoutDownloads = 6;

    private static readonly Dictionary<string, int> refCounts = [];
    private static AssetBundleManifest? assetBundleManifest;
    private static bool assetBundleManifestKnown;

    /// <summary>Told of each bundle that could not be loaded.</summary>
    public static event Action<string>? globalFailureCallback;

    public static bool AreDependenciesReady() => assetBundleManifestKnown;

    /// <summary>Calls back with null when the bundle cannot be had.</summary>
    public static CoroutineHandle LoadAssetBundle(string assetBundleName, Action<AssetBundle?>? onFinished, Func<string, string>? pathResolver = null) =>
        UpdateMgr.Inst.StartSequence(DoLoadAssetBundle(assetBundleName, onFinished, pathResolver));

    /// <summary>Calls back with null when the asset cannot be had.</summary>
    public static CoroutineHandle LoadAssetBundleAs<T>(string assetBundleName, string assetName, Action<T?>? onFinished,
        Func<string, string>? pathResolver = null) where T : class =>
        UpdateMgr.Inst.StartSequence(DoLoadAssetBundleAs(assetBundleName, assetName, onFinished, pathResolver));

    /// <summary>Takes back one load. One that is still under way gives up.</summary>
    public static void UnloadAssetBundle(string assetBundleName)
    {
        if (DecrementRefCount(assetBundleName))
            StaticAssetBundleManager.UnloadAssetBundle(assetBundleName);
        foreach (var dependency in GetDependencies(assetBundleName))
            UnloadAssetBundle(dependency);
    }

    public static void UnloadAll()
    {
        (assetBundleManifest, assetBundleManifestKnown) = (null, false);
        foreach (var (name, count) in refCounts.ToArray())
            for (var i = 0; i < count; i++)
                UnloadAssetBundle(name);
        refCounts.Clear();
    }

    public static string[] GetAllDependencies(string name) => assetBundleManifest?.GetAllDependencies(name) ?? [];

    private static string[] GetDependencies(string name) => assetBundleManifest?.GetDirectDependencies(name) ?? [];

    private static IEnumerator DoLoadAssetBundleAs<T>(string assetBundleName, string assetName, Action<T?>? onFinished, Func<string, string>? pathResolver)
        where T : class
    {
        AssetBundle? bundle = null;
        yield return LoadAssetBundle(assetBundleName, loaded => bundle = loaded, pathResolver);
        var asset = bundle == null ? null : Take<T>(bundle, assetName);
        if (bundle != null && asset == null)
            UnloadAssetBundle(assetBundleName);
        onFinished?.Invoke(asset);
    }

    private static T? Take<T>(AssetBundle bundle, string assetName) where T : class
    {
        try
        {
            return bundle.Load<T>(assetName) ?? LazyAsset.Cast<T>(bundle.Load<GameObject>(assetName)) ?? bundle.Load<Sprite>(assetName) as T;
        }
        catch (Exception e) when (e is ContentException or InvalidDataException or FileNotFoundException)
        {
            Log.Exception(e);
            return null;
        }
    }

    private static IEnumerator DoLoadAssetBundle(string name, Action<AssetBundle?>? onFinished, Func<string, string>? pathResolver)
    {
        refCounts.TryAdd(name, 0);
        var isComplete = true;
        if (name != manifestAssetBundleName)
        {
            if (!assetBundleManifestKnown)
                yield return LoadManifest(pathResolver);
            isComplete = assetBundleManifest != null;
            foreach (var dependency in GetDependencies(name))
                yield return LoadAssetBundle(dependency, loaded => isComplete &= loaded != null, pathResolver);
        }
        AssetBundle? bundle = null;
        var service = Locator.Inst.GetRequiredService<ISideloadingService>();
        for (var attempt = 0; isComplete && bundle == null && attempt <= maxNumRetriesForCorruptedBundle; attempt++)
        {
            if (attempt > 0)
                yield return FetchAgain(service);
            yield return WaitForFile(name, service, arrived => isComplete = arrived);
            if (isComplete)
                yield return Open(name, service as LorvaneSideloadingService, pathResolver?.Invoke(name) ?? Path.Combine(Application.CacheFolder, name),
                    opened => bundle = opened);
        }
        if (refCounts.GetValueOrDefault(name) < 0)
        {
            // Nobody wants it any more.
            StaticAssetBundleManager.UnloadAssetBundle(name);
            bundle = null;
        }
        if (bundle != null)
            refCounts[name] = refCounts.GetValueOrDefault(name) + 1;
        else if (refCounts.GetValueOrDefault(name) <= 0)
            // Whoever wants it later starts anew, also if somebody lets go of it meanwhile.
            refCounts.Remove(name);
        onFinished?.Invoke(bundle);
        if (bundle == null)
            globalFailureCallback?.Invoke(name);
    }

    private static IEnumerator LoadManifest(Func<string, string>? pathResolver)
    {
        AssetBundleManifest? loaded = null;
        yield return LoadAssetBundleAs<AssetBundleManifest>(manifestAssetBundleName, ManifestAsset, manifest => loaded = manifest, pathResolver);
        (assetBundleManifest, assetBundleManifestKnown) = (loaded, loaded != null);
    }

    /// <summary>Waits as long as downloads go on, and a little longer. Files that are held back until a feature needs them don't go on.</summary>
    private static IEnumerator WaitForFile(string name, ISideloadingService service, Action<bool> onFinished)
    {
        var idle = 0f;
        while (!service.IsAssetAvailableAndActiveVersion(name))
        {
            (service as LorvaneSideloadingService)?.BumpPriority(name);
            var isUnderWay = service.DownloadsActive && service is not LorvaneSideloadingService { IsDoneOrPaused: true };
            idle = service.VexoManifest == null || isUnderWay ? 0 : idle + RealTime.DeltaTime;
            if (idle >= SecondsWithoutDownloads || refCounts.GetValueOrDefault(name) < 0)
            {
                onFinished(false);
                yield break;
            }
            yield return null;
        }
        onFinished(true);
    }

    /// <summary>The file is read beside the game. One that isn't what its version says goes, and is missing from then on.</summary>
    private static IEnumerator Open(string name, LorvaneSideloadingService? service, string path, Action<AssetBundle?> onFinished)
    {
        if (StaticAssetBundleManager.GetAssetBundle(name) == null)
        {
            var version = service?.GetAssetVersion(name);
            yield return StaticAssetBundleManager.LoadAssetBundleSynch(name, () => Read(path, version));
            if (StaticAssetBundleManager.GetAssetBundle(name) == null)
                service?.RemoveAsset(name);
        }
        onFinished(StaticAssetBundleManager.GetAssetBundle(name));
    }

    /// <summary>Null for a file that is damaged, or not of the version that is given.</summary>
    internal static AssetBundle? Read(string path, Version? version)
    {
        try
        {
            using (var file = UrlToCachedImage.OpenFileAfterWaitingIfNeeded(path, FileMode.Open, FileAccess.Read, FileShare.Read))
                if (version != null && VexoAsset.VersionOf(file) != version)
                    throw new InvalidDataException("It was changed");
            return AssetBundle.Open(path);
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Warning($"deleted corrupted assetbundle \"{path}\" -- will retry: {e.Message}");
            return null;
        }
    }

    /// <summary>What is missing comes first after a new look at what is there.</summary>
    private static IEnumerator FetchAgain(ISideloadingService service)
    {
        if (service is LorvaneSideloadingService own)
        {
            own.PauseOrUnpauseAsset("", true);
            yield return null;
            for (var waited = 0f; waited < maxWaitBeforeRestartSideloadingService && !own.IsDoneOrPaused; waited += RealTime.DeltaTime)
                yield return null;
        }
        service.Start(true);
    }

    /// <summary>True when nobody is left who needs it. A release that comes before its load is done leaves −1.</summary>
    private static bool DecrementRefCount(string name)
    {
        if (!refCounts.TryGetValue(name, out var count))
            return true;
        if (count >= 0)
            refCounts[name] = --count;
        if (count == 0)
            refCounts.Remove(name);
        return count == 0;
    }
}
