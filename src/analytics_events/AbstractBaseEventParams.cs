namespace LorvaneEvents;

/// <summary>The values of one event, which can also be written in the older form of events.</summary>
public abstract class AbstractBaseEventParams
{
    private Dictionary<string, object?>? _legacyV2EventData;

    protected abstract EventKey[] Keys { get; }

    /// <summary>In the order of the constructor.</summary>
    protected abstract object?[] Values { get; }

    /// <summary>The same record at every call.</summary>
    public Dictionary<string, object?> GetAsLegacyV2EventData()
    {
        if (_legacyV2EventData == null)
            PopulateLegacyV2EventData(_legacyV2EventData = []);
        return _legacyV2EventData;
    }

    /// <summary>Everything is written as it is, also what is missing.</summary>
    public void PopulateLegacyV2EventData(IDictionary<string, object?> legacyV2EventData)
    {
        PopulateLegacyV2DataWithConstants(legacyV2EventData);
        PopulateLegacyV2DataWithParams(legacyV2EventData);
        CustomFinalPopulateLegacyV2Data(legacyV2EventData);
    }

    protected virtual void PopulateLegacyV2DataWithConstants(IDictionary<string, object?> legacyV2EventData)
    {
        foreach (var key in Keys)
            if (key.Constant != null)
                legacyV2EventData[key.Name] = key.Constant;
    }

    protected virtual void PopulateLegacyV2DataWithParams(IDictionary<string, object?> legacyV2EventData)
    {
        var values = Values;
        foreach (var key in Keys.Where(static key => key.Field >= 0).OrderBy(static key => key.Field))
            legacyV2EventData[key.Name] = values[key.Field];
    }

    protected virtual void CustomFinalPopulateLegacyV2Data(IDictionary<string, object?> legacyV2EventData)
    {
    }
}
