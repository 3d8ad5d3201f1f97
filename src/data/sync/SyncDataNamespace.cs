/// <summary>
/// One synchronised document, named after its class. Its values are the fields that its constructor makes. Each change is saved at once
/// and posted with the next flush; a feature loads its document through <see cref="Loaded{T}"/>, changes values and flushes.
/// </summary>
public abstract class SyncDataNamespace : IStorableRootWithPriority, ISyncDataValueObserver
{
    /// <summary>Where the name of this installation is kept, by which the server tells posts of several devices apart.</summary>
    public const string VERSION_KEY_ID = "lorvane-syncdata-id";

    private const string DeviceIdKey = "lorvane-device-id";

    private static readonly List<SyncDataNamespace> queuedNamespaces = [];

    /// <summary>How many posts of this document left this installation. A copy with a smaller number doesn't contain the last of them.</summary>
    public int version;

    /// <summary>The last number that the server confirmed, and to whom. If it comes with a smaller one later, it has lost what it had.</summary>
    public int confirmedVersion;
    public string? confirmedKey;

    /// <summary>So often the server has put an earlier state in its place.</summary>
    public int returned;

    protected bool autosaveWhenDataChanged = true;

    private IGamePrefs? gamePrefs;
    private IPermanentStorage? permanentStorage;

    static SyncDataNamespace() => FrameSystems.AddReset(StaticCleanup);

    protected SyncDataNamespace()
    {
    }

    protected SyncDataNamespace(IGamePrefs gamePrefs, IPermanentStorage permanentStorage) =>
        (this.gamePrefs, this.permanentStorage) = (gamePrefs, permanentStorage);

    public event Action? onSyncServerDataComplete;

    public virtual string Namespace => GetType().ToString();

    /// <summary>Whose document it is. Without an owner it is neither fetched nor posted, with an empty one it is only fetched.</summary>
    public abstract string? Uuid { get; }

    public bool NeedSyncBeforePost => StorableMembers.ValuesOf(this).Any(static member => member.Value.NeedSyncBeforePost);

    public virtual void GetInfo(out string KEY) => KEY = Namespace;

    public virtual void GetPriorityInfo(out float secondsBetweenFlushes) => secondsBetweenFlushes = CommonSecondsBetweenFlushesValues.Normal;

    public virtual IStorable Clone() => StorableMembers.Copy(this, MemberwiseClone());

    public virtual void SyncDataLocalValueChanged()
    {
        if (autosaveWhenDataChanged)
            SaveToLocal();
    }

    /// <summary>Makes all values report their changes.</summary>
    public virtual void PostDeserilization()
    {
        foreach (var (_, value) in StorableMembers.ValuesOf(this))
            value.VObserver = this;
    }

    public void SaveToLocal()
    {
        gamePrefs ??= GamePrefs.Inst;
        gamePrefs.Save(this, true);
    }

    /// <summary>Lets the document go out with the next flush of any other.</summary>
    public void QueueFlush()
    {
        queuedNamespaces.RemoveAll(IsEarlierSelf);
        if (!queuedNamespaces.Contains(this))
            queuedNamespaces.Add(this);
        SaveToLocal();
    }

    public void Flush() => Flush(null);

    /// <summary>Posts this document and all that are queued.</summary>
    public virtual void Flush(Action<bool, string?>? handler)
    {
        queuedNamespaces.RemoveAll(IsEarlierSelf);
        List<SyncDataNamespace> namespaces = [.. queuedNamespaces.Union([this])];
        queuedNamespaces.Clear();
        SyncDataNetwork.Inst.Post(namespaces, handler);
        SaveToLocal();
    }

    public bool HasDataToPost(bool onlyDirtyData, bool isGoingToFlush) => TryGetPostData(out _, onlyDirtyData, isGoingToFlush);

    /// <summary>With a flush the data counts as sent, under the next number.</summary>
    public bool TryGetPostData(out lorvane.syncdatastore.PostDataStoreModel postData, bool onlyDirtyData, bool isGoingToFlush)
    {
        postData = default;
        if (string.IsNullOrEmpty(Uuid))
        {
            HOKU.Warn($"try to get post data without uuid.{Namespace}", HOKU.Topic.SYNC_DATA);
            return false;
        }
        var jsonData = StorableMembers.ToPost(this, isGoingToFlush, onlyDirtyData);
        if (jsonData.Count == 0)
            return false;
        if (isGoingToFlush)
            version++;
        postData = new lorvane.syncdatastore.PostDataStoreModel
        {
            uuid = Uuid,
            jsonData = jsonData,
            versionKey = GET_VERSION_KEY_VALUE_FROM_PERMANENT_STORAGE(permanentStorage),
            versionValue = version,
        };
        return true;
    }

