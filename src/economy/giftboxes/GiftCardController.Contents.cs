/*
 * Turns a RewardShowCfg into the values that the other SetupGiftCard draws. If the reward holds an
 * item, its kind, booster and inner box come from the item, otherwise from RewardType and
 * RewardSubType. The coin and chest pictures are then picked by amount and box type, and
 * everything goes on to the other overload.
 */
using Treasure = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

// What a card shows of a reward.
public partial class GiftCardController
{
    private const int MostOnAPile = 500;
    private const int MostInABag = 1000;

    /// <param name="coinPictures">For few, more and many coins.</param>
    public void SetupGiftCard(RewardShowCfg reward, int amount, (Sprite? Pile, Sprite? Bag, Sprite? Chest) coinPictures, Transform slot, Transform? coinTarget,
        Label? coinText, RewardClaimCenterWrapper.RewardSource source)
    {
        var (kind, booster, box, isTimelock) = reward.item is { } item ? Contents(item) : Contents(reward);
        // Both limits belong to the smaller picture: 500 coins show the pile, 501 and 1000 the
        // bag, 1001 the chest. Other kinds get the pile too, and the video card shows it once
        // ShowVideoReward turns the coin picture on.
        var coins = kind != Treasure.Coins || amount <= MostOnAPile ? coinPictures.Pile : amount <= MostInABag ? coinPictures.Bag : coinPictures.Chest;
        // The box id is looked up only for a gift box. An unknown id gives no chest picture.
        var chest = kind == Treasure.Giftbox && GiftBoxDBCfg.Inst?.GetGiftBoxById(box) is { } inner
            ? GiftBoxRewardData.Inst.OrNull()?.GetGiftboxImage(inner.giftboxType) : null;
        // The amount travels as coinRewardAmount for all kinds, and the card prints it as the
        // count of boosters, gems and so on.
        SetupGiftCard(new ZuvsTreasureCard.ZuvsTreasureCardReward { rewardType = kind, coinRewardAmount = amount }, booster, coins, chest, slot,
            coinTarget, coinText, reward.isActive, reward.isPremiumVIP, reward.item?.displayName, isTimelock, source);
    }

    /// <summary>A time-lock shows what it will give.</summary>
    private static (Treasure Kind, PowerUp.PowerUpType Booster, string? Box, bool IsTimelock) Contents(GiftboxItemCfg item)
    {
        if (item.rewardType != Treasure.Timelock)
            return (item.rewardType, item.powerupType, item.giftboxInGiftboxId, false);
        // The time-lock's itemId is its reward id, which leads to the id of the item inside. A
        // missing itemId is looked up as an empty text.
        var child = GiftBoxDBCfg.Inst?.GetItemById(RewardCfgDB.Inst.GetTimelockChildId(item.itemId ?? ""));
        // An unknown child becomes Treasure.Count, for which the card has no picture, so only the
        // time-lock badge shows. The booster comes from the time-lock itself, but the inner box
        // from the child if that is a gift box.
        return (child?.rewardType ?? Treasure.Count, item.powerupType,
            child?.rewardType == Treasure.Giftbox ? child.giftboxInGiftboxId : item.giftboxInGiftboxId, true);
    }

    private static (Treasure Kind, PowerUp.PowerUpType Booster, string? Box, bool IsTimelock) Contents(RewardShowCfg reward)
    {
        // Kinds without a match end as Treasure.Count and leave the card without a picture. A
        // BOOSTER_CARD is matched only if its subtype is exactly ClubPointBooster.
        var kind = reward.RewardType switch
        {
            RewardType.COIN => Treasure.Coins,
            RewardType.RSB => Treasure.RedStarBooster,
            RewardType.CHEST => Treasure.Giftbox,
            RewardType.BOOSTER => Treasure.LevelBooster,
            RewardType.ENTRY_TICKET => Treasure.Freeplay,
            RewardType.WILD => Treasure.Wild,
            RewardType.MEDALLION => Treasure.MEDALLION,
            RewardType.FREEPLAY_TIMER => Treasure.FreeplayTimer,
            RewardType.GEM => Treasure.GEM,
            RewardType.VOLCANO_CARD => Treasure.VolcanoCard,
            RewardType.MORE_CARDS => Treasure.MoreCardsItem,
            RewardType.UNDO => Treasure.UndoItem,
            RewardType.BOOSTER_CARD when reward.RewardSubType == nameof(Treasure.ClubPointBooster) => Treasure.ClubPointBooster,
            RewardType.REWARD_VIDEO => Treasure.RewardVideo,
            RewardType.TRIBUTE_DOUBLE => Treasure.TributeDoubler,
            _ => Treasure.Count,
        };
        // The subtype serves as booster name and as box id. With "Hook" the booster is Hook. A
        // text that names no booster gives the default one, which matters only for LevelBooster
        // cards.
        return (kind, Enum.TryParse<PowerUp.PowerUpType>(reward.RewardSubType, out var booster) ? booster : default, reward.RewardSubType, false);
    }
}
