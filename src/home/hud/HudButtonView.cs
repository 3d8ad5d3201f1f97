/// <summary>The button of a feature on the home screen.</summary>
public abstract class HudButtonView : UIBaseController, IHudButtonView
{
    private bool _isShowing;

    public event Action ViewDestroyed = static () => { };

    protected override bool TrackUIScreenAnalytics => false;

    public virtual void TryToShowOrHideButtonAfterBarrier(Action showCallback) => this.RunAfterBarrier(showCallback);

    public virtual bool IsShowing() => _isShowing;

    public virtual void ShowView()
    {
        _isShowing = true;
        Show();
    }

    public virtual void HideView()
    {
        _isShowing = false;
        Hide();
    }

    /// <summary>Makes the feature's controller and registers this view with it.</summary>
    protected abstract void RegisterController();

    protected override void OnCreated()
    {
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
        this.RunAfterBarrier(RegisterController);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _isShowing = false;
        ViewDestroyed();
    }
}
