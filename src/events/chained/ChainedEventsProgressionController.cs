/*
 * Works out the state of each event in a chain, saves it and shows it on the board.
 * CheckAndUpdateProgressionStateForAllChainedEvents goes through the events in order; FindState
 * asks the service that fits the type, and CheckAndSaveProgressDataInSync stores the answer and
 * reports what changed. ShowStates then draws the results. A treasure event the player has
 * outgrown has to be swapped or marked as completed before that pass. The progress map handed to
 * these methods must be the one inside progressData, because it is edited in place and saved
 * through progressData.
 */
using static ChainedEventType;
using static ChainedEventV2Config;
using static EventState;

public interface IChainedEventsProgressionController
{
    void RegisterView(IChainedEventsProgressionView view);

    void SetProgressionViewBoardFromTotalEventCount(List<ChainedEventConfigData> configData, IChainedEventV2Config currEventConfig);

    void TurnOffInProgressVisualStateOnEventFailure();

    /// <summary>
    /// True only for a running Zuvday event the player has not opted into, at or above the level
    /// limit. It is the same limit that decides at activation, so someone who starts a chain just
    /// below it and then levels up gets the swap.
    /// </summary>
    bool ShouldSwapActiveZuvEventWithStarBonus((string Id, ChainedEventType Type) inProgressEventToTypeTuple, int unlockedLevel);

    /// <summary>
    /// Returns false, with nothing changed or saved, when the running event is not in the map.
    /// </summary>
    bool SwapActiveZuvEventWithStarBonusBash((string Id, ChainedEventType Type) inProgressEventToTypeTuple, ChainedEventsProgressData progressData,
        OrderedDictionary<string, EventStateData> eventsProgressMap, ChainedEventConfigData starBonusEventCfg);

    void MarkActiveZuvEventAsCompletedOnEventSwapFailure((string Id, ChainedEventType Type) inProgressEventToTypeTuple, ChainedEventsProgressData progressData,
        OrderedDictionary<string, EventStateData> eventsProgressMap);

    /// <param name="onEventCompleteTransition">Hears of each event that is over, by its place, and whether it was just completed.</param>
    void CheckAndUpdateProgressionStateForAllChainedEvents(List<ChainedEventConfigData> configData, ChainedEventsProgressData progressData,
        OrderedDictionary<string, EventStateData> eventsProgressMap, Action<bool, int> onEventCompleteTransition);
}

