[NotBuilt]
public partial class GiftBoxCfg : IGiftBoxCfg
{
    public string giftboxId = "";
    public string description = "";
    public int amountMin;
    public int amountMax;
    public int minValue;
    public int maxValue;
    public string upsell_id = "";
    public string upsell_sale_id = "";
    public GiftBoxType giftboxType;
    public string[] cardIds = [];

    public GiftBoxType GiftBoxType => giftboxType;

    public int TotalAmountMin => amountMin;

    public int TotalAmountMax => amountMax;

    public string GetGiftboxName() => description;

    public bool HasRandomCards() => false;
}

public partial class GiftboxCardCfg
{
    /// <summary>A weight for a card that is always drawn.</summary>
    public const int GUARANTEED = -1;

    public string cardId = "";
    public int weight;
    public string[] itemIds = [];
}

public partial class GiftboxItemCfg
{
    public string itemId = "";
    public string displayName = "";
    public ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType rewardType;
    public PowerUp.PowerUpType powerupType;
    public string subType = "";
    public string giftboxInGiftboxId = "";
    public long amountMin;
    public long amountMax;
}

/// <summary>What an opened box shows: an item and how many of it.</summary>
public partial class RewardShowCfg
{
    public GiftboxItemCfg item = new();
    public long amnt;
    public bool isActive;
    public bool isPremiumVIP;
}
