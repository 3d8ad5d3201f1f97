/// <summary>Offers a restart when the configuration takes too long, and again after each further wait.</summary>
public sealed class VexoConfigurationTimeoutDialog
{
    private const float ConnectTimeout = 9;

    private double connectStartTime = Clock.Time;
    private CoroutineHandle? connectivityDialogCoro;

    private static ILorvaneDialogs Dialogs => Locator.Inst.GetRequiredService<ILorvaneDialogs>();

    public bool IsShowing() => connectivityDialogCoro is { IsDone: false };

    public void ShowIfTimedOut()
    {
        if (!IsShowing() && Clock.Time - connectStartTime > ConnectTimeout)
            Try(Show);
    }

    public void Show()
    {
        // A dialog that cannot be shown yet is asked for again in the next frame.
        if (!Locator.Inst.GetRequiredService<IGenericDialogManager>().IsViewAvailable)
            return;
        var isOffline = Device.Reachability == Reachability.NotReachable;
        connectivityDialogCoro = Dialogs.ShowErrorRestartDialog(isOffline ? "login_error_msg" : "config_error_msg", "retry", "error_restart",
            isOffline ? "login_error_title" : "please_wait");
        connectivityDialogCoro.onStopped += () => connectStartTime = Clock.Time;
    }

    public void Hide() => Try(() => Dialogs.HideErrorRestartDialog(ref connectivityDialogCoro));

    /// <summary>The wait for the configuration doesn't end with its dialog.</summary>
    private static void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception)
        {
            // It is asked for again in the next frame, so that a report would come with every frame.
        }
    }
}
