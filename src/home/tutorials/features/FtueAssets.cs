/// <summary>Something that a feature brings along and that is loaded only when the feature is introduced.</summary>
public abstract class FtueAsset<T> where T : DataAsset
{
    public FtueType ftueType;
    public LazyAsset? bundleRef;

    /// <summary>One look at the load, which the first look starts. Callers ask once a frame until there is an answer.</summary>
    public T? TryGetAssetConfig() => bundleRef.Exists() && bundleRef.GetAssetAsync<T>(out var config) ? config : null;
}

/// <summary>Names for each feature where to find its part.</summary>
public abstract class FtueAssetConfigDb<TEntry, TConfig> : ValidatedScriptableObjectWithAssetRefs
    where TEntry : FtueAsset<TConfig> where TConfig : DataAsset
{
    public TEntry[] ftueAssets = [];

    public TEntry? GetAssetConfigByFtueType(FtueType type) => Array.Find(ftueAssets, asset => asset.ftueType == type);

    public TConfig? LoadAndGetAssetConfigByFtueType(FtueType type) => GetAssetConfigByFtueType(type)?.TryGetAssetConfig();
}

/// <summary>The introductions in three pictures.</summary>
public class FtueThreePanelAssetConfigDb : FtueAssetConfigDb<FtueThreePanelAsset, FtueThreePanelAssetConfig>;

public class FtueThreePanelAsset : FtueAsset<FtueThreePanelAssetConfig>;

public interface IFtueThreePanelAssetConfig
{
    GameObject[] Panels { get; }

    string[] LocalizedKeys { get; }

    string Label { get; }

    string Action { get; }

    bool CheckToShowBanner { get; }
}

public class FtueThreePanelAssetConfig : DataAsset, IFtueThreePanelAssetConfig
{
    public GameObject[] panels = [];

    /// <summary>The caption of each picture.</summary>
    public string[] localizedKeys = [];
    public string label = "";

    /// <summary>For analytics.</summary>
    public string action = "";

    /// <summary>Whether the introduction may say which level opens the feature.</summary>
    public bool checkToShowBanner;

    public GameObject[] Panels => panels;

    public string[] LocalizedKeys => localizedKeys;

    public string Label => label;

    public string Action => action;

    public bool CheckToShowBanner => checkToShowBanner;
}

/// <summary>The pictures that appear behind the broken lock.</summary>
public class UnlockFtueAssetConfigDb : FtueAssetConfigDb<UnlockFtueAsset, UnlockFtueAssetConfig>;

public class UnlockFtueAsset : FtueAsset<UnlockFtueAssetConfig>;

public interface IUnlockFtueAssetConfig
{
    GameObject? Prefab { get; }
}

public class UnlockFtueAssetConfig : DataAsset, IUnlockFtueAssetConfig
{
    public GameObject? prefab;

    public GameObject? Prefab => prefab;
}
