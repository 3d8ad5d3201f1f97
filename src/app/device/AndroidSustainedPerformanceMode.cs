/// <summary>Asks phones to run slower, but evenly. A desktop has no such mode, so the wish is only kept.</summary>
public static class AndroidSustainedPerformanceMode
{
    private static bool enabledState;
    private static bool hasBeenSetAtRuntime;

    public static bool Enabled
    {
        get => enabledState;
        set => (enabledState, hasBeenSetAtRuntime) = (value, true);
    }

    /// <summary>What the build wants counts only until the running game has said otherwise.</summary>
    public static void NotifyOfBuildSettings(bool sustainedPerformanceMode)
    {
        if (!hasBeenSetAtRuntime)
            enabledState = sustainedPerformanceMode;
    }
}
