/// <summary>Keeps copies of templates for reuse, and takes all of them along when it goes.</summary>
public class PrefabPool : Component
{
    private readonly List<Transform> instantiated = [];

    /// <summary>There from the beginning, for those who wake before their pool.</summary>
    public PrefabPool() => KeyedObjectPool = new KeyedObjectPool<Transform, Transform>(template =>
    {
        var copy = Instantiate(template);
        instantiated.Add(copy);
        return copy;
    });

    public KeyedObjectPool<Transform, Transform> KeyedObjectPool { get; }

    protected override void OnDestroyed()
    {
        foreach (var copy in instantiated)
            SceneHelper.Destroy(copy);
        instantiated.Clear();
    }
}
