namespace Engine;

/// <summary>Carries interface events to the components that handle them.</summary>
public static class Notify
{
    private static readonly Stack<List<Component>> Spare = [];

    /// <summary>Tells all handlers of an object. False if there is none.</summary>
    public static bool Tell<THandler, TEvent>(GameObject? target, TEvent data, Action<THandler, TEvent> notice)
        where THandler : class, IInterfaceHandler
    {
        if (!target.Exists() || !target.ActiveInHierarchy)
            return false;
        // A handler may add or remove components, or raise further events.
        var handlers = Spare.TryPop(out var list) ? list : [];
        foreach (var component in target.Components)
            if (component is THandler && component.IsActiveAndEnabled)
                handlers.Add(component);
        var handled = handlers.Count > 0;
        foreach (var component in handlers)
            if (component.IsActiveAndEnabled)
                Run(component, data, notice);
        handlers.Clear();
        Spare.Push(handlers);
        return handled;
    }

    /// <summary>The nearest object, from this one upwards, that handles such events.</summary>
    public static GameObject? HandlerOf<THandler>(GameObject? from) where THandler : class, IInterfaceHandler
    {
        if (!from.Exists())
            return null;
        for (var at = from.Transform; at != null; at = at.Parent)
            if (at.GameObject.ActiveInHierarchy)
                foreach (var component in at.GameObject.Components)
                    if (component is THandler && component.IsActiveAndEnabled)
                        return at.GameObject;
        return null;
    }

    /// <summary>Tells the nearest object upwards that handles it, and returns that object.</summary>
    public static GameObject? TellUpwards<THandler, TEvent>(GameObject? from, TEvent data, Action<THandler, TEvent> notice)
        where THandler : class, IInterfaceHandler
    {
        var handler = HandlerOf<THandler>(from);
        Tell(handler, data, notice);
        return handler;
    }

    private static void Run<THandler, TEvent>(Component component, TEvent data, Action<THandler, TEvent> notice) where THandler : class
    {
        try
        {
            notice((THandler)(object)component, data);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, component);
        }
    }
}
