// Events of which one at a time has a card, and which keep their own record of it.
public abstract partial class EventHubCardCreatorBase
{
    protected List<CardCreationEntry> GetDozodUVezEventOptinEntries() => Single(Config.GetDozodUVezEventOptInConfigs(), Config.IsDozodUVezEventEnabled(),
        _sources.Dozoduvez, EventHubCardType.DozodUVez, "GetDozodUVezEventOptinEntries() => An active whackawin event");

    protected List<CardCreationEntry> GetBingoEventOptinEntries() => Single(Config.GetBingoEventOptInConfigs(), Config.IsBingoEventEnabled(),
        _sources.Bingo, EventHubCardType.Bingo, "GetBingoEventOptinEntries() => An active bingo event");

    protected List<CardCreationEntry> GetBingoV2EventOptinEntries() => Single(Config.GetBingoV2EventOptInConfigs(), Config.IsBingoV2EventEnabled(),
        _sources.BingoV2, EventHubCardType.BingoV2, "GetBingoV2EventOptinEntries() => An active bingo v2 event");

    protected List<CardCreationEntry> GetPowerStreakOptinEntries() =>
        Single(Config.GetPowerStreakEventOptInConfigs(EventConfigFilter.OnlyNonIntroEvents), Config.IsPowerStreakEventEnabled(),
            _sources.PowerStreak, EventHubCardType.PowerStreak, "GetPowerStreakOptinEntries() => An active powerstreak event");

    /// <summary>
    /// The two extra conditions work at different points. Eligibility is asked only when looking
    /// for an event to join, so a running one keeps its card without it; IsReady is asked of
    /// whichever event was chosen.
    /// </summary>
    protected List<CardCreationEntry> GetChainedEventEntries() => Single(Config.GetChainedEventConfigs(), Config.IsChainedEventEnabled(),
        _sources.Chained, EventHubCardType.ChainedEvents, "GetChainedEventEntries() => An active chained event",
        static config => config.IsEventEligibleForCardCreation() && config.IsEligibleForNewPlayerFlow(), IsReady);

    /// <summary>
    /// Without validated data the card is held back, and no download is tried.
    /// </summary>
    private static bool IsReady(IChainedEventV2Config config)
    {
        if (!config.HasValidatedConfigData())
            return false;
        // Runs each time the cards are listed while the data is valid. The card does not depend on
        // the outcome, since the method returns true either way.
        ChainedEventsImageDownloadingService.TryDownloadImagesForActiveEvent(config);
        return true;
    }

    /// <summary>The running event, else the first that can be joined. One whose record is gone is forgotten.</summary>
    private static List<CardCreationEntry> Single<T>(List<T> configs, bool isEnabled, IHubEventSyncService sync, EventHubCardType type, string complaint,
        Func<T, bool>? canBegin = null, Func<T, bool>? isComplete = null) where T : class, IOptInConfig
    {
        // Leaves before the record is looked at, so switching an event off does not erase what the
        // player has reached.
        if (!isEnabled)
            return [];
        // A running event wins even if it is no longer eligible or another stands earlier in the
        // list: with A open to join and B running, B is chosen. Without a canBegin the last
        // condition holds, since null differs from false.
        var chosen = configs.Find(config => sync.HasCurrentActiveEventForConfig(config.Id))
            ?? configs.Find(config => config.IsElibigle(DipsEligibilityMode.Theoretical) && !sync.IsEventAlreadyTriggered(config.Id)
                && canBegin?.Invoke(config) != false);
        if (chosen != null)
        {
            var entry = CardCreationEntry.CreateEntryForOptInEvent(chosen, type);
            // Tells a running event from an offer. IsOptedIn stays false in both cases, because
            // the opt-in factory does not set it.
            entry.KeepsOwnScore = sync.HasCurrentActiveEventForConfig(chosen.Id);
            // A chosen event that is not ready gives no card, but it still returns here and so
            // does not reach the reset of the record below.
            return isComplete?.Invoke(chosen) == false ? [] : [entry];
        }
        // Where there is none at all, the configuration is only late, and prizes may wait in the record.
        if (configs.Count == 0 || !sync.HasCurrentActiveEvent())
            return [];
        // The id has to be read before the reset, so that the error can still name the lost event.
        // This point is reached only when there are configurations, none matches the record and
        // none can be joined.
        var lost = sync.GetCurrentEventId;
        sync.ResetEventData();
        HOKU.Error($"EventHubCardCreatorBase => {complaint} but no liveops config found ", HOKU.Topic.EVENT_HUB, lost);
        return [];
    }
}
