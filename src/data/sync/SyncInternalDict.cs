/// <summary>
/// The entries of a synchronised collection, each with what became of it here. New and replaced ones are posted until the server returns
/// them; it can add entries but never take one away.
/// </summary>
public sealed class SyncInternalDict : IStorable, IStorableCustomSerialized
{
    public Dictionary<string, DictPair> dict = [];

    [NotStored]
    private ISyncDataValueObserver? observer;

    /// <summary>
    /// Raised when the collection as a whole can't be read; a single unreadable entry is reported
    /// to its own data instead.
    /// </summary>
    public event Action<object?>? OnServerDataConvertFailed;

    public enum ENTRY_STATE
    {
        /// <summary>Its value was replaced here.</summary>
        MOD = 1,

        /// <summary>Withdrawn: never posted.</summary>
        DEL = 2,
        /// <summary>
        /// Added here, or set back by ForgetServer. It is posted even if its value reports no
        /// change.
        /// </summary>
        NEW = 3,

        /// <summary>The server has it.</summary>
        OK = 4,
    }

    public int Count => dict.Count;

    /// <summary>
    /// A new list on each call, so a caller may walk it while entries are added or replaced.
    /// </summary>
    public List<string> Keys => [.. dict.Keys];

    public bool IsDirty => dict.Values.Any(static entry => entry.state != ENTRY_STATE.OK || entry.data?.IsDirty == true);

    public bool NeedSyncBeforePost => dict.Values.Any(static entry => entry.data?.NeedSyncBeforePost == true);

    public SyncBaseData? this[string key]
    {
        get => dict.GetValueOrDefault(key)?.data;
        set
        {
            // A key not yet known is added as NEW, so that assigning works for both cases.
            if (!dict.TryGetValue(key, out var entry))
            {
                Add(key, value);
                return;
            }
            entry.data = Observed(value);
            // One that says nothing looks unchanged, and the server's older value would come back.
            (value as SyncPrimitiveBaseData)?.SetDirty();
            // NEW stays NEW, since the server has not returned the entry yet. Any other state
            // becomes MOD, so a withdrawn entry that gets a new value is posted again.
            if (entry.state != ENTRY_STATE.NEW)
                entry.state = ENTRY_STATE.MOD;
        }
    }

    /// <summary>
    /// Throws if the key is already there, even when its entry is withdrawn or holds null; the
    /// indexer replaces instead.
    /// </summary>
    public void Add(string key, SyncBaseData? data) => dict.Add(key, new DictPair { state = ENTRY_STATE.NEW, data = Observed(data) });

    public bool Contains(string key) => dict.ContainsKey(key);

    /// <summary>
    /// Can return true with null data, since an entry may hold no value.
    /// </summary>
    public bool TryGetValue(string key, out SyncBaseData? data)
    {
        var found = dict.TryGetValue(key, out var entry);
        data = entry?.data;
        return found;
    }

    /// <summary>Entries that come later get it too, so that none changes without being saved.</summary>
    public void UpdateDataObservers(ISyncDataValueObserver? newObserver)
    {
        observer = newObserver;
        foreach (var entry in dict.Values)
            if (Observed(entry.data) == null)
                HOKU.Warn("Update null data...", HOKU.Topic.SYNC_DATA);
    }

    public Dictionary<string, object?> ToPostJsonFormat(bool isGoingToFlush, bool onlyDirtyData)
    {
        var post = new Dictionary<string, object?>();
        // Only entries that are OK may be left out as unchanged. A NEW counter with no pending
        // step is still posted with step 0, because the server doesn't have it yet.
        foreach (var (key, entry) in dict)
            if (entry.state != ENTRY_STATE.DEL && entry.data != null)
                AddTo(post, key, entry, isGoingToFlush, onlyDirtyData && entry.state == ENTRY_STATE.OK);
        return post;
    }

    public bool SyncServerData(object? serverData, bool isServerDataOld)
    {
        if (SyncBaseData.GetMembers(serverData) is not { } members)
        {
            OnServerDataConvertFailed?.Invoke(serverData);
            return false;
        }
        // Walks what the server sent, so entries it doesn't mention keep their value and state.
        // Members without a type or a value are passed over.
        foreach (var (key, data) in members)
            if (IsServerEntryValid(data))
                SyncEntry(key, (Dictionary<string, object?>)data!, serverData, isServerDataOld);
        return true;
    }

