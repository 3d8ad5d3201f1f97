/*
 * Puts the chain's badge icon on newly created hub cards whose events take part in the running
 * chain. UpdateBadgeViewForInProgressChainedEvents takes the badge from the chain's config and the
 * running or completed events from the sync data, then lets IsOf match those events against each
 * card. A chain without a badge URL, or no chain at all, leaves the cards untouched.
 */
using static EventHubCardType;

public interface IChainedEventsBadgeController
{
    void UpdateBadgeViewForInProgressChainedEvents(List<CardCreationEntry> cardsCreated);
}

/// <summary>Marks the hub's cards of events that belong to the running chain.</summary>
public sealed class ChainedEventsBadgeController(IChainedEventsSyncService sync, IEventHubFeatureConfig hubConfig, IStarBonusStatsSyncData stars) : IChainedEventsBadgeController
{
    private const float badgeIconPosXForScavengerProgressCard = 365;
    private const float badgeIconPosYForScavengerProgressCard = -200;

    public static float GetBadgePosXForScavenger => badgeIconPosXForScavengerProgressCard;

    public static float GetBadgePosYForScavenger => badgeIconPosYForScavengerProgressCard;

    private static (float X, float Y) OnHunt => (GetBadgePosXForScavenger, GetBadgePosYForScavenger);

    public void UpdateBadgeViewForInProgressChainedEvents(List<CardCreationEntry> cardsCreated)
    {
        if (hubConfig.GetChainedEventConfigForId(sync.GetCurrentEventId ?? "")?.BadgeIconImageUrl is not { } badge)
            return;
        var parts = (sync.GetEventProgressData()?.eventsProgressMap ?? []).Where(static part => part.Value.eventState is EventState.IN_PROGRESS or EventState.COMPLETED).ToList();
        foreach (var entry in cardsCreated)
        {
            if (entry.CurrentCardView is not { } card || !parts.Exists(part => IsOf(entry, part.Key, part.Value)))
                continue;
            // Only the scavenger progress card is given a position, (365, -200); the others get
            // null.
            card.ShowChainedEventBadge(badge, entry.CardType == ScavengerHuntV2_Progress ? OnHunt : null);
            // An opt-in card shows the badge at once without a position, and again at the hunt's
            // position when it raises EventInProgressInited.
            if (entry.CardType == PickYourEvent_OptIn)
                card.EventInProgressInited += (_, _) => card.ShowChainedEventBadge(badge, OnHunt);
        }
    }

    private bool IsOf(CardCreationEntry card, string eventId, EventStateData part)
    {
        var optIn = card.OptInConfig?.Id;
        // The pair of card type and event type picks the test. Opt-in cards compare ids, and those
        // of PYR, Zuvday and Sequential events match only while the event runs, not once it is
        // completed. Progress cards look for their goal in the event's config. A pair that does
        // not belong together, such as a Bingo card with a PYR event, gives false.
        return (card.CardType, part.eventType) switch
        {
            (DozodUVez, ChainedEventType.Dozoduvez) or (Bingo, ChainedEventType.Bingo) => eventId == optIn,
            (PickYourEvent_OptIn, ChainedEventType.PYR or ChainedEventType.Zuvday) or (SequentialEvent_OptIn, ChainedEventType.Sequential) =>
                eventId == optIn && part.eventState == EventState.IN_PROGRESS,
            (SimpleQuest_Progress or ScavengerHuntV2_Progress, ChainedEventType.PYR or ChainedEventType.Zuvday) =>
                hubConfig.GetPYREventQuestsConfigForId(eventId).Exists(quest => quest.QuestId == card.GoalId),
            (SequentialEvent_Progress, ChainedEventType.Sequential) => hubConfig.GetSequentialEventConfigForId(eventId)?.DoesContainGoal(card.GoalId) == true,
            (StarBonus, ChainedEventType.Starbonus) => eventId == stars.BashEventSyncData.EventId,
            _ => false,
        };
    }
}
