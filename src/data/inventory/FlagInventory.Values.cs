public sealed partial class FlagInventory
{
    /// <summary>A key holds one kind of value at a time; what is of another kind reads as the default.</summary>
    public T GetValue<T>(string key, T defaultValue) => flags[key] is SyncPrimitiveData<T> known ? known.Data! : defaultValue;

    /// <summary>
    /// After SetInt("a", 3), GetFloat("a", 1f) gives 1f, and SetFloat on "a" discards the 3.
    /// </summary>
    public void SetValue<T>(string key, T value, bool flush)
    {
        Find<SyncPrimitiveData<T>>(flags, key).Data = value;
        FlushIf(flush);
    }

    public int GetInt(string key, int defaultValue) => GetValue(key, defaultValue);

    public void SetInt(string key, int value, bool flush) => SetValue(key, value, flush);

    public string GetString(string key, string defaultValue) => GetValue(key, defaultValue);

    public void SetString(string key, string value, bool flush) => SetValue(key, value, flush);

    public float GetFloat(string key, float defaultValue) => GetValue(key, defaultValue);

    public void SetFloat(string key, float value, bool flush) => SetValue(key, value, flush);

    public bool GetBool(string key, bool defaultValue) => GetValue(key, defaultValue);

    public void SetBool(string key, bool value, bool flush) => SetValue(key, value, flush);

    /// <summary>
    /// Reads the SyncIntData that ApplyDelta writes, whereas GetInt looks for what SetInt stores.
    /// Keep each reader with its own writer.
    /// </summary>
    public int GetMergedInt(string key, int defaultValue) => (flags[key] as SyncIntData)?.Data ?? defaultValue;

    /// <summary>
    /// A key without a counter gets a new one first, to which the delta is then applied.
    /// </summary>
    public void ApplyDelta(string key, int delta, bool flush)
    {
        Find<SyncIntData>(flags, key).ApplyDelta(delta);
        FlushIf(flush);
    }

    /// <summary>
    /// False if the key is missing, holds another kind or isn't enabled. EnableBoolData is the
    /// writer that belongs to it.
    /// </summary>
    public bool GetMergedBoolean(string key) => flags[key] is SyncBoolData { Enabled: true };

    public void EnableBoolData(string key, bool flush)
    {
        Find<SyncBoolData>(flags, key).Enabled = true;
        FlushIf(flush);
    }

    /// <summary>The value of a kind under a key, put in place of any other.</summary>
    private static T Find<T>(SyncDictData values, string key) where T : SyncBaseData, new()
    {
        if (values[key] is T known)
            return known;
        // Reached when the key holds nothing or another kind, whose value is lost here.
        var created = new T();
        values[key] = created;
        return created;
    }

    /// <summary>
    /// With false, no flush starts here, whereas RecordDailyAnalytics at least queues one. After
    /// several changes, it is enough to pass true with the last.
    /// </summary>
    private void FlushIf(bool flush)
    {
        if (flush)
            Flush(null);
    }
}
