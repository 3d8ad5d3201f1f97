/// <summary>The program's memory, as analytics report it.</summary>
[NotBuilt]
public static partial class MemoryAnalytic
{
    /// <summary>
    /// The body is empty, so a call returns at once and records nothing. Sizes come as text, only
    /// the elapsed time as a number.
    /// </summary>
    public static void Send(string reason, string source, string subsource, int elapsedTime, string platformRealMemoryInMB,
        string monoHeapSizeInMB, string engineHeapSizeInMB, string engineReservedInMB, string engineReservedAllocatedInMB,
        string engineReservedUnusedInMB)
    {
    }
}

[NotBuilt]
public static partial class FPSAnalytic
{
    /// <summary>
    /// Both frame rates are whole numbers, and neither is kept.
    /// </summary>
    public static void Send(string reason, string source, string subSource, int averageFPS, int medianFPS)
    {
    }
}

[NotBuilt]
public static partial class AndroidBrowserAnalytic
{
    /// <summary>
    /// Takes four pairs of name and version by position, and passes none on.
    /// </summary>
    public static void Send(string browser1Name, string browser1Version, string browser2Name, string browser2Version,
        string browser3Name, string browser3Version, string browser4Name, string browser4Version)
    {
    }
}
