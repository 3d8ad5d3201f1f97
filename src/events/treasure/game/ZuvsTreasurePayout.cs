/*
 * Books what a turned card has won, either as an inventory change or as coins, and supplies the
 * words for it. The Names table serves two ends: it holds the text keys, and through CanPay it
 * decides which kinds the game may reveal at all. Coins stand outside the table and have their own
 * method and text.
 */
using Reward = ZuvsTreasureCard.ZuvsTreasureCardReward;
using Treasure = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

/// <summary>Gives the player what the treasure held, and names it.</summary>
internal static class ZuvsTreasurePayout
{
    private const string ClubPointBooster = "ClubPointBooster";

    /// <summary>With the words that rise for each.</summary>
    private static readonly Dictionary<Treasure, string> Names = new()
    {
        [Treasure.Wild] = "wildcard",
        [Treasure.RedStarBooster] = "redstarbooster",
        [Treasure.LevelBooster] = "booster",
        [Treasure.Freeplay] = "freeplay",
        [Treasure.GEM] = "gem",
        [Treasure.VolcanoCard] = "volcano_card",
        [Treasure.MEDALLION] = "medallion",
        [Treasure.MoreCardsItem] = "more_cards",
        [Treasure.UndoItem] = "undo_item",
        [Treasure.ClubPointBooster] = "club_points_booster_item",
        [Treasure.TributeDoubler] = "tribute_doubler",
    };

    /// <summary>
    /// A new kind of treasure needs an entry in Names. Without one the game turns it into the
    /// skull.
    /// </summary>
    public static bool CanPay(Treasure kind) => Names.ContainsKey(kind);

    /// <summary>
    /// The coin text keeps its {0:n0} placeholder for the caller to fill with the amount. A kind
    /// without an entry gives an empty text.
    /// </summary>
    public static string NameOf(Treasure kind) => kind == Treasure.Coins
        ? "\n[[tok]] {0:n0} !!"
        : Names.TryGetValue(kind, out var key) ? Text.Inst.TranslateIfContains(key) + " !!" : "";

    public static void Give(ZuvsTreasureCard card, Reward reward, int amount)
    {
        var (store, source, session) = (StoreInventory.Inst, AnalyticsConstants.Inventory.SOURCE_ZUVS_TREASURE, ZuvsTreasurePlayerData.Inst.zuvsTreasureSessionId.Data ?? "");
        // Which booster it is stands on the card and not in the reward, so SetLevelBooster must
        // have run before.
        if (reward.rewardType == Treasure.LevelBooster)
            store.ApplyBoosterDelta($"{card.GetLevelBooster()}", amount, source, true, session);
        else if (reward.rewardType == Treasure.ClubPointBooster)
            store.ApplyBoosterCardDelta(ClubPointBooster, amount, source, true, session);
        else
            store.ApplyDeltaForRewardType(Services.Of<IZuvsTreasureRewardTypeToRewardTypeConverter>().Convert(reward.rewardType), amount, source, true, session, "", "", false);
    }

    /// <summary>The counter keeps its number until the coins have flown there.</summary>
    public static void GiveCoins(long coins)
    {
        // The change is made without flush, animation or sound, and the coins are flushed in a
        // separate step right after.
        PlayerData.GetPlayerData().ChangeCoins(new ZuvsTreasureTokenAdjust(coins, "zuv_treasure", ZuvsTreasurePlayerData.Inst.zuvsTreasureSessionId.Data ?? ""),
            flush: false, withAnim: false, withSFX: false, isPurchased: false, noFlushLocalSave: false);
        PlayerData.FlushCoins();
    }
}
