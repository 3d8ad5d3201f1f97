/*
 * Passes each call to several reporters, one after the other in the order given. Each logs an
 * exception and goes on to the next reporter; the two state properties ask the reporters directly,
 * so an exception there reaches the caller.
 */
using Halcyra.Analytics;

/// <summary>Reports to several places. One that fails keeps the others from nothing.</summary>
public sealed class AnalyticsReporterMultiplexer(params IAnalyticsReporter[] reporters) : IAnalyticsReporter, IDisposable
{
    private readonly List<IAnalyticsReporter> reporters = [.. reporters];
    private bool alreadyDisposed;

    public string ReporterName => "Multiplexer";

    /// <summary>
    /// True only if all are processing, and also with no reporters at all.
    /// </summary>
    public bool IsProcessing => reporters.TrueForAll(static reporter => reporter.IsProcessing);

    public bool HasPendingEvents => reporters.Exists(static reporter => reporter.HasPendingEvents);

    /// <summary>
    /// All reporters get the same dictionary, so a change made by one is seen by those after it.
    /// </summary>
    public void ReportEvent(IDictionary<string, object?> evt) => Each(reporter => reporter.ReportEvent(evt));

    public void StartProcessing() => Each(static reporter => reporter.StartProcessing());

    public void StopProcessing() => Each(static reporter => reporter.StopProcessing());

    public void ImmediatelySendPendingAnalyticEvents() => Each(static reporter => reporter.ImmediatelySendPendingAnalyticEvents());

    public void Dispose()
    {
        if (!alreadyDisposed)
            Each(static reporter => (reporter as IDisposable)?.Dispose());
        alreadyDisposed = true;
    }

    private void Each(Action<IAnalyticsReporter> call)
    {
        foreach (var reporter in reporters)
            try
            {
                call(reporter);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
    }
}
