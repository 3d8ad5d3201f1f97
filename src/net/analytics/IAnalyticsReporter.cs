namespace Halcyra.Analytics;

/// <summary>Sends events in batches, from any thread.</summary>
public interface IAnalyticsReporter
{
    string ReporterName { get; }

    bool IsProcessing { get; }

    /// <summary>Some events have not arrived yet.</summary>
    bool HasPendingEvents => false;

    void ReportEvent(IDictionary<string, object?> evt);

    void StartProcessing();

    void StopProcessing();

    void ImmediatelySendPendingAnalyticEvents();
}
