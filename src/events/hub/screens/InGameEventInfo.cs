using System.Collections;

public interface IInGameEventInfoView : IEventHubBaseView, IFullScreenView;

/// <summary>Shows the card of an event during a game, in a bubble.</summary>
public interface IInGameEventInfoController : IEventHubBaseController
{
    void RegisterView(IInGameEventInfoView view);

    void CreateEventCardForInfoBubble(string goalId, bool isForBingo);
}

public class InGameEventInfoView : EventHubBaseView, IInGameEventInfoView
{
    protected override GameStateMachine.State GameState => GameStateMachine.State.None;

    /// <summary>Who opens the bubble hands it over.</summary>
    protected override void RegisterController()
    {
    }
}

public sealed class InGameEventInfoController(IUiFullScreenManager fullScreenManager, IHardwareEventUtils hardwareEventUtils,
    IQuestDisplaySnapshotManager questDisplaySnapshotManager, IEventHubFeatureConfig eventConfig, IEventHubTicker ticker, IUpdateMgrService updateMgrService,
    IEventHubMessenger messenger, IProgressionRide progressionRide, IEventHubAnalytics analytics, IGameStateMachine gameStateMachine,
    IEventHubCardCreator eventHubCardCreator, IEventHubCardSorter cardSorter, ILorvaneOnboardingConfig newOnboardingConfig)
    : EventHubBaseController<IInGameEventInfoView>(fullScreenManager, hardwareEventUtils, questDisplaySnapshotManager, eventConfig, ticker, messenger,
        progressionRide, analytics, gameStateMachine, updateMgrService, cardSorter, newOnboardingConfig), IInGameEventInfoController
{
    private string cardGoalId = "";
    private bool isBingoCard;

    public override void RegisterView(IInGameEventInfoView view) => _view = view;

    public void CreateEventCardForInfoBubble(string goalId, bool isForBingo)
    {
        (cardGoalId, isBingoCard) = (goalId, isForBingo);
        ResetCardsToCreate();
        _cardsToCreate = eventHubCardCreator.GetAllCardCreationEntries(false, false, null);
        _updateMgrService.StartSequence(SortAndCreateCards());
    }

    protected override IEnumerator CreateAndInitDisplays()
    {
        yield break;
    }

    protected override IEnumerator CreateAndInitEventHubCardView(CardCreationEntry entry)
    {
        if (cardGoalId != "" && entry.GoalId == cardGoalId || isBingoCard && entry.CardType is EventHubCardType.Bingo or EventHubCardType.BingoV2)
            yield return base.CreateAndInitEventHubCardView(entry);
    }

    protected override void NoEventCardsToDisplay()
    {
    }
}
