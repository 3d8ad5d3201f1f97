/*
 * Keeps a table from event names to combined handlers and raises them by name. At creation the
 * base class wires declared events first; then the entries of defaultEvents whose names
 * ListDynamicEvents gives pass through HandlersOf and Subscribe into the table. Subclasses supply
 * the names and call Raise when something happens.
 */
namespace Jorn.V1_0;

/// <summary>A dispatcher with events that exist by name only.</summary>
public abstract class DynamicDispatcher : Dispatcher
{
    /// <summary>Events that raise each other in a circle end here.</summary>
    private const int dynDispRecursionLimit = 100;

    private readonly Dictionary<string, CallbackAndCallee> mRegistry = [];
    private int dynDispRecursionCount;

    /// <summary>The names that this class can raise.</summary>
    public abstract IEnumerable<string> ListDynamicEvents();

    /// <summary>The event is dead once the callee of its first handler is destroyed.</summary>
    public void Subscribe(string key, Callback val, Component? callee = null)
    {
        // A later handler joins the delegate, but its own callee is dropped. Without a callee the
        // dispatcher itself stands in, so the entry lives as long as it does.
        mRegistry[key] = mRegistry.TryGetValue(key, out var known)
            ? known with { Callback = known.Callback + val }
            : new CallbackAndCallee(val, callee.OrNull() ?? this);
    }

    public void Unsubscribe(string key, Callback val)
    {
        if (!mRegistry.TryGetValue(key, out var known))
            return;
        // Subtracting the last handler gives null, so the key goes and the next Subscribe sets a
        // new callee.
        if (known.Callback - val is { } rest)
            mRegistry[key] = known with { Callback = rest };
        else
            mRegistry.Remove(key);
    }

    public void UnsubscribeAll(string key) => mRegistry.Remove(key);

    public void Raise(string key)
    {
        if (!mRegistry.TryGetValue(key, out var known) || !known.Callee.Exists())
            return;
        // Counts nested raises of this dispatcher across all names; the 101st level returns
        // without calling anything, and the finally block keeps the count right when a handler
        // throws.
        dynDispRecursionCount++;
        try
        {
            if (dynDispRecursionCount <= dynDispRecursionLimit)
                known.Callback(this);
        }
        finally
        {
            dynDispRecursionCount--;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (defaultEvents is not { Length: > 0 })
            return;
        var names = ListDynamicEvents().ToHashSet();
        foreach (var entry in defaultEvents)
            if (names.Contains(entry.name) && entry.target.Exists())
                foreach (var (handler, callee) in HandlersOf(entry))
                    Subscribe(entry.name, handler, callee);
    }

    private readonly record struct CallbackAndCallee(Callback Callback, Component Callee);
}
