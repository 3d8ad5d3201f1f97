/*
 * Hands the rewards of a customer service message to the player. CollectRewards gives coins to the
 * player data and looks up other kinds in Ways, whose entries change the matching stock in
 * StoreInventory. Both are flushed once, after the whole list has been given.
 */
using Treasure = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

/// <summary>How each kind of gift reaches the player.</summary>
public partial class InboxCSMsgUIController
{
    private const string Source = "CS msg";

    /// <summary>Kinds without a row are only shown.</summary>
    private static readonly Dictionary<Treasure, Action<StoreInventory, GiftboxItemCfg, int>> Ways = new()
    {
        [Treasure.Wild] = static (store, _, amount) => store.ApplyWildDelta(amount, Source, false),
        [Treasure.RedStarBooster] = static (store, _, amount) => store.ApplyRsbDelta(amount, Source, false),
        [Treasure.LevelBooster] = static (store, item, amount) => store.ApplyBoosterDelta(item.powerupType.ToString(), amount, Source, false),
        [Treasure.Freeplay] = static (store, _, amount) => store.ApplyEntryTicketDelta(amount, Source, false),
        [Treasure.Giftbox] = static (store, item, amount) => store.ApplyGiftBoxDelta(item.giftboxInGiftboxId ?? "", amount, Source, false),
        [Treasure.GEM] = static (store, _, amount) => store.ApplyGemDelta(amount, Source, false),
        [Treasure.VolcanoCard] = static (store, _, amount) => store.ApplyVolcanoDelta(amount, Source, false),
        [Treasure.MEDALLION] = static (store, _, amount) => store.ApplyMedallionDelta(amount, Source, false),
        [Treasure.MoreCardsItem] = static (store, _, amount) => store.ApplyMoreCardsDelta(amount, Source, false),
        [Treasure.UndoItem] = static (store, _, amount) => store.ApplyUndoItemDelta(amount, Source, false),
        [Treasure.ClubPointBooster] = static (store, item, amount) => store.ApplyBoosterCardDelta(item.GetSubType() ?? "", amount, Source, false),
        [Treasure.TributeDoubler] = static (store, _, amount) => store.ApplyTributeDoublerDelta(amount, Source, false),
        [Treasure.CsePointsDoubler] = static (store, _, amount) => GiveForClubSeason(store, RewardType.CSE_POINTS_DOUBLER, amount),
        [Treasure.CseFreeplays] = static (store, _, amount) => GiveForClubSeason(store, RewardType.CSE_FREEPLAYS, amount),
        [Treasure.CsePaidPlays] = static (store, _, amount) => GiveForClubSeason(store, RewardType.CSE_PAID_PLAYS, amount),
    };

    /// <summary>
    /// Each reward must have an item; a null one throws. Nothing here remembers what was given, so
    /// a second call with the same list gives it again.
    /// </summary>
    private static void CollectRewards(List<RewardShowCfg> rewards)
    {
        var player = PlayerData.GetPlayerData();
        player.PauseCoinAnim();
        foreach (var reward in rewards)
        {
            // The amount is amountMin, and the cast drops a fraction: 2.9 gives 2.
            var (item, amount) = (reward.item!, (int)reward.item!.amountMin);
            if (item.rewardType == Treasure.Coins)
                player.ChangeCoins(new CSMsgTokenAdjustment(amount, Source, Source), false, true, true, false, true);
            else if (Ways.TryGetValue(item.rewardType, out var give))
                give(StoreInventory.Inst, item, amount);
        }
        // Stands after the loop so that a list of several rewards is flushed once and not once for
        // each.
        StoreInventory.Inst.Flush();
        PlayerData.FlushCoins();
    }

    /// <summary>
    /// These kinds are kept in the club season's own inventory inside the store, which is addressed
    /// by RewardType, so the rows above name the matching value.
    /// </summary>
    private static void GiveForClubSeason(StoreInventory store, RewardType kind, int amount) =>
        store.clubSeasonalEventInventory.ApplyDeltaForRewardType(kind, amount, Source, false);
}
