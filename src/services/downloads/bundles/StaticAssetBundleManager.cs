/// <summary>The bundles that are open, by name.</summary>
public static class StaticAssetBundleManager
{
    private static readonly Dictionary<string, AssetBundle> assetBundles = new(StringComparer.OrdinalIgnoreCase);

    public static AssetBundle? GetAssetBundle(string assetBundleName) => assetBundles.GetValueOrDefault(assetBundleName);

    public static void Keep(string assetBundleName, AssetBundle bundle)
    {
        assetBundles.Add(assetBundleName, bundle);
        bundle.Use();
    }

    public static void UnloadAssetBundle(string assetBundleName)
    {
        if (assetBundles.Remove(assetBundleName, out var bundle))
            bundle.Unload();
    }
}
