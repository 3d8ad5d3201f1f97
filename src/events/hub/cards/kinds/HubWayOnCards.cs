/// <summary>A card behind a level that is no event: it leads on over the map.</summary>
public interface IHubWayOnCardView : IHubCardBaseView
{
    void SetGoButtonVisibility(bool isVisible);

    event Action? GoButtonClicked;
}

public abstract class HubWayOnCardView : HubCardBaseView, IHubWayOnCardView
{
    public GameObject? GoButton;

    public event Action? GoButtonClicked;

    public void SetGoButtonVisibility(bool isVisible) => GoButton.OrNull()?.SetActive(isVisible);

    public void OnGoClicked() => GoButtonClicked?.Invoke();

    protected override void RegisterController() => RegisterWithViewManager();
}

/// <summary>To a place where the club's tributes lie.</summary>
public class HubFindTributeCardView : HubWayOnCardView;

public abstract class HubWayOnCardController(IEventHubFeatureConfig config, IGameStateMachine gameStateMachine) : MonobehaviorViewController<IHubWayOnCardView>
{
    protected GameStateMachine.State State => gameStateMachine.GetState();

    protected abstract void Shown();

    protected abstract void Clicked();

    protected override void ViewRegistered()
    {
        _view!.GoButtonClicked += Clicked;
        _view.CenteringChanged += OnCenteringChanged;
        _view.SetGoButtonVisibility(false);
    }

    protected override void ViewDestroyed()
    {
        _view!.GoButtonClicked -= Clicked;
        _view.CenteringChanged -= OnCenteringChanged;
    }

    private void OnCenteringChanged(bool isCentered)
    {
        _view!.SetGoButtonVisibility(isCentered && config.GetProgressScreenVersion() == 1);
        if (isCentered)
            Shown();
    }
}

public sealed class HubIslandCardController(IEventHubMessenger messenger, IEventHubAnalytics analytics, IGameStateMachine gameStateMachine,
    IEventHubFeatureConfig config) : HubWayOnCardController(config, gameStateMachine)
{
    protected override void Shown() => analytics.SendUiIslandCardShowAnalytic(State);

    protected override void Clicked()
    {
        analytics.SendUiIslandCardButtonClickedAnalytic(State);
        messenger.SendIslandClickedMessage();
    }
}

public sealed class HubFindTributeCardController(IEventHubMessenger messenger, IEventHubAnalytics analytics, IGameStateMachine gameStateMachine,
    IEventHubFeatureConfig config) : HubWayOnCardController(config, gameStateMachine)
{
    protected override void Shown() => analytics.SendUiFindTributeCardShowAnalytic(State);

    protected override void Clicked()
    {
        analytics.SendUiFindTributeCardButtonClickedAnalytic(State);
        messenger.SendFindTributeClickedMessage();
    }
}
