namespace Engine;

public enum LoadMode
{
    /// <summary>The new scene replaces all others but the surviving one.</summary>
    Single,
    Additive,
}

/// <summary>
/// The loaded scenes. Loads and unloads take place between two frames: the old objects' destroy hooks run first, then
/// <see cref="SceneUnloaded"/>, and only then the new scene's creation hooks.
/// </summary>
public static class SceneManager
{
    private const int MostRoundsAtTheEnd = 8;

    private static readonly List<Scene> Loaded = [];
    private static readonly List<SceneOperation> Pending = [];
    private static Scene active = new("Empty") { IsLoaded = true };

    /// <summary>Names of all scenes that can be loaded, by build index; set once by the program.</summary>
    public static IReadOnlyList<string> BuildScenes { get; set; } = [];

    /// <summary>
    /// Gives a scene's roots by name, each time new ones, or null if there is none. They may be read while they are listed; null is a place to
    /// pause at.
    /// </summary>
    public static Func<string, IEnumerable<GameObject?>?> Source { get; set; } = Resources.Scene;

    public static event Action<string>? Loading;
    public static event Action<Scene, LoadMode>? SceneLoaded;
    public static event Action<Scene>? SceneUnloaded;

    /// <summary>The scene that was active and the one that is now.</summary>
    public static event Action<Scene, Scene>? ActiveSceneChanged;

    /// <summary>Tells of each copy that comes into a scene, before it wakes: all that it consists of, by what it was copied from.</summary>
    public static event Action<IReadOnlyDictionary<object, object>>? Copied;

    /// <summary>Where objects without a parent are made.</summary>
    public static Scene ActiveScene => active;

    public static IReadOnlyList<Scene> Scenes => Loaded;

    /// <summary>The scene whose objects survive loads.</summary>
    public static Scene Surviving { get; private set; } = new("DontDestroyOnLoad") { IsLoaded = true };

    public static void KeepAcrossLoads(GameObject root)
    {
        if (root.Transform.Parent != null)
            throw new ArgumentException($"{root.Path} is no root, so it cannot survive alone");
        if (root.Scene == Surviving)
            return;
        root.Scene?.Remove(root);
        Surviving.Add(root);
    }

    public static bool CanLoad(string name) => BuildScenes.Contains(name) || Source(name) != null;

    /// <summary>Replaces or adds at the end of this frame. An unknown name throws inside the call.</summary>
    public static SceneOperation Load(string name, LoadMode mode = LoadMode.Single) => Enqueue(new SceneOperation(name, mode, [.. Roots(name).OfType<GameObject>()]));

    /// <summary>The same, but the scene may take several frames to come.</summary>
    public static SceneOperation LoadAsync(string name, LoadMode mode = LoadMode.Single) => Enqueue(new SceneOperation(name, mode, Roots(name)));

    public static SceneOperation Load(int buildIndex, LoadMode mode = LoadMode.Single) => Load(BuildScenes[buildIndex], mode);

    public static SceneOperation Unload(Scene scene) =>
        scene.IsLoaded && scene != Surviving
            ? Enqueue(new SceneOperation(scene))
            : throw new ArgumentException($"Scene '{scene.Name}' is not loaded");

    public static Scene? Get(string name) => name == Surviving.Name ? Surviving : Loaded.Find(scene => scene.Name == name);

    public static void SetActive(Scene scene)
    {
        if (active == scene)
            return;
        var previous = active;
        active = scene;
        Guard.Tell(ActiveSceneChanged, listener => listener(previous, scene));
    }

    /// <summary>All objects of the loaded scenes and the surviving one, depth first.</summary>
    public static IEnumerable<GameObject> AllObjects(bool includeInactive)
    {
        foreach (var scene in (Scene[])[.. Loaded, Surviving])
            foreach (var root in scene.Roots.ToArray())
                foreach (var found in Below(root, includeInactive))
                    yield return found;
    }

