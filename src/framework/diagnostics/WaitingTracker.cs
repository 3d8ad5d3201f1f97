/// <summary>Where waits could be timed. Nothing is recorded.</summary>
public static class WaitingTracker
{
    /// <summary>
    /// Narrowed to float, which gets coarser as it grows: from 131,072 on, neighbouring values lie
    /// 1/64 apart, too wide for timing short waits.
    /// </summary>
    public static float realtimeSinceRestart => (float)Clock.RealTime;

    public static void Start(string name, string? realtimeName = null)
    {
    }

    public static void End(string name, string? realtimeName = null)
    {
    }

    public static void LogTotalWait(string? nameOverride = null)
    {
    }

    public static void ResetStats()
    {
    }

    public static void StaticCleanup()
    {
    }
}
