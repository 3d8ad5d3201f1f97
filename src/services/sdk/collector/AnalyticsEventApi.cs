namespace Brontal.Analytics;

/// <summary>
/// Where packages and game report to the maker's collector. Parameters are texts, numbers, booleans or bytes. Events that come before the platform
/// is enabled wait.
/// </summary>
public interface IAnalyticsEventApi
{
    /// <summary>An event of the game is about to be recorded. On the caller's thread.</summary>
    event Action<string, IReadOnlyDictionary<string, object?>> OnEventReceived;

    /// <summary>Whether only chosen events are recorded.</summary>
    bool FilteringEnabled { get; set; }

    void AddEventsToTrack(params IEnumerable<string> eventNames);

    void TrackCustomEvent(string eventName, Dictionary<string, object?>? parameters, EventPriority priority = EventPriority.High);

    void TrackCustomEvent(EventType eventType, string eventName, Dictionary<string, object?>? parameters, EventPriority priority = EventPriority.High);

    /// <summary>One of the <see cref="SystemEvents"/>, with a value for each of its keys; null leaves out what may be.</summary>
    void TrackSystemEvent(string eventName, params object?[] values);

    void TrackAppOpen(string? deeplinkId = null);

    /// <summary>At most once per installation.</summary>
    void TrackInstall();

    /// <summary>The place of the interaction in this run is added.</summary>
    void TrackUI(Dictionary<string, object?> parameters);

    void TrackDeviceProperty(string propertyName, object? value);

    void TrackDeviceProperties(string propertyName, Dictionary<string, object?> values);
}

public sealed class AnalyticsEventApi : IAnalyticsEventApi
{
    private const string InstallTrackedKey = "Brontal.Analytics.InstallTracked";
    private const string Tag = "ANALYTICS-SDK AnalyticsEventApi";

    private readonly BatchBuilderService builder;
    private readonly UserIdProvider userId;
    private readonly FilteringService filter;
    private readonly IMirandelPlayerPrefs prefs;
    private readonly FunnelTrackingApi funnels;
    private int uiIndex = 1;
    private bool isWarmStart;

    public AnalyticsEventApi(
        BatchBuilderService builder, UserIdProvider userId, FilteringService filter, IMirandelPlayerPrefs prefs, FunnelTrackingApi funnels)
    {
        (this.builder, this.userId, this.filter, this.prefs, this.funnels) = (builder, userId, filter, prefs, funnels);
        userId.OnUserIdChanged += id => TrackDeviceProperty("sys.user_id", id);
    }

    public event Action<string, IReadOnlyDictionary<string, object?>>? OnEventReceived;

    public bool FilteringEnabled
    {
        get => filter.FilteringEnabled;
        set => filter.FilteringEnabled = value;
    }

    /// <summary>Set when all packages stand.</summary>
    public bool IsInitialized { get; set; }

    /// <summary>The page that led to the game, as whoever started it says.</summary>
    private static string? LandingId => CommandLineParser.GetArg("--tracking_payload") is { Length: > 0 } id ? id : null;

    public void AddEventsToTrack(params IEnumerable<string> eventNames) => filter.AddEventsToTrack(eventNames);

    public void TrackCustomEvent(string eventName, Dictionary<string, object?>? parameters, EventPriority priority = EventPriority.High) =>
        TrackCustomEvent(EventType.Game, eventName, parameters, priority);

    public void TrackCustomEvent(
        EventType eventType, string eventName, Dictionary<string, object?>? parameters, EventPriority priority = EventPriority.High)
    {
        if (!IsInitialized)
            ZBLogger.LogWarning($"Attempting to track event {eventName} before Analytics are initialized. This may cause issues.", Tag);
        parameters ??= [];
        if (eventType == EventType.Game)
            OnEventReceived?.Invoke(eventName, parameters);
        builder.AddEvent(eventType, eventName, priority, parameters);
    }

    public void TrackSystemEvent(string eventName, params object?[] values) => TrackCustomEvent(eventName, SystemEvents.Inst[eventName].Fill(values));

    public void TrackAppOpen(string? deeplinkId = null)
    {
        TrackSystemEvent("sys.app_open", isWarmStart, deeplinkId, Application.Version, userId.UserId, LandingId);
        isWarmStart = true;
    }

    public void TrackInstall()
    {
        if (prefs.GetInt(InstallTrackedKey) != 0)
            return;
        TrackSystemEvent("sys.install", Application.Version, userId.UserId, LandingId);
        prefs.SetInt(InstallTrackedKey, 1);
    }

    public void TrackUI(Dictionary<string, object?> parameters)
    {
        parameters["index"] = uiIndex++;
        TrackCustomEvent("sys.ui", parameters);
        funnels.CountStep(parameters.GetValueOrDefault("flow_name") as string);
    }

    public void TrackDeviceProperty(string propertyName, object? value) => TrackDeviceProperties(propertyName, new() { [propertyName] = value });

    public void TrackDeviceProperties(string propertyName, Dictionary<string, object?> values) =>
        TrackCustomEvent(EventType.DeviceProperty, propertyName, values);
}
