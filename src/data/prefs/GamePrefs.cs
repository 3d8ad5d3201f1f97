/// <summary>
/// One copy of each record in memory, and a file for each. Changes are collected and written beside the frame. Main thread only, but for
/// the writers.
/// </summary>
public sealed partial class GamePrefs : IGamePrefs
{
    private static GamePrefs? inst;

    private readonly GamePrefsKeyCache _gamePrefsKeyCache;
    private readonly GamePrefsJsonConverter _gamePrefsJsonConverter;
    private readonly GamePrefsFile _gamePrefsFile;

    private readonly Dictionary<string, Node> sCache = [];
    /// <summary>
    /// Holds the caller's own objects, not copies. A change made after Save and before
    /// ProcessDeferredSaves therefore still gets in.
    /// </summary>
    private readonly Dictionary<string, IStorableRoot> deferredSaves = [];
    /// <summary>
    /// While set, Save goes straight to memory, since the table of deferred saves is being
    /// enumerated and is emptied afterwards.
    /// </summary>
    private bool currentlyProcessingDeferredSaves;

    /// <summary>Carry saves and flushes out inside the call.</summary>
    public bool disableDeferSaves;
    public bool disableDeferFlushes;

    // A host that starts is a new run of the program, maybe in another folder.
    static GamePrefs() => FrameSystems.AddReset(static () => inst = null);

    public GamePrefs(GamePrefsKeyCache gamePrefsKeyCache, GamePrefsJsonConverter gamePrefsJsonConverter, GamePrefsFile gamePrefsFile)
    {
        _gamePrefsKeyCache = gamePrefsKeyCache;
        _gamePrefsJsonConverter = gamePrefsJsonConverter;
        _gamePrefsFile = gamePrefsFile;
    }

    public static IGamePrefs Inst => inst ??= CreateDefault();

    /// <summary>
    /// While true, saves go straight to memory and a flush does not wait for the late update.
    /// </summary>
    private static bool IsEnding => Lorvane.cleaningUpForRestart || QuitDetector.IsQuitting;

    public static GamePrefs CreateDefault() => Create(new GamePrefsFile());

    internal static GamePrefs Create(GamePrefsFile file)
    {
        var defaultInstances = new GamePrefsDefaultInstanceCache();
        return new GamePrefs(new GamePrefsKeyCache(defaultInstances), new GamePrefsJsonConverter(defaultInstances), file);
    }

    /// <summary>
    /// Copies as deeply as Clone does; a null array and null elements stay null.
    /// </summary>
    public static T[]? CloneStorableArray<T>(T[]? array) where T : IStorable =>
        array is null ? null : Array.ConvertAll(array, static one => one is null ? one! : (T)one.Clone());

    public void Load<T>(ref T? savedData) where T : class, IStorableRoot
    {
        if (_gamePrefsKeyCache.GetKeyFromType(typeof(T)) is { } key)
            Load(key, ref savedData);
    }

    public void Load<T>(string key, ref T? savedData) where T : class, IStorableRoot
    {
        if (savedData != null)
            return;
        // A save of this key that still waits is newer than memory, so it goes there first.
        // Otherwise Get would return the older record.
        if (!currentlyProcessingDeferredSaves && deferredSaves.ContainsKey(key))
            ProcessDeferredSaves();
        // The caller gets the object that memory holds, not a copy, and changing it does not mark
        // it as dirty; Save does. A fresh record made here is not in memory until it is saved.
        savedData = Get<T>(key, null) ?? Activator.CreateInstance<T>();
    }

    public void Save<T>(T? savedData, bool forceImmediateFlush) where T : class, IStorableRoot
    {
        // The key comes from the class of the object here, but from T in Load and Clear.
        if (savedData != null && _gamePrefsKeyCache.GetKeyFromType(savedData.GetType()) is { } key)
            Save(key, savedData, forceImmediateFlush);
    }

    public void Save<T>(string key, T savedData, bool forceImmediateFlush) where T : class, IStorableRoot
    {
        if (IsEnding || disableDeferSaves || currentlyProcessingDeferredSaves)
        {
            Set(key, savedData);
        }
        else
        {
            // Several saves of a key before the deferred ones are processed cost one copy, of the
            // object passed last.
            deferredSaves[key] = savedData;
            ForceEnsureDeferredSaveProcessorIsRunning(key);
        }
        // Without this the record stays dirty in memory until a flush covers its key. Even with it
        // the write normally waits for the late update.
        if (forceImmediateFlush)
            Flush(key);
    }

    public void Clear<T>(ref T? savedData) where T : class, IStorableRoot
    {
        if (_gamePrefsKeyCache.GetKeyFromType(typeof(T)) is { } key)
            Clear(key, ref savedData);
    }

    /// <summary>
    /// Drops a save that still waits and hands out a fresh record. The copy in memory and the file
    /// keep the former one until the fresh one is saved.
    /// </summary>
    public void Clear<T>(string key, ref T? savedData) where T : class, IStorableRoot
    {
        if (!currentlyProcessingDeferredSaves)
            deferredSaves.Remove(key);
        savedData = Activator.CreateInstance<T>();
    }

