/// <summary>
/// Finds configuration assets by type among those of a lister, which comes from a prefab or,
/// failing that, from a new object. The first request for a type filters the lister's assets and
/// caches the result, which later requests reuse. A single lookup takes the first match, can make a
/// default where there is none, and validates what it returns.
/// </summary>
public sealed class ConfigAssetService : IConfigAssetService
{
    private const string ListerPath = "prefab/ConfigAssetsLister";

    private readonly GlobalAutoPrefabLister lister;
    private readonly Dictionary<Type, GenericConfigAsset[]> cache = [];
    private readonly Dictionary<Type, GenericConfigAsset> defaultsCache = [];

    public ConfigAssetService()
    {
        var listed = Resources.Find<GameObject>(ListerPath)?.GetComponent<GlobalAutoPrefabLister>();
        if (listed == null)
        {
            Log.Error("ConfigAssetService was unable to find GenericConfigAssetsList.prefab");
            // A lister made here names no assets itself but still loads those in its folder; it
            // has to outlive scene changes as this service keeps it.
            var empty = new GameObject("Empty GenericConfigAssetsList");
            SceneManager.KeepAcrossLoads(empty);
            listed = empty.AddComponent<GlobalAutoPrefabLister>();
        }
        lister = listed;
    }

    public T? Get<T>(Func<T, bool>? match = null, bool createIfNotFound = false) where T : GenericConfigAsset =>
        (T?)Get(typeof(T), match == null ? null : asset => match((T)asset), createIfNotFound);

    public T[] GetAll<T>() where T : GenericConfigAsset => [.. GetAll(typeof(T)).Cast<T>()];

    public GenericConfigAsset? Get(Type type, Func<GenericConfigAsset, bool>? match = null, bool createIfNotFound = false)
    {
        var found = GetAll(type).FirstOrDefault(asset => match?.Invoke(asset) ?? true);
        if (found == null && createIfNotFound)
            found = Default(type, match);
        if (!found.Exists())
            return null;
        found.Validate();
        return found;
    }

    public GenericConfigAsset[] GetAll(Type type)
    {
        if (cache.TryGetValue(type, out var known))
            return known;
        if (!type.IsAssignableTo(typeof(GenericConfigAsset)))
            Log.Warning($"{type.Name} isn't a GenericConfigAsset, so no assets were found.");
        return cache[type] = [.. lister.AllComponents.Where(asset => asset.Exists() && type.IsInstanceOfType(asset))];
    }

    private GenericConfigAsset Default(Type type, Func<GenericConfigAsset, bool>? match)
    {
        // A default that fails the match is not reused: one already given to game "a" is refused
        // for "b", and a second is made. The new one isn't tested, so the caller must fill in what
        // it matched on.
        if (defaultsCache.TryGetValue(type, out var known) && known.Exists() && match?.Invoke(known) != false)
            return known;
        var made = (GenericConfigAsset)DataAsset.Create(type);
        made.Name = $"Default {type.Name}";
        // Adding the default lets the next lookup find it. This is a new array, so one handed out
        // earlier doesn't grow, and lists cached for base types stay as they are.
        cache[type] = [.. GetAll(type), made];
        return defaultsCache[type] = made;
    }
}
