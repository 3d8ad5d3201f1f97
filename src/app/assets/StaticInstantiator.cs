/// <summary>Makes one object of each template for the whole run of the program, known by the template's name.</summary>
public sealed class StaticInstantiator : Component
{
    private static readonly Dictionary<string, GameObject?> Already = [];

    public GameObject?[] prefabs = [];

    public static GameObject? StaticInstantiate(GameObject? template)
    {
        if (!template.Exists())
            return null;
        if (Already.TryGetValue(template.Name, out var present) && present.Exists())
            return present;
        // The name is taken before the copy wakes, as that may ask for the same template.
        Already[template.Name] = null;
        var made = Instantiate(template);
        made.Name = template.Name;
        SceneManager.KeepAcrossLoads(made);
        return Already[template.Name] = made;
    }

    /// <param name="target">The one object itself, or the template that it was made of.</param>
    public static void StaticDestroy(GameObject? target)
    {
        if (!target.Exists())
            return;
        foreach (var (name, instance) in Already.ToArray())
            if (name == target.Name || instance == target)
            {
                Already.Remove(name);
                Destroy(instance);
            }
    }

    protected override void OnCreated()
    {
        foreach (var prefab in prefabs)
            StaticInstantiate(prefab);
        Destroy(GameObject);
    }
}
