public interface IMonobehaviorView : IThemedView
{
    event Action ViewDestroyed;

    event Action ViewEnabled;

    event Action ViewDisabled;

    bool IsEnabled { get; }
}

/// <summary>A view that hands itself to its controller once the game has started.</summary>
[NotBuilt]
public abstract partial class MonobehaviorView : ValidatedMonoBehaviourWithAssetRefs, IMonobehaviorView
{
    public event Action? ViewDestroyed;

    public event Action? ViewEnabled;

    public event Action? ViewDisabled;

    public ThemeEntry[] Themes = [];

    protected bool IsRegistered { get; private set; }

    public bool IsEnabled => IsActiveAndEnabled;

    protected abstract void RegisterController();

    protected void RegisterControllerSafelyOnce()
    {
        if (IsRegistered)
            return;
        RegisterController();
        IsRegistered = true;
    }

    protected override void OnCreated() => Lorvane.RunAfterBarrier(RegisterControllerSafelyOnce);

    protected override void OnEnabled() => ViewEnabled?.Invoke();

    protected override void OnDisabled() => ViewDisabled?.Invoke();

    protected override void OnDestroyed() => ViewDestroyed?.Invoke();

    public virtual void SetThemeFromList(List<string>? themeIDs)
    {
    }

    public virtual void RemoveCurrentTheming()
    {
    }

    public virtual void DeactivateCurrentThemedGameObjects()
    {
    }

    public virtual void ResetDefaultReplacedGameObjects()
    {
    }

    public virtual void ResetDefaultReplacedImageSprites()
    {
    }

    public virtual void ActivateThemedGameObjects(ThemeEntry entry)
    {
    }

    public virtual void ReplaceThemedGameObjects(ThemeEntry entry)
    {
    }

    public virtual void ReplaceThemedImageSprites(ThemeEntry entry)
    {
    }
}
