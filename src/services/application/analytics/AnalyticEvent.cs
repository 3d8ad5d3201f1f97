/// <summary>Something that happened in the application: of a class, a type and a verb, with named values.</summary>
public interface IAnalyticEvent
{
    /// <summary>Each delivery has an id of its own.</summary>
    void RefreshGuid();

    AnalyticEventClass EventClass { get; }

    AnalyticEventType EventType { get; }

    AnalyticEventVerb? EventVerb { get; }

    int Version { get; }

    IReadOnlyDictionary<string, object?> EventData { get; }

    string FullName { get; }

    DateTime When { get; }

    string eventGUID { get; }
}

public abstract class AnalyticEvent(AnalyticEventClass eventClass, AnalyticEventType eventType, AnalyticEventVerb? eventVerb) : IAnalyticEvent
{
    private readonly Dictionary<string, object?> eventData = new(StringComparer.OrdinalIgnoreCase);

    public AnalyticEventClass EventClass { get; } = eventClass;

    public AnalyticEventType EventType { get; } = eventType;

    public AnalyticEventVerb? EventVerb { get; } = eventVerb;

    public int Version => 2;

    public IReadOnlyDictionary<string, object?> EventData => eventData;

    public string FullName => $"{EventClass}/{EventType}/{EventVerb}";

    public DateTime When { get; } = DateTime.UtcNow;

    public string eventGUID { get; private set; } = Guid.NewGuid().ToString();

    public void RefreshGuid() => eventGUID = Guid.NewGuid().ToString();

    protected void Set(string key, object? value) => eventData[key] = value;
}
