/*
 * Moves the running chain forward and decides when it is over. UpdateProgression first exchanges
 * an outgrown treasure event, then has the progression controller refresh the states, which
 * reports back through OnEventCompleteTransition. CheckForEventEndStateAndUpdateView has to run
 * after that, because FindEnd weighs the chests by counts taken from sync. Once the chain is
 * decided, it resets the sync data and leaves a card that can only be dismissed.
 */
using static ChainedEventsCardController.EventEndState;

public sealed partial class ChainedEventsCardController
{
    private void UpdateProgression(IChainedEventV2Config chain)
    {
        if (sync.GetInProgressEventToTypeAsTuple() is { } running && progression.ShouldSwapActiveZuvEventWithStarBonus(running, lorvaneApp.GetUnlockedLevel(MainTrack)))
            SwapActiveZuvEventWithStarBonus(chain, running);
        // Read after the swap, which may have replaced a key, so that the event list is built from
        // the current keys. The caller's validation has already ruled out null.
        var progress = sync.GetEventProgressData()!;
        var events = chain.GetChainedEventConfigDataFromActivatedEvents([.. progress.eventsProgressMap.Keys]);
        progression.SetProgressionViewBoardFromTotalEventCount(events, chain);
        progression.CheckAndUpdateProgressionStateForAllChainedEvents(events, progress, progress.eventsProgressMap, OnEventCompleteTransition);
    }

    /// <summary>Whoever has outgrown the treasures meanwhile gets the stars' day, or the day for free.</summary>
    private void SwapActiveZuvEventWithStarBonus(IChainedEventV2Config chain, (string Id, ChainedEventType Type) running)
    {
        var progress = sync.GetEventProgressData()!;
        var stars = HasStarRewards ? chain.GetAllChainedEventsConfigData()?.FirstOrDefault(static one => one.eventType == ChainedEventType.Starbonus) : null;
        if (stars != null && progression.SwapActiveZuvEventWithStarBonusBash(running, progress, progress.eventsProgressMap, stars))
            return;
        HOKU.Error(stars == null
            ? "ChainedEventsCardController => SwapActiveZuvEventWithStarBonus => Could not find valid star bonus event to swap with zuv event => "
            : " ChainedEventsCardController => SwapActiveZuvEventWithStarBonusBash => Failure to mark zuv event as complete on event not found in sync data ",
            HOKU.Topic.CHAINED_EVENT, chain.Id, running.Id);
        // Without this the outgrown event would stay the active one; marked as completed, it
        // counts towards the chests.
        progression.MarkActiveZuvEventAsCompletedOnEventSwapFailure(running, progress, progress.eventsProgressMap);
    }

    /// <summary>
    /// The index is a place in the event list and in the progress map alike, so both must keep the
    /// same order. An event that failed also arrives here with isNew false and gets the seed image.
    /// </summary>
    private void OnEventCompleteTransition(bool isNew, int index)
    {
        if (isNew)
            _view!.TransitionCollectionBadgeFromSeedToCollectedImage(Chain!, index);
        else
            _view!.SetBadgeImageForEvent(Chain!, index, sync.GetEventProgressData()!.eventsProgressMap.GetAt(index).Value.eventState == EventState.COMPLETED);
    }

    /// <summary>A chain ends when each chest is paid or out of reach.</summary>
    private void CheckForEventEndStateAndUpdateView(IChainedEventV2Config? chain)
    {
        if (chain == null || FindEnd(chain) is not { } end)
            return;
        // Read before ResetEventData, because Dismiss reports these numbers only later, when the
        // player clicks.
        var (completed, total, day) = (sync.GetCompletedEventsCount(), sync.GetTotalChainedEventsCount(), chain.GetCurrentDayNumForAnalytic());
        currEventEndState = end;
        if (end == FAILED)
            progression.TurnOffInProgressVisualStateOnEventFailure();
        sync.ResetEventData();
        _view!.ShowEventFailureView(allText, end);
        _view.OnDismissClickEvent += Dismiss;
        chainAnalytics.FireEventResetAnalytic(chain.Id);

        void Dismiss()
        {
            // Removes itself first, so one ended chain is dismissed and reported once.
            _view.OnDismissClickEvent -= Dismiss;
            _view.Dismiss();
            chainAnalytics.FireEventDismissClickAnalytic(chain.Id, completed, total, day);
        }
    }

    private EventEndState? FindEnd(IChainedEventV2Config chain)
    {
        var (chestCount, paid, lost) = (chain.EventCompleteRewardIndexes.Length, sync.GetRewardIndex, CountLostChests(sync, chain));
        // With 3 chests, 3 paid gives COMPLETE, 3 lost gives FAILED, and 1 paid with 2 lost gives
        // PARTIAL_COMPLETE. With 1 paid and 1 lost the sum is 2, so one chest is still open and
        // null keeps the chain going. A chain without chests counts as COMPLETE, since that test
        // comes first.
        return paid >= chestCount ? COMPLETE
            : lost == chestCount ? FAILED
            : lost + paid < chestCount ? null : PARTIAL_COMPLETE;
    }
}
