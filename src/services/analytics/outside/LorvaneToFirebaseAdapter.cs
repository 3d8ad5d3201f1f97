/*
 * Listens to analytic event services and passes on to IFirebaseService the events that its
 * converters recognize. HandleAnalyticEvent receives each event, stops if analytics is off, sends
 * the user properties again and then offers the event to every converter. A converter returns a
 * name with parameters, or null if the event is not its concern. Each property and each converter
 * runs in its own Guard, so that a failure is logged and the others still get their turn. Dispose
 * ends the subscriptions.
 */
using System.Globalization;

/// <summary>Tells the outside platform the few events that it has names for.</summary>
public interface ILorvaneToFirebaseAdapter
{
    bool IsRegisteredWithAnalyticEventService(IAnalyticEventService service);

    void RegisterWithAnalyticEventService(IAnalyticEventService service);

    bool AnalyticsEnabled { get; set; }

    void HandleV3Event(IAnalyticEvent analyticEvent);
}

public sealed class LorvaneToFirebaseAdapter : ILorvaneToFirebaseAdapter, IDisposable
{
    private const string CURRENCY_TOKENS = "tokens";
    private const string UNKNOWN = "unknown";
    private const string EVENT_CONVERTED_KEY = "EventL7Purchase.Converted";
    /// <summary>
    /// The limit is exclusive and counts fractions of days: a purchase 7.9 days after installation
    /// is still told, one after exactly 8 days is not.
    /// </summary>
    private const double FirstWeekInDays = 8;

    private readonly IFirebaseService _firebaseService;
    private readonly IPlayerPrefsService _playerPrefsService;
    private readonly IDataProvider _dataProvider;
    private readonly ICustomLogger _logger;
    private readonly List<IAnalyticEventService> _registeredAnalyticServices = [];
    private readonly Func<IAnalyticEvent, (string Name, Dictionary<string, object?>? Parameters)?>[] _eventConverters;

    public LorvaneToFirebaseAdapter(IFirebaseService firebaseService, IPlayerPrefsService playerPrefsService, IDataProvider dataProvider,
        ICustomLogger logger)
    {
        (_firebaseService, _playerPrefsService, _dataProvider, _logger) = (firebaseService, playerPrefsService, dataProvider, logger);
        _eventConverters = [ConvertAppOpen, ConvertCoins, ConvertJoinedClub, ConvertLogin, ConvertFirstWeekPurchase];
        // If analytics is off now, the properties go out with the first event that is handled
        // after it has been switched on.
        if (firebaseService.AnalyticsEnabled)
            SetUserProperties();
    }

    public interface IDataProvider
    {
        string? Platform { get; }

        string? UserId { get; }

        string? FacebookId { get; }

        string? SyntheticId { get; }

        string? InstallId { get; }

        DateTime InstallDate { get; }

        int InAppPurchaseTransactionCount { get; }
    }

    public bool AnalyticsEnabled
    {
        get => _firebaseService.AnalyticsEnabled;
        set => _firebaseService.AnalyticsEnabled = value;
    }

    public bool IsRegisteredWithAnalyticEventService(IAnalyticEventService service) => _registeredAnalyticServices.Contains(service);

    public void RegisterWithAnalyticEventService(IAnalyticEventService service)
    {
        _logger.InfoLog("Registering FirebaseAnalytics with IAnalyticService to handle events");
        // A second subscription to the same service would send each of its events twice.
        if (IsRegisteredWithAnalyticEventService(service))
            throw new InvalidOperationException("The adapter is already registered with the specified IAnalyticEventService");
        service.AllEvents += HandleAnalyticEvent;
        _registeredAnalyticServices.Add(service);
    }

    public void HandleV3Event(IAnalyticEvent analyticEvent)
    {
        if (analyticEvent.Version != AnalyticEvent.V3)
            throw new ArgumentException("Event is not Version 3");
        HandleAnalyticEvent(analyticEvent);
    }

    public void Dispose()
    {
        _registeredAnalyticServices.ForEach(service => service.AllEvents -= HandleAnalyticEvent);
        _registeredAnalyticServices.Clear();
    }

    private static (string, Dictionary<string, object?>?)? ConvertAppOpen(IAnalyticEvent told) =>
        told.EventClass == AnalyticEventClass.Application
        && (told.IsEventType(ApplicationEventTypes.Launch) || told.IsEventType(ApplicationEventTypes.Resume))
            ? ("FirebaseAnalytics.EventAppOpen", null)
            : null;

    /// <summary>
    /// The amount is read from "value_int" in a V3 event and from "diff" in others; a missing one
    /// counts as 0. A change of 50 becomes earning 50. A change of -50 becomes spending 50, with
    /// the item named "unknown", since the sign is carried by the event name alone. Zero is told as
    /// spending 0.
    /// </summary>
    private static (string, Dictionary<string, object?>?)? ConvertCoins(IAnalyticEvent told)
    {
        if (!IsGameEvent(told, "token_adjust"))
            return null;
        var delta = Convert.ToInt64(told.Item(told.Version == AnalyticEvent.V3 ? "value_int" : "diff", 0L) ?? 0L, CultureInfo.CurrentCulture);
        var parameters = new Dictionary<string, object?>();
        if (delta <= 0)
            parameters["FirebaseAnalytics.ParameterItemName"] = UNKNOWN;
        parameters["FirebaseAnalytics.ParameterVirtualCurrencyName"] = CURRENCY_TOKENS;
        parameters["FirebaseAnalytics.ParameterValue"] = Math.Abs(delta);
        return (delta > 0 ? "FirebaseAnalytics.EventEarnVirtualCurrency" : "FirebaseAnalytics.EventSpendVirtualCurrency", parameters);
    }

