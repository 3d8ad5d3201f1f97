using System.Runtime.Serialization;
using Halcyra.Utils.Json;
using KeyMap = RemappedDictionary.KeyMap;

/// <summary>Names events by class, type and verb. An empty type or verb stands for any.</summary>
public class OvmarkEventFilter
{
    public string EventClassName = "";
    public string EventTypeName = "";
    public string EventVerbName = "";

    public bool MatchesEvent(IAnalyticEvent analyticEvent) =>
        IsName(EventClassName, analyticEvent.EventClass)
        && (string.IsNullOrEmpty(EventTypeName) || IsName(EventTypeName, analyticEvent.EventType))
        && (string.IsNullOrEmpty(EventVerbName) || IsName(EventVerbName, analyticEvent.EventVerb));

    private static bool IsName(string name, NamedAuditItem? item) => !string.IsNullOrEmpty(name) && name.Equals(item?.Name, StringComparison.OrdinalIgnoreCase);
}

/// <summary>How the older events' fields are renamed, and which events are not sent at all.</summary>
public partial class OvmarkAnalyticsMappingConfig
{
    public const int VERSION = 2;

    public List<KeyMap> DefaultMapping = [];
    public List<EventMapping> EventMappings = [];
    public List<OvmarkEventFilter> BlackListedEvents = [];

    public static OvmarkAnalyticsMappingConfig FromJson(string text) =>
        JsonText.Read<VersionedConfig>(text) is { Version: VERSION, Config: { } config }
            ? config
            : throw new SerializationException($"Can not deserialize incompatible version of {nameof(OvmarkAnalyticsMappingConfig)}");

    public string ToJson() => JsonText.Write(new VersionedConfig { Version = VERSION, Config = this });

    public OvmarkAnalyticsMappingConfig Clone() => FromJson(ToJson());

    public override string ToString() => JsonText.Write(this);

    public bool IsBlackListed(IAnalyticEvent analyticEvent) => BlackListedEvents?.Exists(filter => filter.MatchesEvent(analyticEvent)) == true;

    /// <summary>None for an event that nobody has thought of.</summary>
    public List<KeyMap>? GetMappingForEvent(IAnalyticEvent analyticEvent) =>
        EventMappings.Find(mapping => mapping.MatchesEvent(analyticEvent)) is { } found ? [.. DefaultMapping, .. found.ParamMapping] : null;

    public class EventMapping : OvmarkEventFilter
    {
        public List<KeyMap> ParamMapping = [];
    }

    public class VersionedConfig
    {
        public int Version;
        public OvmarkAnalyticsMappingConfig? Config;
    }
}
