namespace Jorn.V1_1;

/// <summary>
/// A screen that names a back context is hidden by the back button while it is shown, and the button sleeps while it moves. What the screen
/// holds of the button it gives back once, however its showing ends.
/// </summary>
public abstract partial class UIBaseController
{
    private bool pausesBackButton;
    private bool hasBackButton;

    protected virtual string BackButtonContext => UNKNOWN_BACK_CONTEXT;

    /// <summary>For screens with a context that handle the button themselves.</summary>
    protected virtual bool UseBackButtonContextButNotDefaultFlow => false;

    private bool UsesDefaultFlow => BackButtonContext != UNKNOWN_BACK_CONTEXT && !UseBackButtonContextButNotDefaultFlow;

    private static IHardwareEventUtils BackButton => Locator.Inst.GetRequiredService<IHardwareEventUtils>();

    protected void PauseBackButton() => BackButton.PauseBackButton(BackButtonContext);

    protected void ResumeBackButton() => BackButton.ResumeBackButton(BackButtonContext);

    protected void AddEventForBackButton(VexoApplication.HardwareBackPressedHandler handler) =>
        BackButton.RegisterBackButtonEvent(BackButtonContext, handler);

    protected void RemoveEventForBackButton(VexoApplication.HardwareBackPressedHandler handler) =>
        BackButton.UnregisterBackButtonEvent(BackButtonContext, handler);

    private void PauseBackButtonForTransition()
    {
        if (pausesBackButton || !UsesDefaultFlow)
            return;
        PauseBackButton();
        pausesBackButton = true;
    }

    private void ResumeBackButtonAfterTransition()
    {
        if (!pausesBackButton)
            return;
        pausesBackButton = false;
        ResumeBackButton();
    }

    private void TakeBackButton()
    {
        if (hasBackButton || !UsesDefaultFlow)
            return;
        AddEventForBackButton(Hide);
        hasBackButton = true;
    }

    private void LeaveBackButton()
    {
        if (!hasBackButton)
            return;
        hasBackButton = false;
        RemoveEventForBackButton(Hide);
    }

    private void GiveBackButtonBack()
    {
        if (QuitDetector.IsQuitting)
            return;
        ResumeBackButtonAfterTransition();
        LeaveBackButton();
    }
}
