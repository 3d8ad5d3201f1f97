public interface ISideLoadingManager
{
    /// <summary>Fetches anew what the configuration wants fresh.</summary>
    void Start();

    /// <summary>Has a bundle ready for later.</summary>
    void PreDownloadBundle(SideLoadingCategory category, string bundleName);

    bool BundleReady(SideLoadingCategory category, string bundleName);

    /// <summary>Calls back with null when the bundle cannot be had.</summary>
    void GetBundle(SideLoadingCategory category, string bundleName, Action<AssetBundle?> callback);
}
