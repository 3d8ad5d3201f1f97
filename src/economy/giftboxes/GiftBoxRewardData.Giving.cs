/*
 * Hands the things in a gift box to the player and reports them. Give takes one entry at a time:
 * it adds coins to the Opening, starts a freeplay timer, or looks up the kind in Ways and changes
 * a store. Save then flushes the stores and pays the collected coins, so it belongs after the last
 * Give of the same Opening. Report goes by a table of its own, so a new kind needs a row in both
 * to be given and reported.
 */
using Treasure = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

/// <summary>How each kind of thing reaches the player, and how it is reported.</summary>
public partial class GiftBoxRewardData
{
    /// <summary>
    /// Serves twice: as the name of the event in reports, and in the coin change that Save makes. A
    /// new text here changes both.
    /// </summary>
    private const string Event = "giftbox";

    /// <summary>Some stores note the box as a session. Kinds without a row are only shown.</summary>
    private static readonly Dictionary<Treasure, Action<StoreInventory, Gift>> Ways = new()
    {
        [Treasure.Wild] = static (store, gift) => store.ApplyWildDelta(gift.Amount, gift.Source, false, "", gift.Box),
        [Treasure.RedStarBooster] = static (store, gift) => store.ApplyRsbDelta(gift.Amount, gift.Source, false, "", gift.Box),
        [Treasure.LevelBooster] = static (store, gift) =>
            store.ApplyBoosterDelta(gift.Item.powerupType.ToString(), gift.Amount, gift.Source, false, "", gift.Box),
        [Treasure.Freeplay] = static (store, gift) => store.ApplyEntryTicketDelta(gift.Amount, gift.Source, false, "", gift.Box),
        [Treasure.Giftbox] = static (store, gift) =>
            store.ApplyGiftBoxDelta(gift.Item.giftboxInGiftboxId ?? "", gift.Amount, gift.Source, false, "", gift.Box),
        [Treasure.Luau] = static (store, gift) => store.ApplyVIPPassDelta(gift.Item.itemId ?? "", gift.Amount, gift.Source, false, gift.Box),
        [Treasure.GEM] = static (store, gift) => store.ApplyGemDelta(gift.Amount, gift.Source, false, gift.Box),
        [Treasure.VolcanoCard] = static (store, gift) => store.ApplyVolcanoDelta(gift.Amount, gift.Source, false, gift.Box),
        [Treasure.MEDALLION] = static (store, gift) => store.ApplyMedallionDelta(gift.Amount, gift.Source, false, gift.Box),
        [Treasure.MoreCardsItem] = static (store, gift) => store.ApplyMoreCardsDelta(gift.Amount, gift.Source, false, gift.Box),
        [Treasure.UndoItem] = static (store, gift) => store.ApplyUndoItemDelta(gift.Amount, gift.Source, false, gift.Box),
        [Treasure.TributeDoubler] = static (store, gift) => store.ApplyTributeDoublerDelta(gift.Amount, gift.Source, false, gift.Box),
        [Treasure.ClubPointBooster] = static (store, gift) =>
            store.ApplyBoosterCardDelta(gift.SubType, gift.IsAgain ? gift.Amount : (int)gift.Item.amountMin, gift.Source, false, gift.Box),
        [Treasure.CsePointsDoubler] = static (store, gift) => GiveForClubSeason(store, gift, RewardType.CSE_POINTS_DOUBLER),
        [Treasure.CseFreeplays] = static (store, gift) => GiveForClubSeason(store, gift, RewardType.CSE_FREEPLAYS),
        [Treasure.CsePaidPlays] = static (store, gift) => GiveForClubSeason(store, gift, RewardType.CSE_PAID_PLAYS),
        // Asking for the rewards of a time-lock starts it.
        [Treasure.Timelock] = static (_, gift) => RewardCfgDB.Inst.GetRewards(gift.Item.itemId ?? "", true),
    };

    /// <summary>The name in reports, and what stands beside it.</summary>
    private static readonly Dictionary<Treasure, (string Name, Func<GiftboxItemCfg, string?>? Detail)> Reports = new()
    {
        [Treasure.Coins] = ("coins", null),
        [Treasure.Wild] = ("wild", null),
        [Treasure.RedStarBooster] = ("redstarbooster", null),
        [Treasure.LevelBooster] = ("booster", static item => item.powerupType.ToString()),
        [Treasure.Freeplay] = ("freeplay", null),
        [Treasure.Giftbox] = ("giftbox", static item => item.giftboxInGiftboxId),
        [Treasure.Luau] = ("vip_timer", static item => item.itemId),
        [Treasure.FreeplayTimer] = ("FreeplayTimer", static item => TimerOf(item)),
        [Treasure.GEM] = ("gem", static item => item.itemId),
        [Treasure.VolcanoCard] = ("volcano_card", static item => item.itemId),
        [Treasure.MEDALLION] = ("medallion", static item => item.itemId),
        [Treasure.Timelock] = ("timelock", static item => item.itemId),
        [Treasure.MoreCardsItem] = ("more_cards_item", static item => item.itemId),
        [Treasure.UndoItem] = ("undo_item", static item => item.itemId),
        [Treasure.ClubPointBooster] = ("club_point_booster", static item => item.itemId),
        [Treasure.RewardVideo] = ("reward_video", null),
        [Treasure.TributeDoubler] = ("tribute_doubler", static item => item.itemId),
    };

