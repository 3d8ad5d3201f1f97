namespace LorvaneEvents;

/// <summary>All events of the game, in sets. The sets are made from the table of events.</summary>
public partial class EventDefinitions
{
    /// <summary>Sends the event that the values belong to.</summary>
    public void SendEventForParams(AbstractBaseEventParams eventParams)
    {
        var definition = _eventDefinitionFactory.GetEventDefinitionForParamType(eventParams.GetType())
            ?? throw new ArgumentException($"Event Definition not found for type: {eventParams.GetType().Name}");
        definition.SendForParams(eventParams);
    }
}