/// <summary>Asks the events of a chain how far the player is, and shows it on the board.</summary>
public sealed class ChainedEventsProgressionController(
    IChainedEventsSyncService sync, IEventHubFeatureConfig hubConfig, ITextWrapper texts, IChainedSequentialEventProgressionService sequential,
    IChainedScavengerEventProgressionService scavenger, IChainedEventsProgressionSyncBase whackAWin, IChainedEventsProgressionSyncBase bingo,
    IChainedStarBonusEventProgressionService starBonus, IChainedZuvEventProgressionService zuv, IChainedEventAnalytics analytics) : IChainedEventsProgressionController
{
    private const string FUTURE_EVENT_KEY = "chained_future_title";

    /// <summary>
    /// While no view is registered, states are still worked out and saved; only the drawing is
    /// skipped.
    /// </summary>
    private IChainedEventsProgressionView? _view;

    /// <summary>
    /// Unlike the card controller's property, this does not ask whether the event is active;
    /// without an id it looks up an empty one.
    /// </summary>
    private IChainedEventV2Config? Chain => hubConfig.GetChainedEventConfigForId(sync.GetCurrentEventId ?? "");

    public void RegisterView(IChainedEventsProgressionView view) => _view = view;

    public void SetProgressionViewBoardFromTotalEventCount(List<ChainedEventConfigData> configData, IChainedEventV2Config currEventConfig) =>
        _view?.SetProgressionViewBoardFromTotalEventCount(configData, currEventConfig.MainTitleKey, texts);

    public void TurnOffInProgressVisualStateOnEventFailure() => _view?.TurnOffInProgressVisualStateOnEventFailure();

    /// <summary>Experienced players no longer find treasures on their way.</summary>
    public bool ShouldSwapActiveZuvEventWithStarBonus((string Id, ChainedEventType Type) inProgressEventToTypeTuple, int unlockedLevel) =>
        unlockedLevel >= MAX_LEVEL_FOR_CATCHZUV_EVENT_VALIDITY && inProgressEventToTypeTuple is (var id, Zuvday)
        && !zuv.IsChainedZuvEventOptedIn(id, hubConfig.GetPickYourEventConfigForId(id));

    public bool SwapActiveZuvEventWithStarBonusBash((string Id, ChainedEventType Type) inProgressEventToTypeTuple, ChainedEventsProgressData progressData,
        OrderedDictionary<string, EventStateData> eventsProgressMap, ChainedEventConfigData starBonusEventCfg)
    {
        var place = eventsProgressMap.IndexOf(inProgressEventToTypeTuple.Id);
        if (place < 0)
            return false;
        // The new entry takes the old one's place, because badges and board go by position. Insert
        // would throw on a key that is already there, so the chain must not yet hold the star
        // event.
        eventsProgressMap.RemoveAt(place);
        // Begins as NOT_STARTED; the progress pass that follows asks the star service for its real
        // state.
        eventsProgressMap.Insert(place, starBonusEventCfg.eventId, new EventStateData(NOT_STARTED, Starbonus));
        sync.SaveEventProgressData(progressData);
        return true;
    }

    public void MarkActiveZuvEventAsCompletedOnEventSwapFailure((string Id, ChainedEventType Type) inProgressEventToTypeTuple, ChainedEventsProgressData progressData,
        OrderedDictionary<string, EventStateData> eventsProgressMap)
    {
        var (id, type) = inProgressEventToTypeTuple;
        // Anything but a Zuvday event that is in the map is left unchanged and logged, with the
        // message telling the two causes apart.
        if (type == Zuvday && eventsProgressMap.TryGetValue(id, out var entry))
        {
            entry.eventState = COMPLETED;
            sync.SaveEventProgressData(progressData);
            return;
        }
        HOKU.Error(" ChainedEventsProgressionController => MarkActiveZuvEventAsCompletedOnSwapFailure => Failure to mark zuv event as complete on "
            + (type == Zuvday ? "event not found in sync data " : "wrong active event type "), HOKU.Topic.CHAINED_EVENT, id, (type == Zuvday).ToString());
    }

    public void CheckAndUpdateProgressionStateForAllChainedEvents(List<ChainedEventConfigData> configData, ChainedEventsProgressData progressData,
        OrderedDictionary<string, EventStateData> eventsProgressMap, Action<bool, int> onEventCompleteTransition)
    {
        for (var i = 0; i < configData.Count; i++)
        {
            // Throws if an id is missing from the map, so configData has to be built from the
            // map's keys.
            var entry = eventsProgressMap[configData[i].eventId];
            // These two types have no service to ask: their state stays as it was and no callback
            // is made, though ShowStates still draws them.
            if (configData[i].eventType is BingoV2 or None)
                continue;
            // COMPLETED and FAILED are final: the services are not asked again, and the callback
            // only restores the badge.
            if (entry.IsOver)
                onEventCompleteTransition(false, i);
            else if (FindState(configData[i], entry.eventState) is { } state)
                CheckAndSaveProgressDataInSync(configData[i].eventId, entry, state, progressData, i, onEventCompleteTransition);
        }
        // Runs after the loop, since whether an event is drawn as a continuation depends on the
        // new state of the one before it.
        ShowStates(configData, eventsProgressMap);
    }

    /// <summary>
    /// Null means that no config was found; the caller then keeps the saved state.
    /// </summary>
    private EventState? FindState(ChainedEventConfigData one, EventState before)
    {
        var id = one.eventId;
        switch (one.eventType)
        {
            case Sequential:
                // A sequential event may follow another, whose config the service then gets as
                // well; without a prerequisite it gets null.
                return Ask(sequential, id, hubConfig.GetSequentialEventConfigForId(id),
                    one.prereqEventId != "" ? hubConfig.GetSequentialEventConfigForId(one.prereqEventId) : null);
            case PYR:
                var quests = hubConfig.GetPYREventQuestsConfigForId(id);
                // The one scavenger service serves all PYR events, so it must be given this
                // event's quests before it is asked.
                scavenger.CheckAndSetCurrentGoalId(quests);
                scavenger.SetCurrentGoalQuests(quests);
                return Ask(scavenger, id, hubConfig.GetPickYourEventConfigForId(id));
            case Bingo:
                return Ask(bingo, id, hubConfig.GetBingoEventOptInConfigFor(id));
            case Dozoduvez:
                return Ask(whackAWin, id, hubConfig.GetDozodUVezEventOptInConfig(id));
            case Zuvday:
                return Ask(zuv, id, hubConfig.GetPickYourEventConfigForId(id));
            // Only Starbonus arrives here of the types the caller lets through. Its service works
            // with the chain and the state saved so far instead of an opt-in config, and here
            // failure is tested before progress.
            default:
                var chain = Chain!;
                return starBonus.IsEventCompleted(id, before, chain) ? COMPLETED
                    : starBonus.IsEventFailed(id, before, chain) ? FAILED
                    : starBonus.IsEventInProgress(id, chain) ? IN_PROGRESS : NOT_STARTED;
        }
    }

    private static EventState? Ask(IChainedEventsProgressionService service, string id, IOptInConfig? config, IOptInConfig? before = null)
    {
        if (config == null)
        {
            HOKU.Error(" ChainedEventsProgressionController => CheckAndSaveEventProgressionStateInSyncAsJson => NO optin config found for eventId and type ",
                HOKU.Topic.CHAINED_EVENT, id, service.GetType().Name);
            return null;
        }
        // Asked first in any case, though completion outranks the answer. An event that reports
        // both running and failed counts as running, and one that reports nothing is NOT_STARTED.
        var isRunning = service.IsEventInProgress(config, before);
        return service.IsEventCompleted(config, before) ? COMPLETED
            : isRunning ? IN_PROGRESS
            : service.IsEventFailed(config, before) ? FAILED : NOT_STARTED;
    }

    private void CheckAndSaveProgressDataInSync(string id, EventStateData entry, EventState state, ChainedEventsProgressData progressData, int index,
        Action<bool, int> onEventCompleteTransition)
    {
        // Remembered before it is overwritten, because the switch below reacts to the change and
        // not to the new state alone.
        var before = entry.eventState;
        entry.eventState = state;
        // Saved even when the state is unchanged, and before the switch, whose analytics read
        // their counts from sync.
        sync.SaveEventProgressData(progressData);
        var (chain, total) = (Chain!, sync.GetTotalChainedEventsCount());
        // Only the step from IN_PROGRESS to COMPLETED blooms and is reported as a completion; one
        // from NOT_STARTED straight to COMPLETED just sets the badge. A fresh failure sends its
        // analytic without the callback, which follows on the next pass. An unchanged state
        // matches no case.
        switch (before, state)
        {
            case (IN_PROGRESS, COMPLETED):
                onEventCompleteTransition(true, index);
                analytics.FireEventCompletedAnalytic(chain.Id, id, sync.GetCompletedEventsCount(), total, chain.GetCurrentDayNumForAnalytic());
                break;
            case (_, COMPLETED):
                onEventCompleteTransition(false, index);
                break;
            case (_, FAILED):
                analytics.FireEventFailedAnalytic(chain.Id, id, sync.GetFailedEventsCount(), total, chain.GetCurrentDayNumForAnalytic());
                break;
            case (NOT_STARTED, IN_PROGRESS):
                analytics.FireEventInProgressAnalytic(chain.Id, id, sync.GetInProgressEventsCount(), total, chain.GetCurrentDayNumForAnalytic());
                break;
        }
    }

    /// <summary>What comes later keeps its secret, unless it is the second half of what runs.</summary>
    private void ShowStates(List<ChainedEventConfigData> configData, OrderedDictionary<string, EventStateData> states)
    {
        // Stops at the shorter of events and board slots, and at 0 without a view.
        for (var i = 0; i < Math.Min(configData.Count, _view?.EventsVisualData.Length ?? 0); i++)
        {
            // True only if the event directly before is this one's prerequisite and is running or
            // completed. A prerequisite two places back does not count.
            var goesOn = i > 0 && configData[i].prereqEventId != "" && configData[i].prereqEventId == configData[i - 1].eventId
                && states[configData[i - 1].eventId].eventState is IN_PROGRESS or COMPLETED;
            // Both titles are passed, the event's own and the placeholder with its place counted
            // from 1, so the third event gets " 3".
            _view!.UpdateVisualStateForEventObject(states[configData[i].eventId].eventState, texts.TranslateIfContains(configData[i].title, []),
                texts.TranslateIfContains(FUTURE_EVENT_KEY, [$" {i + 1}"]), _view.EventsVisualData[i], goesOn);
        }
    }
}
