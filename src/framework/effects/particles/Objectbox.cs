/// <summary>Ready-made objects, handed out in turns whether or not they are still in use; who takes one wakes and places it.</summary>
public class Objectbox : Component
{
    public List<PoolObjectData> pooledObjectData = [];

    private readonly Dictionary<string, PoolObjectData> m_objectPoolsDict = [];

    public static Objectbox? Inst { get; protected set; }

    public bool IsObjectBoxInitialized { get; private set; }

    public void InitializeObjectbox()
    {
        foreach (var pool in pooledObjectData)
        {
            // Each poolID must be unique and this method may fill the dictionary only once, since
            // Add throws on a key that is already there.
            m_objectPoolsDict.Add(pool.poolID, pool);
            // Stops at the first copy that can't be made, so a pool without a template stays empty
            // and later requests to it return null.
            for (var i = 0; i < pool.amountToPool && SceneHelper.Duplicate(pool.poolObject, Transform) is { } copy; i++)
            {
                copy.Transform.LocalPosition = Vector3.zero;
                copy.SetActive(false);
                pool.pooledObjects.Add(copy);
            }
        }
        IsObjectBoxInitialized = true;
    }

    /// <summary>
    /// The index counts on and the remainder picks the object: with 3 copies the calls yield 0, 1,
    /// 2 and then 0 again, even if that one is still active.
    /// </summary>
    public GameObject? GetPooledObjectFrom(string? poolID)
    {
        if (!IsObjectBoxInitialized)
            Log.Warning("Objectbox is not initialized");
        else if (poolID == null)
            Log.Warning("poolID is null");
        else if (!m_objectPoolsDict.TryGetValue(poolID, out var pool))
            Log.Info(poolID + " does not exist.");
        else if (pool.pooledObjects.Count > 0)
            return pool.pooledObjects[pool.m_curIndex++ % pool.pooledObjects.Count];
        return null;
    }

    /// <summary>
    /// The first living instance keeps the place; later ones don't replace it.
    /// </summary>
    protected override void OnCreated() => Inst = Inst.OrNull() ?? this;

    /// <summary>
    /// Until this step has run, requests get a warning and null.
    /// </summary>
    protected override void OnFirstStep() => InitializeObjectbox();

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    [Serializable]
    public class PoolObjectData
    {
        public string poolID = "";
        public GameObject? poolObject;
        public int amountToPool = 20;

        [NotStored]
        public List<GameObject> pooledObjects = [];

        [NotStored]
        public int m_curIndex;
    }
}
