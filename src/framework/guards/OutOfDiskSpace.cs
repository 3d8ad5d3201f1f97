using System.Collections;

/// <summary>Tells the player once that the disk is full, and takes it back when he returns to the game.</summary>
public class OutOfDiskSpace : Component
{
    // Shown as they are: there may be no room for the texts of another language.
    public static string title = "Out of Storage Space!";
    public static string msg = "There’s no room on your device for Lorvane. Please make room on your device, then try again.";
    public static string btn = "Try Again";

    private const int UnixNoSpace = 28;
    private const int WindowsHandleDiskFull = unchecked((int)0x80070027);
    private const int WindowsDiskFull = unchecked((int)0x80070070);

    private static OutOfDiskSpace? Inst;
    private static volatile bool inProgress;
    private static CoroutineHandle? alertCoro;

    /// <summary>For any exception, from any thread.</summary>
    public static void ShowErrorIfFullDisk(Exception? e)
    {
        if (e != null && IsFullDisk(e))
            Show(title, msg, btn);
    }

    /// <summary>The player's progress stays in memory, whatever it was that kept it from the disk.</summary>
    public static void ShowErrorOfSaving(Exception? e)
    {
        if (e != null && IsFullDisk(e))
            Show(title, msg, btn);
        else
            Show("error", "save_error_msg", "OK");
    }

    private static void Show(string title, string message, string button)
    {
        if (inProgress)
            return;
        try
        {
            UpdateMgr.Inst.StartSequenceFromThread(ShowAlert(title, message, button));
        }
        catch (Exception)
        {
            // The caller has a failure of his own to deal with.
        }
    }

    protected override void OnCreated()
    {
        if (Inst.Exists())
        {
            Destroy(GameObject);
            return;
        }
        Inst = this;
        SceneHelper.Immortalize(GameObject);
    }

    protected override void OnAppPause(bool paused)
    {
        if (!paused && alertCoro != null && Locator.Inst.GetService<IGenericDialogManager>() is { IsViewAvailable: true } dialogs)
            dialogs.HideSpecificDialog(alertCoro);
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    /// <summary>The texts of the system differ, its codes don't.</summary>
    private static bool IsFullDisk(Exception e) =>
        e.Message.Contains("disk full", StringComparison.OrdinalIgnoreCase)
        || e is IOException && (e.HResult is WindowsDiskFull or WindowsHandleDiskFull || !OperatingSystem.IsWindows() && e.HResult == UnixNoSpace);

    private static IEnumerator ShowAlert(string title, string message, string button)
    {
        if (inProgress)
            yield break;
        yield return new RunAfterCurrentCoroutine(static _ => (inProgress, alertCoro) = (false, null));
        inProgress = true;
        var dialogs = Locator.Inst.GetRequiredService<IGenericDialogManager>();
        while (!dialogs.IsViewAvailable)
            yield return 1f;
        yield return alertCoro = dialogs.Alert(title, message, button);
    }
}
