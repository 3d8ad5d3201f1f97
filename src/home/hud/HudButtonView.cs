/// <summary>A button of the HUD, as its controller sees it.</summary>
public interface IHudButtonView
{
    event Action ViewDestroyed;

    void HideView();

    void ShowView();

    void TryToShowOrHideButtonAfterBarrier(Action showCallback);

    bool IsShowing();
}

[NotBuilt]
public abstract partial class HudButtonView : UIBaseController, IHudButtonView
{
    public event Action? ViewDestroyed;

    public virtual void TryToShowOrHideButtonAfterBarrier(Action showCallback) => Lorvane.RunAfterBarrier(showCallback);

    public virtual bool IsShowing() => false;

    public virtual void ShowView()
    {
    }

    public virtual void HideView()
    {
    }

    /// <summary>Makes the feature's controller and registers this view with it.</summary>
    protected abstract void RegisterController();
}
