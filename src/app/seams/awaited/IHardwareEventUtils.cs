/// <summary>The way screens and sequences take the hardware's back button, and pause it.</summary>
[GameService]
public interface IHardwareEventUtils
{
    void RegisterBackButtonEvent(string context, VexoApplication.HardwareBackPressedHandler callback);

    void UnregisterBackButtonEvent(string context, VexoApplication.HardwareBackPressedHandler callback);

    void PauseBackButton();

    void PauseBackButton(string context);

    void ResumeBackButton();

    void ResumeBackButton(string context);
}
