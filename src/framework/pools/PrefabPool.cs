/// <summary>Keeps copies of templates for reuse, and takes all of them along when it goes.</summary>
public class PrefabPool : Component
{
    private readonly List<Transform> instantiated = [];

    public KeyedObjectPool<Transform, Transform> KeyedObjectPool { get; private set; } = null!;

    protected override void OnCreated() => KeyedObjectPool = new KeyedObjectPool<Transform, Transform>(template =>
    {
        var copy = Instantiate(template);
        instantiated.Add(copy);
        return copy;
    });

    protected override void OnDestroyed()
    {
        foreach (var copy in instantiated)
            SceneHelper.Destroy(copy);
        instantiated.Clear();
    }
}
