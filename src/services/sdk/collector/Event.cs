namespace Brontal.Analytics;

public enum EventType
{
    Game = 0,
    DeviceProperty = 1,
    UnregisterDeviceProperty = 2,
    ClearDeviceProperties = 3,
    ABTest = 4,
    Business = 5,
    Advertisement = 6,
    Error = 7,
    Custom = 8,
    Performance = 9,
}

public enum EventPriority
{
    Low = 0,
    Medium = 1,
    High = 2,
}

/// <summary>One thing that happened.</summary>
public sealed record Event(EventType EventType, string Name, EventPriority Priority, Dictionary<string, object?> Parameters)
{
    /// <summary>In milliseconds since 1970.</summary>
    public required long Time { get; init; }

    /// <summary>Whose event it is; none while nobody knows the player. It travels with the batch.</summary>
    public string? Tenant { get; init; }
}
