/// <summary>Lives on an object of its own that survives scene loads.</summary>
public sealed class ApplicationEvents : Component, IApplicationEvents, IDisposable
{
    private ICustomLogger logger = null!;
    private bool disposedValue;

    public event Action? ApplicationPaused;

    public event Action? ApplicationResumed;

    public event Action? ApplicationQuit;

    public event Action<bool>? ApplicationFocused;

    public event Action<Scene, Scene>? ActiveSceneChanged;

    public static IApplicationEvents Create(ICustomLogger logger)
    {
        var owner = new GameObject(nameof(ApplicationEvents));
        // The object is inactive while the component is added, so the logger is in place before
        // the engine starts calling the component. CallEach needs it as soon as a handler throws.
        owner.SetActive(false);
        SceneManager.KeepAcrossLoads(owner);
        var events = owner.AddComponent<ApplicationEvents>();
        events.logger = logger;
        owner.SetActive(true);
        return events;
    }

    /// <summary>
    /// Can be called repeatedly. The engine may have destroyed the object first, hence the check.
    /// Handlers are released in OnDestroyed, not here.
    /// </summary>
    public void Dispose()
    {
        if (disposedValue)
            return;
        disposedValue = true;
        if (GameObject.Exists())
            Destroy(GameObject);
    }

    protected override void OnCreated() => SceneManager.ActiveSceneChanged += TellActiveSceneChanged;

    protected override void OnAppPause(bool paused) => CallEach(paused ? ApplicationPaused : ApplicationResumed, static handler => handler());

    protected override void OnAppFocus(bool focused) => CallEach(ApplicationFocused, handler => handler(focused));

    protected override void OnAppQuit() => CallEach(ApplicationQuit, static handler => handler());

    protected override void OnDestroyed()
    {
        // The scene manager's event is static and would otherwise keep this component reachable
        // and go on calling it.
        SceneManager.ActiveSceneChanged -= TellActiveSceneChanged;
        (ApplicationPaused, ApplicationResumed, ApplicationQuit, ApplicationFocused, ActiveSceneChanged) = (null, null, null, null, null);
    }

    private void TellActiveSceneChanged(Scene previous, Scene current) => CallEach(ActiveSceneChanged, handler => handler(previous, current));

    /// <summary>
    /// Calls the handlers one by one, because a plain invoke stops at the first exception. If the
    /// second of three throws, that is logged and the third still runs. An event without handlers
    /// is null, and the enumeration is then empty.
    /// </summary>
    private void CallEach<T>(T? handlers, Action<T> call) where T : Delegate
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                call(handler);
            }
            catch (Exception exception)
            {
                logger.LogException(exception);
            }
        }
    }
}
