public interface IMonobehaviorViewController<in ViewType> where ViewType : IMonobehaviorView
{
    void RegisterView(ViewType view);
}

/// <summary>The controller of one view. It may exist before its view and outlive it.</summary>
public abstract class MonobehaviorViewController<ViewType> : IMonobehaviorViewController<ViewType> where ViewType : class, IMonobehaviorView
{
    protected ViewType? _view;
    protected bool _isViewRegistered;
    protected bool _destroyed;

    public virtual void RegisterView(ViewType view)
    {
        _view = view;
        _isViewRegistered = true;
        view.ViewDestroyed += OnViewDestroyed;
        view.ViewEnabled += OnViewEnabled;
        ViewRegistered();
    }

    protected abstract void ViewRegistered();

    protected abstract void ViewDestroyed();

    /// <summary>The themes that hold now, the best first; null leaves the view as it is.</summary>
    protected virtual List<string>? GetThemeIDs() => null;

    private void OnViewDestroyed()
    {
        _view!.ViewDestroyed -= OnViewDestroyed;
        _destroyed = true;
        ViewDestroyed();
    }

    /// <summary>Not at registration: a view that is on already keeps its look until it is next switched on.</summary>
    private void OnViewEnabled()
    {
        if (GetThemeIDs() is { } themes)
            _view!.SetThemeFromList(themes);
    }
}
