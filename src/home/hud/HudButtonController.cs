/// <summary>Shows a feature's button while the screen allows it and the feature wants it, but never before the live configuration has come.</summary>
public abstract class HudButtonController<T>(IHUDButtonEventManager hudEventManager) where T : class, IHudButtonView
{
    protected readonly IHUDButtonEventManager _hudEventManager = hudEventManager;
    protected T _view = null!;

    private bool _hudStateAllowsShow;

    protected abstract HUDButtonEvent HudButtonShowEvent { get; }

    protected abstract HUDButtonEvent HudButtonHideEvent { get; }

    protected abstract string HudButtonKey { get; }

    /// <summary>A button that comes after the home screen has told who may show is shown at once.</summary>
    public void RegisterView(T view)
    {
        _view = view;
        _hudEventManager.OnEvent += OnHudButtonEvent;
        view.ViewDestroyed += OnDestroyed;
        ViewRegistered();
        _hudStateAllowsShow = _hudEventManager.IsButtonAllowedToShow(HudButtonKey);
        if (_hudStateAllowsShow)
            ShowOrHideBasedUponCurrentState();
        // What the feature offers begins and ends while the player looks at the map.
        Follow(() => _hudStateAllowsShow && ShouldBeActive() != view.IsShowing(), ShowOrHideBasedUponCurrentState);
    }

    protected abstract void ViewRegistered();

    protected abstract void ViewDestroyed();

    /// <summary>Asked before every decision, and again and again while the button could be seen.</summary>
    protected abstract bool ShouldBeActive();

    protected virtual void ButtonAboutToShow()
    {
    }

    /// <summary>For as long as there is the button.</summary>
    protected void Follow<TValue>(Func<TValue> read, Action changed) => (_view as Component).OrNull()?.Follow(read, changed, Following.AtLeisure);

    /// <summary>For the feature to call when its own state has changed.</summary>
    protected void ShowOrHideBasedUponCurrentState() => _view.TryToShowOrHideButtonAfterBarrier(ShowOrHideButtonAfterBarrier);

    protected bool DoesHUDStateAllowShow() => _hudStateAllowsShow;

    private void OnHudButtonEvent(HUDButtonEvent hudEvent)
    {
        if (hudEvent == HudButtonShowEvent)
        {
            _hudStateAllowsShow = true;
            ShowOrHideBasedUponCurrentState();
        }
        if (hudEvent == HudButtonHideEvent)
        {
            _hudStateAllowsShow = false;
            _view.HideView();
        }
    }

    private void ShowOrHideButtonAfterBarrier()
    {
        if (!ShouldBeActive() || !_hudStateAllowsShow)
        {
            _view.HideView();
            return;
        }
        ButtonAboutToShow();
        _view.ShowView();
    }

    private void OnDestroyed()
    {
        _view.ViewDestroyed -= OnDestroyed;
        _hudEventManager.OnEvent -= OnHudButtonEvent;
        ViewDestroyed();
    }
}
