using Converter = RemappedDictionary.KeyMap.ConverterType;
using KeyMap = RemappedDictionary.KeyMap;

/// <summary>The names that hold unless the backend sends others.</summary>
public partial class OvmarkAnalyticsMappingConfig
{
    private const string Kit = "zezuzavuro{}";

    internal static OvmarkAnalyticsMappingConfig BuiltIn() => new()
    {
        DefaultMapping =
        [
            new("eventTYPENAME", "event_name"), new("eventWHEN", "event_time_client", Converter.DateTime), new("eventVERBNAME", "action"),
            new("eventGUID", "uuid"), .. Same(Converter.None, "event_name"), new("event_time", "event_time_client", Converter.DateTime),
            .. Same(Converter.DateTime, "event_time_client"),
            .. Same(Converter.None, "action", "track", "level", "token_balance", "synthetic_id"), .. Same(Converter.StringToLower, "platform"),
            .. Same(Converter.None, "os_version", "app_version", "facebook_id", "player_name", "login_method", "country", "lang", "level_session_id"),
            .. Same(Converter.StringToLower, "device_type"), .. Same(Converter.None, "device_make", "device_model"),
            .. Same(Converter.Integer, "value_int", "value_int2"),
            .. Same(Converter.String, "value_varchar", "value_varchar2", "value_varchar3", "value_varchar4", "value_varchar5", "value_varchar6"),
            .. Same(Converter.None, "tuid", "account_event_num", "device_event_num"),
            .. Same(Converter.None, [.. Enumerable.Range(35, 26).Select(static number => $"attr{number}")]),
            .. Same(Converter.None, "retention", "uuid", "device_token"),
        ],
        EventMappings =
        [
            For("Application", "Install", "Open", Named("notifyDownload{}"), Text("referrer", "value_varchar2")),
            For("Application", "Launch", "Open", Named("notifyFirstLaunch{}")),
            For("Application", "Pause", "", Named("applicationPause{}")),
            For("Application", "Resume", "", Named("notifyResume{}")),
            For("Error", "", "", Named("notifyError{}"), Text("message", "value_varchar2"), Text("eventTYPENAME", "value_varchar3"),
                Text("exception", "attr56")),
            For("Application", "DownloadStats", "", Named("applicationDownloadStats{}"), Number("failedItems", "value_int"),
                Number("completedItems", "value_int2"), Text("eventVERBNAME", "value_varchar2"), Text("totalKilobytes", "value_varchar3"),
                Text("totalSeconds", "value_varchar4"), Text("item", "value_varchar5")),
            For("Purchase", "", "", Named("notifyPurchase2{}"), Text("Purchase/{eventTYPENAME}/{eventVERBNAME}", "value_varchar"),
                Text("transactionId", "value_varchar2"), Text("bundleId", "value_varchar3"), Text("currencyCode", "value_varchar4"),
                Text("vexoPriceUsd", "value_varchar5"), Text("origin", "value_varchar6"), Text("price", "attr36")),
            For("Game", "ftue_funnel", "", Plain("steps", "track")),
            InLevel("level_event", Text("level_data", "value_varchar")),
            InLevel("token_adjust", Number("diff", "value_int"), Text("location", "value_varchar"), Text("zuv_session_id", "value_varchar3")),
            InLevel("facebook_events", Text("fb_sender_id", "value_varchar"), Text("fb_receiver_id", "value_varchar2"),
                Text("fb_apprequest_id", "value_varchar3")),
            InLevel("xpromo_events", Text("target_app", "value_varchar")),
            InLevel("purchase", Text("product_id", "value_varchar2"), Number("count", "value_int"), Text("location", "value_varchar"),
                Text("transaction_id", "value_varchar5")),
            InLevel("cards_left", Number("count", "value_int"), Number("more_cards_count", "value_int2")),
            InLevel("ui_events", Text("ui_event_data", "value_varchar2"), Number("ui_event_num1", "value_int"), Text("location", "value_varchar"),
                Text("ui_event_data2", "value_varchar3"), Text("ui_event_data3", "value_varchar4"), Text("ui_event_data4", "value_varchar5"),
                Number("ui_event_num2", "value_int2")),
            InLevel("inventory", Text("source", "value_varchar2"), Number("diff", "value_int"), Text("location", "value_varchar"),
                Text("zuv_session_id", "value_varchar3")),
            InLevel("dips", Text("location", "value_varchar"), Text("campaign_group", "value_varchar2"), Text("campaign_name", "value_varchar3"),
                Text("goal", "value_varchar4"), Plain("campaign_instance_id", "level_session_id")),
            For("Game", "engine", ""), For("Game", "instrumentation", ""), For("Game", "migration_experiment", ""),
        ],
        BlackListedEvents =
        [
            new() { EventClassName = "Login", EventTypeName = "Login" }, new() { EventClassName = "Game", EventTypeName = "Play" },
            new() { EventClassName = "Game", EventTypeName = "ui_events", EventVerbName = "native_ads" },
        ],
    };

    private static IEnumerable<KeyMap> Same(Converter converter, params string[] keys) => keys.Select(key => new KeyMap(key, key, converter));

    private static EventMapping For(string eventClass, string type, string verb, params KeyMap[] maps) => new()
    {
        EventClassName = eventClass,
        EventTypeName = type,
        EventVerbName = verb,
        // What is named here belongs to the application, whose events share one name.
        ParamMapping = eventClass == "Game" ? [.. maps] : [new(Kit, "event_name"), .. maps],
    };

    private static EventMapping InLevel(string type, params KeyMap[] maps) =>
        For("Game", type, "", [Plain("level_track", "track"), Plain("level_number", "level"), .. maps]);

    private static KeyMap Named(string action) => new(action, "action");

    private static KeyMap Text(string from, string to) => new(from, to, Converter.String);

    private static KeyMap Number(string from, string to) => new(from, to, Converter.Integer);

    private static KeyMap Plain(string from, string to) => new(from, to);
}
