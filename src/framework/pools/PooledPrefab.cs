/// <summary>Shows a copy of a template from a pool while it is enabled.</summary>
public class PooledPrefab : Component
{
    public Transform? prefab;

    /// <summary>The nearest pool upwards, if none is given.</summary>
    public PrefabPool? pool;

    private KeyedObjectPool<Transform, Transform>? keyedObjectPool;
    private Transform? instantiatedTransform;
    private bool started;

    public virtual void Spawn()
    {
        if (keyedObjectPool == null || !prefab.Exists())
            return;
        // A copy may have died while nobody used it.
        do
            instantiatedTransform = keyedObjectPool.Get(prefab);
        while (!instantiatedTransform.Exists());
        instantiatedTransform.SetParent(Transform, false);
        instantiatedTransform.LocalPosition = Vector3.zero;
        instantiatedTransform.GameObject.SetActive(true);
    }

    public virtual void Unspawn()
    {
        var copy = instantiatedTransform;
        instantiatedTransform = null;
        // When this object is destroyed, its copy goes with it and is of no use to the next one.
        if (!copy.Exists() || !prefab.Exists())
            return;
        copy.GameObject.SetActive(false);
        copy.SetParent(pool!.Transform, false);
        keyedObjectPool!.Return(prefab, copy);
    }

    protected override void OnCreated()
    {
        pool = pool.OrNull() ?? SceneHelper.SearchUpwardsFor<PrefabPool>(Transform);
        keyedObjectPool = pool?.KeyedObjectPool;
    }

    protected override void OnFirstStep()
    {
        started = prefab.Exists();
        if (started)
            Spawn();
    }

    protected override void OnEnabled()
    {
        if (started)
            Spawn();
    }

    protected override void OnDisabled()
    {
        if (started)
            Unspawn();
    }
}
