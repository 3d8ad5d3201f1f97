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

    protected virtual List<string>? GetThemeIDs() => null;

    private void OnViewDestroyed()
    {
        _view!.ViewDestroyed -= OnViewDestroyed;
        _destroyed = true;
        ViewDestroyed();
    }

    private void OnViewEnabled()
    {
        if (GetThemeIDs() is { } themes)
            _view!.SetThemeFromList(themes);
    }
}

/// <summary>Makes the controller that belongs to a view.</summary>
[GameService]
public interface IViewManager
{
    void RegisterView(IMonobehaviorView view);
}
