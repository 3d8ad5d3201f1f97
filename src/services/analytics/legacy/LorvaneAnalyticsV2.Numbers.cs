/// <summary>The fields that every event of the older form carries, and the numbers of events.</summary>
public static partial class LorvaneAnalyticsV2
{
    private const string DeviceEventNumKey = "lorvane_device_analytics_event_num";
    private const string Unknown = "unknown";

    /// <summary>Leaves the player's general situation out of events.</summary>
    public static bool DoNotAddGlobalFlags { get; set; }

    /// <summary>A field that an event has already is an error.</summary>
    public static void AddStandardEventData(IDictionary<string, object?> eventData)
    {
        AddPlayerData(eventData);
        eventData.Add("device_event_num", GetDeviceEventNum(true));
        eventData.Add("account_event_num", GetAccountEventNum(true));
        if (CommonAnalyticsDataHelper.GetClubId() is { } club)
            eventData.TryAdd("attr55", club);
        AddIfKnown("attr58", CommonAnalyticsDataHelper.GetGameTypeString());
        AddIfKnown("attr53", CommonAnalyticsDataHelper.GetGameStateString());
        AddIfKnown("attr60", CommonAnalyticsDataHelper.GetGlobalFlagString(CommonAnalyticsDataHelper.AnalyticVersion.V2));

        void AddIfKnown(string key, string? value)
        {
            if (value != null)
                eventData.Add(key, value);
        }
    }

    /// <summary>The number of the last event on this device, or of the next one, which then counts.</summary>
    public static int GetDeviceEventNum(bool increment)
    {
        var number = Preferences.GetInt(DeviceEventNumKey, 0);
        if (increment)
            Preferences.SetInt(DeviceEventNumKey, ++number);
        return number;
    }

    public static int GetAccountEventNum(bool increment) =>
        GamePrefsKeyCache.IsIniting ? 0
        : (Locator.Inst.GetService<IAnalyticsNamespace>() ?? AnalyticsNamespace.Inst).GetNextEventNum(increment);

    /// <summary>While the records are looked up for the first time, the player's own cannot be read.</summary>
    private static void AddPlayerData(IDictionary<string, object?> eventData)
    {
        var player = GamePrefsKeyCache.IsIniting ? null : Locator.Inst.GetRequiredService<IPlayerData>();
        var (track, level) = (0, 0);
        player?.GetHighestLevelReached(out track, out level, true);
        eventData.Add("tuid", player == null ? "unknown_loading_error" : OrUnknown(player.userId));
        eventData.Add("token_balance", player?.GetCoins() ?? 0L);
        eventData.Add("attr54", AccessTokenMark.Of(OrUnknown(player?.lorvaneAccessToken)));
        eventData.Add("attr47", track);
        eventData.Add("attr48", level);
    }

    private static string OrUnknown(string? text) => string.IsNullOrEmpty(text) ? Unknown : text;
}
