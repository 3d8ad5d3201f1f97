/// <summary>One kind of goods: the reward that it comes as, and for boosters which.</summary>
public sealed class InventoryItemType
{
    public RewardType rewardType;
    public PowerUp.PowerUpType boosterType;

    public InventoryItemType()
    {
    }

    public InventoryItemType(RewardType rewardType, PowerUp.PowerUpType boosterType = PowerUp.PowerUpType.None) =>
        (this.rewardType, this.boosterType) = (rewardType, boosterType);
}
