/// <summary>What happens in the shop.</summary>
public static class ShopV3Analytics
{
    public const string EVENT_NAME = "shopv3";

    /// <summary>
    /// The reward id travels in attr38, the slot in which purchases send their item id. This event
    /// alone fills attr40, with the state of the free offer.
    /// </summary>
    public static void SendShopOpenedEvent(string source, string guid, string section_id, string freeOfferStatus, string freeOfferRewardId) =>
        Send("opened", source, section_id, 0, "", "", freeOfferRewardId, guid, freeOfferStatus);

    public static void SendShopClosedEvent(string source, string guid, string section_id) => Send("closed", source, section_id, 0, "", "", "", guid);

    /// <summary>
    /// Source and section stay empty, for the two sections go into attr36 and attr37.
    /// </summary>
    public static void SendShopSectionChangeEvent(string guid, string prev_section_id, string next_section_id) =>
        Send("section_changed", "", "", 0, prev_section_id, next_section_id, "", guid);

    public static void SendPurchaseStartedEvent(string guid, string source, string section_id, string shop_item_id) =>
        Send("purchase_start", source, section_id, 0, "", "", shop_item_id, guid);

    public static void SendPurchaseDoneEvent(string guid, string source, string section_id, string shop_item_id, int priceInCents,
        string transactionId, string sku) => Send("purchase_done", source, section_id, priceInCents, sku, transactionId, shop_item_id, guid);

    /// <summary>
    /// A recovered purchase is sent without source, section or guid.
    /// </summary>
    public static void PurcahseRecoveryEvent(string shop_item_id, int priceInCents, string transactionId, string sku) =>
        Send("purchase_recovered", "", "", priceInCents, sku, transactionId, shop_item_id);

    /// <summary>
    /// The number slot, which holds cents for purchases, holds the player's click count here.
    /// </summary>
    public static void SendNotElligibleForInGameShopEvent(string shopType, int currentCount) =>
        Send("inventory_card_clicked", shopType, "", currentCount);

    /// <summary>
    /// The attributes are positional and their meaning depends on the event: attr36 and attr37 hold
    /// sku and transaction id for a finished purchase, but the previous and next section for a
    /// section change. attr39 is the guid of the shop visit. Reordering arguments would silently
    /// mix up the data.
    /// </summary>
    private static void Send(string what, string source, string section, int number, string? attr36 = null, string? attr37 = null, string? attr38 = null,
        string? attr39 = null, string? attr40 = null) => UIAnalyticHelper.SendLegacyUIEvent(EVENT_NAME, what, source, "", section, number, 0, attr36,
        attr37, attr38, attr39, attr40);
}
