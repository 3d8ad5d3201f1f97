
namespace Engine;

/// <summary>
/// A named place in a scene's tree that carries components. Its own flag (<see cref="ActiveSelf"/>), its activity in the
/// hierarchy (<see cref="ActiveInHierarchy"/>) and a component's <see cref="Component.Enabled"/> are three different things.
/// </summary>
public sealed class GameObject : EngineObject
{
    private readonly List<Component> components = [];

    public GameObject(string name = "GameObject", params ReadOnlySpan<Type> types) : this(name, types.Contains(typeof(RectTransform)), SceneManager.ActiveScene)
    {
        foreach (var type in types)
            if (type != typeof(RectTransform))
                AddComponent(type);
    }

    /// <summary>Without a scene it is a template: it never wakes, but can be copied.</summary>
    internal GameObject(string name, bool hasRectangle, Scene? scene)
    {
        Name = name;
        Transform = hasRectangle ? new RectTransform() : new Transform();
        components.Add(Transform);
        Transform.Attach(this);
        if (scene == null)
            return;
        scene.Add(this);
        Scene = scene;
        ActiveInHierarchy = true;
    }

    public string Tag { get; set; } = "";

    /// <summary>A number from 0 to 31 that cameras select by; see <see cref="Layers"/>.</summary>
    public int Layer { get; set; }

    public Transform Transform { get; }

    public RectTransform RectTransform => Transform as RectTransform ?? throw new InvalidOperationException($"{Name} has no rectangle");

    public Scene? Scene { get; internal set; }

    public bool IsTemplate => Scene == null;

    public bool ActiveSelf { get; internal set; } = true;

    public bool ActiveInHierarchy { get; internal set; }

    public ObjectList<Component> Components => new(components);

    /// <summary>Creation, enable and disable hooks run inside this call.</summary>
    public void SetActive(bool active)
    {
        if (ActiveSelf == active)
            return;
        ActiveSelf = active;
        Activation.Refresh(this);
        Transform.OnSwitched();
    }

    public T AddComponent<T>() where T : Component, new() => (T)AddComponent(typeof(T));

    public Component AddComponent(Type type)
    {
        var component = AddAsleep(type);
        Activation.Wake(component);
        return component;
    }

    /// <summary>Adds without running any hook: for templates and copies, which wake when they are whole.</summary>
    internal Component AddAsleep(Type type)
    {
        if (type.IsAssignableTo(typeof(Transform)))
            throw new ArgumentException($"{Name} has its {type.Name} from the start", nameof(type));
        var component = (Component)Activator.CreateInstance(type, true)!;
        components.Add(component);
        component.Attach(this);
        return component;
    }

    /// <summary>Tells all components here and below that their stored values are there.</summary>
    internal void TellLoaded()
    {
        foreach (var component in components)
        {
            (component as IStoreNotices)?.AfterLoad();
            Guard.Run(component, static c => c.OnLoaded());
        }
        foreach (var child in Transform.Children)
            child.GameObject.TellLoaded();
    }

    internal void Remove(Component component) => components.Remove(component);

    internal Component ComponentAt(int index) => components[index];

    /// <summary>The first component of a class or interface, in the order of adding.</summary>
    public T? GetComponent<T>() where T : class
    {
        foreach (var component in components)
            if (component is T match && !component.IsDestroyed)
                return match;
        return null;
    }

    public Component? GetComponent(Type type)
    {
        foreach (var component in components)
            if (type.IsInstanceOfType(component) && !component.IsDestroyed)
                return component;
        return null;
    }

    public T GetOrAddComponent<T>() where T : Component, new() => GetComponent<T>() ?? AddComponent<T>();

    public T[] GetComponents<T>() where T : class
    {
        var found = new List<T>();
        CollectOwn(found);
        return [.. found];
    }

    /// <summary>The first match in this object or below it, depth first.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy)
            return null;
        if (GetComponent<T>() is { } own)
            return own;
        foreach (var child in Transform.Children)
            if (!child.GameObject.IsDestroyed && child.GameObject.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    public T[] GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        GetComponentsInChildren(found, includeInactive);
        return [.. found];
    }

    /// <summary>Adds all matches in this object and below it to a list of the caller's, depth first.</summary>
    public void GetComponentsInChildren<T>(List<T> found, bool includeInactive = false) where T : class
    {
        if (IsDestroyed || !includeInactive && !ActiveInHierarchy)
            return;
        CollectOwn(found);
        foreach (var child in Transform.Children)
            child.GameObject.GetComponentsInChildren(found, includeInactive);
    }

    /// <summary>The nearest match upwards, beginning with this object.</summary>
    public T? GetComponentInParent<T>(bool includeInactive = false) where T : class
    {
        for (var at = Transform; at != null; at = at.Parent)
            if ((includeInactive || at.GameObject.ActiveInHierarchy) && at.GameObject.GetComponent<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>Its name and those of all above it: "Root/Panel/Button".</summary>
    public string Path => Transform.Parent is { } parent ? $"{parent.GameObject.Path}/{Name}" : Name;

    /// <summary>The first active object of a name, or of a path such as "Hud/Coins", in the loaded scenes.</summary>
    public static GameObject? Find(string nameOrPath)
    {
        var steps = nameOrPath.Trim('/').Split('/', 2);
        foreach (var candidate in SceneManager.AllObjects(false))
            if (candidate.Name == steps[0])
            {
                if (steps.Length == 1)
                    return candidate;
                if (candidate.Transform.Find(steps[1]) is { } found && found.GameObject.ActiveInHierarchy)
                    return found.GameObject;
            }
        return null;
    }

    private void CollectOwn<T>(List<T> found) where T : class
    {
        foreach (var component in components)
            if (component is T match && !component.IsDestroyed)
                found.Add(match);
    }
}
