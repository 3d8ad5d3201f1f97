/*
 * Changes the player's counts by a delta, from a purchase, a reward or a use. The public methods
 * pick a counter and an analytics item name, then go through Apply, or through ApplyKeyed for
 * goods that are told apart by an id. Apply changes the counter, redraws a button if asked,
 * flushes if asked and last sends the analytics event, which therefore carries the new count.
 * ApplyDeltaForRewardType chooses among these methods by the kind of reward and hands club
 * seasonal event goods to their own inventory. Time-locks have no counter here and go straight to
 * the reward configuration.
 */
using static AnalyticsConstants.Inventory;

public sealed partial class StoreInventory
{
    /// <summary>
    /// A zero delta ends here, so it causes neither a redraw, a flush nor an analytics event.
    /// </summary>
    public void ApplyWildDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "", string transactionId = "")
    {
        if (delta != 0)
            Apply(wildCount, ITEM_WILD, delta, source, needFlush, zuvSessionId, sourceId, transactionId, refresh: RefreshWildButton);
    }

    public void ApplyVolcanoDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "", string transactionId = "")
    {
        if (delta != 0)
            Apply(volcanoCount, ITEM_VOLCANO, delta, source, needFlush, zuvSessionId, sourceId, transactionId, refresh: RefreshVolcanoButton);
    }

    /// <summary>
    /// Unlike the methods that test for zero, this lets a zero delta through: the count stays, but
    /// the event is still sent and needFlush still obeyed. The bet-up multiplier goes only into the
    /// event.
    /// </summary>
    public void ApplyEntryTicketDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "",
        string transactionId = "", string betupMultiplier = "") =>
        Apply(entryTicketCount, ITEM_ENTRY_TICKET, delta, source, needFlush, zuvSessionId, sourceId, transactionId, betupMultiplier: betupMultiplier);

    public void ApplyRsbDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "", string transactionId = "") =>
        Apply(rsbCount, ITEM_REDSTAR_BOOSTER, delta, source, needFlush, zuvSessionId, sourceId, transactionId);

    public void ApplyMedallionDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "", string transactionId = "")
    {
        if (delta != 0)
            Apply(tsMedallionCount, ITEM_MEDALLION, delta, source, needFlush, zuvSessionId, sourceId, transactionId);
    }

    public void ApplyGemDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "", string transactionId = "")
    {
        // Leaving early also spares the listeners of OnUpdateGemCount a message about an unchanged
        // count.
        if (delta == 0)
            return;
        Apply(gemCount, ITEM_GEM, delta, source, needFlush, zuvSessionId, sourceId, transactionId);
        // Has to follow Apply, because it sends whatever gemCount holds at that moment.
        SendGemCountUpdate();
    }

    public void ApplyMoreCardsDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "", string transactionId = "")
    {
        if (delta != 0)
            Apply(moreCardsCount, ITEM_MORE_CARDS, delta, source, needFlush, zuvSessionId, sourceId, transactionId);
    }

    public void ApplyUndoItemDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "", string transactionId = "")
    {
        if (delta != 0)
            Apply(undoItemCount, ITEM_UNDO, delta, source, needFlush, zuvSessionId, sourceId, transactionId);
    }

    /// <summary>
    /// There is a single counter, yet the event gets the item name as its id too. A zero delta is
    /// passed on and reported.
    /// </summary>
    public void ApplyTributeDoublerDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "",
        string transactionId = "") =>
        Apply(tributeDoublerCount, ITEM_TRIBUTE_DOUBLER, delta, source, needFlush, zuvSessionId, sourceId, transactionId, ITEM_TRIBUTE_DOUBLER);

    public void ApplyBoosterDelta(string booster, int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "",
        string transactionId = "", bool shouldUpdateCounterUI = true)
    {
        // The counter display is told only after a change that had a key. Callers that redraw it
        // themselves, or want no redraw yet, pass false for shouldUpdateCounterUI. Without a
        // registered updater the change still stands.
        if (ApplyKeyed(boosters, booster, ITEM_BOOSTER, delta, source, needFlush, zuvSessionId, sourceId, transactionId) && shouldUpdateCounterUI)
            Locator.Inst.GetService<IStoreInventoryUIUpdater>()?.Update();
    }

    public void ApplyBoosterCardDelta(string boosterCardType, int delta, string source, bool needFlush, string zuvSessionId = "",
        string sourceId = "", string transactionId = "") =>
        ApplyKeyed(boosterCards, boosterCardType, ITEM_BOOSTER_CARD, delta, source, needFlush, zuvSessionId, sourceId, transactionId);

    public void ApplyGiftBoxDelta(string giftboxId, int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "",
        string guid = "", string transactionId = "")
    {
        // Must run before the change, since it looks at the count that the loss is taken from. It
        // reports a loss from exactly 0: with 0 boxes and a delta of −1 the error event goes out,
        // with 1 box and −3 it does not. The change below is made in either case.
        if (delta < 0 && !string.IsNullOrEmpty(giftboxId) && GetGiftboxCount(giftboxId) == 0)
            UIAnalyticHelper.SendLegacyUIEvent("inv_error", "giftbox_zero_subtraction", giftboxId, source, sourceId, delta);
        ApplyKeyed(giftboxes, giftboxId, ITEM_GIFTBOX, delta, source, needFlush, zuvSessionId, sourceId, transactionId, guid);
    }

    /// <summary>
    /// Passes and the timers below have no session id to report, so null goes into the event.
    /// </summary>
    public void ApplyVIPPassDelta(string passID, int delta, string source, bool needFlush, string sourceId = "", string transactionId = "") =>
        ApplyKeyed(vipPasses, passID, ITEM_VIPPASS, delta, source, needFlush, null, sourceId, transactionId);

    public void ApplyFreeplayTimerDelta(string freeTimerId, int delta, string source, bool needFlush, string sourceId = "") =>
        ApplyKeyed(freeplayTimers, freeTimerId, ITEM_FREEPLAY_TIMER, delta, source, needFlush, null, sourceId);

    public void ApplyHoldCardTimerDelta(string holdCardTimerId, int delta, string source, bool needFlush, string sourceId = "") =>
        ApplyKeyed(holdcardTimers, holdCardTimerId, ITEM_HOLDCARD_TIMER, delta, source, needFlush, null, sourceId);

    /// <summary>
    /// The parameter and the counters go by different names: the ids given here are keys of
    /// momocardTimers, which GetMomocardTimerCount reads.
    /// </summary>
    public void ApplyVuruCardTimerDelta(string vuruCardTimerId, int delta, string source, bool needFlush, string sourceId = "") =>
        ApplyKeyed(momocardTimers, vuruCardTimerId, ITEM_MOMOCARD_TIMER, delta, source, needFlush, null, sourceId);

    public void ApplyGoldenMokuTimerDelta(string goldenMokuTimerId, int delta, string source, bool needFlush, string sourceId = "") =>
        ApplyKeyed(goldenMokuTimers, goldenMokuTimerId, ITEM_GOLDENMOKU_TIMER, delta, source, needFlush, null, sourceId);

    public void ApplyRSBTimerDelta(string rsbTimerId, int delta, string source, bool needFlush, string sourceId = "") =>
        ApplyKeyed(rsbTimers, rsbTimerId, ITEM_RSB_TIMER, delta, source, needFlush, null, sourceId);

    public void ApplyTributeTimerDelta(string tributeTimerId, int delta, string source, bool needFlush, string sourceId = "") =>
        ApplyKeyed(tributeTimers, tributeTimerId, ITEM_TRIBUTE_TIMER, delta, source, needFlush, null, sourceId);

    public void ApplyDeltaForRewardType(RewardType reward, int delta, string source, bool needFlush, string zuvSessionId, string sourceId,
        string transactionId, bool queueFlush)
    {
        // Picks the method first and calls it once below, with the same six arguments for each
        // kind. Entry tickets need a lambda because their method has a seventh parameter, which a
        // method group cannot leave out when it becomes a delegate. The club event lambda captures
        // reward and queueFlush, which the delegate has no room for. A kind added here belongs in
        // CounterOf as well, or it can be granted but not counted.
        Action<int, string, bool, string, string, string>? apply = reward switch
        {
            RewardType.RSB => ApplyRsbDelta,
            RewardType.ENTRY_TICKET => (change, from, flush, session, id, transaction) => ApplyEntryTicketDelta(change, from, flush, session, id, transaction),
            RewardType.WILD => ApplyWildDelta,
            RewardType.MEDALLION => ApplyMedallionDelta,
            RewardType.GEM => ApplyGemDelta,
            RewardType.VOLCANO_CARD => ApplyVolcanoDelta,
            RewardType.MORE_CARDS => ApplyMoreCardsDelta,
            RewardType.UNDO => ApplyUndoItemDelta,
            RewardType.TRIBUTE_DOUBLE => ApplyTributeDoublerDelta,
            _ when IsClubSeasonalEventReward(reward) => (change, from, flush, session, id, transaction) =>
                clubSeasonalEventInventory.ApplyDeltaForRewardType(reward, change, from, flush, session, id, transaction, queueFlush),
            _ => null,
        };
        if (apply == null)
            HOKU.Error("ApplyDeltaForRewardType failed for ", HOKU.Topic.REWARDS, reward.ToString());
        else
            apply(delta, source, needFlush, zuvSessionId, sourceId, transactionId);
    }

    /// <summary>Time-locks are kept by the server: asking for the rewards of one starts it.</summary>
    public void ApplyTimelockDelta(string timelockId, int delta, string source, string sourceId)
    {
        // One request for each unit: a delta of 3 asks three times, while zero or a negative delta
        // asks for nothing.
        for (var i = 0; i < delta; i++)
            RewardCfgDB.Inst.GetRewards(timelockId, true);
        // Sent whatever the delta. The count is given as 0, as this class keeps none for
        // time-locks.
        InventoryAnalyticHelper.SendEventForInventoryChange(ITEM_TIMELOCK, delta, source, null, 0, sourceId, timelockId, null, null, null);
    }

    private static void RefreshWildButton()
    {
        // The bottom bar or its group may not be on screen; the count then changes without a
        // redraw.
        if (HudBottomController.Inst.Exists() && HudBottomController.Inst.wildGrp.Exists())
            HudBottomController.Inst.wildGrp.Refresh();
    }

    private static void RefreshVolcanoButton()
    {
        if (HudBottomController.Inst.Exists() && HudBottomController.Inst.volcanoGrp.Exists())
            HudBottomController.Inst.volcanoGrp.Refresh();
    }

    /// <summary>False without a key.</summary>
    private bool ApplyKeyed(SyncDictData items, string? key, string item, int delta, string source, bool needFlush, string? zuvSessionId,
        string? sourceId, string? transactionId = null, string? guid = null)
    {
        // An empty or null key changes nothing and sends no event. The result tells
        // ApplyBoosterDelta whether a redraw is worthwhile.
        if (string.IsNullOrEmpty(key))
            return false;
        // The first change for a key makes its counter, even when the delta is zero or a loss. For
        // a VIP pass this matters: once the entry exists, GetVIPPassesCount gives its count and no
        // longer −1.
        if (items[key] is not SyncIntData counter)
            items[key] = counter = new SyncIntData();
        Apply(counter, item, delta, source, needFlush, zuvSessionId, sourceId, transactionId, key, guid);
        return true;
    }

    private void Apply(SyncIntData counter, string item, int delta, string source, bool needFlush, string? zuvSessionId, string? sourceId,
        string? transactionId, string? itemId = null, string? guid = null, string? betupMultiplier = null, Action? refresh = null)
    {
        // The change comes first because the steps after it depend on it: the button draws the new
        // count, the flush sends it and the event reports it.
        counter.ApplyDelta(delta);
        refresh?.Invoke();
        if (needFlush)
            Flush(null);
        // The delta is reported as the caller gave it, beside the count that resulted, so the two
        // need not add up when a loss was larger than the stock.
        InventoryAnalyticHelper.SendEventForInventoryChange(item, delta, source, zuvSessionId, counter.Data, sourceId, itemId, guid, transactionId,
            betupMultiplier);
    }
}