    /// <summary>Takes over the server's copy. Without one, or with one that carries an error, nothing changes.</summary>
    public void SyncServerData(lorvane.syncdatastore.SyncServerNamespace? serverData, bool shouldSaveAndSync)
    {
        if (serverData != null && string.IsNullOrEmpty(serverData.error) && (serverData.jsonData == null || !TryApply(serverData)))
            return;
        if (!shouldSaveAndSync)
            return;
        SaveToLocal();
        Guard.Run(onSyncServerDataComplete);
    }

    /// <summary>The last post never arrived.</summary>
    public void TakeBackUnconfirmed()
    {
        foreach (var (_, value) in StorableMembers.ValuesOf(this))
            value.TakeBackUnconfirmed();
    }

    /// <summary>The server has lost the document, or all but an old copy. What is here stays, and what that lacks goes out with the next post.</summary>
    public void ForgetServer(Dictionary<string, object?>? oldServerData = null)
    {
        (confirmedVersion, confirmedKey) = (0, null);
        foreach (var (name, value) in StorableMembers.ValuesOf(this))
            value.ForgetServer(oldServerData?.GetValueOrDefault(name));
        SaveToLocal();
    }

    public void FailedPost() => HOKU.Error($"{Namespace} - FailedPost", HOKU.Topic.SYNC_DATA);

    public virtual void ClearData()
    {
        (version, confirmedVersion, confirmedKey) = (0, 0, null);
        StorableMembers.Renew(this);
        PostDeserilization();
        SaveToLocal();
    }

    public static void StaticCleanup() => queuedNamespaces.Clear();

    public static string GET_VERSION_KEY_VALUE_FROM_PERMANENT_STORAGE(IPermanentStorage? permanentStorage)
    {
        permanentStorage ??= new PermanentStorage.Impl();
        if (permanentStorage.Get(VERSION_KEY_ID) is { Length: > 0 } known)
            return known;
        var key = permanentStorage.Get(DeviceIdKey);
        if (string.IsNullOrEmpty(key))
        {
            key = Guid.NewGuid().ToString();
            UIAnalyticHelper.SendLegacyUIEvent("gen_version_key", key);
        }
        permanentStorage.Store(VERSION_KEY_ID, key);
        return key;
    }

    /// <summary>The document of a class: loaded on its first use, and anew when the program starts over.</summary>
    protected static T Loaded<T>(ref T? inst, Action<T>? prepare = null) where T : SyncDataNamespace
    {
        var store = GamePrefs.Inst;
        if (inst != null && inst.gamePrefs == store)
            return inst;
        inst = null;
        store.Load(ref inst);
        inst!.gamePrefs = store;
        prepare?.Invoke(inst);
        inst.PostDeserilization();
        return inst;
    }

    /// <summary>The same document from before it was loaded anew. What it held is in the new one, and a post carries each document once.</summary>
    private bool IsEarlierSelf(SyncDataNamespace queued) => queued != this && queued.Namespace == Namespace;

    private bool TryApply(lorvane.syncdatastore.SyncServerNamespace serverData)
    {
        if (serverData.returned > returned)
        {
            ClearData();
            (returned, version) = (serverData.returned, serverData.versionValue);
        }
        if (serverData.versionKey == confirmedKey && serverData.versionValue < confirmedVersion)
            ForgetServer(serverData.jsonData);
        var isOld = version > serverData.versionValue;
        foreach (var (key, data) in serverData.jsonData!)
            try
            {
                StorableMembers.Find(this, key, this)?.SyncServerData(data, isOld);
            }
            catch (Exception exception)
            {
                HOKU.Error($"{Namespace} - Caught exception in SyncDataNamespace.SyncServerData for key: ", HOKU.Topic.SYNC_DATA, exception, $" key: {key}");
                HOKU.Error("Caught exception in SyncDataNamespace.SyncServerData: in namespace: ", HOKU.Topic.SYNC_DATA, exception.Message, Namespace);
                return false;
            }
        // Counters that an old copy doesn't name would otherwise lose what was posted.
        if (isOld)
            TakeBackUnconfirmed();
        version = Math.Max(version, serverData.versionValue);
        (confirmedVersion, confirmedKey) = (serverData.versionValue, serverData.versionKey);
        return true;
    }
}

/// <summary>A document that belongs to the player.</summary>
public abstract class SyncDataPlayerNamespace : SyncDataNamespace
{
    protected SyncDataPlayerNamespace()
    {
    }

    protected SyncDataPlayerNamespace(IGamePrefs gamePrefs, IPermanentStorage permanentStorage) : base(gamePrefs, permanentStorage)
    {
    }

    public override string? Uuid => PlayerData.GetPlayerData().userId;

    /// <summary>Makes sure, early, that the installation has its name and that a missing owner is told.</summary>
    public void LogLoadedValues() => HasDataToPost(false, false);
}

/// <summary>A document that belongs to the player's club.</summary>
public abstract class SyncDataClubNamespace : SyncDataNamespace
{
    /// <summary>Nothing outside a club.</summary>
    public string? ClubId => ClubsCachedDataCenter.Inst.MyClubId;

    public override string? Uuid => string.IsNullOrEmpty(ClubId) ? null : $"club_{ClubId}";
}
