public interface IMonobehaviorView : IThemedView
{
    event Action ViewDestroyed;

    event Action ViewEnabled;

    event Action ViewDisabled;

    bool IsEnabled { get; }
}

/// <summary>
/// A part of a screen that only shows things and tells what happens. Once the start-up barrier has passed, it hands itself to the controller
/// that thinks for it.
/// </summary>
public abstract class MonobehaviorView : ThemedBehaviour, IMonobehaviorView
{
    public event Action? ViewDestroyed;

    public event Action? ViewEnabled;

    public event Action? ViewDisabled;

    public virtual bool IsEnabled => IsActiveAndEnabled;

    protected bool IsRegistered { get; private set; }

    protected override bool KeepsSameTheme => false;

    protected abstract void RegisterController();

    protected void RegisterControllerSafelyOnce()
    {
        if (IsRegistered)
            return;
        RegisterController();
        IsRegistered = true;
    }

    protected override void OnCreated() => this.RunAfterBarrier(RegisterControllerSafelyOnce);

    protected override void OnEnabled() => ViewEnabled?.Invoke();

    protected override void OnDisabled() => ViewDisabled?.Invoke();

    protected override void OnDestroyed() => ViewDestroyed?.Invoke();
}
