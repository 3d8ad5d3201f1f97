/// <summary>Byte counts at one moment; each may be unknown.</summary>
public sealed class MemoryUsage
{
    public long? platformRealMemory;
    public long? monoHeapSize;
    public long? engineHeapSize;
    public long? engineReserved;
    public long? engineReservedAllocated;
    public long? engineReservedUnused;

    public double PlatformRealMemoryInMB => ConvertToMegabytes(platformRealMemory);

    public double MonoHeapSizeInMB => ConvertToMegabytes(monoHeapSize);

    public double EngineHeapSizeInMB => ConvertToMegabytes(engineHeapSize);

    public double EngineReservedInMB => ConvertToMegabytes(engineReserved);

    public double EngineReservedAllocatedInMB => ConvertToMegabytes(engineReservedAllocated);

    public double EngineReservedUnusedInMB => ConvertToMegabytes(engineReservedUnused);

    /// <summary>
    /// An unknown count comes out as 0, just like a real zero, so test the nullable field where the
    /// difference matters. 1 &lt;&lt; 20 is 1,048,576, so 1,572,864 bytes give 1.5, while 5,000
    /// bytes are rounded down to 0.
    /// </summary>
    public static double ConvertToMegabytes(long? bytes) => Math.Round((float)(bytes ?? 0) / (1 << 20), 2);
}
