/// <summary>
/// Builds an inventory item type from a treasure card by translating its reward type and passing
/// its level booster along.
/// </summary>
public interface IZuvsTreasureCardToInventoryItemConverter
{
    InventoryItemType Convert(IZuvsTreasureCard card);
}

public sealed class ZuvsTreasureCardToInventoryItemConverter(IZuvsTreasureRewardTypeToRewardTypeConverter rewardTypeConverter)
    : IZuvsTreasureCardToInventoryItemConverter
{
    public InventoryItemType Convert(IZuvsTreasureCard card) => new(rewardTypeConverter.Convert(card.GetRewardType()), card.GetLevelBooster());
}
