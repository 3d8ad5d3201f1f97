public interface IGiftBoxCfg
{
    GiftBoxType GiftBoxType { get; }
}

/// <summary>One gift box: what kind of chest it is, and which cards it may hold.</summary>
[Serializable]
public class GiftBoxCfg : IGiftBoxCfg
{
    public string giftboxId = "";
    public string description = "";

    /// <summary>Cards drawn at random, beside those that are always in it.</summary>
    public int amountMin;
    public int amountMax;

    /// <summary>Its worth, as information screens tell it.</summary>
    public int minValue;
    public int maxValue;
    public string upsell_id = "";
    public string upsell_sale_id = "";
    public GiftBoxType giftboxType;
    public string[] cardIds = [];

    public GiftBoxType GiftBoxType => giftboxType;

    public int AmountGuaranteedCard => cardIds.Count(static id => GiftBoxDBCfg.Inst?.GetCardById(id)?.weight < 0);

    public int TotalAmountMin => AmountGuaranteedCard + (HasRandomCards() ? amountMin : 0);

    public int TotalAmountMax => AmountGuaranteedCard + (HasRandomCards() ? amountMax : 0);

    public bool HasRandomCards() =>
        GiftBoxDBCfg.Inst is { } boxes
        && cardIds.Select(static id => id.Trim()).Any(id => id.Length > 0 && boxes.GetCardById(id)?.weight > 0);

    /// <summary>A text key.</summary>
    public string GetGiftboxName() => giftboxType switch
    {
        GiftBoxType.wood_box => "info_treasureChest_01",
        GiftBoxType.gold_box => "info_treasureChest_02",
        GiftBoxType.ancient_box => "info_treasureChest_03",
        GiftBoxType.diamond_chest => "info_treasureChest_04",
        GiftBoxType.double_diamond_chest => "info_treasureChest_05",
        >= GiftBoxType.new_event_chest and <= GiftBoxType.silver_chest or >= GiftBoxType.new_event_chest_blue and <= GiftBoxType.new_event_chest_yellow
            or GiftBoxType.giftbox_eow or GiftBoxType.triple_diamond_chest => giftboxType.ToString(),
        _ => description,
    };
}

/// <summary>A card of a gift box. All its items are given together.</summary>
[Serializable]
public class GiftboxCardCfg
{
    public string cardId = "";

    /// <summary>The chance among the others. A card below 0 is in every box, one with 0 in none.</summary>
    public int weight;
    public string[] itemIds = [];
}
