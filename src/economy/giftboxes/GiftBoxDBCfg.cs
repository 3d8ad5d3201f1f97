public enum GiftBoxType
{
    none = 0,
    zivo = 2,
    wood_box = 3,
    gold_box = 4,
    ancient_box = 5,
    giftbox_1 = 6,
    giftbox_2 = 7,
    giftbox_3 = 8,
    giftbox_free = 9,
    giftbox_WebStore = 10,
    event_chest = 11,
    diamond_chest = 12,
    double_diamond_chest = 13,
}

public interface IGiftBoxCfg
{
    GiftBoxType GiftBoxType { get; }
}

/// <summary>All gift boxes with their cards.</summary>
[NotBuilt]
public partial class GiftBoxDBCfg : DataAsset
{
    public GiftBoxCfg[] giftboxes = [];
    public GiftboxCardCfg[] cards = [];
    public GiftboxItemCfg[] items = [];

    public static GiftBoxDBCfg? Inst => LorvaneGlobals.Inst?.giftBoxDBCfg;

    public GiftBoxCfg? GetGiftBoxById(string? giftboxId) =>
        giftboxes.FirstOrDefault(box => box.giftboxId.Equals(giftboxId, StringComparison.OrdinalIgnoreCase));

    public GiftboxCardCfg? GetCardById(string? cardId) =>
        cards.FirstOrDefault(card => card.cardId.Equals(cardId, StringComparison.OrdinalIgnoreCase));

    public GiftboxItemCfg? GetItemById(string? itemId) =>
        items.FirstOrDefault(item => item.itemId.Equals(itemId, StringComparison.OrdinalIgnoreCase));

    public string? GetGiftBoxNameById(string giftboxId) => null;
}
