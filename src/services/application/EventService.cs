using Halcyra.Utils.Events;

namespace Vexo.Api;

/// <summary>Names match in any case. A listener that fails keeps no other from hearing.</summary>
public sealed class EventService : IEventService
{
    private readonly Dictionary<string, EventHandler<EventArgs>> eventListeners = new(StringComparer.OrdinalIgnoreCase);

    public void AddListener(string eventType, EventHandler<EventArgs> listener)
    {
        Check(eventType, listener);
        eventListeners[eventType] = eventListeners.GetValueOrDefault(eventType) + listener;
    }

    public void RemoveListener(string eventType, EventHandler<EventArgs> listener)
    {
        Check(eventType, listener);
        if (!eventListeners.TryGetValue(eventType, out var listeners))
            return;
        if (listeners - listener is { } left)
            eventListeners[eventType] = left;
        else
            eventListeners.Remove(eventType);
    }

    public void Publish(string eventType, EventArgs eventArgs)
    {
        Validation.CheckString(eventType, nameof(eventType));
        Validation.CheckNotNull(eventArgs, nameof(eventArgs));
        EventHelpers.FireEvent(eventListeners.GetValueOrDefault(eventType), this, eventArgs);
    }

    private static void Check(string eventType, EventHandler<EventArgs> listener)
    {
        Validation.CheckString(eventType, nameof(eventType));
        Validation.CheckNotNull(listener, nameof(listener));
    }
}
