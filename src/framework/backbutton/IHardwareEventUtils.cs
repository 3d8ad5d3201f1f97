/// <summary>
/// The way screens and sequences take the back button, and pause it. Only the handler that was registered last hears a press. Pauses
/// count over the whole game, so each needs its resume. The contexts name the caller for whoever debugs.
/// </summary>
public interface IHardwareEventUtils
{
    void RegisterBackButtonEvent(string context, VexoApplication.HardwareBackPressedHandler callback);

    /// <summary>Any handler for the same method of the same object will do; a fresh lambda is never the same.</summary>
    void UnregisterBackButtonEvent(string context, VexoApplication.HardwareBackPressedHandler callback);

    void PauseBackButton();

    void PauseBackButton(string context);

    void ResumeBackButton();

    void ResumeBackButton(string context);
}
