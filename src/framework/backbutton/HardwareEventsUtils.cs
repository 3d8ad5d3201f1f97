/// <summary>Holds one lock of the application's while anybody pauses the back button.</summary>
public sealed class HardwareEventsUtils(VexoApplication application) : IHardwareEventUtils, IDisposable
{
    private const string UNKNOWN = "unknown";

    private VexoApplication? vexoApplication = application;
    /// <summary>
    /// What the application returned for the lock; it has to be given back on release, so it is
    /// kept from the first pause to the last resume.
    /// </summary>
    private IDisabledBackButtonContext? disabledBackButtonContext;
    private int pauseCounter;

    /// <summary>How many silence the button now.</summary>
    public int Pauses => pauseCounter;

    /// <summary>
    /// The context is not passed on; the callback alone identifies the registration.
    /// </summary>
    public void RegisterBackButtonEvent(string context, VexoApplication.HardwareBackPressedHandler callback) =>
        vexoApplication?.AddHardwareBackEventCallback(callback);

    public void UnregisterBackButtonEvent(string context, VexoApplication.HardwareBackPressedHandler callback) =>
        vexoApplication?.RemoveHardwareBackEventCallback(callback);

    public void PauseBackButton() => PauseBackButton(UNKNOWN);

    public void PauseBackButton(string context)
    {
        if (vexoApplication == null)
            return;
        // Only the step from 0 to 1 takes the lock. Two pauses make the count 2, the first resume
        // leaves 1 and keeps the lock, and the second reaches 0 and releases it, whichever
        // contexts they name.
        if (pauseCounter++ == 0)
            disabledBackButtonContext ??= vexoApplication.RetainDisableBackButtonHandler();
    }

    public void ResumeBackButton() => ResumeBackButton(UNKNOWN);

    public void ResumeBackButton(string context)
    {
        // The count drops inside the condition, and only while there is an application.
        if (vexoApplication == null || --pauseCounter > 0)
            return;
        // A resume without a pause gives -1. Back at 0, the next pause takes the lock again; from
        // -1 it would not.
        if (pauseCounter < 0)
        {
            HOKU.Warn($"hardwareEventUtils.ResumeBackButton - ResumeBackBtn pauseCounter is negative:{pauseCounter}", HOKU.Topic.HARDWARE_BACK);
            pauseCounter = 0;
        }
        vexoApplication.ReleaseDisableBackButtonHandler(disabledBackButtonContext);
        disabledBackButtonContext = null;
    }

    public void Dispose()
    {
        // Dropping the application afterwards turns later calls into no-ops, so a late resume
        // can't touch the count.
        vexoApplication?.ResetHardwareBackButtonCallbacksAndLocks();
        (vexoApplication, disabledBackButtonContext, pauseCounter) = (null, null, 0);
    }
}
