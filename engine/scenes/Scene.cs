namespace Engine;

/// <summary>A set of object trees that come and go together.</summary>
public sealed class Scene
{
    private readonly List<GameObject> roots = [];

    internal Scene(string name, int buildIndex = -1)
    {
        Name = name;
        BuildIndex = buildIndex;
    }

    public string Name { get; }

    /// <summary>Its place in the list of the program's scenes, or -1.</summary>
    public int BuildIndex { get; }

    public bool IsLoaded { get; internal set; }

    public ObjectList<GameObject> Roots => new(roots);

    internal void Add(GameObject root)
    {
        roots.Add(root);
        if (root.Scene != this)
            Transform.SetScene(root, this);
    }

    internal void Remove(GameObject root) => roots.Remove(root);
}
