/// <summary>
/// Finds gift boxes, cards and items by id in one shared config asset. The getters differ only in
/// the array and the id that they hand to Find, which gives null for a miss. Boxes point to cards
/// and cards to items by id, so each step is a lookup of its own that may miss. GiftBoxDBCfgWrapper
/// offers the box lookup behind a check that the config is loaded.
/// </summary>
public interface IGiftBoxDBCfg
{
    IGiftBoxCfg? GetIGiftBoxById(string giftBoxId);
}

/// <summary>All gift boxes, with the cards and items that they share. Ids match in any letter case.</summary>
public class GiftBoxDBCfg : DataAsset, IGiftBoxDBCfg
{
    public GiftBoxCfg[] giftboxes = [];
    public GiftboxCardCfg[] cards = [];
    public GiftboxItemCfg[] items = [];

    public static GiftBoxDBCfg? Inst => LorvaneGlobals.Inst?.giftBoxDBCfg;

    public GiftBoxCfg? GetGiftBoxById(string? giftboxId) => Find(giftboxes, giftboxId, static box => box.giftboxId, "giftbox");

    public GiftboxCardCfg? GetCardById(string? cardId) => Find(cards, cardId, static card => card.cardId, "card");

    public GiftboxItemCfg? GetItemById(string? itemId) => Find(items, itemId, static item => item.itemId, "item");

    public IGiftBoxCfg? GetIGiftBoxById(string id) => GetGiftBoxById(id);

    /// <summary>
    /// The description goes first as the text to translate, and the name of the box type stands in
    /// when it is empty. Null for an unknown box.
    /// </summary>
    public string? GetGiftBoxNameById(string giftboxId) => GetGiftBoxById(giftboxId) is { } box
        ? Text.Inst.TranslateIfContains(box.description.Length > 0 ? box.description : box.giftboxType.ToString())
        : null;

    private static T? Find<T>(T[]? all, string? id, Func<T, string?> idOf, string what) where T : class
    {
        // An empty id is a quiet miss; only an id that was given and not found is worth a warning.
        if (string.IsNullOrEmpty(id) || all == null)
            return null;
        // Takes the first match in array order, so of two ids that differ only in letter case the
        // later one is never found.
        var found = Array.Find(all, one => id.Equals(idOf(one), StringComparison.OrdinalIgnoreCase));
        if (found == null)
            HOKU.Warn($"cannot find {what} id: {id}");
        return found;
    }
}

public sealed class GiftBoxDBCfgWrapper : LiveOpsScriptableObjectConfigWrapper<GiftBoxDBCfg>, IGiftBoxDBCfg
{
    protected override GiftBoxDBCfg? GlobalConfigObject => GiftBoxDBCfg.Inst;

    /// <summary>
    /// IsLoaded must be asked first, since the config object is used without a null check of its
    /// own.
    /// </summary>
    public IGiftBoxCfg? GetIGiftBoxById(string giftBoxId) => IsLoaded(true) ? GlobalConfigObject!.GetGiftBoxById(giftBoxId) : null;
}
