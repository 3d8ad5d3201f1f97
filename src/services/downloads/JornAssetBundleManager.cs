/// <summary>Loads assets out of downloaded bundles.</summary>
[NotBuilt]
public static partial class JornAssetBundleManager
{
    /// <summary>
    /// Loads nothing: the callback receives null before the method returns, so it has to cope with
    /// null and with running inside the call.
    /// </summary>
    public static CoroutineHandle LoadAssetBundleAs<T>(string assetBundleName, string assetName, Action<T?>? onFinished, Func<string,
        string>? resolvePath = null) where T : class
    {
        onFinished?.Invoke(null);
        return CoroutineHandle.COMPLETEDCOROUTINE;
    }

    public static void UnloadAssetBundle(string bundleName)
    {
    }

    public static void UnloadAll()
    {
    }
}
