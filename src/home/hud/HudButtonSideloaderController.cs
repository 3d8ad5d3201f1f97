/// <summary>Decides once, when its view is there.</summary>
public abstract class HudButtonSideloaderController<T> where T : class, IHudButtonSideloaderView
{
    protected T _view = null!;

    public void RegisterView(T view)
    {
        _view = view;
        if (IsFeatureEnabled())
            view.Load(null);
        else
            view.Unload();
    }

    protected abstract bool IsFeatureEnabled();
}
