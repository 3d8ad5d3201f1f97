/*
 * Matches an event against the daily rules and raises the counters of the one that fits. A handler
 * chosen by the event's type picks up to four values from its data, and the rule database compares
 * these with the event's name and action. The rule's keys then go to the flag inventory, unless
 * the migration experiment answers that they should not. Injected dependencies take the place of
 * the shared instances.
 */
using System.Globalization;

/// <summary>Counts events by day in the player's record, where limits and offers read them. Both forms of an event fit the same rules.</summary>
public sealed class DailyAnalyticsTracker(IDailyAnalyticsTrackerDB? injectedTrackerDB = null, IFlagInventory? injectedFlagInventory = null)
{
    /// <summary>
    /// Shared by the event types without a handler, so it must not be written to. Its nulls fit
    /// only empty conditions.
    /// </summary>
    private static readonly string?[] Nothing = new string?[4];

    /// <summary>The values that rules may ask for, by the kind of event.</summary>
    private static readonly Dictionary<AnalyticEventType, Func<IDictionary<string, object?>, string?[]>> Handlers = new()
    {
        [new("token_adjust")] = static data => [null, First(data, "value_varchar3"), null, null],
        [new("ui_events")] = static data =>
        [
            First(data, "value_varchar2", "ui_event_data"), First(data, "value_varchar3", "ui_event_data2"),
            First(data, "value_varchar4", "ui_event_data3"), First(data, "value_varchar5", "ui_event_data4"),
        ],
        [new("purchase")] = static data => [First(data, "value_varchar2", "product_id"), null, null, null],
        [new("dips")] = static data =>
            [First(data, "value_varchar2", "campaign_group"), First(data, "value_varchar3", "campaign_name"), null, null],
        [new("inventory")] = static data => [GainOrUse(data), null, null, null],
    };

    public void ProcessForDailyAnalyticsTracker(AnalyticEventType eventType, string action, IDictionary<string, object?> eventData)
    {
        var values = Handlers.TryGetValue(eventType, out var handler) ? handler(eventData) : Nothing;
        var rule = (injectedTrackerDB ?? DailyAnalyticsTrackerDB.Inst)
            ?.GetDailyAnalyticsCfg(eventType.Name, action, values[0], values[1], values[2], values[3]);
        // A rule without keys still ends the search, so it keeps an event from later rules that
        // would fit.
        if (rule is null or { keys: "" })
            return;
        // The experiment hears of the keys even if it then declines the recording. Without an
        // experiment the count is recorded.
        var experiment = AnalyticsMigrationExperiment.Inst;
        experiment?.AddDailyAnalyticsTrackerEvent(rule.keys, rule.flushImmediate);
        if (experiment?.ShouldRecordDailyAnalytics() != false)
            (injectedFlagInventory ?? FlagInventory.Inst).RecordDailyAnalytics(rule.keys, rule.flushImmediate, 1, false);
    }

    /// <summary>The newer form's key comes first.</summary>
    private static string? First(IDictionary<string, object?> data, string key, string? olderKey = null) =>
        data.TryGetValue(key, out var value) || (olderKey != null && data.TryGetValue(olderKey, out value)) ? value?.ToString() : null;

    /// <summary>
    /// A change of 5 gives "gain" and -2 gives "use". Zero, a missing value or one that is no whole
    /// number gives null.
    /// </summary>
    private static string? GainOrUse(IDictionary<string, object?> data) =>
        long.TryParse(First(data, "value_int", "diff"), CultureInfo.InvariantCulture, out var change) && change != 0
            ? change > 0 ? "gain" : "use"
            : null;
}
