/// <summary>Shows and hides a feature's button as the state of the HUD and of the feature allow.</summary>
[NotBuilt]
public abstract partial class HudButtonController<T>(IHUDButtonEventManager hudEventManager) where T : class, IHudButtonView
{
    protected readonly IHUDButtonEventManager _hudEventManager = hudEventManager;
    protected T _view = null!;

    protected abstract HUDButtonEvent HudButtonShowEvent { get; }

    protected abstract HUDButtonEvent HudButtonHideEvent { get; }

    protected abstract string HudButtonKey { get; }

    public virtual void RegisterView(T view)
    {
        _view = view;
        ViewRegistered();
    }

    protected abstract void ViewRegistered();

    protected abstract void ViewDestroyed();

    protected abstract bool ShouldBeActive();

    protected virtual void ButtonAboutToShow()
    {
    }

    protected void ShowOrHideBasedUponCurrentState()
    {
    }

    protected bool DoesHUDStateAllowShow() => false;
}
