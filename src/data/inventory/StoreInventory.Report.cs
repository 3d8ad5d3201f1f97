/*
 * Reports to analytics how many of each good the player holds, one event for each item. A finished
 * server sync or a click starts DoReportAnalyticsInventoryState as a sequence, which stops at once
 * if the stored day is today's and the caller does not override the cap. It sends the plain
 * counters first, then waits a while for the gift box configuration, then sends the goods kept by
 * id and the animal sanctuary's. The day is stored at the end, which closes the cap for later
 * calls.
 */
using System.Collections;
using static AnalyticsConstants.Inventory;

public sealed partial class StoreInventory
{
    private const string SentDayKey = "analytics_inventory_state_sent_day";
    private const string ClubPointBooster = "ClubPointBooster";
    private const string TributeDoubler = "TributeDoubler";
    /// <summary>
    /// Five waits of 2.5 seconds let the report hang for at most 12.5 seconds.
    /// </summary>
    private const int MostWaitsForGiftBoxes = 5;
    private const float WaitForGiftBoxes = 2.5f;

    /// <summary>The server has confirmed the goods, so the daily report may tell them.</summary>
    public void HandleonSyncServerDataComplete() => ReportAnalyticsInventoryState("inventory_state", "", true, false);

    public void ReportAnalyticsClickInventoryState(string source, bool reportEvenIfEmpty, bool dailyCapOverride) =>
        ReportAnalyticsInventoryState("inventory_state_click", source, reportEvenIfEmpty, dailyCapOverride);

    public void ReportAnalyticsInventoryState(string action, string value_varchar4, bool reportEvenIfEmpty, bool dailyCapOverride) =>
        UpdateMgr.Inst.StartSequence(DoReportAnalyticsInventoryState(action, value_varchar4, reportEvenIfEmpty, dailyCapOverride));

    private IEnumerator DoReportAnalyticsInventoryState(string action, string value_varchar4, bool reportEvenIfEmpty, bool dailyCapOverride)
    {
        // The day turns at midnight Pacific time, whatever the device's own zone. It is taken
        // before the waits, so a report that runs past midnight counts for the day it began.
        var day = TimeUtils.ConvertToPacificTime(CurrentTime.Now()).Day;
        var lastSentDay = Services.Of<IOwnPrefsService>().GetInt(SentDayKey);
        // An override skips this test but not the storing at the end, so a click report can use up
        // the day's automatic one.
        if (lastSentDay == day && !dailyCapOverride)
            yield break;

        // Only wilds and volcanoes follow reportEvenIfEmpty; the other goods are left out at 0.
        Report(ITEM_WILD, "", wildCount.Data, reportEvenIfEmpty);
        Report(ITEM_VOLCANO, "", volcanoCount.Data, reportEvenIfEmpty);
        Report(ITEM_REDSTAR_BOOSTER, "", rsbCount.Data);
        Report(ITEM_ENTRY_TICKET, "", entryTicketCount.Data);
        Report(ITEM_MEDALLION, "", tsMedallionCount.Data);
        Report(ITEM_GEM, "", gemCount.Data);
        Report(ITEM_MORE_CARDS, "", moreCardsCount.Data);
        Report(ITEM_UNDO, "", undoItemCount.Data);
        Report(ITEM_BOOSTER_CARD, ClubPointBooster, GetBoosterCardCount(ClubPointBooster));
        Report(ITEM_TRIBUTE_DOUBLER, TributeDoubler, GetTributeDoublerCount());
        foreach (var booster in Enum.GetValues<PowerUp.PowerUpType>())
            if (booster != PowerUp.PowerUpType.None)
                Report(ITEM_BOOSTER, booster.ToString(), GetBoosterCount(booster.ToString()));

        var waits = 0;
        // GiftBoxIds is read anew on each round, so the loop ends as soon as the configuration has
        // arrived.
        for (; waits < MostWaitsForGiftBoxes && GiftBoxIds.Length == 0; waits++)
            yield return WaitForGiftBoxes;
        // The report goes on after this error: with no ids, the gift box step below simply sends
        // nothing.
        if (GiftBoxIds.Length == 0)
            HOKU.Error("StoreInventory cannot report on giftbox inventory due to an empty GiftBoxDBCfg.Inst.giftboxes collection "
                + $"(waited {waits * WaitForGiftBoxes} seconds)", HOKU.Topic.REWARDS);
        // Gift boxes are listed by the configuration, so a box that it no longer names is not
        // reported even if the player has some. Passes and timers are listed by the player's own
        // keys.
        ReportAll(ITEM_GIFTBOX, GiftBoxIds, giftboxes);
        ReportAll(ITEM_VIPPASS, vipPasses.Keys, vipPasses);
        ReportAll(ITEM_FREEPLAY_TIMER, freeplayTimers.Keys, freeplayTimers);
        ReportSanctuary(action);
        if (lastSentDay != day)
            Services.Of<IOwnPrefsService>().SetInt(SentDayKey, day);

        void ReportAll(string item, IEnumerable<string> ids, SyncDictData counts)
        {
            foreach (var id in ids)
                Report(item, id, CountOf(counts, id));
        }

        void Report(string item, string itemId, int count, bool evenIfEmpty = false)
        {
            if (count > 0 || evenIfEmpty)
                UIAnalyticHelper.SendLegacyUIEvent(action, item, itemId, "", value_varchar4, count);
        }
    }

    /// <summary>
    /// A missing configuration or a missing list both come out as an empty array, which the wait
    /// above relies on.
    /// </summary>
    private static string[] GiftBoxIds => [.. (GiftBoxDBCfg.Inst.OrNull()?.giftboxes ?? []).Select(static box => box.giftboxId)];

    private static void ReportSanctuary(string action)
    {
        if (!Locator.Inst.GetRequiredService<IAnimalSanctuaryCfgDbWrapper>().FeatureEnabled())
            return;
        // The manager is optional here because it may load later than the inventory; the rest of
        // the report is finished without it.
        if (Locator.Inst.GetService<IAnimalSanctuaryManager>() is not { } manager)
        {
            HOKU.Error("StoreInventory.DoReportAnalyticsInventoryState() - sanctuary manager not yet loaded", HOKU.Topic.ANIMAL_SANCTUARY);
            return;
        }
        if (!manager.FeatureEnabled)
            return;
        manager.LoadAnimalSanctuary("StoreInventory.DoReportAnalyticsInventoryState()", (sanctuary, _) =>
        {
            if (sanctuary == null)
                HOKU.Error("StoreInventory.DoReportAnalyticsInventoryState() - sanctuary model is null when trying to load animal sanctuary",
                    HOKU.Topic.ANIMAL_SANCTUARY);
            // A sanctuary that failed to load is logged above and then treated as an empty one, so
            // no item events follow.
            foreach (var (item, count) in sanctuary?.Inventory ?? new Dictionary<string, int>())
                if (count > 0)
                    UIAnalyticHelper.SendLegacyUIEvent(action, item, value_int: count);
        });
        manager.SendInventoryStateAnalytic();
    }
}
