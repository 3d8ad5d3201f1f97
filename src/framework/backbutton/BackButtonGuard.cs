/// <summary>What one screen holds of the back button: at most one pause and one handler, however often it asks. Who leaves gives both back.</summary>
public sealed class BackButtonGuard(IHardwareEventUtils backButton, string context)
{
    private VexoApplication.HardwareBackPressedHandler? handler;
    private bool isPausing;

    public void Pause()
    {
        if (!isPausing)
            backButton.PauseBackButton(context);
        isPausing = true;
    }

    public void Resume()
    {
        if (isPausing)
            backButton.ResumeBackButton(context);
        isPausing = false;
    }

    /// <summary>The handler takes the place of the one before.</summary>
    public void Listen(VexoApplication.HardwareBackPressedHandler newHandler)
    {
        if (handler == newHandler)
            return;
        StopListening();
        handler = newHandler;
        backButton.RegisterBackButtonEvent(context, newHandler);
    }

    public void StopListening()
    {
        if (handler != null)
            backButton.UnregisterBackButtonEvent(context, handler);
        handler = null;
    }

    public void Release()
    {
        Resume();
        StopListening();
    }
}
