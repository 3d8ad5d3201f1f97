/// <summary>The bar that shows how far a download is, while any screen wants it.</summary>
[NotBuilt("the bar itself")]
public partial class DownloadProgressTracker : Component
{
    private static int lockCount;

    public static int ShowCount => lockCount;

    public static void Show() => lockCount++;

    public static void Hide() => lockCount = Math.Max(0, lockCount - 1);

    public static void StaticCleanup() => lockCount = 0;
}
