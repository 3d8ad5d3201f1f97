/*
 * Turns errors from the game's log into analytics events. RegisterLogAnalytics adds HandleLog to
 * the log callbacks, and HandleLog filters each message, separates its infos from the text and
 * passes the result to the log helper service. Two static flags guard this: one against adding the
 * callback twice, the other against a report that sets off another report.
 */
using LorvaneEvents;

/// <summary>Reports each error that the game writes into its log.</summary>
public static partial class LorvaneAnalyticsV2
{
    /// <summary>
    /// Compared character by character, so the spelling is part of the filter.
    /// </summary>
    private const string Ignored = ".LorvaneSharedPrefs_temp Excpeption";

    private static bool registeredLogCallback;
    private static bool isHandlingLog;

    /// <summary>Stops the reports.</summary>
    public static bool DisableAnalyticsLogs { get; set; }

    public static void RegisterLogAnalytics()
    {
        if (!registeredLogCallback)
            LogCallbacks.Add(HandleLog);
        registeredLogCallback = true;
    }

    public static void UnregisterLogAnalytics()
    {
        if (registeredLogCallback)
            LogCallbacks.Remove(HandleLog);
        registeredLogCallback = false;
    }

    /// <summary>What goes wrong while an error is being reported is not reported itself: that would never end.</summary>
    public static void HandleLog(string message, string? stackTrace, LogType logType)
    {
        // Only Warning and Log are shut out by type, so any other log type is reported.
        if (isHandlingLog || DisableAnalyticsLogs || logType is LogType.Warning or LogType.Log || message.Contains(Ignored, StringComparison.Ordinal))
            return;
        isHandlingLog = true;
        try
        {
            var infos = HOKU.TryExtractLogInfos(message);
            // Missing infos become null: with two found, Info(2) to Info(5) are null. Infos after
            // the sixth are not passed on.
            Services.Of<ILogAnalyticHelper>().SendLogEvent(new LogsUIEventParams(infos.Count > 0 ? HOKU.RemoveLogInfos(message) : message,
                logType.ToString(), HOKU.ExtractTag(message), Info(0), Info(1), Info(2), Info(3), Info(4), Info(5), stackTrace));

            string? Info(int index) => infos.ElementAtOrDefault(index);
        }
        finally
        {
            // Reset even when sending throws, since otherwise one failure would silence the
            // reports from then on.
            isHandlingLog = false;
        }
    }
}
