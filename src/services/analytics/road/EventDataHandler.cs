using System.Globalization;

public interface IEventDataHandler
{
    /// <summary>The record needs its "event_name" and "action".</summary>
    void HandleEventData(IDictionary<string, object?> eventData);
}

/// <summary>The last stage of each event: dates and counts it, adds what every event tells, and reports it.</summary>
public sealed class EventDataHandler(ILorvaneOvmarkAnalyticsReporter ovmarkAnalyticsReporter, IOvmarkEventDataPopulator ovmarkDataPopulator,
    IOvmarkEventPiiStripper piiStripper, ILorvaneToFirebaseAdapter lorvaneToFirebaseAdapter, IBarrierService barrierService) : IEventDataHandler
{
    public const string EventTypeFieldName = "event_name";
    public const string UUIDFieldName = "uuid";
    public const string EventTimeFieldName = "event_time_client";
    public const string EventClassFieldName = "_event_class";
    public const string EventVerbFieldName = "action";
    public const int MaxStringLength = 4096;
    public const string TruncateSuffix = "...[Truncated]";

    /// <summary>How many keys a record gets here at most.</summary>
    internal const int KeysAddedLater = 18;

    private readonly DailyAnalyticsTracker dailyAnalyticsTracker = new();
    private IOvmarkEventPiiStripper? _piiStripper = piiStripper;
    private bool isAnalyticStepComplete;
    private List<IDictionary<string, object?>>? unsentEventData;

    private bool IsReady => isAnalyticStepComplete && barrierService.AfterBarrier && VexoApplication.Instance?.AnalyticsService != null;

    public void OnAnalyticStartupStepComplete() => isAnalyticStepComplete = true;

    public void HandleEventData(IDictionary<string, object?> eventData)
    {
        var eventType = new AnalyticEventType($"{eventData[EventTypeFieldName]}");
        TruncateLongTexts(eventData);
        var action = $"{eventData[EventVerbFieldName]}";
        eventData[UUIDFieldName] = Guid.NewGuid().ToString();
        eventData[EventTimeFieldName] = DateTime.UtcNow.ToString("O", CultureInfo.InvariantCulture);
        dailyAnalyticsTracker.ProcessForDailyAnalyticsTracker(eventType, action, eventData);
        AnalyticsMigrationExperiment.Inst?.TagEventDataForFuture(eventData);
        if (!IsReady)
        {
            (unsentEventData ??= []).Add(eventData);
            return;
        }
        // An error on the way is an event too, which must not find the same list again.
        var waiting = unsentEventData;
        unsentEventData = null;
        waiting?.ForEach(Finish);
        Finish(eventData);
    }

    private static void TruncateLongTexts(IDictionary<string, object?> eventData)
    {
        List<string>? tooLong = null;
        foreach (var (key, value) in eventData)
            if (value is string { Length: > MaxStringLength })
                (tooLong ??= []).Add(key);
        foreach (var key in tooLong ?? [])
        {
            Log.Warning($"[Analytics] EventDataHandler Truncating String Field: {key}");
            eventData[key] = ((string)eventData[key]!)[..(MaxStringLength - TruncateSuffix.Length)] + TruncateSuffix;
        }
    }

    private void Finish(IDictionary<string, object?> eventData)
    {
        var experiment = AnalyticsMigrationExperiment.Inst;
        if (experiment?.ShouldSendToOtherListeners(eventData) == true)
            TellOtherListeners(eventData);
        eventData.Remove(EventClassFieldName);
        ovmarkDataPopulator.PopulateMissingValues(eventData);
        if (_piiStripper?.IsTimeToUnhook == true)
            _piiStripper = null;
        _piiStripper?.ModifyConvertedEvent(eventData);
        ovmarkAnalyticsReporter.ReportEventDataDirectly(eventData);
        experiment?.CompleteTaggedAnalyticEventData(eventData);
    }

    /// <summary>Gifts without a source, such as the shop's daily one, report their coins without an action.</summary>
    private static AnalyticEventVerb? VerbOf(IDictionary<string, object?> eventData) =>
        $"{eventData[EventVerbFieldName]}" is { } action && !string.IsNullOrWhiteSpace(action) ? new AnalyticEventVerb(action) : null;

    private void TellOtherListeners(IDictionary<string, object?> eventData)
    {
        try
        {
            if (lorvaneToFirebaseAdapter.AnalyticsEnabled && eventData.TryGetValue(EventClassFieldName, out var eventClass))
                lorvaneToFirebaseAdapter.HandleV3Event(new AnalyticEvent(new AnalyticEventClass($"{eventClass}"),
                    new AnalyticEventType($"{eventData[EventTypeFieldName]}"), VerbOf(eventData), eventData, AnalyticEvent.V3));
        }
        catch (Exception exception) when (eventData[EventVerbFieldName] is "logs")
        {
            // The report of an error may not cause another one.
            HOKU.Debug($"Exception Sending To Other Listeners - {exception.Message}", HOKU.Topic.ANALYTICS);
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception Sending To Other Listeners", HOKU.Topic.ANALYTICS, exception);
        }
    }
}