    /// <summary>
    /// Reports without giving. It makes an Opening just to carry the names and ids, so no coins or
    /// timer flag from it reach a Save. As it is never a repeat, a RewardVideo is reported too.
    /// </summary>
    public void SendGiftboxAnalytic(string giftboxId, GiftboxItemCfg item, long amnt, string source, string guid, string subTypeOverride, string attr40) =>
        Report(item, amnt, new Opening(giftboxId, source, guid, attr40), isAgain: false);

    /// <summary>
    /// Coins and freeplay timers are settled here and have no row in Ways. A kind that is in
    /// neither place changes nothing. isAgain matters to the rows for club seasons, which then give
    /// nothing, and for ClubPointBooster, which then gives the entry's amount instead of the item's
    /// amountMin.
    /// </summary>
    private static void Give(RewardShowCfg entry, Opening opening, bool isAgain)
    {
        // The entry must have an item; one without it has to be left out before this call.
        var item = entry.item!;
        // Only added up here. Cards with 100 and 250 coins leave 350 in the Opening, and the
        // player has none of it until Save runs.
        if (item.rewardType == Treasure.Coins)
            opening.Coins += entry.amnt;
        else if (item.rewardType == Treasure.FreeplayTimer)
            StartTimer(item, opening);
        else if (Ways.TryGetValue(item.rewardType, out var give))
            give(StoreInventory.Inst, new Gift(item, entry.RewardSubType ?? "", (int)entry.amnt, opening.Source, opening.Box, isAgain));
    }

    private static void GiveForClubSeason(StoreInventory store, Gift gift, RewardType reward)
    {
        // Given the first time only; a repeat leaves the club season's inventory as it is.
        if (!gift.IsAgain)
            store.clubSeasonalEventInventory.ApplyDeltaForRewardType(reward, gift.Amount, gift.Source, true, gift.Box, "", "", false);
    }

    private static void StartTimer(GiftboxItemCfg item, Opening opening)
    {
        // No timer starts unless the item stands for exactly one reward. The flag then stays
        // unset, and Save has no timers to flush. An empty subtype isn't null and still goes on.
        if (TimerOf(item) is not { } timer)
            return;
        TimerSyncData.Inst.ActivateTimer(timer, TimerSyncData.Inst.freePlayTimer, true);
        // Tells Save that the timers have changed and must be flushed as well.
        opening.HasStartedTimer = true;
    }

    /// <summary>Null unless the item stands for exactly one reward.</summary>
    private static string? TimerOf(GiftboxItemCfg item) =>
        RewardCfgDB.Inst.GetRewards(item.itemId ?? "", true) is [var only] ? only.rewardSubtype ?? "" : null;

    /// <summary>The coins of all cards are one change.</summary>
    private static void Save(Opening opening, string transactionId)
    {
        // Flushes what the rows of Ways have changed during Give, so those calls must be over by
        // now. The coins come last, with a flush of their own.
        StoreInventory.Inst.Flush(null);
        if (opening.HasStartedTimer)
            TimerSyncData.Inst.Flush(null);
        // A sum of 0 makes no change at all, so a box without coins leaves no coin entry. The box
        // and the transaction id go along with the sum.
        if (opening.Coins != 0)
            PlayerData.GetPlayerData().ChangeCoins(new GiftBoxRewardTokenAdjust(opening.Coins, Event, opening.Box, transactionId), flush: true,
                withAnim: true, withSFX: false, isPurchased: false, noFlushLocalSave: false);
    }

    private static void Report(GiftboxItemCfg item, long amount, Opening opening, bool isAgain)
    {
        // Kinds without a row, such as the three for club seasons, go unreported even though they
        // are given. A RewardVideo is reported the first time but not on a repeat.
        if (!Reports.TryGetValue(item.rewardType, out var report) || isAgain && item.rewardType == Treasure.RewardVideo)
            return;
        // Empty and null differ here: a kind with no detail gets "", while null comes from a
        // detail that was looked up and not found.
        var detail = report.Detail == null ? "" : report.Detail(item);
        var isTimer = item.rewardType == Treasure.FreeplayTimer;
        // For a timer, null means that TimerOf found no single reward. StartTimer did nothing for
        // such an item either, so there is no start to report.
        if (isTimer && detail == null)
            return;
        // Other kinds are still sent when their detail is null; only timers stop before this.
        UIAnalyticHelper.SendLegacyUIEvent(Event, report.Name, detail, opening.Source, opening.Box, (int)amount, attr36: opening.Guid,
            attr40: opening.Attr40);
        // A timer sends a second event for its start. The guid is read from the shared
        // freePlayTimer as it stands now, not from the item, so the order of Give and Report
        // matters. On a repeat the opening's guid is left out here, though the first event still
        // has it.
        if (isTimer)
            UIAnalyticHelper.SendLegacyUIEvent("timed_benefits", "start", opening.Box, TimerSyncData.Inst.freePlayTimer.guid.Data,
                attr36: isAgain ? null : opening.Guid, attr40: opening.Attr40);
    }

    /// <summary>
    /// Bundles what a row of Ways may need, so that all rows have one signature although the stores
    /// ask for different things. It carries no Opening, so a row can't add coins or set the timer
    /// flag; that is why those two kinds are handled in Give.
    /// </summary>
    private readonly record struct Gift(GiftboxItemCfg Item, string SubType, int Amount, string Source, string Box, bool IsAgain);
}