    public void ForgetServer(object? oldServerData)
    {
        // Each value is measured against its own old server copy, or against null if there was
        // none. All but the withdrawn entries become NEW, so that the next post carries them in
        // full.
        var left = SyncBaseData.GetMembers(oldServerData);
        foreach (var (key, entry) in dict)
        {
            entry.data?.ForgetServer(left?.GetValueOrDefault(key));
            if (entry.state != ENTRY_STATE.DEL)
                entry.state = ENTRY_STATE.NEW;
        }
    }

    /// <summary>
    /// The observer and the event's handlers are not carried over to the new collection;
    /// UpdateDataObservers has to be called on it.
    /// </summary>
    public IStorable Clone() => new SyncInternalDict { dict = dict.ToDictionary(static pair => pair.Key, static pair => (DictPair)pair.Value.Clone()) };

    public void OnSerialize(GamePrefs.SerializationHelper helper) => helper.SerializeField(nameof(dict), dict, null);

    /// <summary>
    /// The shape that both directions require: a type mark beside a content that has a value.
    /// </summary>
    private static bool IsServerEntryValid(object? data) =>
        data is Dictionary<string, object?> entry && entry.ContainsKey(SyncBaseData.TYPE_MARK)
        && SyncBaseData.TryGetContent(entry, out var content) && content.ContainsKey(SyncBaseData.REAL_VALUE_MARK);

    private static void AddTo(Dictionary<string, object?> post, string key, DictPair entry, bool isGoingToFlush, bool onlyDirtyData)
    {
        // Caught for each entry, so that one that fails is logged and left out while the others
        // are still posted.
        try
        {
            var rendering = entry.data!.ToPostJsonFormat(isGoingToFlush, onlyDirtyData);
            // A full envelope, such as SyncIntData makes, goes as it is. A bare value, such as
            // that of SyncPrimitiveData, is wrapped with its type, which AddFromServer needs to
            // create the entry on another device.
            if (rendering.hasData || entry.state != ENTRY_STATE.OK)
                post.Add(key, IsServerEntryValid(rendering.data) ? rendering.data : SyncBaseData.Wrap(entry.data.GetType(), rendering.data));
        }
        catch (Exception exception)
        {
            HOKU.Error($"Caught exception in SyncInternalDict.ToPostJsonFormat for key: {key} Exception: {exception.Message}", HOKU.Topic.NONE);
        }
    }

    private void SyncEntry(string key, Dictionary<string, object?> data, object? serverData, bool isServerDataOld)
    {
        if (!dict.TryGetValue(key, out var entry) || entry.data == null)
        {
            // An entry without a value has to go first, or the Add in AddFromServer would throw on
            // its key.
            dict.Remove(key);
            AddFromServer(key, data);
        }
        else if (!entry.data.SyncServerData(data, isServerDataOld))
        {
            entry.data.OnServerDataConvertFailed(serverData);
        }
        else if (!isServerDataOld)
        {
            // Only a newer copy confirms an entry; after an old one it stays NEW or MOD and is
            // posted again. If the server's plain value still differs from a local change, the
            // value's own isDirty keeps the entry dirty although its state is OK.
            entry.state = ENTRY_STATE.OK;
        }
    }

    private void AddFromServer(string key, Dictionary<string, object?> data)
    {
        // The new object must read its content before it is added, so a failed one leaves no
        // half-filled entry. The observer is attached only afterwards.
        if (data[SyncBaseData.TYPE_MARK] is string name && StorableMembers.Create(TypeSearchUtils.GetType(name)) is { } created
            && created.SyncServerData(data))
            dict.Add(key, new DictPair { state = ENTRY_STATE.OK, data = Observed(created) });
    }

    private SyncBaseData? Observed(SyncBaseData? data)
    {
        if (data != null)
            data.VObserver = observer;
        return data;
    }

    public sealed class DictPair : IStorable, IStorableCustomSerialized
    {
        public ENTRY_STATE state;
        public SyncBaseData? data;

        public IStorable Clone() => new DictPair { state = state, data = (SyncBaseData?)data?.Clone() };

        public void OnSerialize(GamePrefs.SerializationHelper helper)
        {
            helper.SerializeField(nameof(state), state, default);
            helper.SerializeField(nameof(data), data, null);
        }
    }
}
