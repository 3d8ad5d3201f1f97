/// <summary>A picture with the material that it is drawn with.</summary>
public class GiftBoxRewardVisualData(Sprite? sprite, Material? material)
{
    public Sprite? sprite = sprite;
    public Material? material = material;

    /// <summary>
    /// Both parts are needed, so a sprite without its material is not valid.
    /// </summary>
    public bool IsValid() => sprite.Exists() && material.Exists();
}

/// <summary>Opens gift boxes. Null answers mean that the game's scene isn't there yet.</summary>
public interface IGiftBoxRewardData
{
    /// <summary>
    /// With decrementInventory the opened box is also taken from the player's stock.
    /// </summary>
    List<RewardShowCfg>? ApplyRewards(string giftboxId, string source, string guid, bool decrementInventory, string transactionId);

    List<RewardShowCfg>? GetRewardShowCfgListFromRewardIds(List<string> itemIds);

    List<string>? GetGiftboxItemIds(string giftboxId);

    void SendGiftboxAnalytic(string giftboxId, GiftboxItemCfg item, long amnt, string source, string guid, string subTypeOverride, string attr40);

    GiftBoxRewardVisualData? GetVisualData(GiftBoxType giftboxType);

    Sprite? GetGiftboxImage(GiftBoxType giftboxType);
}

/// <summary>
/// Passes each call on to the GiftBoxRewardData of the scene. The instance is looked up anew for
/// each call and not kept, so the wrapper can be created before the scene is there and starts to
/// answer once it is.
/// </summary>
public sealed class GiftBoxRewardDataWrapper : IGiftBoxRewardData
{
    private static GiftBoxRewardData? Boxes
    {
        get
        {
            // Exists is asked before the instance is handed out, so callers get either a usable
            // object or null.
            if (GiftBoxRewardData.Inst.Exists())
                return GiftBoxRewardData.Inst;
            // Logged for each call that comes too early, since each one reads this property.
            HOKU.Error("GiftBoxRewardDataWrapper accessing too early!", HOKU.Topic.REWARDS);
            return null;
        }
    }

    /// <summary>
    /// While the scene is missing, nothing is opened and the answer is null. Callers have to tell
    /// this from an empty list.
    /// </summary>
    public List<RewardShowCfg>? ApplyRewards(string giftboxId, string source, string guid, bool decrementInventory, string transactionId) =>
        Boxes?.ApplyRewards(giftboxId, source, guid, decrementInventory, transactionId);

    public List<RewardShowCfg>? GetRewardShowCfgListFromRewardIds(List<string> itemIds) => Boxes?.GetRewardShowCfgListFromRewardIds(itemIds);

    public List<string>? GetGiftboxItemIds(string giftboxId) => Boxes?.GetGiftboxItemIds(giftboxId);

    /// <summary>
    /// An event sent too early is dropped and not kept for later. Only the logged error shows it.
    /// </summary>
    public void SendGiftboxAnalytic(string giftboxId, GiftboxItemCfg item, long amnt, string source, string guid, string subTypeOverride, string attr40) =>
        Boxes?.SendGiftboxAnalytic(giftboxId, item, amnt, source, guid, subTypeOverride, attr40);

    public GiftBoxRewardVisualData? GetVisualData(GiftBoxType giftboxType) => Boxes?.GetVisualData(giftboxType);

    public Sprite? GetGiftboxImage(GiftBoxType giftboxType) => Boxes?.GetGiftboxImage(giftboxType);
}