    public void Unload<T>(ref T? savedData) where T : class, IStorableRoot
    {
        if (_gamePrefsKeyCache.GetKeyFromType(typeof(T)) != null)
            savedData = null;
    }

    /// <summary>Puts a copy into memory, to be written with the next flush.</summary>
    public void Set(string key, object? value)
    {
        // Null, an empty array, an array that starts with null and other unsupported values end
        // here and leave the former record as it was.
        if (!TryCopy(value, out var copy))
        {
            Log.Error("not supported");
            return;
        }
        var node = CacheKey(key);
        node.data = copy;
        node.isDirty = true;
    }

    public T? Get<T>(string key, T? defaultValue) where T : class => CacheKey(key).data as T ?? defaultValue;

    public bool HasKey(string key) => CacheKey(key).data != null;

    public void DeleteKey(string key)
    {
        var node = CacheKey(key);
        node.data = null;
        node.isDirty = false;
    }

    public void DeleteAll()
    {
        _gamePrefsFile.Prepare();
        // Comes before the files go, so that a text still waiting does not bring one back.
        ForgetWaiting();
        // Records left in this file would be written again by FinishWrites at the next start.
        _gamePrefsFile.DeleteAllFiles(GamePrefsFile.Together);
        foreach (var key in _gamePrefsKeyCache.GetAllKeys())
        {
            var node = NodeOf(key);
            _gamePrefsFile.DeleteAllFiles(key);
            node.data = null;
            node.isDirty = false;
        }
    }

    public string GetSaveString(string typeKey, object? obj)
    {
        var text = new System.Text.StringBuilder();
        _gamePrefsJsonConverter.ObjectToJson(obj, _gamePrefsKeyCache.GetTypeFromKey(typeKey), text, true);
        return text.ToString();
    }

    private static bool TryCopy(object? value, out object? copy)
    {
        copy = value switch
        {
            IStorable record => record.Clone(),
            Array { Length: > 0 } array when array.GetValue(0) is { } first => CopyArray(array, first.GetType()),
            string or Enum => value,
            _ when value?.GetType().IsPrimitive == true => value,
            _ => null,
        };
        return copy != null;
    }

    private static Array CopyArray(Array array, Type element)
    {
        // The new array takes the class of the first element: an IStorable[] that starts with an A
        // becomes an A[], so the other elements must fit it too.
        var copy = Array.CreateInstance(element, array.Length);
        for (var i = 0; i < array.Length; i++)
            copy.SetValue(array.GetValue(i) is IStorable record ? record.Clone() : array.GetValue(i), i);
        return copy;
    }

    private Node NodeOf(string key)
    {
        if (!sCache.TryGetValue(key, out var node))
            sCache.Add(key, node = new Node());
        return node;
    }

    /// <summary>Reads the file of a key that is not in memory.</summary>
    private Node CacheKey(string key)
    {
        _gamePrefsFile.Prepare();
        var node = NodeOf(key);
        if (node.data != null)
            return node;
        // A write on its way is newer than any file.
        SpinWait.SpinUntil(() => Volatile.Read(ref node.writers) == 0, MostWaitForWriters);
        // Also reached when the wait ran out after 800 ms. Without a readable file data stays
        // null, so the next call looks at the disk again.
        Read(key, node);
        return node;
    }

    private void Read(string key, Node node)
    {
        var type = _gamePrefsKeyCache.GetTypeFromKey(key);
        var candidates = _gamePrefsFile.Candidates(key).ToArray();
        foreach (var name in candidates)
        {
            if (_gamePrefsJsonConverter.JsonToObject(key, type, _gamePrefsFile.ReadString(name), out var version) is not { } record)
                continue;
            var isNewest = name == candidates[0];
            if (isNewest)
                _gamePrefsFile.Adopt(key);
            node.data = record;
            node.isDirty = !isNewest || version == null || version < GamePrefsJsonConverter.currentVersion;
            return;
        }
    }

    private void ProcessDeferredSaves()
    {
        if (currentlyProcessingDeferredSaves)
            return;
        currentlyProcessingDeferredSaves = true;
        try
        {
            foreach (var (key, record) in deferredSaves)
                Guard.Run(() => Set(key, record));
            deferredSaves.Clear();
        }
        finally
        {
            currentlyProcessingDeferredSaves = false;
        }
    }

    /// <summary>What is known of one key. There is one for each key as long as the store lives.</summary>
    private sealed class Node
    {
        /// <summary>
        /// Null both before the first read and when there is no record; CacheKey treats the two
        /// alike.
        /// </summary>
        public object? data;

        /// <summary>The memory holds changes that no writer has. A writer that fails sets it again.</summary>
        public volatile bool isDirty;

        /// <summary>The last write failed.</summary>
        public volatile bool isFailing;

        /// <summary>How many of its texts are not written yet.</summary>
        public int writers;
    }
}
