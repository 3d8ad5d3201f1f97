/*
 * Lists the player's documents and applies loading and clearing to them. The names in Order are
 * resolved once, on first use, to their Inst properties; the properties are then read anew on each
 * call, so callers get the current instances in the order of the list. SyncAll hands that list to
 * the network in one call, SyncName a single document, and ClearAll clears each in turn.
 */
using System.Reflection;

/// <summary>All documents of the player, in their fixed order. A feature's document joins by bearing its name here and having a static <c>Inst</c>.</summary>
public static class LorvaneSyncNamespaces
{
    private static readonly string[] Order =
    [
        "AnalyticsNamespace", "ChestNamespace", "ClubLeaderboardSyncData", "ClubPerksTributeData", "CollectionSyncNamespace",
        "DIPSCampaignPlayerData", "FlagInventory", "FreeCoinTimerSyncData", "GiftShopPurchaseData", "GoalSyncNamespace", "InboxSyncData",
        "LeaderboardV2SyncData", "FriendCenterSyncNamespace", "BadgeNotificationSyncNamespace", "ZuvsTreasurePlayerData", "QuestNamespace",
        "SpecialOfferSyncNamespace", "StarBonusStatsSyncData", "StarterPackInventory", "StoreInventory", "TimerSyncData",
        "TreasureShrineSyncData", "LorvaneIAPSyncNamespace", "PiggyBankSyncNamespace", "SeasonalEventSyncNamespace",
        "EndOfWorldSyncNamespace", "ClubRecommendationSyncData", "ClubSeasonalEventSyncNamespace", "BetUpSyncNamespace",
        "BetUpV2SyncNamespace", "ShopV3FreeOfferSyncData", "DripOfferSyncNamespace", "EndlessOfferSyncNamespace",
        "DozodUVezEventSyncService", "BingoSyncDataService", "BingoV2SyncDataService", "DadideZevuzSyncData", "MokuBarSyncData",
        "PowerStreakEventSyncService", "ChainedEventsSyncService", "VidoruvurevSyncNamespace", "CosmeticsSyncNamespace",
        "WheelV2SyncDataService", "PredeterminedGameSyncService", "BouncyChestSyncDataService", "FirstTimePurchaseSyncNamespace",
    ];

    /// <summary>
    /// Each name must resolve to a class that itself declares a public static Inst, since these
    /// flags don't find an inherited static property. Lazy also keeps an exception from the lookup,
    /// so a name that fails would fail again on each later use.
    /// </summary>
    private static readonly Lazy<PropertyInfo[]> Accessors = new(static () =>
        [.. Order.Select(static name => TypeSearchUtils.GetType(name)!.GetProperty("Inst", BindingFlags.Static | BindingFlags.Public)!)]);

    /// <summary>
    /// The test is on the object, not on the type of the property, so a document whose Inst is
    /// declared as an interface, such as QuestNamespace, is judged by its real class. Nulls drop
    /// out here too.
    /// </summary>
    public static List<SyncDataNamespace> GetAllNamespaces(bool includeClubNamespaces = false) =>
        [.. Accessors.Value.Select(static accessor => accessor.GetValue(null)).OfType<SyncDataNamespace>()];

    public static void SyncAll(Action<bool, string?>? handler, bool includeClubNamespaces = false) =>
        SyncDataNetwork.Inst.Get(GetAllNamespaces(), null, handler);

    public static void SyncName(SyncDataNamespace name, Action<bool, string?>? handler) => SyncDataNetwork.Inst.Get([name], null, handler);

    public static void ClearAll(bool includeClubNamespaces = false) => GetAllNamespaces().ForEach(static document => document.ClearData());
}
