/*
 * Turns a fixed list of metrics into a header line and rows of values in the log. Both walk the
 * same list in the same order, which keeps each value under its own heading. Rows need Start
 * first, headers do not.
 */
using System.Globalization;

/// <summary>Writes numbers to the log as comma-separated lines.</summary>
public sealed class ProfilingMetricLogger(IReadOnlyList<ProfilingMetric> metricsToTrack)
{
    private string? csvHeaders;

    public bool IsRunning { get; private set; }

    public void Start() => IsRunning = true;

    public void Stop() => IsRunning = false;

    public void LogCSVHeaders() => Write(csvHeaders ??=
        string.Join(',', metricsToTrack.Select(static metric => $"{metric.StatIdentifier} ({metric.UnitType})").Prepend("Timestamp")));

    /// <exception cref="InvalidOperationException">The logger is stopped.</exception>
    public void LogMetricsAsCSVRow()
    {
        if (!IsRunning)
            throw new InvalidOperationException("ProfilingMetricLogger is not running");
        // The invariant culture writes the time without a comma, which would shift the columns.
        Write(string.Join(',', metricsToTrack.Select(static metric => $"{metric.Read()}").Prepend(DateTime.UtcNow.ToString(CultureInfo.InvariantCulture))));
    }

    private static void Write(string line) => Log.Info($"[ProfilingMetricLogger] {line}");
}
