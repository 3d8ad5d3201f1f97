/// <summary>A chain of events of other kinds, one after the other, with chests between them.</summary>
public interface IChainedEventV2Config : IOptInConfig
{
    ChainedEventV2Config.ChainedEventConfigData[]? GetAllChainedEventsConfigData();

    List<ChainedEventV2Config.ChainedEventConfigData> GetChainedEventConfigDataFromActivatedEvents(List<string> activatedEventIds);

    bool DoesContainEventIdInConfig(string eventId);

    /// <summary>
    /// True once the star event's day is over or the whole chain has ended. With five event types
    /// and the star event second, 3 days and 2 hours left count as 4, and 5 - 4 = 1 is below 2, so
    /// false; with 3 days left, 2 reaches 2 and it is true. Without a star event it turns true only
    /// at the end.
    /// </summary>
    bool HasPassedEventTimeForStarBonus();

    /// <summary>
    /// False without reward indexes, true if the first is negative. Otherwise the days left,
    /// rounded up, must reach that index: for index 3, 2 days and 5 hours are enough. One day less
    /// also passes if a sequential event with a prerequisite starts on that day.
    /// </summary>
    bool IsEventEligibleForCardCreation();

    /// <summary>
    /// False only for players on the new onboarding path whose unlocked level is still below the
    /// configured limit.
    /// </summary>
    bool IsEligibleForNewPlayerFlow();

    /// <summary>
    /// Subtracts the whole days left from the length of the chain. Six events count as five days,
    /// so with 3 days and 4 hours left the text is " DAY 2", leading space included.
    /// </summary>
    string GetCurrentDayNumForAnalytic();

    (bool Found, string ChainId)? GetChainedEventIdIfFoundQuestAsTuple(string goalId);

    bool HasValidatedConfigData();

    string[] GetChestRewardIds();

    string BackgroundImageUrl { get; }

    string BackgroundSlot5ImageUrl { get; }

    string BackgroundSlot7ImageUrl { get; }

    string BadgeIconImageUrl { get; }

    string[] CollectionBadgeImageUrls { get; }

    string CollectionBadgeSeedImageUrl { get; }

    int[] EventCompleteRewardIndexes { get; }

    string[] EventCompleteRewardIds { get; }

    string MainTitleKey { get; }
}

/// <summary>
/// Unity serializes an enum by its number, so renumbering a member would change the kind of events
/// already stored.
/// </summary>
public enum ChainedEventType
{
    Sequential = 0,
    PYR = 1,
    Bingo = 2,
    Dozoduvez = 3,
    Zuvday = 4,
    Starbonus = 5,
    BingoV2 = 6,
    None = 7,
}

public partial class ChainedEventV2Config : OptInConfig, IChainedEventV2Config
{
    public const int MAX_EVENTS_TYPE_ONE = 5;
    public const int MAX_EVENTS_TYPE_TWO = 7;
    public const int MAX_LEVEL_FOR_CATCHZUV_EVENT_VALIDITY = 180;
    public const string ANALYTICS_ACTION = "Chained_Events";

    public ChainedEventConfigData[]? eventsData;

    /// <summary>After so many finished events comes the reward at the same place.</summary>
    public int[] eventCompleteRewardIndexes = [];
    public string[] eventCompleteRewardIds = [];
    public string backgroundImageUrl = "";
    public string backgroundSlot5ImageUrl = "";
    public string backgroundSlot7ImageUrl = "";
    public string badgeIconImageUrl = "";
    public string[] collectionBadgeImageUrls = [];
    public string collectionBadgeSeedImageUrl = "";
    public string mainTitleKey = "";

    public string BackgroundImageUrl => backgroundImageUrl;

    public string BackgroundSlot5ImageUrl => backgroundSlot5ImageUrl;

    public string BackgroundSlot7ImageUrl => backgroundSlot7ImageUrl;

    public string BadgeIconImageUrl => badgeIconImageUrl;

    public string[] CollectionBadgeImageUrls => collectionBadgeImageUrls;

    public string CollectionBadgeSeedImageUrl => collectionBadgeSeedImageUrl;

    public int[] EventCompleteRewardIndexes => eventCompleteRewardIndexes;

    public string[] EventCompleteRewardIds => eventCompleteRewardIds;

    public string MainTitleKey => mainTitleKey;

