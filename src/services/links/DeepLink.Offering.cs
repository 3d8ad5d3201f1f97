/*
 * Offers the player the gift or quest that a link names. Both sequences poll until the start is
 * over and the map is free, and then ask DIPSCfg to trigger the offer. If one comes of it, they
 * wait for its coroutine.
 */
using System.Collections;

/// <summary>What a link brings waits for the map, and for all that the player finds or opens there first, as the day's gift.</summary>
public partial class DeepLink
{
    private const float MapCheck = 0.1f;
    private const float StartCheck = 1;

    /// <summary>
    /// False as well while there is no network object yet.
    /// </summary>
    private static bool IsStarted => ZOZNetworkUtil.Inst is { IsSynced: true } && Lorvane.AfterBarrier;

    private static IEnumerator OfferGift(string id)
    {
        while (!IsStarted || !HomeMap.IsFree)
            yield return MapCheck;
        if (DIPSCfg.Inst?.Trigger(DIPSTriggerType.DEEPLINK, "", id, true) is { } gift)
            yield return gift.coroutine;
        else
            Tell("deeplink_ineligible_title", "deeplink_ineligible");
    }

    private IEnumerator OfferQuest(string questId)
    {
        while (!IsStarted || !HomeMap.IsFree)
            yield return StartCheck;
        // Asked before the trigger, so that a second quest isn't set off while another holds the
        // slot.
        if (GoalSyncNamespace.Inst.IsAnotherDeeplinkQuestActiveInSlot(QuestSlot, questId))
            Tell("another_quest_active_title", "another_quest_active");
        else if (DIPSCfg.Inst?.Trigger(DIPSTriggerType.DEEPLINK_QUEST, "", questId, true) is { } quest)
        {
            // Set before the wait, so that the id is known while the offer is still running. If
            // nothing is triggered, it stays as it was and the player gets no message, unlike with
            // a gift.
            currentQuestId = questId;
            yield return quest.coroutine;
        }
    }

    private static void Tell(string title, string message) =>
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert(title, message, "ok");
}
