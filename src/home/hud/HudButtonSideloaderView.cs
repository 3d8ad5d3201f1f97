/// <summary>The place of a button that is loaded only while its feature is on.</summary>
public interface IHudButtonSideloaderView
{
    void Load(Action? onLoadedCallback);

    void Unload();
}

[NotBuilt]
public abstract partial class HudButtonSideloaderView : Component, IHudButtonSideloaderView
{
    public virtual void Load(Action? onLoadedCallback)
    {
    }

    public virtual void Unload()
    {
    }

    protected abstract void RegisterController();
}

public abstract class HudButtonSideloaderController<T> where T : class, IHudButtonSideloaderView
{
    protected T _view = null!;

    public void RegisterView(T view)
    {
        _view = view;
        Lorvane.RunAfterBarrier(LoadOrUnloadButton);
    }

    protected abstract bool IsFeatureEnabled();

    private void LoadOrUnloadButton()
    {
        if (IsFeatureEnabled())
            _view.Load(null);
        else
            _view.Unload();
    }
}