    /// <summary>The first component of a class or interface in the loaded scenes.</summary>
    public static T? FindComponent<T>(bool includeInactive = false) where T : class
    {
        foreach (var candidate in AllObjects(includeInactive))
            if (candidate.GetComponent<T>() is { } found)
                return found;
        return null;
    }

    public static T[] FindComponents<T>(bool includeInactive = false) where T : class =>
        [.. AllObjects(includeInactive).SelectMany(candidate => candidate.GetComponents<T>())];

    internal static void Reset()
    {
        Pending.Clear();
        Loaded.Clear();
        Loading = null;
        SceneLoaded = null;
        SceneUnloaded = null;
        ActiveSceneChanged = null;
        Copied = null;
        active = new Scene("Empty") { IsLoaded = true };
        Loaded.Add(active);
        Surviving = new Scene("DontDestroyOnLoad") { IsLoaded = true };
    }

    internal static void TellCopied(IReadOnlyDictionary<object, object> copies) => Guard.Tell(Copied, listener => listener(copies));

    /// <summary>
    /// Reads the scenes that are on their way for as long as the frame has time. It has none left after the drawing, which waits for the display.
    /// </summary>
    internal static void ReadOn()
    {
        for (var i = 0; i < Pending.Count; i++)
            Pending[i].ReadOn();
    }

    /// <summary>Between two frames: everything that is ready to happen happens, in the order of asking.</summary>
    internal static void CarryOut()
    {
        for (var i = 0; i < Pending.Count;)
        {
            var operation = Pending[i];
            if (!operation.Advance())
            {
                i++;
                continue;
            }
            Pending.RemoveAt(i);
            if (operation.Leaving != null)
                TakeDown(operation.Leaving);
            else
                Bring(operation);
            operation.Finish();
        }
    }

    internal static void TakeDownAll()
    {
        foreach (var scene in Loaded.ToArray())
            TakeDown(scene);
        // The first objects to survive are the last to go: services outlive what uses them. Some come back when others ask for them at the end.
        for (var round = 0; round < MostRoundsAtTheEnd && Surviving.Roots.Any(); round++)
            foreach (var root in Surviving.Roots.Reverse().ToArray())
                EngineObject.DestroyNow(root);
    }

    private static SceneOperation Enqueue(SceneOperation operation)
    {
        Pending.Add(operation);
        return operation;
    }

    private static IEnumerable<GameObject?> Roots(string name) =>
        Source(name) ?? throw new ArgumentException($"There is no scene '{name}'");

    private static void Bring(SceneOperation operation)
    {
        Guard.Tell(Loading, listener => listener(operation.Name));
        if (operation.Mode == LoadMode.Single)
            foreach (var old in Loaded.ToArray())
                TakeDown(old);
        var scene = new Scene(operation.Name, IndexOf(operation.Name));
        Loaded.Add(scene);
        if (operation.Mode == LoadMode.Single)
            SetActive(scene);
        foreach (var root in operation.Roots)
            scene.Add(root);
        Activation.Wake(operation.Roots);
        scene.IsLoaded = true;
        operation.Scene = scene;
        Guard.Tell(SceneLoaded, listener => listener(scene, operation.Mode));
    }

    private static void TakeDown(Scene scene)
    {
        if (!scene.IsLoaded)
            return;
        scene.IsLoaded = false;
        // What stands first is used by all that follows.
        foreach (var root in scene.Roots.Reverse().ToArray())
            EngineObject.DestroyNow(root);
        Loaded.Remove(scene);
        Guard.Tell(SceneUnloaded, listener => listener(scene));
    }

    private static int IndexOf(string name)
    {
        for (var i = 0; i < BuildScenes.Count; i++)
            if (BuildScenes[i] == name)
                return i;
        return -1;
    }

    private static IEnumerable<GameObject> Below(GameObject root, bool includeInactive)
    {
        if (root.IsDestroyed || !includeInactive && !root.ActiveInHierarchy)
            yield break;
        yield return root;
        foreach (var child in root.Transform.Children.ToArray())
            foreach (var found in Below(child.GameObject, includeInactive))
                yield return found;
    }
}