    /// <summary>
    /// Lets the other members loop and count without a null check when no data is set.
    /// </summary>
    private ChainedEventConfigData[] Events => eventsData ?? [];

    /// <summary>
    /// The array is new but its elements are shared with the config. Null means that no data was
    /// set.
    /// </summary>
    public ChainedEventConfigData[]? GetAllChainedEventsConfigData() => eventsData?.ToArray();

    /// <summary>
    /// The result follows the order of the chain, not that of the given ids, and ids unknown to
    /// this chain are dropped.
    /// </summary>
    public List<ChainedEventConfigData> GetChainedEventConfigDataFromActivatedEvents(List<string> activatedEventIds) =>
        [.. Events.Where(one => activatedEventIds.Contains(one.eventId))];

    public bool DoesContainEventIdInConfig(string eventId) => Events.Any(one => one.eventId == eventId);

    public string[] GetChestRewardIds() => Array.ConvertAll(eventCompleteRewardIds, static reward => $"rw_{reward}");

    /// <summary>
    /// Null means that no event of this chain owns the goal, so Found is true in every result that
    /// is not null. ChainId is the id of this chain, not that of the matching event.
    /// </summary>
    public (bool Found, string ChainId)? GetChainedEventIdIfFoundQuestAsTuple(string goalId)
    {
        var hub = Locator.Inst.GetRequiredService<IEventHubFeatureConfig>();
        return Events.Any(one => IsQuestOf(one, goalId, hub)) ? (true, eventId) : null;
    }

    public bool HasValidatedConfigData()
    {
        if (FindProblem() is not { } problem)
            return true;
        HOKU.Error($"ChainedEventV2Config => HasValidatedConfigData => {problem} => ", HOKU.Topic.CHAINED_EVENT, eventId);
        return false;
    }

    /// <summary>
    /// What counts as a match depends on the kind: some events own quests that must be looked up in
    /// the hub, others are their own quest and match by event id. A star event matches only while
    /// it is the one in progress. A lookup that finds no sequential config counts as no match.
    /// </summary>
    private static bool IsQuestOf(ChainedEventConfigData one, string goalId, IEventHubFeatureConfig hub) => one.eventType switch
    {
        ChainedEventType.Sequential => hub.GetSequentialEventConfigForId(one.eventId)?.DoesContainGoal(goalId) == true,
        ChainedEventType.PYR => hub.GetPYREventQuestsConfigForId(one.eventId).Exists(quest => quest.QuestId == goalId),
        ChainedEventType.Bingo or ChainedEventType.Dozoduvez => one.eventId == goalId,
        ChainedEventType.Zuvday => hub.GetCatchZuvQuestConfigForId(one.eventId)?.QuestId == goalId,
        ChainedEventType.Starbonus => one.eventId == goalId && ChainedEventsSyncService.Inst.GetInProgressEventId() == one.eventId,
        _ => false,
    };

    /// <summary>
    /// Returns the first problem, or null if all checks pass; the caller adds the chain id to the
    /// log.
    /// </summary>
    private string? FindProblem()
    {
        if (Events.Length == 0)
            return "No chained events config found for id";
        if (Events.Any(static one => string.IsNullOrEmpty(one.eventId) || string.IsNullOrEmpty(one.title)))
            return "NO eventId or eventTile found for id";
        // The two lists are read in pairs, so they must be equally long and not empty.
        if (eventCompleteRewardIds.Length == 0 || eventCompleteRewardIds.Length != eventCompleteRewardIndexes.Length)
            return "rewardIds Or rewardIndexes list has incorrect count for";
        // Seven events need at least six badges, and even a single event needs one.
        if (collectionBadgeImageUrls.Length == 0 || collectionBadgeImageUrls.Length < Events.Length - 1)
            return "collection badges list count is incorrect";
        string[] pictures = [backgroundImageUrl, backgroundSlot5ImageUrl, backgroundSlot7ImageUrl, badgeIconImageUrl, collectionBadgeSeedImageUrl];
        return pictures.Any(string.IsNullOrEmpty) ? "one of the image url in config is null for" : null;
    }

    public class ChainedEventConfigData
    {
        public string eventId = "";
        /// <summary>
        /// Empty if the event depends on no other. Only sequential events that have one count as
        /// followers in the card creation check.
        /// </summary>
        public string prereqEventId = "";
        public ChainedEventType eventType;
        public string title = "";
    }
}
