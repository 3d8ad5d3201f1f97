using System.Collections;
using Vexo.Api;

/// <summary>The bundles that are open, by name. A file that several want is opened once. All close when the older application changes its scene.</summary>
public static class StaticAssetBundleManager
{
    private const string LoadedEvent = "AssetBundleLoaded";
    private const string FailedEvent = "HandleAssetBundleErrors";
    private const string SceneEvent = "SceneDeactivating";

    private static readonly Dictionary<string, AssetBundle> assetBundles = new(StringComparer.OrdinalIgnoreCase);
    private static readonly Dictionary<string, Task<AssetBundle?>> pendingAssets = new(StringComparer.OrdinalIgnoreCase);

    private static IEventService? Events => Locator.Inst.GetService<IEventService>();

    public static AssetBundle? GetAssetBundle(string assetBundleName) =>
        assetBundles.GetValueOrDefault(Validation.CheckString(assetBundleName, nameof(assetBundleName)));

    /// <summary>Ends when the bundle is there or cannot be had.</summary>
    /// <param name="open">Runs beside the game.</param>
    /// <param name="errorEvent">Told in place of the usual one if it fails.</param>
    public static IEnumerator LoadAssetBundleSynch(string assetBundleName, Func<AssetBundle?> open, string errorEvent = FailedEvent)
    {
        if (GetAssetBundle(assetBundleName) != null)
            yield break;
        if (!pendingAssets.TryGetValue(assetBundleName, out var opening))
            pendingAssets.Add(assetBundleName, opening = Task.Run(open));
        while (!opening.IsCompleted)
            yield return null;
        // The first of those who waited has done the rest.
        if (!pendingAssets.Remove(assetBundleName))
            yield break;
        if (opening.Result is { } bundle)
            Keep(assetBundleName, bundle);
        else
        {
            VexoApplication.LogError($"Asset bundle {assetBundleName} loaded, but AssetBundle data is null!");
            Events?.Publish(errorEvent, EventArgs.Empty);
        }
    }

    public static void UnloadAssetBundle(string assetBundleName)
    {
        if (assetBundles.Remove(assetBundleName, out var bundle))
            bundle.Unload();
    }

    public static void UnloadAssetBundles()
    {
        foreach (var name in assetBundles.Keys.ToArray())
            UnloadAssetBundle(name);
    }

    private static void Keep(string name, AssetBundle bundle)
    {
        assetBundles.Add(name, bundle);
        bundle.Use();
        Events?.RemoveListener(SceneEvent, OnUnloadScene);
        Events?.AddListener(SceneEvent, OnUnloadScene);
        Events?.Publish(LoadedEvent, new AssetBundleEventArgs(name, bundle));
    }

    private static void OnUnloadScene(object? sender, EventArgs scene) => UnloadAssetBundles();
}

public sealed class AssetBundleEventArgs(string assetBundleName, AssetBundle assetBundle) : EventArgs
{
    public string AssetBundleName => assetBundleName;

    public AssetBundle AssetBundle => assetBundle;
}
