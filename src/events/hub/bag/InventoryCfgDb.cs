public interface IInventoryBagCfgDb
{
    InventoryItemCfg[] GetInventoryBagViewCfgs();
}

/// <summary>One kind of goods with its picture.</summary>
public class InventoryItemCfg
{
    public Sprite? sprite;
    public InventoryItemType itemType = new();
}

/// <summary>The goods that a player can hold, and those that the bag shows.</summary>
public class InventoryCfgDb : DataAsset, IInventoryBagCfgDb
{
    public InventoryItemCfg[] allItems = [];
    public InventoryItemCfg[] itemsForBagView = [];
    public bool UndoBoostersOnPreGameEnabledV2;

    public static InventoryCfgDb? Inst => LorvaneGlobals.Inst?.inventoryCfgDb;

    public InventoryItemCfg[] GetInventoryBagViewCfgs() => itemsForBagView;

    public Sprite? GetSprite(RewardType rewardType, PowerUp.PowerUpType subtype) =>
        Array.Find(allItems, item => item.itemType.rewardType == rewardType && item.itemType.boosterType == subtype)?.sprite;
}
