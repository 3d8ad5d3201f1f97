namespace Jorn.V1_1;

/// <summary>Slow work asks here whether it should take longer or fail. It never should: nothing switches this on.</summary>
public static class DebugDelaySimulator
{
    public static bool InfiniteTimeouts;

    public static bool IsEnabled => false;

    public static bool AutoFailCSMessages => false;

    public static WaitHandle[] ActiveLabels => [];

    public static WaitCategory[] ActiveCategories => [];

    /// <summary>For a sequence to yield: a wait of so many seconds.</summary>
    public static object SimulateWaitIfEnabled(string label, string category, float alreadyElapsedTime, float operationTimeout) => 0f;

    public static void SimulateSynchronousWaitIfEnabled(string label, string category, float alreadyElapsedTime, float operationTimeout)
    {
    }

    public enum SimulatedWaitStatus
    {
        Waiting,
        Succeeded,
        Failed,
    }

    public sealed class WaitHandle(string label, string category)
    {
        public string label = label;
        public WaitCategory category = new(category);
        public SimulatedWaitStatus status;
    }

    public sealed class WaitCategory(string name)
    {
        public string name = name;
        public Color color;
    }

    public sealed class SimulatedNetworkException() : Exception("DebugDelaySimulator was asked to simulate that this operation failed.");
}
