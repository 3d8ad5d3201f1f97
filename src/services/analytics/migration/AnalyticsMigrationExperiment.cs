/*
 * Lets the older and the newer form of an event run side by side and be compared, while only one
 * of them takes effect. During a trial, events are tagged as they are made, which leaves a delayed
 * entry in the trial; when the event's data is ready, the matching Complete method fills that
 * entry in. The decorator asks the experiment before each event reaches the real reporter and
 * holds back those from the test step. Callers use the Should methods in the same way to keep
 * counters and daily records from moving twice.
 */
using Halcyra.Analytics;

/// <summary>The kinds of events that can go out in the older or the newer form.</summary>
public static class AnalyticsMigrationExperimentNames
{
    public const string ExperimentName = "analytics_migration";

    public const string DailyAnalyticsTracker = "daily_analytics_tracker";
    public const string AnalyticEventReported = "analytic_event_reported";

    public const string CardsLeft = "AnalyticsMigration_CardsLeft";
    public const string XPromoEvent = "AnalyticsMigration_XPromoEvent";
    public const string Engine = "AnalyticsMigration_Engine";
    public const string DIPS = "AnalyticsMigration_DIPS";
    public const string Purchase = "AnalyticsMigration_Purchase";
    public const string TokenAdjust = "AnalyticsMigration_TokenAdjust";
    public const string Inventory = "AnalyticsMigration_Inventory";
    public const string LevelEvent = "AnalyticsMigration_LevelEvent";
    public const string FTUEFunnel = "AnalyticsMigration_FTUEFunnel";
    public const string UIEvents = "AnalyticsMigration_UIEvents";
    public const string LegacyUIEvents = "AnalyticsMigration_LegacyUIEvents";
    public const string Ovmark = "AnalyticsMigration_Ovmark";
}

/// <summary>Watches over the two forms of events while both are sent, so that only one of them counts.</summary>
public interface IAnalyticsMigrationExperiment
{
    void AddDailyAnalyticsTrackerEvent(string keys, bool flushImmediate);

    void TagAnalyticEventForFuture(IAnalyticEvent analyticEvent);

    void TagEventDataForFuture(IDictionary<string, object?> eventData);

    bool HasTag(object tag);

    void CompleteTaggedAnalyticEvent(IAnalyticEvent analyticEvent, IDictionary<string, object?> eventData);

    void CompleteTaggedAnalyticEventData(IDictionary<string, object?> eventData);

    bool IsTagFromTestPhase(object tag);

    bool ShouldSendEventDataToReporter(IDictionary<string, object?> eventData);

    bool ShouldRecordDailyAnalytics();

    bool ShouldIncrementEventNum();

    bool ShouldIncrementFTUEEventTimingData();

    bool ShouldSendToOtherListeners(IDictionary<string, object?> eventData);

    int NumDanglingTags { get; }
}

/// <summary>
/// Looked up by the interface, not by this class: Inst only finds it if it was registered with
/// IAnalyticsMigrationExperiment as the type argument.
/// </summary>
public sealed class AnalyticsMigrationExperiment(IMigrationResultsHandler resultsHandler, IDelayedEntryRepository? delayedEntryRepository = null)
    : MigrationExperiment<IAnalyticsMigrationExperiment>(resultsHandler, delayedEntryRepository), IAnalyticsMigrationExperiment
{
    public override string Name => AnalyticsMigrationExperimentNames.ExperimentName;

    /// <summary>
    /// Without a configured state the newer form runs alone, unlike the base class, which falls
    /// back to Disabled and so to the older form.
    /// </summary>
    public override TrialState ConfigTrialStateIfNoConfig => TrialState.RunNewVersion;

    /// <summary>
    /// False when no trial runs, so outside trials every Should method that rests on it alone
    /// allows the work.
    /// </summary>
    private bool IsTesting => Current is { CurrentStep: MigrationTrialStep.Test };

    /// <summary>
    /// Added to the trial at once and not as a delayed entry, since the data is already complete
    /// here. Does nothing when no trial runs.
    /// </summary>
    public void AddDailyAnalyticsTrackerEvent(string keys, bool flushImmediate) =>
        Current?.AddEntry(new DictionaryEntry(AnalyticsMigrationExperimentNames.DailyAnalyticsTracker,
            new Dictionary<string, object?> { ["keys"] = keys, ["flushImmediate"] = flushImmediate }));

    public void TagAnalyticEventForFuture(IAnalyticEvent analyticEvent) => Tag(analyticEvent);

    public void TagEventDataForFuture(IDictionary<string, object?> eventData) => Tag(eventData);

    public void CompleteTaggedAnalyticEvent(IAnalyticEvent analyticEvent, IDictionary<string, object?> eventData) => Complete(analyticEvent, eventData);

    /// <summary>
    /// The dictionary is both the tag and the result, so this belongs with TagEventDataForFuture
    /// and not with TagAnalyticEventForFuture.
    /// </summary>
    public void CompleteTaggedAnalyticEventData(IDictionary<string, object?> eventData) => Complete(eventData, eventData);

    /// <summary>An event that was sent only to be compared stays one, also when it arrives later.</summary>
    public bool ShouldSendEventDataToReporter(IDictionary<string, object?> eventData) => !IsTagFromTestPhase(eventData) && !IsTesting;

    public bool ShouldSendToOtherListeners(IDictionary<string, object?> eventData) => ShouldSendEventDataToReporter(eventData);

    /// <summary>
    /// This and the next two answers are false only in the test step. The control form of the same
    /// event does the counting, so a second count would leave gaps in the event numbers and double
    /// the daily records.
    /// </summary>
    public bool ShouldRecordDailyAnalytics() => !IsTesting;

    public bool ShouldIncrementEventNum() => !IsTesting;

    public bool ShouldIncrementFTUEEventTimingData() => !IsTesting;

    private void Tag(object tag)
    {
        // Outside a trial, or once it is complete, nothing is tagged, and the event later passes
        // through Complete without effect.
        if (Current is { CurrentStep: not MigrationTrialStep.Complete } trial)
            trial.AddDelayedEntry(new DelayedResultEntry(tag));
    }

    private void Complete(object tag, IDictionary<string, object?> eventData)
    {
        // Ordinary events come through here untagged. Without this check ConcludeDelayedEntry
        // would log an error for each of them.
        if (HasTag(tag))
            ConcludeDelayedEntry(tag, new DictionaryEntry(AnalyticsMigrationExperimentNames.AnalyticEventReported, eventData));
    }
}

/// <summary>Keeps events away from the backend that were sent only to be compared.</summary>
public sealed class AnalyticsMigrationTestReporterDecorator(IAnalyticsReporter decoratee) : IAnalyticsReporter
{
    public string ReporterName => decoratee.ReporterName;

    public bool IsProcessing => decoratee.IsProcessing;

    public bool HasPendingEvents => decoratee.HasPendingEvents;

    public void ReportEvent(IDictionary<string, object?> evt)
    {
        // Compares with false on purpose: when no experiment is registered the answer is null,
        // null != false holds, and the event is passed on. Only a definite no holds it back.
        if (AnalyticsMigrationExperiment.Inst?.ShouldSendEventDataToReporter(evt) != false)
            decoratee.ReportEvent(evt);
    }

    public void StartProcessing() => decoratee.StartProcessing();

    public void StopProcessing() => decoratee.StopProcessing();

    public void ImmediatelySendPendingAnalyticEvents() => decoratee.ImmediatelySendPendingAnalyticEvents();
}
