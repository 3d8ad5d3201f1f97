namespace Jorn.V1_1;

/// <summary>
/// A screen that names a back context is left by the back button while it is shown, and the button sleeps while it moves. It takes the button
/// when its show starts, so that what opens over it meanwhile hears a press first. What the screen holds it gives back, however its showing ends.
/// </summary>
public abstract partial class UIBaseController
{
    private BackButtonGuard? ownGuard;
    private BackButtonGuard? flowGuard;

    protected virtual string BackButtonContext => UNKNOWN_BACK_CONTEXT;

    /// <summary>For screens with a context that handle the button themselves.</summary>
    protected virtual bool UseBackButtonContextButNotDefaultFlow => false;

    /// <summary>What the show and the hide hold of the button.</summary>
    private protected BackButtonGuard FlowGuard => flowGuard ??= NewGuard();

    /// <summary>What the screen holds besides.</summary>
    private BackButtonGuard OwnGuard => ownGuard ??= NewGuard();

    private bool UsesDefaultFlow => BackButtonContext != UNKNOWN_BACK_CONTEXT && !UseBackButtonContextButNotDefaultFlow;

    /// <summary>As the player would by touch. A screen that shows no button for it just goes.</summary>
    public void LeaveByBackButton() => WayOff.Take(panel, LeaveWithoutButton);

    protected virtual void LeaveWithoutButton() => Hide();

    /// <summary>A screen pauses the button once, however often it asks, and has one handler of its own. One that is gone takes nothing.</summary>
    protected void PauseBackButton()
    {
        if (this.Exists())
            OwnGuard.Pause();
    }

    protected void ResumeBackButton() => ownGuard?.Resume();

    protected void AddEventForBackButton(VexoApplication.HardwareBackPressedHandler handler)
    {
        if (this.Exists())
            OwnGuard.Listen(handler);
    }

    protected void RemoveEventForBackButton() => ownGuard?.StopListening();

    private void PauseBackButtonForTransition()
    {
        if (UsesDefaultFlow)
            FlowGuard.Pause();
    }

    private void ResumeBackButtonAfterTransition() => flowGuard?.Resume();

    private void TakeBackButton()
    {
        if (UsesDefaultFlow)
            FlowGuard.Listen(LeaveByBackButton);
    }

    private void LeaveBackButton() => flowGuard?.StopListening();

    private void GiveBackButtonBack()
    {
        if (QuitDetector.IsQuitting)
            return;
        flowGuard?.Release();
        ownGuard?.Release();
    }

    private BackButtonGuard NewGuard() => new(Locator.Inst.GetRequiredService<IHardwareEventUtils>(), BackButtonContext);
}
