public interface IMemoryService
{
    MemoryUsage GetCurrentMemoryUsage();
}

public sealed class MemoryService(IMemoryUtils utils) : IMemoryService
{
    public MemoryUsage GetCurrentMemoryUsage()
    {
        var usage = new MemoryUsage();
        Instrumentation.Guard("GetCurrentMemoryUsage", () =>
        {
            usage.platformRealMemory = utils.GetPlatformRealMemoryUsed();
            usage.monoHeapSize = utils.GetMonoHeapSize(false);
            usage.engineHeapSize = utils.GetEngineHeapSize();
            usage.engineReserved = utils.GetEngineReserved();
            usage.engineReservedAllocated = utils.GetEngineReservedAllocated();
            usage.engineReservedUnused = utils.GetEngineReservedUnused();
        });
        return usage;
    }
}
