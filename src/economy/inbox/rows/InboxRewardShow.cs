/*
 * Presents rewards that are already applied. Start runs a sequence that loads the chest dialog,
 * hands it the rewards, and after a pause resumes the coin animation and calls the optional
 * callback. A caller that wants the coins to wait must pause their animation before it calls
 * Start.
 */
using System.Collections;

/// <summary>Shows in the dialog of the chests what was given already. The coins above the map wait for it.</summary>
internal static class InboxRewardShow
{
    private const float Pause = 2;

    public static CoroutineHandle Start(long prevCoins, List<RewardShowCfg> rewards, GiftBoxType chest, string chestId = "", Action? finished = null,
        ChestGiver giver = default) =>
        UpdateMgr.Inst.StartSequence(DoShow(prevCoins, rewards, chest, chestId, finished, giver));

    private static IEnumerator DoShow(long prevCoins, List<RewardShowCfg> rewards, GiftBoxType chest, string chestId, Action? finished,
        ChestGiver giver)
    {
        var isLoading = true;
        GiftBoxRewardManager.LoadAndCall(dialog =>
        {
            isLoading = false;
            dialog.OrNull()?.InitializedAndShow(prevCoins, rewards, chest, chestId, giver.ThankId, giver.SenderId, giver.BundleId,
                source: giver.Source ?? "", transactionId: giver.ThankId ?? "");
        }, callOnFailure: true, activityIndicator: true);
        // The load calls back on failure as well, with a dialog that may be null, so this wait
        // ends either way and the coins are resumed.
        while (isLoading)
            yield return null;
        yield return Pause;
        PlayerData.GetPlayerData().ResumeCoinAnim();
        finished?.Invoke();
    }
}
