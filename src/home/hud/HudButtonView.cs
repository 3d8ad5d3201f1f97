/// <summary>The button of a feature on the home screen.</summary>
public abstract class HudButtonView : UIBaseController, IHudButtonView
{
    /// <summary>The latest one, which is the one that was just loaded.</summary>
    private static HudButtonView? _inst;

    private bool _isShowing;

    public event Action ViewDestroyed = static () => { };

    protected override bool TrackUIScreenAnalytics => false;

    /// <param name="onLoadedCallback">Called as soon as the loading has begun.</param>
    public static void LoadAndCall(PrefabInstance? placeholder, Action<HudButtonView> action, bool callOnFailure, bool activityIndicator,
        Action? onLoadedCallback)
    {
        PrefabInstance.InstantiatePrefabInstance(
            placeholder, typeof(HudButtonView), static () => _inst.Exists(), () => action(_inst!), callOnFailure, activityIndicator);
        onLoadedCallback?.Invoke();
    }

    public void Unload() => PrefabInstance.UnloadInstance(this);

    public virtual void TryToShowOrHideButtonAfterBarrier(Action showCallback) => Lorvane.RunAfterBarrier(showCallback);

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
        _inst = this;
        MainCanvas?.WorldCamera = Camera.Main;
        Lorvane.RunAfterBarrier(() =>
        {
            if (this.Exists())
                RegisterController();
        });
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _isShowing = false;
        ViewDestroyed();
    }
}
