/*
 * Receives actions by name, as HandlersOf wires them for an IDynamicActor, and invokes the
 * EventCallback of the junction with that name.
 */
namespace Jorn.V1_0;

/// <summary>Lets an event of a dispatcher run the calls of an <see cref="EventCallback"/>.</summary>
public class EventJunctionOldToNew : Component, IDynamicActor
{
    public Junction[] eventJunctions = [];

    private Dictionary<string, Junction>? eventJunctionsCache;

    public IEnumerable<string> ListDynamicActions() => EventNames.WithoutRepeats(eventJunctions.Select(static junction => junction.name));

    public void DoAction(Dispatcher sender, string action) => Action(action);

    public void Action(string action)
    {
        // Filled by the first action; later changes to the array do not reach it. Unknown names
        // are ignored, and the handle of a waiting run is dropped.
        eventJunctionsCache ??= EventNames.ByName(eventJunctions, static junction => junction.name);
        if (eventJunctionsCache.TryGetValue(action, out var junction))
            junction.callback.Invoke();
    }

    [Serializable]
    public class Junction
    {
        public string name = "";
        public EventCallback callback = new();
    }
}
