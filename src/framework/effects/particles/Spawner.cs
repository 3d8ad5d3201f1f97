/// <summary>Makes copies of a template where it stands, up to a number that may live at a time.</summary>
public class Spawner : Component
{
    public GameObject? prefab;

    /// <summary>Below 0 there is no limit, and the copies are left to themselves.</summary>
    public int maxObjects = -1;
    public bool forceEnableOnSpawn;
    public bool destroySpawnedObjectsOnDisable;
    public Transform? parent;
    public bool randomRangeSpawn;
    public float randomRangeX;
    public float randomRangeY;

    private readonly List<GameObject> instantiatedObjects = [];

    public void Spawn(Dispatcher? d = null)
    {
        if (!GameObject.ActiveInHierarchy || !prefab.Exists() || maxObjects >= 0 && GetSpawnObjectCount() >= maxObjects)
            return;
        var copy = Instantiate(prefab, Transform.Position, Transform.Rotation);
        if (forceEnableOnSpawn)
            copy.SetActive(true);
        if (randomRangeSpawn)
            copy.Transform.Position += new Vector3(Chance.Range(-randomRangeX, randomRangeX), Chance.Range(-randomRangeY, randomRangeY));
        if (parent.Exists())
            copy.Transform.SetParent(parent);
        if (maxObjects >= 0)
            instantiatedObjects.Add(copy);
    }

    public int GetSpawnObjectCount()
    {
        instantiatedObjects.RemoveAll(static copy => !copy.Exists());
        return instantiatedObjects.Count;
    }

    protected override void OnDisabled()
    {
        if (!destroySpawnedObjectsOnDisable)
            return;
        foreach (var copy in instantiatedObjects)
            Destroy(copy);
        instantiatedObjects.Clear();
    }
}
