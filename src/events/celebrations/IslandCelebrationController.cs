/// <summary>The back button and the reports of a celebration.</summary>
public abstract class IslandCelebrationController(IIslandCelebrationView view, string context, IUiFullScreenManager uiPerformanceManager,
    IHardwareEventUtils hardwareUtils) : FullScreenViewController<IIslandCelebrationView>(uiPerformanceManager, hardwareUtils)
{
    private readonly BackButtonGuard backButton = new(hardwareUtils, context);

    public void OnShow()
    {
        // Goes through CloseView, so that the back button hides the view just as its exit button
        // does.
        backButton.Listen(view.CloseView);
        SendShowEvent();
    }

    public void OnClosed()
    {
        Leave();
        SendCloseEvent();
    }

    /// <summary>
    /// Called from OnClosed and also from the view's OnDestroyed, so it can run twice for one view;
    /// a second call must do no harm.
    /// </summary>
    public void Leave() => backButton.Release();

    protected abstract void SendShowEvent();

    protected abstract void SendCloseEvent();

    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed()
    {
    }
}
