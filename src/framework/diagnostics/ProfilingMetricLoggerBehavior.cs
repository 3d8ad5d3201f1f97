/*
 * Samples the memory metrics into the log from one sequence, started at the first step. Enabling
 * and disabling only switch the logger, and the sequence looks at that switch on each round.
 * OnCreated must have built the logger before any of this.
 */
using System.Collections;

/// <summary>Logs the memory's numbers every few seconds while it is enabled.</summary>
public sealed class ProfilingMetricLoggerBehavior : Component
{
    public float intervalSeconds = 5;

    private ProfilingMetricLogger metricLogger = null!;

    protected override void OnCreated() =>
        metricLogger = new ProfilingMetricLogger([.. new ProfilingMetricRepository().GetMetricsForCategories(ProfilingMetricRepository.Memory)]);

    protected override void OnEnabled() => metricLogger.Start();

    protected override void OnDisabled() => metricLogger.Stop();

    protected override void OnFirstStep() => UpdateMgr.Inst.StartSequence(GameObject, Run(), SequenceType.RealTime);

    private IEnumerator Run()
    {
        while (!metricLogger.IsRunning)
            yield return null;
        metricLogger.LogCSVHeaders();
        while (this.Exists())
        {
            // A row asked of a stopped logger throws, so rounds while disabled are skipped.
            if (metricLogger.IsRunning)
                metricLogger.LogMetricsAsCSVRow();
            yield return intervalSeconds;
        }
    }
}
