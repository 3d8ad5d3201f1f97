/// <summary>The hub's switches, the places of its cards, and what runs in it. Almost all lists come from the live configuration.</summary>
public class EventHubFeatureConfig : DataAsset
{
    public bool isProgressCounterEnabled;
    public bool isEnabled;
    public bool useQuestTotems;
    public bool continueScavengerHunt;
    public bool showUnlockFtue;
    public bool showQuestTutorialOnMainUI;
    public bool shouldAbandonExpiredQuests;
    public int minLevel;
    public int tributeCardPriority;
    public int islandCardPriority;
    public int multiplierEventCardPriority;
    public int luckyZuvCardPriority;
    public int endOfWorldLeaderboardCardPriority;
    public int starBonusCardPriority;
    public int cardBackSelectorCardPriority;
    public int progressScreenVersion;
    public string scavengerHuntV2ImageFolder = "";
    public bool isDozodUVezEventEnabled;
    public bool isDozodUVezCacheEnabled;
    public bool isPowerStreakEventEnabled;
    public bool isPowerStreakCacheEnabled;
    public bool isBingoEventEnabled;
    public bool isBingoV2EventEnabled;
    public bool inGameEventInfoEnabled;
    public bool isChainedEventEnabled;
    public IntroEventConfig? introEventConfig;
    public IntroEventConfig? introEventConfigForNewPlayerFlow;
    public OptInConfig[] pickYourEventConfigs = [];
    /// <summary>
    /// Tied to an event by name: a quest belongs to it if the quest id contains the event id.
    /// </summary>
    public EventQuestHubConfig[] eventQuestHubConfigs = [];
    public OptInConfig[] rankedEventOptInConfigs = [];
    public RankedEventQuestHubConfig[] rankedEventQuestConfigs = [];
    /// <summary>
    /// Each entry is checked against sequentialEventQuestConfigs before it is listed, so an event
    /// and its quests have to be changed together.
    /// </summary>
    public SequentialEventHubConfig[] sequentialEventConfigs = [];
    public EventQuestHubConfig[] sequentialEventQuestConfigs = [];
    /// <summary>
    /// Only the first entry is used by the hub's config wrapper.
    /// </summary>
    public CardBackSelectorHubConfig[] cardBackSelectorHubConfigs = [];
    public DozodUVezEventHubConfig[] dozodUVezEventConfigs = [];
    /// <summary>
    /// Entries that fail validation are left out of the wrapper's results, so an event missing from
    /// the hub may still stand here.
    /// </summary>
    public PowerStreakEventHubConfig[] powerStreakEventConfigs = [];
    public BingoEventHubConfig[] bingoEventConfigs = [];
    public BingoV2EventHubConfig[] bingoV2EventConfigs = [];
    public ChainedEventV2Config[] chainedEventConfigs = [];

    /// <summary>
    /// Read through the globals at each access and not kept. It is null as long as the globals or
    /// their hub config are missing, so callers need a fallback.
    /// </summary>
    public static EventHubFeatureConfig? Inst => LorvaneGlobals.Inst?.eventHubFeatureConfig;
}
