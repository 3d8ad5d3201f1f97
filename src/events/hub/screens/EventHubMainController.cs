using System.Collections;

public interface IEventHubMainController : IEventHubBaseController
{
    void RegisterView(IEventHubMainView view);

    void ToggleInputBlockerOnMainView(bool flag);

    /// <summary>The next time it opens, this event's card stands in the middle.</summary>
    void BeginWith(string eventId);
}

public sealed class EventHubMainController(IUiFullScreenManager fullScreenManager, IHardwareEventUtils hardwareEventUtils,
    IQuestDisplaySnapshotManager questDisplaySnapshotManager, IEventHubFeatureConfig eventConfig, IEventHubTicker ticker, IEventHubMessenger messenger,
    IProgressionRide progressionRide, IEventHubAnalytics analytics, IGameStateMachine gameStateMachine, IUpdateMgrService updateMgrService,
    IEventHubCardCreator eventHubCardCreator, IEventHubCardSorter cardSorter, IFlagInventory flagInventory, ILorvaneOnboardingConfig newOnboardingConfig,
    IVexoHudButtonView vexoHudButton, IAnimalSanctuaryUtils animalSanctuaryUtils)
    : EventHubBaseController<IEventHubMainView>(fullScreenManager, hardwareEventUtils, questDisplaySnapshotManager, eventConfig, ticker, messenger,
        progressionRide, analytics, gameStateMachine, updateMgrService, cardSorter, newOnboardingConfig), IEventHubMainController
{
    /// <summary>What events are has been explained.</summary>
    private const string FTUE_KEY = "event_center_ftue";
    private const string QUEST_FTUE_KEY = "event_center_quest_ftue";

    private bool teachesQuests;
    private string? eventToShow;

    /// <summary>The quests of an event begin with its id.</summary>
    protected override int IndexToShow => eventToShow is { } id
        && _cardsToCreate.FindIndex(card => card.GoalId.StartsWith(id, StringComparison.Ordinal)) is >= 0 and var index ? index : base.IndexToShow;

    public void BeginWith(string eventId) => eventToShow = eventId;

    public void ToggleInputBlockerOnMainView(bool flag) => _view?.ToggleInputBlocker(flag);

    /// <summary>Who goes on behind the last island, or to the clubs, leaves the animals from which he came.</summary>
    public override void ExitScreen(string source)
    {
        if (source is HubExits.ToEndOfWorld or HubExits.ToClub && _view != null && _uiPerformanceManager.IsScreenHidden(AnimalSanctuaryMainView.SCREEN_KEY))
        {
            _uiPerformanceManager.RemoveFromCurrentlyHiddenList(AnimalSanctuaryMainView.SCREEN_KEY, _view.ScreenKey);
            Services.Of<IAnimalSanctuaryMainController>().EnsureViewDestroyedBeforeLevelGameplayOrZuvsTreasure();
        }
        base.ExitScreen(source);
    }

    protected override void OnExitClicked()
    {
        if (animalSanctuaryUtils.IsQuestFtueSequenceUnfinished())
            return;
        base.OnExitClicked();
        _messenger.SendAboutToChangeHubVisibilityMessage(false);
    }

    protected override void OnShowStarted()
    {
        _messenger.AboutToChangeHubVisibility += OnHubVisibilityAboutToChange;
        _view!.ShowMoreInfoClicked += ShowMoreInfoClicked;
        _analytics.SendUiShowEvent(GameStateMachine.State.EventHubMain);
        _view.SetParticleFxVisible(true);
        _view.ToggleInputBlocker(false);
        teachesQuests = _eventConfig.ShouldShowQuestTutorialOnMainUI(_questDisplaySnapshotManager.GetSnapshot(GoalSlotKeys.DEFAULT, false));
        _view.ShowQuestTutorialBlocker(teachesQuests);
        _view.SetCloseButtonActive(!teachesQuests);
        InitAndShowQuestPanel();
        _view.SetMoreInfoButtonVisible(_eventConfig.IsEnabled());
        if (teachesQuests)
        {
            _hardwareUtils.PauseBackButton();
            _analytics.SendQuestTutorialEvent();
        }
        var isEmptyOnPurpose = _newOnboardingConfig.ShouldHideNoEventCardForEventCenterMainUI();
        _view.ToggleBaileyCharObj(!isEmptyOnPurpose);
        _view.ToggleEventCardUnlockedUI(isEmptyOnPurpose);
        base.OnShowStarted();
        _messenger.SendRefreshInventoryEvent();
        _view.FollowWhileShown(HasNewcomers, () =>
        {
            if (HasNewcomers())
                ShowCards();
        });
    }

    protected override void OnShowFinished()
    {
        base.OnShowFinished();
        // He has come from the sanctuary for the quests, and can leave when he knows them: one thing at a time.
        if (animalSanctuaryUtils.IsQuestFtueSequenceUnfinished())
        {
            AnimalSanctuaryEventCenterQuestFtueHandler.Teach();
            return;
        }
        if (flagInventory.GetBool(FTUE_KEY, false) || !_eventConfig.IsEnabled())
            return;
        _view!.ShowMoreInfo();
        flagInventory.SetBool(FTUE_KEY, true, true);
    }

    protected override void OnHideStarted()
    {
        Unsubscribe();
        eventToShow = null;
        _analytics.SendUiClosedEvent(GameStateMachine.State.EventHubMain);
        EndQuestLesson();
        if (!vexoHudButton.IsShowing)
            vexoHudButton.ToggleHudVisibility(true);
        base.OnHideStarted();
    }

    protected override void OnHideFinished()
    {
        base.OnHideFinished();
        _view?.QuestPanel.OrNull()?.ClearContent();
    }

    protected override void ViewDestroyed()
    {
        Unsubscribe();
        EndQuestLesson();
        base.ViewDestroyed();
    }

    protected override IEnumerator CreateAndInitDisplays()
    {
        ResetCardsToCreate();
        _cardsToCreate = eventHubCardCreator.GetAllCardCreationEntries(true, true, null);
        yield return SortAndCreateCards();
    }

    protected override void NoEventCardsToDisplay()
    {
        if (!_newOnboardingConfig.ShouldHideNoEventCardForEventCenterMainUI())
            _view?.CreateEmptyHubCard();
    }

    /// <summary>Events that have begun since the cards were made. What the player has joined meanwhile has its card.</summary>
    private bool HasNewcomers() => !IsShowingCards && eventHubCardCreator.GetAllCardCreationEntries(true, true, null)
        .Exists(entry => !entry.IsOptedIn && !_cardsToCreate.Exists(card => card.GoalId == entry.GoalId));

    private void Unsubscribe()
    {
        _messenger.AboutToChangeHubVisibility -= OnHubVisibilityAboutToChange;
        _view?.ShowMoreInfoClicked -= ShowMoreInfoClicked;
    }

    /// <summary>What the show has held back is let go, whatever became of the quest meanwhile.</summary>
    private void EndQuestLesson()
    {
        if (!teachesQuests)
            return;
        teachesQuests = false;
        _hardwareUtils.ResumeBackButton();
        flagInventory.SetBool(QUEST_FTUE_KEY, true, true);
    }

    private void InitAndShowQuestPanel()
    {
        if (!_view!.QuestPanel.Exists() || _view.QuestPanel.HasContent())
            return;
        // Who comes from his animals wants to see what to do for them.
        if (_gameStateMachine.GetStateOrigin() == GameStateMachine.State.AnimalSanctuary
            && GoalSyncNamespace.Inst.GetSlotData(GoalSlotKeys.DIPS) is { CurrentGoal.animalSanctuary.Data: false } bonus)
            bonus.Abandon(null);
        _view.QuestPanel.Init(null);
        _view.QuestPanel.Show(null);
    }

    private void ShowMoreInfoClicked() => _view?.ShowMoreInfo();

    private void OnHubVisibilityAboutToChange(bool willBeVisible)
    {
        if (willBeVisible)
        {
            _view?.MoveCharacterIn();
            return;
        }
        _view?.MoveCharacterOut();
        _view?.SetParticleFxVisible(false);
    }
}
