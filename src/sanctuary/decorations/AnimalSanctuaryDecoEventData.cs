/// <summary>The event at which a decoration can be won.</summary>
public interface IAnimalSanctuaryDecoEventData
{
    string? Name { get; }

    /// <summary>In UTC; the least date where it has no end.</summary>
    DateTime EventEndDateTime { get; }

    bool IsSanctuaryEvent { get; }
}

/// <inheritdoc cref="IAnimalSanctuaryDecoEventData"/>
public sealed class AnimalSanctuaryDecoEventData(string? eventName, DateTime endTime, bool isSanctuaryEventType) : IAnimalSanctuaryDecoEventData
{
    public string? Name { get; } = eventName;

    public DateTime EventEndDateTime { get; } = endTime;

    public bool IsSanctuaryEvent { get; } = isSanctuaryEventType;
}
