/*
 * Finds a junction by name or by chance and invokes its callback; the variants that wait return
 * the handle of the run, the others drop it.
 */
namespace Jorn.V1_1;

/// <summary>Named sets of calls that others can run.</summary>
public class EventJunction : Component
{
    public Junction[] eventJunctions = [];

    /// <summary>Without effect; scenes may still set it.</summary>
    public bool debugLog;

    private Dictionary<string, Junction>? eventJunctionsCache;

    [EventDisplayPriority(1)]
    public void DoJunction(string junctionName) => DoJunctionAndWait(junctionName);

    [EventDisplayPriority(1)]
    public void DoRandomJunction() => DoRandomJunctionAndWait();

    [Waitable(true), EventDisplayPriority(1)]
    public object? DoJunctionAndWait(string junctionName)
    {
        // Built at the first lookup, so entries added or renamed later are not found by name,
        // while the random draw reads the array itself. An unknown name runs nothing and gives
        // null.
        eventJunctionsCache ??= EventNames.ByName(eventJunctions, static junction => junction.name);
        return eventJunctionsCache.GetValueOrDefault(junctionName)?.callback.Invoke();
    }

    [Waitable(true), EventDisplayPriority(1)]
    public object? DoRandomJunctionAndWait() =>
        eventJunctions.Length == 0 ? null : eventJunctions[Chance.Range(0, eventJunctions.Length)].callback.Invoke();

    [Serializable]
    public class Junction
    {
        public string name = "";
        public EventCallback callback = new();
    }
}
