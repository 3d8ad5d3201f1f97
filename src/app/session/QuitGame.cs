/// <summary>The one way out of the game.</summary>
public class QuitGame : Component
{
    private const string Screen = nameof(QuitGame);

    /// <summary>The callback runs for either answer, and never while there are no dialogs.</summary>
    public static void QuitGameDialog(Action? callback)
    {
        var dialogs = Locator.Inst.GetRequiredService<IGenericDialogManager>();
        if (!dialogs.IsViewAvailable)
            return;
        dialogs.Confirm("", "quit_msg", "quit_quit", "quit_cancel", quits =>
        {
            callback?.Invoke();
            if (quits)
                QuitWithFlush();
        }, true);
    }

    public static void QuitWithFlush()
    {
        GamePrefs.Inst.FlushAll();
        GamePrefs.Inst.UrgentlyPerformAnyPendingFlushes();
        Quit();
    }

    public static void Quit()
    {
        ScreenTrackingController.TrackUIScreenVisible(Screen, Screen, "out_of_app");
        LorvaneAnalyticsV2.ImmediatelySendPendingAnalyticEvents();
        // The desktop has no task that could go behind the others; minimising is the player's own.
        LoadApplicationQuitScene();
    }

    public static void CleanQuit() => Quit();

    public static bool IsAndroidDevice() => true;

    public static void LoadApplicationQuitScene()
    {
        QuitDetector.ForceQuit();
        Lorvane.LoadApplicationQuitScene();
    }
}
