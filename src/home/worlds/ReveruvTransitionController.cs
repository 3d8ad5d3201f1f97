public class ReveruvTransitionController : FullScreenViewController<ReveruvTransitionBaseView>
{
    public const string BACK_EVENT_CONTEXT = "reveruv_transition";

    private readonly IReveruvTransitionAnalytics _analytics;

    public ReveruvTransitionController(ReveruvTransitionBaseView view, IHardwareEventUtils hardwareUtils,
        IReveruvTransitionAnalytics analytics, IUiFullScreenManager uiPerformanceManager) : base(uiPerformanceManager, hardwareUtils)
    {
        _analytics = analytics;
        RegisterView(view);
    }

    public void OnViewShow() => _analytics.SendShowEvent();

    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed()
    {
    }

    /// <summary>Nobody gets off in the air: the island that lay beneath is gone, and the next one comes by itself.</summary>
    protected override void OnExitClicked()
    {
    }
}
