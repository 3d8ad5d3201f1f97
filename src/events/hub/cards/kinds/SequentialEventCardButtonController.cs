public sealed class SequentialEventCardButtonController(ILorvaneApp lorvaneApp, QuestRewardGiver rewards, IGameStateMachine gameStateMachine,
    IEventHubProgressController progressScreen, IEventHubAnalytics eventHubAnalytics, IEventHubMessenger hubMessenger, IProgressionRide progressionRide,
    IEventHubFeatureConfig eventHubFeatureConfig, IZuvsTreasure zuvsTreasure, IEventHubMainController mainScreen, IEndOfWorldManager endOfWorldManager)
    : HubCardButtonControllerBase<ISequentialEventCardView>(lorvaneApp, gameStateMachine, progressScreen, eventHubAnalytics, hubMessenger, progressionRide,
        eventHubFeatureConfig, zuvsTreasure, mainScreen, endOfWorldManager)
{
    private bool isFinal;

    private bool IsOpen => snapshot is { isComplete: false } && !IsQuestExpired();

    public void ShowQuest(IQuestDisplaySnapshot quest, ISequentialEventCardView cardView, ISequentialEventCardController controller, bool isFinalStep)
    {
        isFinal = isFinalStep;
        Init(quest, cardView, controller);
        Update();
    }

    public override void Update() => UpdateSharedButtons();

    protected override bool ShouldShowGoButton() => IsOpen && IsOnEventHubMain;

    protected override bool ShouldShowContinueButton() => IsOpen && IsOnProgressScreen;

    protected override bool ShouldShowCollectButton() => snapshot?.isComplete == true;

    protected override bool ShouldShowDismissButton() => snapshot is { isComplete: false } && IsQuestExpired();

    protected override void OnCollectClicked()
    {
        if (snapshot is not { isComplete: true } quest || quest.GetTimedGoalData()?.IsRewarded == true)
            return;
        var card = (ISequentialEventCardController)cardController!;
        var isLast = isFinal || IsQuestExpired();
        if (!rewards.TryGive(quest, isLast ? view.Dismiss : static () => { }, isLast ? null : card.TransitionToNextGoal))
            return;
        if (isLast)
        {
            if (progressionRide.IsCurrentRide(quest.goalId))
                progressionRide.ClearRide();
        }
        else if (card.ActivateNextGoal() is { } next && progressionRide.IsOnRide())
        {
            progressionRide.StartRide(next);
        }
    }
}
