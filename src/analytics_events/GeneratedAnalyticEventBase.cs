namespace LorvaneEvents;

/// <summary>What every event needs to send itself.</summary>
public sealed record AnalyticsMappingArgs(ProviderContainer ProviderContainer, IEventDataHandler EventDataHandler, IAnalyticMappingConversions Conversions);

/// <summary>An event of the game. There is one object of each; its keys come from the table of events.</summary>
public abstract class GeneratedAnalyticEventBase
{
    private AnalyticsMappingArgs? args;

    public void SetAnalyticsMappingArgs(AnalyticsMappingArgs analyticsMappingArgs) => args = analyticsMappingArgs;

    public abstract Type GetEventParamsType();

    public abstract void SendForParams(AbstractBaseEventParams eventParams);

    protected virtual void HandleEventData(IDictionary<string, object?> eventDict) => args!.EventDataHandler.HandleEventData(eventDict);

    protected void SendRecord(EventKey[] keys, object?[] values)
    {
        // Asking may count the event, so each thing is asked once, and before there is a record.
        var known = new object?[keys.Length];
        for (var i = 0; i < keys.Length; i++)
            known[i] = keys[i].Source?.Invoke(args!.ProviderContainer);
        var record = new OrderedDictionary<string, object?>(keys.Length + EventDataHandler.KeysAddedLater);
        for (var i = 0; i < keys.Length; i++)
        {
            var key = keys[i];
            var value = key.Field >= 0 ? values[key.Field] : key.Constant ?? known[i];
            if (!key.IsLeftOut(value))
                record.Add(key.Name, key.Convert(args!.Conversions, value));
        }
        HandleEventData(record);
    }
}

public abstract class GeneratedAnalyticEventBase<TParams> : GeneratedAnalyticEventBase where TParams : AbstractBaseEventParams
{
    public override Type GetEventParamsType() => typeof(TParams);

    public override void SendForParams(AbstractBaseEventParams eventParams) =>
        Send(eventParams as TParams
            ?? throw new ArgumentException($"Event params were not {typeof(TParams).Name}: Received {eventParams.GetType().Name}"));

    public abstract void Send(TParams eventParams);
}
