namespace Vexo.Api;

/// <summary>Tells listeners of events by their names.</summary>
public interface IEventService
{
    void AddListener(string eventType, EventHandler<EventArgs> listener);

    void RemoveListener(string eventType, EventHandler<EventArgs> listener);

    void Publish(string eventType, EventArgs eventArgs);
}
