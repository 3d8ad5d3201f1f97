/// <summary>All numbers that can be recorded, by their identifiers.</summary>
public sealed class ProfilingMetricRepository
{
    public const string Memory = "Memory";

    /// <summary>
    /// Ordinal order by identifier keeps the columns the same under any culture:
    /// Memory_GCReservedMemory comes before Memory_GCUsedMemory. Building the list measures
    /// nothing, as each entry holds a function that runs on Read.
    /// </summary>
    public IReadOnlyList<ProfilingMetric> AvailableProfilingMetrics { get; } =
    [
        .. new ProfilingMetric[]
        {
            new(Memory, "GC Used Memory", "Bytes", static () => GC.GetTotalMemory(false)),
            new(Memory, "GC Reserved Memory", "Bytes", static () => GC.GetGCMemoryInfo().TotalCommittedBytes),
            new(Memory, "System Used Memory", "Bytes", static () => Environment.WorkingSet),
            new("Scripts", "GC Collections", "Count", static () => GC.CollectionCount(0)),
            new("Scripts", "Allocated Memory", "Bytes", static () => GC.GetTotalAllocatedBytes()),
        }.OrderBy(static metric => metric.StatIdentifier, StringComparer.Ordinal),
    ];

    /// <summary>
    /// Names must match exactly, so "memory" finds nothing. The filter runs anew on each
    /// enumeration; copy the result to keep it.
    /// </summary>
    public IEnumerable<ProfilingMetric> GetMetricsForCategories(params string[] categories) =>
        AvailableProfilingMetrics.Where(metric => categories.Contains(metric.Category));
}
