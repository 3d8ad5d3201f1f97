/// <summary>The cards of the whole hub.</summary>
public sealed class EventHubCardCreator(EventHubCardSources sources) : EventHubCardCreatorBase(sources), IEventHubCardCreator
{
    /// <summary>
    /// Building the list has side effects: the single events may clear a lost record, and the
    /// chained event may start an image download.
    /// </summary>
    public List<CardCreationEntry> GetAllCardCreationEntries(bool getManualOptInEntries, bool getNonEventEntries,
        GameStateEventHubProgressScreenParams? progressScreenParams)
    {
        // Collected before the check below, because the card that leads on is shown even when
        // event cards are not yet allowed.
        var entries = GetWaysOn(progressScreenParams);
        if (!ShouldShowEventCards())
            return entries;
        // The order of these calls does not settle the order in the hub, which the sorter decides
        // later. Each call applies its own conditions and adds nothing when they fail, so none of
        // them needs a guard here.
        entries.AddRange(
        [
            .. GetPickYourEventEntries(EventConfigFilter.AllEvents), .. GetEventQuestEntries(EventConfigFilter.AllEvents),
            .. GetRankedEventOptInEntries(), .. GetRankedEventProgressEntries(),
            .. GetEndOfWorldLeaderboardEntries(), .. GetEndOfWorldLeaderboardTeaserEntries(),
            .. GetSeqentialEventOptInEntries(EventConfigFilter.AllEvents), .. GetSequentialEventProgressEntries(EventConfigFilter.AllEvents),
            .. GetMultiplierEventEntries(), .. GetLuckyZuvEntries(), .. GetStarBonusEntries(progressScreenParams),
            .. GetDozodUVezEventOptinEntries(), .. GetBingoEventOptinEntries(), .. GetBingoV2EventOptinEntries(), .. GetPowerStreakOptinEntries(),
            .. GetChainedEventEntries(),
        ]);
        // Only the card back selector depends on this flag. Lucky Zuv and the star bonus, although
        // made as non-event entries too, are added above regardless of it.
        if (getNonEventEntries)
            entries.AddRange(GetCardBackSelectorEntries());
        return entries;
    }

    /// <summary>Behind a level there is also a card that leads on.</summary>
    private List<CardCreationEntry> GetWaysOn(GameStateEventHubProgressScreenParams? exit) => exit switch
    {
        null => [],
        { findTribute: true } => [CardCreationEntry.CreateEntryForNonEvent(Config.GetTributeCardPriority(), "tribute", EventHubCardType.NonEvent_Tribute)],
        _ when _sources.IslandCardShowCheck.ShouldShow(exit) =>
            [CardCreationEntry.CreateEntryForNonEvent(Config.GetIslandCardPriority(), "island", EventHubCardType.NonEvent_Island)],
        _ => [],
    };
}
