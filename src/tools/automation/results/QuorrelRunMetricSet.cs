/*
 * Keeps the samples of a metric as JSON in the data folder and joins those of a run's launches.
 * Load gives the saved set or null, Merge puts its samples before the current ones, and Save
 * replaces the file. Merge moves this launch's times on by CurrentRunTimeOffset, which is worked
 * out from the file once, on first use. It must therefore be read before Save, or it would be
 * based on this launch's own samples.
 */
using System.Text.Json;

namespace Brontal.Quorrel;

/// <summary>Samples of one metric. A run may take several launches, which share a time line.</summary>
public class QuorrelRunMetricSet
{
    /// <summary>
    /// The data is in public fields, which System.Text.Json leaves out by default.
    /// </summary>
    private static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };
    /// <summary>
    /// Null until first asked for, then fixed for this launch. If the latest saved time is 41.5, it
    /// becomes 42.5; for run number 0 or without samples it is 0.
    /// </summary>
    private static float? currentRunTimeOffset;

    public string? runId;
    public string? metricName;
    public string? clientId;

    /// <summary>In seconds.</summary>
    public float[]? sampleTimes;
    public float[]? sampleValues;

    /// <summary>Where this launch begins on the run's time line.</summary>
    public static float CurrentRunTimeOffset => currentRunTimeOffset ??=
        AutomationConfigProvider.AutomationRunNumber > 0 && Load()?.sampleTimes is { Length: > 0 } times ? times.Max() + 1 : 0;

    private static string FilePath => Path.Combine(Application.DataFolder, "QuorrelMetricSet.dat");

    public static QuorrelRunMetricSet? Load()
    {
        Log.Info("QUORREL: Loading Quorrel run metrics");
        if (!File.Exists(FilePath))
        {
            Log.Info("QUORREL: No Quorrel run metrics found");
            return null;
        }
        Log.Info("QUORREL: Quorrel run metrics found");
        // Outside the try, so a failure to read reaches the caller; only damaged JSON is dealt
        // with below.
        var text = File.ReadAllText(FilePath);
        try
        {
            // An empty file counts as no metrics; parsing it would throw and have it treated as
            // damaged.
            return text == "" ? null : JsonSerializer.Deserialize<QuorrelRunMetricSet>(text, WithFields);
        }
        catch (JsonException error)
        {
            Log.Error($"QUORREL: The run metrics are damaged and were kept as {SafeFile.KeepAside(FilePath)}: {error.Message}");
            return null;
        }
    }

    public void Save() => SafeFile.Write(FilePath, JsonSerializer.SerializeToUtf8Bytes(this, WithFields));

    /// <summary>Puts the samples of earlier launches before these. Samples of nothing end what is taken over.</summary>
    public void Merge(QuorrelRunMetricSet? previousSet)
    {
        // Nothing changes unless the earlier set has both times and values and is of the same
        // metric.
        if (previousSet is not { sampleTimes: { Length: > 0 } times, sampleValues: { Length: > 0 } values } || previousSet.metricName != metricName)
            return;
        // Earlier times 1, 2, 0 and own times 1, 3 with an offset of 3 give 1, 2, 4, 6. An own
        // time of 0 isn't moved, so it still ends the samples in a later merge.
        sampleTimes =
        [
            .. times.TakeWhile(static time => time > 0),
            .. (sampleTimes ?? []).Select(static time => time > 0 ? time + CurrentRunTimeOffset : time),
        ];
        sampleValues = [.. values.TakeWhile(static value => value > 0), .. sampleValues ?? []];
    }

    public override string ToString() =>
        $"[MetricsSet metricName={metricName} runId={runId} clientId={clientId}"
        + $" #sampleTimes= {sampleTimes?.Length ?? 0} #sampleValues={sampleValues?.Length ?? 0}]";
}
