using Halcyra.Utils.Json;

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

    object? Item(string key, object? defaultValue);

    T? GetData<T>(string key, T? defaultValue);

    bool IsEventType(AnalyticEventType eventType);
}

public class AnalyticEvent : IAnalyticEvent
{
    public const int V2 = 2;
    public const int V3 = 3;

    private readonly OrderedDictionary<string, object?> eventData;
    private Guid guid;

    public AnalyticEvent(AnalyticEventClass eventClass, AnalyticEventType eventType, AnalyticEventVerb? eventVerb,
        IEnumerable<KeyValuePair<string, object?>>? eventData, int version)
    {
        ArgumentNullException.ThrowIfNull(eventClass);
        ArgumentNullException.ThrowIfNull(eventType);
        (EventClass, EventType, EventVerb, Version) = (eventClass, eventType, eventVerb, version);
        this.eventData = new((eventData as ICollection<KeyValuePair<string, object?>>)?.Count ?? 0, StringComparer.OrdinalIgnoreCase);
        Add(eventData ?? []);
    }

    public AnalyticEvent(AnalyticEventClass eventClass, AnalyticEventType eventType, AnalyticEventVerb? eventVerb, int version = V2)
        : this(eventClass, eventType, eventVerb, null, version)
    {
    }

    public AnalyticEventClass EventClass { get; }

    public AnalyticEventType EventType { get; }

    public AnalyticEventVerb? EventVerb { get; }

    public int Version { get; }

    public IReadOnlyDictionary<string, object?> EventData => eventData;

    public string FullName => $"{EventClass}/{EventType}/{EventVerb}";

    public DateTime When { get; } = DateTime.UtcNow;

    /// <summary>Most events are never asked for it.</summary>
    public string eventGUID
    {
        get
        {
            if (guid == Guid.Empty)
                RefreshGuid();
            return guid.ToString();
        }
    }

    public void RefreshGuid() => guid = Guid.NewGuid();

    /// <summary>A name that is taken, in whatever letter case, is an error.</summary>
    public void Add(string key, object? value) => eventData.Add(Validation.CheckString(key, nameof(key)), value);

    public void Add(IEnumerable<KeyValuePair<string, object?>> entries)
    {
        foreach (var (key, value) in entries)
            Add(key, value);
    }

    public object? Item(string key, object? defaultValue) =>
        eventData.GetValueOrDefault(Validation.CheckString(key, nameof(key)), defaultValue);

    public T? GetData<T>(string key, T? defaultValue) => (T?)Item(key, defaultValue);

    public bool IsEventType(AnalyticEventType eventType) => EventType == eventType;

    public override string ToString() => $"Analytic[{FullName}]: {JsonText.Write(EventData)}";

    protected void Set(string key, object? value) => eventData[Validation.CheckString(key, nameof(key))] = value;
}
