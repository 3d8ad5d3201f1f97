using System.Reflection;

namespace Jorn.V1_0;

/// <summary>
/// A component whose events scenes wire by name: each entry leads from one of its events to a method, or a named action, of the components
/// of an object. Handlers get the sender.
/// </summary>
public class Dispatcher : Component
{
    private static readonly Type[] SenderOnly = [typeof(Dispatcher)];

    /// <summary>Bound once, when the object is created.</summary>
    public Event[] defaultEvents = [];

    public delegate void Callback(Dispatcher sender);

    protected override void OnCreated()
    {
        foreach (var entry in defaultEvents ?? [])
        {
            if (!entry.target.Exists() || string.IsNullOrEmpty(entry.actionName) || string.IsNullOrEmpty(entry.name))
                continue;
            if (GetType().GetEvent(entry.name) is { } raised && raised.EventHandlerType == typeof(Callback))
                foreach (var (handler, _) in HandlersOf(entry))
                    raised.AddEventHandler(this, handler);
        }
    }

    /// <summary>A handler for each component of the target that has the method, or takes named actions.</summary>
    protected static IEnumerable<(Callback Handler, Component Callee)> HandlersOf(Event entry)
    {
        foreach (var component in entry.target!.Components.ToArray())
            if (!component.IsDestroyed && HandlerFor(component, entry.actionName) is { } handler)
                yield return (handler, component);
    }

    private static Callback? HandlerFor(Component component, string actionName)
    {
        if (component.GetType().GetMethod(actionName, BindingFlags.Instance | BindingFlags.Public, SenderOnly) is { } method)
            return (Callback?)Delegate.CreateDelegate(typeof(Callback), component, method, false);
        return component is IDynamicActor actor ? sender => actor.DoAction(sender, actionName) : null;
    }

    [Serializable]
    public class Event
    {
        public string name = "";
        public GameObject? target;
        public string actionName = "";

        public override bool Equals(object? obj) =>
            obj is Event other && name == other.name && target == other.target && actionName == other.actionName;

        public override int GetHashCode() => HashCode.Combine(name, target, actionName);
    }
}
