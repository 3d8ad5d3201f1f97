/*
 * Collects components into lists that go back to a store after use. Each query takes a list with
 * Take, fills it and hands it to the caller, who owns it until Dispose. Release then empties it
 * and puts it into Idle, where the next query for the same T finds it, so nobody may hold on to a
 * list after disposing of it.
 */
using System.Collections.Concurrent;

/// <summary>Component queries into lists that are used again, for code that asks often. Dispose of the list when you are done.</summary>
public static class PooledGetComponents
{
    public static List<T> GetComponentsPooled<T>(this GameObject go) where T : class
    {
        var found = List<T>.Take();
        foreach (var component in go.Components)
            if (component is T match && !component.IsDestroyed)
                found.Add(match);
        return found;
    }

    public static List<T> GetComponentsPooled<T>(this Component component) where T : class => component.GameObject.GetComponentsPooled<T>();

    public static List<T> GetComponentsInChildrenPooled<T>(this GameObject go, bool includeInactive) where T : class
    {
        var found = List<T>.Take();
        go.GetComponentsInChildren(found, includeInactive);
        return found;
    }

    public static List<T> GetComponentsInChildrenPooled<T>(this Component component, bool includeInactive) where T : class =>
        component.GameObject.GetComponentsInChildrenPooled<T>(includeInactive);

    /// <summary>The nearest object's come first.</summary>
    public static List<T> GetComponentsInParentPooled<T>(this GameObject go, bool includeInactive) where T : class
    {
        var found = List<T>.Take();
        // Starts with the object itself. An inactive one is passed over, but the walk goes on
        // above it.
        for (var at = go.Transform; at != null; at = at.Parent)
            if (includeInactive || at.GameObject.ActiveInHierarchy)
                foreach (var component in at.GameObject.Components)
                    if (component is T match && !component.IsDestroyed)
                        found.Add(match);
        return found;
    }

    public static List<T> GetComponentsInParentPooled<T>(this Component component, bool includeInactive) where T : class =>
        component.GameObject.GetComponentsInParentPooled<T>(includeInactive);

    public sealed class List<T> : System.Collections.Generic.List<T>, IDisposable
    {
        /// <summary>
        /// Static in a generic type, so there is one store for each T.
        /// </summary>
        private static readonly ConcurrentBag<List<T>> Idle = [];

        private bool disposedValue;

        /// <summary>Forgotten lists come back by themselves.</summary>
        ~List() => Release();

        public void Dispose() => Release();

        internal static List<T> Take()
        {
            if (!Idle.TryTake(out var list))
                return new List<T>();
            // Release has switched the finaliser off, or it has already run. Without this, a list
            // that is forgotten after its second use would not come back.
            if (list.disposedValue)
                GC.ReRegisterForFinalize(list);
            list.disposedValue = false;
            return list;
        }

        private void Release()
        {
            // A second Dispose in a row must not add the list twice, or two callers would share
            // it.
            if (disposedValue)
                return;
            disposedValue = true;
            GC.SuppressFinalize(this);
            // Emptied before anybody else can take it: the finaliser runs on a thread of its own.
            Clear();
            // Also keeps a list alive that the finaliser has brought here, as Idle refers to it
            // again.
            Idle.Add(this);
        }
    }
}
