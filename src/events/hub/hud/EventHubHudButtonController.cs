using State = GameStateMachine.State;

public interface IEventHubHudButtonController
{
    void RegisterView(IEventHubHudButtonView view);

    void ToggleButtonInteractable(bool isInteractable);

    void ToggleButtonVisibility(bool isVisible);

    /// <summary>Opens the hub, as the player would.</summary>
    void Click();
}

public sealed class EventHubHudButtonController(IEventHubFeatureConfig config, IHUDButtonEventManager hudEventManager, IEventHubAnalytics analytics,
    EventHubHudButtonNotificationController badgeNotificationController, IEventHubCardCreator eventHubCardCreator, IEventHubCardSorter eventHubCardSorter,
    IBarrierService barrierService, IGameStateMachine gameStateMachine, IAnimalSanctuaryMainController animalSanctuaryMain)
    : HudButtonController<IEventHubHudButtonView>(hudEventManager), IEventHubHudButtonController
{
    protected override HUDButtonEvent HudButtonShowEvent => HUDButtonEvent.EventHubAllowedToShow;

    protected override HUDButtonEvent HudButtonHideEvent => HUDButtonEvent.EventHubMustHide;

    protected override string HudButtonKey => "EventHub";

    public void ToggleButtonInteractable(bool isInteractable) => _view?.SetClickable(isInteractable);

    public void ToggleButtonVisibility(bool isVisible) => _view?.ToggleButtonVisibility(isVisible);

    public void Click()
    {
        badgeNotificationController.NoteVisit();
        switch (gameStateMachine.GetState())
        {
            case State.Island or State.EndOfWorldMain:
                analytics.SendHudClickedEvent("main_ui");
                break;
            case State.AnimalSanctuary:
                analytics.SendHudClickedEvent("as_main_ui");
                // It stays beneath the hub, and the way back leads there.
                animalSanctuaryMain.UpdateSanctuaryElementsForEventCenter();
                break;
        }
        _view.LoadAndShowHub();
    }

    protected override void ViewRegistered()
    {
        _view.ViewClicked += Click;
        badgeNotificationController.Init(_view);
        Follow(ListEvents, ButtonAboutToShow);
    }

    protected override void ViewDestroyed() => _view.ViewClicked -= Click;

    protected override bool ShouldBeActive() =>
        barrierService.AfterBarrier && (config.IsEnabled() || config.IsEnabledToShowEventHudForNewOnboarding());

    protected override void ButtonAboutToShow()
    {
        if (!config.IsEnabled())
            return;
        badgeNotificationController.UpdateNotificationCounts();
        _view.SetEventInfoViews(eventHubCardSorter.Sort(GetEvents()));
    }

    private List<CardCreationEntry> GetEvents() => eventHubCardCreator.GetAllCardCreationEntries(true, false, null);

    private string ListEvents() => _view.IsShowing() ? string.Join(' ', GetEvents().Select(static entry => entry.GoalId)) : "";
}

/// <summary>Counts what waits in the hub whenever its button comes.</summary>
public sealed class EventHubHudButtonNotificationController(IBadgeNotificationTracker badgeTracker, IQuestDisplaySnapshotManager questDisplaySnapshotManager,
    IEventHubFeatureConfig hubConfig, IGoalSyncNamespace goalNamespace)
{
    private const string EVENT_TO_BE_COLLECTED_NOTIFICATION_KEY = "event_to_be_collected";
    private const string EVENT_TO_BE_OPTED_INTO_NOTIFICATION_KEY = "event_to_be_opted_into";
    private const string QUEST_BADGES = "quest_badges_event_center";

    public void Init(IEventHubHudButtonView view)
    {
        var badge = view.GetNotificationBadgeController();
        foreach (var key in new[] { EVENT_TO_BE_COLLECTED_NOTIFICATION_KEY, EVENT_TO_BE_OPTED_INTO_NOTIFICATION_KEY, QUEST_BADGES })
            badge.TrackNotificationType(key);
    }

    public void NoteVisit() => badgeTracker.ClearNotification(EVENT_TO_BE_OPTED_INTO_NOTIFICATION_KEY, -1);

    public void UpdateNotificationCounts()
    {
        // To who has never been there each event is new.
        var isKnown = badgeTracker.GetMsFromEpochKeyWasLastCleared(EVENT_TO_BE_OPTED_INTO_NOTIFICATION_KEY) > 0;
        badgeTracker.SetNotificationCount(EVENT_TO_BE_OPTED_INTO_NOTIFICATION_KEY,
            isKnown ? hubConfig.GetAllOptInConfigs().Count(static config => config.IsElibigle(DipsEligibilityMode.Theoretical)) : 0);
        // What opens a race is worth nothing behind its end.
        var races = PlayerData.GetPlayerData().rankedEventLocalPlayerData;
        badgeTracker.SetNotificationCount(EVENT_TO_BE_COLLECTED_NOTIFICATION_KEY, questDisplaySnapshotManager.GetAllSpecialEventSnapshots(false)
            .Count(quest => quest.CanBeCollected() && !(quest.isExpired && races.IsGoalIdQualifier(quest.goalId))));
        // The hub's board leaves the quests of events to their boats.
        var isQuestDone = goalNamespace.GetInUseSlotIds().Where(static slot => slot != GoalSlotKeys.SPECIAL_EVENT)
            .Select(slot => questDisplaySnapshotManager.GetSnapshot(slot, false))
            .Any(static quest => quest is { isComplete: true } or { isExpired: true });
        badgeTracker.SetNotificationCount(QUEST_BADGES, isQuestDone ? 1 : 0);
    }
}
