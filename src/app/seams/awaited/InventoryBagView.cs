/// <summary>The goods of the player on the screen after a level, to which rewards fly.</summary>
public interface IInventoryBagView
{
    void PlayRewardFlyFx(InventoryItemType itemType, GameObject? rewardFx, Vector3 originPos);

    Transform? GetCoinIconTransform();
}
