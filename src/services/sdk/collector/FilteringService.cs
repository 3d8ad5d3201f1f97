namespace Brontal.Analytics;

/// <summary>May leave out events by name. As shipped it keeps all.</summary>
public sealed class FilteringService(AnalyticsRemoteConfig config)
{
    private static readonly HashSet<string> MandatoryEventsToTrack =
    [
        "sys.install", "sys.app_open", "sys.user_id", "sys.gti", "sys.payment", "sys.install_time", "sys.push_enabled", "sys.push_token_received",
        "sys.push_message_clicked", "core.player_consent", "sys.standard_properties",
    ];

    private readonly HashSet<string> dynamicEventsToTrack = [];

    public bool FilteringEnabled { get; set; }

    /// <summary>A list from the configuration, in which a name only has to occur, takes the place of the names added here.</summary>
    public bool ShouldTrackEvent(string eventName)
    {
        if (!FilteringEnabled || MandatoryEventsToTrack.Contains(eventName))
            return true;
        if (config.FilteringEventsToTrack is not { } told)
            return dynamicEventsToTrack.Contains(eventName);
        dynamicEventsToTrack.Clear();
        return told.Contains(eventName, StringComparison.Ordinal);
    }

    public void AddEventsToTrack(params IEnumerable<string> eventNames)
    {
        if (config.FilteringEventsToTrack == null)
            dynamicEventsToTrack.UnionWith(eventNames.Where(static name => name.Length > 0));
    }
}
