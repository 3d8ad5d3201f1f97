namespace Jorn.V1_1;

/// <summary>Byte counts by what holds them, null where nobody measures. <see cref="IMemoryUtils"/> knows those of the process.</summary>
public static class MemoryPerfUtils
{
    private const int Kilobyte = 1 << 10;
    private const int Megabyte = 1 << 20;

    public static long? GetTextureMemory() => null;

    public static long? GetAudioMemory() => null;

    public static long? GetAnimationMemory() => null;

    public static long? GetMeshMemory() => null;

    public static long? GetMonoHeapSize(bool garbageCollectFirst = true) => null;

    public static long? GetEngineHeapSize() => null;

    public static long? GetPlatformRealMemory() => null;

    public static string FormatBytes(long size) => size switch
    {
        <= 0 => $"{size}",
        < Kilobyte => $"{size} B",
        < Megabyte => $"{(float)size / Kilobyte:f1} KB",
        _ => $"{(float)size / Megabyte:f2} MB",
    };
}
