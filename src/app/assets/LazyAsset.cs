/// <summary>An asset that is loaded when it is first wanted.</summary>
[NotBuilt]
public partial class LazyAsset : Component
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

    [NotStored]
    public bool failed;

    [NotStored]
    public BundleState bundleState;

    public T? GetAsset<T>(bool ignoreCache = false) where T : class => null;

    /// <summary>One look at a load in progress: true once it is over, with the asset or without.</summary>
    public bool GetAssetAsync<T>(out T? result) where T : class
    {
        result = null;
        return true;
    }

    public void Unload(object? subAssetToUnload = null)
    {
    }

    public void ClearCache()
    {
    }

    public static void UnloadAll()
    {
    }

    public static void ClearAllErrors()
    {
    }
}
