/// <summary>Asks for byte counts; one that nobody knows is null.</summary>
public interface IMemoryUtils
{
    long? GetPlatformRealMemoryUsed();

    long? GetMonoHeapSize(bool garbageCollectFirst);

    long? GetEngineHeapSize();

    long? GetEngineReserved();

    long? GetEngineReservedAllocated();

    long? GetEngineReservedUnused();
}

/// <summary>The engine keeps its objects on the managed heap, so that is what its counts are about.</summary>
public sealed class MemoryUtils : IMemoryUtils
{
    public long? GetPlatformRealMemoryUsed() => Environment.WorkingSet;

    public long? GetMonoHeapSize(bool garbageCollectFirst) => GC.GetTotalMemory(false);

    public long? GetEngineHeapSize() => GC.GetGCMemoryInfo().HeapSizeBytes;

    public long? GetEngineReserved() => GC.GetGCMemoryInfo().TotalCommittedBytes;

    public long? GetEngineReservedAllocated() => GetEngineHeapSize();

    public long? GetEngineReservedUnused() => Math.Max(0, GC.GetGCMemoryInfo().TotalCommittedBytes - GC.GetGCMemoryInfo().HeapSizeBytes);
}
