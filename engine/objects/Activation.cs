namespace Engine;

/// <summary>Keeps objects' activity and their components' hooks in step.</summary>
internal static class Activation
{
    /// <summary>
    /// Brings a subtree in line with its flags and its parent. First every activity is set, then all creation hooks run, then enable
    /// or disable hooks: so a creation hook finds the whole tree in place, and an enable hook finds everything created.
    /// </summary>
    public static void Refresh(GameObject root)
    {
        var active = root.Scene != null && root.ActiveSelf && (root.Transform.Parent?.GameObject.ActiveInHierarchy ?? true);
        if (root.ActiveInHierarchy == active)
            return;
        var changed = new List<GameObject>();
        Mark(root, active, changed);
        Notify(changed);
    }

    /// <summary>Wakes objects that were put together asleep, such as copies and loaded scenes, all together.</summary>
    public static void Wake(IEnumerable<GameObject> roots)
    {
        var changed = new List<GameObject>();
        foreach (var root in roots)
            if (root.ActiveSelf && (root.Transform.Parent?.GameObject.ActiveInHierarchy ?? true))
                Mark(root, true, changed);
        Notify(changed);
    }

    public static void Wake(Component component)
    {
        foreach (NeedsAttribute need in component.GetType().GetCustomAttributes(typeof(NeedsAttribute), true))
            if (component.GameObject.GetComponent(need.Type) == null)
                component.GameObject.AddComponent(need.Type);
        Create(component);
        Sync(component);
    }

    /// <summary>Runs the enable or disable hook if the component's state asks for the one it has not heard last.</summary>
    public static void Sync(Component component)
    {
        var live = component.WasCreated && component.Enabled && component.GameObject.ActiveInHierarchy;
        if (component.HeardEnabled == live)
            return;
        component.HeardEnabled = live;
        if (live)
        {
            FrameHooks.Add(component);
            Guard.Run(component, static c => c.OnEnabled());
        }
        else
        {
            FrameHooks.Remove(component);
            Guard.Run(component, static c => c.OnDisabled());
            if (!component.GameObject.ActiveInHierarchy)
                component.StopAllRoutines();
        }
    }

    private static void Mark(GameObject target, bool active, List<GameObject> changed)
    {
        target.ActiveInHierarchy = active;
        changed.Add(target);
        foreach (var child in target.Transform.Children)
            if (child.GameObject.ActiveSelf && child.GameObject.ActiveInHierarchy != active)
                Mark(child.GameObject, active, changed);
    }

    private static void Notify(List<GameObject> changed)
    {
        foreach (var target in changed)
            for (var i = 0; i < target.Components.Count && target.ActiveInHierarchy; i++)
                Create(target.Components[i]);
        foreach (var target in changed)
            for (var i = 0; i < target.Components.Count; i++)
                Sync(target.Components[i]);
    }

    private static void Create(Component component)
    {
        if (component.WasCreated || component.IsDestroyed || !component.GameObject.ActiveInHierarchy)
            return;
        component.WasCreated = true;
        Guard.Run(component, static c => c.OnCreated());
    }
}
