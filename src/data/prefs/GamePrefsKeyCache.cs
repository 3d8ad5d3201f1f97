/// <summary>Which class is kept under which key. Built on first use by asking every record class.</summary>
public sealed class GamePrefsKeyCache(GamePrefsDefaultInstanceCache defaultInstances)
{
    private static bool isIniting;

    private Dictionary<string, KeyInfo>? mKeyToInfoCache;
    private Dictionary<Type, string>? mTypeToKeyCache;

    /// <summary>True while records are made only to be asked; whoever hears of them must not read the player's record meanwhile.</summary>
    public static bool IsIniting => isIniting;

    public string? GetKeyFromType(Type type)
    {
        EnsureInitialized();
        return mTypeToKeyCache!.GetValueOrDefault(type);
    }

    public Type? GetTypeFromKey(string key)
    {
        EnsureInitialized();
        return mKeyToInfoCache!.GetValueOrDefault(key).type;
    }

    public float GetCheckFrequencyFromKey(string? key)
    {
        EnsureInitialized();
        if (string.IsNullOrEmpty(key))
            return CommonSecondsBetweenFlushesValues.ExtremelyImportant;
        return mKeyToInfoCache!.TryGetValue(key, out var info) ? info.checkFrequency : CommonSecondsBetweenFlushesValues.NeverUpdate;
    }

    public IReadOnlyCollection<string> GetAllKeys()
    {
        EnsureInitialized();
        return mKeyToInfoCache!.Keys;
    }

    public void EnsureInitialized()
    {
        if (mKeyToInfoCache == null)
            InitKeyToInfoCache();
    }

    private void InitKeyToInfoCache()
    {
        isIniting = true;
        try
        {
            mTypeToKeyCache = [];
            mKeyToInfoCache = [];
            foreach (var type in TypeSearchUtils.FindTypesImplementing(typeof(IStorableRoot)))
                Register(type);
        }
        finally
        {
            isIniting = false;
        }
    }

    /// <summary>The first class that claims a key keeps it.</summary>
    private void Register(Type type)
    {
        if (defaultInstances.GetDefaultInstance(type) is not IStorableRoot instance)
            return;
        instance.GetInfo(out var key);
        instance.GetPriorityInfo(out var seconds);
        if (!string.IsNullOrWhiteSpace(key) && mKeyToInfoCache!.TryAdd(key, new KeyInfo(type, seconds)))
            mTypeToKeyCache!.Add(type, key);
    }

    private readonly record struct KeyInfo(Type type, float checkFrequency);
}
