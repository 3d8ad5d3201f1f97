public interface INonGoalEventCardButtonController<ViewType> : IHubCardButtonControllerBase<ViewType> where ViewType : class, IHubOptInCardView;

public abstract class NonGoalEventCardButtonController<ViewType>(ILorvaneApp lorvaneApp, IGameStateMachine gameStateMachine,
    IEventHubProgressController progressScreen, IEventHubAnalytics eventHubAnalytics, IEventHubMessenger hubMessenger, IProgressionRide progressionRide,
    IEventHubFeatureConfig eventHubFeatureConfig, IEventHubMainController mainScreen, IZuvsTreasure zuvsTreasure, IEndOfWorldManager endOfWorldManager)
    : HubCardButtonControllerBase<ViewType>(lorvaneApp, gameStateMachine, progressScreen, eventHubAnalytics, hubMessenger, progressionRide,
        eventHubFeatureConfig, zuvsTreasure, mainScreen, endOfWorldManager), INonGoalEventCardButtonController<ViewType>
    where ViewType : class, IHubOptInCardView
{
    protected INonGoalEventCardController<ViewType>? nonGoalEventCardController;

    protected string AnalyticId => nonGoalEventCardController?.AnalyticId ?? "";

    public override void Init(ViewType cardView, IHubOptInCardController<ViewType> controller)
    {
        nonGoalEventCardController = controller as INonGoalEventCardController<ViewType>;
        base.Init(cardView, controller);
    }

    public override void Update() => UpdateSharedButtons();

    protected bool IsCentered() => cardController?.IsCentered() == true;

    protected override bool ShouldShowGoButton() => IsOnEventHubMain && inited && IsCentered();

    // Derived cards do more than report.
    protected override void OnGoButtonClicked() => eventHubAnalytics.SendNonGoalCardGoButtonClickedEvent(AnalyticId);

    protected override void OnDismissClicked() => eventHubAnalytics.SendNonGoalCardDismissButtonClickedEvent(AnalyticId);

    protected override void OnCollectClicked() => eventHubAnalytics.SendNonGoalCardCollectButtonClickedEvent(AnalyticId);
}
