/// <summary>Values by key.</summary>
[NotBuilt]
public partial class SyncDictData : SyncBaseData
{
    protected readonly Dictionary<string, SyncBaseData?> values = [];

    public SyncBaseData? this[string key]
    {
        get => values.GetValueOrDefault(key);
        set => values[key] = value;
    }

    public int Count => values.Count;

    public List<string> Keys => [.. values.Keys];

    public void Add(string key, SyncBaseData data) => values.Add(key, data);

    public bool Contains(string key) => values.ContainsKey(key);

    public bool TryGetValue(string key, out SyncBaseData? data) => values.TryGetValue(key, out data);
}

/// <summary>Values in the order in which they were added.</summary>
[NotBuilt]
public partial class SyncListData : SyncBaseData
{
    protected readonly List<SyncBaseData> values = [];

    public int Count => values.Count;

    public void Add(SyncBaseData data) => values.Add(data);
}

/// <summary>A record whose members are values themselves.</summary>
[NotBuilt]
public abstract partial class SyncClassBaseData : SyncBaseData;
