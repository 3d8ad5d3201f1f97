public interface IOvmarkToLorvaneEventAdapter
{
    bool CanConvert(IAnalyticEvent analyticEvent);

    IDictionary<string, object?> Convert(IAnalyticEvent analyticEvent);

    void ApplyMappingConfiguration(OvmarkAnalyticsMappingConfig? config);
}

/// <summary>Brings events of the older form into the records that the backend knows. A configuration says how fields are renamed.</summary>
public sealed partial class OvmarkToLorvaneEventAdapter(OvmarkAnalyticsMappingConfig? mappingConfig, IOvmarkEventPiiStripper piiStripper,
    IOvmarkEventDataPopulator dataPopulator) : IOvmarkToLorvaneEventAdapter
{
    private IOvmarkEventPiiStripper? _piiStripper = piiStripper;

    public static OvmarkAnalyticsMappingConfig DefaultMappingConfig { get; } = OvmarkAnalyticsMappingConfig.BuiltIn();

    public OvmarkAnalyticsMappingConfig? CurrentMappingConfig { get; private set; } = mappingConfig;

    public void ApplyMappingConfiguration(OvmarkAnalyticsMappingConfig? config) => CurrentMappingConfig = config;

    public bool CanConvert(IAnalyticEvent analyticEvent) => CurrentMappingConfig?.IsBlackListed(analyticEvent) == false;

    public IDictionary<string, object?> Convert(IAnalyticEvent analyticEvent)
    {
        var source = OvmarkEventToDictionary.Convert(analyticEvent);
        dataPopulator.PopulateMissingValues(source);
        var mapping = CurrentMappingConfig!.GetMappingForEvent(analyticEvent);
        var result = RemappedDictionary.Remap(source, mapping ?? CurrentMappingConfig.DefaultMapping);
        if (mapping == null)
        {
            result["event_name"] = "unmapped";
            result["value_varchar"] = $"{analyticEvent.EventClass}/{analyticEvent.EventType}/{analyticEvent.EventVerb}";
        }
        if (_piiStripper?.IsTimeToUnhook == true)
            _piiStripper = null;
        _piiStripper?.ModifyConvertedEvent(result);
        return result;
    }
}

public static class OvmarkEventToDictionary
{
    /// <summary>All that an event knows, in one record.</summary>
    public static IDictionary<string, object?> Convert(IAnalyticEvent analyticEvent)
    {
        var record = new OrderedDictionary<string, object?>(analyticEvent.EventData);
        if (analyticEvent.eventGUID.Length > 0)
            record.Add("eventGUID", analyticEvent.eventGUID);
        if (analyticEvent.EventVerb is { } verb)
            record.Add("eventVERBNAME", verb.Name);
        record.Add("eventCLASSNAME", analyticEvent.EventClass.Name);
        record.Add("eventTYPENAME", analyticEvent.EventType.Name);
        record.Add("eventWHEN", analyticEvent.When.ToString("O", System.Globalization.CultureInfo.InvariantCulture));
        return record;
    }
}
