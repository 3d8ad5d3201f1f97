public interface IAnimalSanctuaryShopItemConfig
{
    string Id { get; }

    int Amount { get; }

    string InventoryType { get; }

    int PawsToPurchase { get; }
}

/// <summary>Something that paws buy.</summary>
[Serializable]
public class AnimalSanctuaryShopItemConfig : IAnimalSanctuaryShopItemConfig
{
    public string id = "";
    public int amount;

    /// <summary>The id of the item in the sanctuary's purse.</summary>
    public string inventoryType = "";
    public int pawsToPurchase;

    public string Id => id;

    public int Amount => amount;

    public string InventoryType => inventoryType;

    public int PawsToPurchase => pawsToPurchase;
}
