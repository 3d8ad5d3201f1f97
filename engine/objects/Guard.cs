namespace Engine;

/// <summary>Runs hooks so that one component's fault is logged and stops no other.</summary>
internal static class Guard
{
    public static void Run(Component component, Action<Component> hook)
    {
        try
        {
            hook(component);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, component);
        }
    }

    /// <summary>Tells every listener, whatever happens to those before.</summary>
    public static void Tell<T>(T? listeners, Action<T> tell) where T : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Run(() => tell(listener));
    }

    public static void Run(Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }
}
