namespace Engine;

/// <summary>
/// A configuration record that lives as an asset: one shared, changeable instance a path, whose stored members the content fills in.
/// </summary>
public abstract class DataAsset : EngineObject
{
    /// <summary>The values are in place: after loading, and once for an asset made at run time.</summary>
    protected internal virtual void OnLoaded()
    {
    }

    /// <summary>Gives a new asset its first values before anything else fills it in.</summary>
    protected internal virtual void Reset()
    {
    }

    /// <summary>Checks and mends values that were set from outside; the studio calls it as well.</summary>
    protected internal virtual void OnValidate()
    {
    }

    public static T Create<T>() where T : DataAsset, new() => (T)Create(typeof(T));

    public static DataAsset Create(Type type)
    {
        var asset = (DataAsset)Activator.CreateInstance(type, true)!;
        asset.Name = type.Name;
        asset.Reset();
        asset.OnLoaded();
        AssetList.Add(asset);
        return asset;
    }
}

/// <summary>All loaded configuration assets, for those who look them up by type or name.</summary>
public static class AssetList
{
    private static readonly List<DataAsset> Loaded = [];

    /// <summary>Tells of each record once it is read, before anybody uses it.</summary>
    public static event Action<DataAsset>? Came;

    public static IEnumerable<DataAsset> All => Loaded.Where(static asset => !asset.IsDestroyed);

    /// <summary>The asset of a type that goes by this name, or null.</summary>
    public static T? Find<T>(string name) where T : DataAsset => All.OfType<T>().FirstOrDefault(asset => asset.Name == name);

    internal static void Add(DataAsset asset) => Loaded.Add(asset);

    internal static void Remove(DataAsset asset) => Loaded.Remove(asset);

    internal static void Tell(DataAsset asset) => Guard.Tell(Came, listener => listener(asset));

    internal static void Clear()
    {
        Loaded.Clear();
        Came = null;
    }
}