    private static (string, Dictionary<string, object?>?)? ConvertJoinedClub(IAnalyticEvent told)
    {
        if (!IsGameEvent(told, "ui_events") || told.Item("ui_event_data", null) is not "join_success")
            return null;
        // Which field holds the group depends on the verb, compared without regard to case. With
        // another verb, or none, the event is not told; with a known verb but no group, the id is
        // "unknown".
        var key = told.EventVerb?.Name.ToLowerInvariant() switch { "club_info" => "ui_event_data3", "clubs_entry" => "ui_event_data2", _ => null };
        return key == null ? null : ("FirebaseAnalytics.EventJoinGroup",
            new() { ["FirebaseAnalytics.ParameterGroupId"] = told.Item(key, null) ?? UNKNOWN });
    }

    private static (string, Dictionary<string, object?>?)? ConvertLogin(IAnalyticEvent told) => IsLogin(told)
        ? ("FirebaseAnalytics.EventLogin", new() { ["FirebaseAnalytics.ParameterMethod"] = told.Item("loginType", null) ?? UNKNOWN })
        : null;

    private static bool IsGameEvent(IAnalyticEvent told, string type) =>
        told.EventClass == AnalyticEventClass.Game && told.EventType.Name.Equals(type, StringComparison.OrdinalIgnoreCase);

    private static bool IsLogin(IAnalyticEvent told) => told.EventClass == AnalyticEventClass.Login && told.IsEventType(LoginEventTypes.Login);

    /// <summary>Told once for each installation, and only if the first purchase comes within a week.</summary>
    private (string, Dictionary<string, object?>?)? ConvertFirstWeekPurchase(IAnalyticEvent told)
    {
        // The transaction count must already include this purchase when the event arrives: 0 is
        // refused just as 2 is.
        if (told.EventClass != AnalyticEventClass.Purchase || told.EventVerb != AnalyticEventVerb.Success
            || _playerPrefsService.GetBool(EVENT_CONVERTED_KEY, false)
            || (DateTime.Now - _dataProvider.InstallDate).TotalDays >= FirstWeekInDays || _dataProvider.InAppPurchaseTransactionCount != 1)
            return null;
        // The flag is set before the event is sent, so a failure in LogEvent does not lead to a
        // second attempt.
        _playerPrefsService.SetBool(EVENT_CONVERTED_KEY, true);
        return ("L7_Purchase", []);
    }

    private void HandleAnalyticEvent(IAnalyticEvent told)
    {
        // Events that come while analytics is off are dropped, not kept. The converters do not run
        // either, so the purchase flag stays untouched.
        if (!_firebaseService.AnalyticsEnabled)
            return;
        // Repeated for each event, so that an id which has changed since the last one, as a login
        // may do, is known before the event itself arrives.
        SetUserProperties();
        if (IsLogin(told))
            Guard(() => _firebaseService.SetUserProperty("FirebaseAnalytics.UserPropertySignUpMethod", told.Item("loginType", null)?.ToString()));
        foreach (var converter in _eventConverters)
            Guard(() =>
            {
                // The pattern does not match null, so a converter that passes sends nothing. The
                // loop goes on after a match.
                if (converter(told) is var (name, parameters))
                    _firebaseService.LogEvent(name, parameters);
            });
    }

    private void SetUserProperties()
    {
        // The value is read inside the guarded action, so a provider that throws for one property
        // does not hold back the rest.
        Guard(() => _firebaseService.SetUserProperty("platform", _dataProvider.Platform));
        Guard(() => _firebaseService.SetUserId(_dataProvider.UserId));
        Guard(() => _firebaseService.SetUserProperty("facebook_id", _dataProvider.FacebookId));
        Guard(() => _firebaseService.SetUserProperty("synthetic_id", _dataProvider.SyntheticId));
        Guard(() => _firebaseService.SetUserProperty("install_id", _dataProvider.InstallId));
    }

    /// <summary>
    /// Nothing thrown here gets back to the service that raised the event.
    /// </summary>
    private void Guard(Action tell)
    {
        try
        {
            tell();
        }
        catch (Exception exception)
        {
            _logger.LogException(exception);
        }
    }

    public sealed class DefaultDataProvider(IPlatformInfo platformInfo, IPlayerData playerData, OvmarkToLorvaneEventAdapter.IDataProvider events)
        : IDataProvider
    {
        public string Platform => platformInfo.GetPlatformInfoAsString("platform", "");

        public string? UserId => playerData.userId;

        public string? FacebookId => playerData.facebookId;

        public string? SyntheticId => events.SyntheticId;

        public string? InstallId => events.InstallId;

        /// <summary>
        /// Without an application instance the installation counts as made just now, which puts it
        /// inside the first week.
        /// </summary>
        public DateTime InstallDate => VexoApplication.Instance?.InstallDate ?? DateTime.Now;

        public int InAppPurchaseTransactionCount => LorvaneIAPSyncNamespace.Inst.GetTransactionCount();
    }
}
