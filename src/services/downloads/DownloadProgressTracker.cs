/// <summary>The bar that shows how far a download is, while any screen wants it.</summary>
[NotBuilt("the bar itself")]
public partial class DownloadProgressTracker : Component
{
    private static int lockCount;

    public static int ShowCount => lockCount;

    /// <summary>Keeps the bar away while something else shows how far things are; counting goes on.</summary>
    public static bool IsVisualProgressDisabled { get; private set; }

    public static void Show() => lockCount++;

    public static void Hide() => lockCount = Math.Max(0, lockCount - 1);

    public static void DisableVisualProgressIndicator() => IsVisualProgressDisabled = true;

    public static void RestoreVisualProgressIndicator() => IsVisualProgressDisabled = false;

    public static void StaticCleanup() => lockCount = 0;
}
