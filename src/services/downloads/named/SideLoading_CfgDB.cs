/// <summary>Bundles that stand in no list of the game's content, but are fetched by their names.</summary>
public sealed class SideLoading_CfgDB : DataAsset
{
    /// <summary>A bundle that was fetched longer ago is fetched again.</summary>
    public int cacheExpiryInMinutes = 7 * 24 * 60;

    /// <summary>These are fetched again at every start.</summary>
    public SideLoadingForceBundleReload[] forceLoadBundles = [];

    /// <summary>Empty for the host of all other content.</summary>
    public string urlRoot = "";
    public string urlSuffix = "bundles";
}

[Serializable]
public sealed class SideLoadingForceBundleReload
{
    public SideLoadingCategory category;
    public string bundleName = "";
}

public enum SideLoadingCategory
{
    DIPS,
}
