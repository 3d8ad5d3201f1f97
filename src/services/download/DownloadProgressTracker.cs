/// <summary>Shows how far a download is while anybody waits for it. Requests are counted.</summary>
[NotBuilt]
public static partial class DownloadProgressTracker
{
    public static void Show()
    {
    }

    public static void Hide()
    {
    }

    public static void DisableVisualProgressIndicator()
    {
    }

    public static void RestoreVisualProgressIndicator()
    {
    }

    public static void StaticCleanup()
    {
    }
}
