/*
 * Runs the opening of one club gift box, from loading the dialog to showing the rewards. Start
 * begins a sequence that loads the dialog and then loops frame by frame while callbacks do the
 * work: OnLoaded sends the claim, and OnClaimed ends in Show or Fail. They report back through
 * isShowOngoing, which ends the loop, and isFilled, which tells whether the dialog has rewards to
 * show. A dialog left unfilled is closed by the sequence.
 */
using System.Collections;
using System.Text.RegularExpressions;

/// <summary>Opens a chest from the club. Its server draws and pays; the dialog waits for it, and gets a way out when that takes long.</summary>
internal sealed partial class ClubGiftOpening(string giftboxId, GiftBoxType giftboxType, string msgId)
{
    private const string Source = "inbox_club_free_gift";
    private const string Opening = "DoOpenClubFreeGift";
    /// <summary>
    /// Used twice: as the limit handed to the claim, and as the time after which the exit button
    /// appears.
    /// </summary>
    private const float TimeOutInSeconds = 10;
    private const float PauseBeforeCoins = 2;

    /// <summary>
    /// Read on construction, before the claim, so that the dialog can start from the balance
    /// without the gift.
    /// </summary>
    private readonly long prevCoins = PlayerData.GetPlayerData().GetCoins();
    private readonly ActivityIndicatorHelper waiting = new();
    private GiftBoxRewardManager? dialog;
    private bool isShowOngoing = true;
    private bool isFilled;

    public void Start() => UpdateMgr.Inst.StartSequence(DoOpenClubFreeGift());

    /// <summary>
    /// Matches "timeout" as well as "Request timed out", in upper or lower case.
    /// </summary>
    [GeneratedRegex("time.*out", RegexOptions.IgnoreCase)]
    private static partial Regex TimedOut();

    private IEnumerator DoOpenClubFreeGift()
    {
        // The callback is wanted on failure too, because OnLoaded is then what ends the loop
        // below.
        GiftBoxRewardManager.LoadAndCall(OnLoaded, callOnFailure: true, activityIndicator: true, deferredShow: true);
        // The time runs from the start of loading: if that takes 3 seconds, the exit button comes
        // 7 seconds after the claim was sent.
        for (var elapsed = 0f; isShowOngoing; elapsed += Clock.Delta)
        {
            if (elapsed >= TimeOutInSeconds)
                dialog.OrNull()?.ShowExitButton();
            yield return null;
        }
        if (!isFilled && dialog.Exists())
            yield return dialog.OnClickCloseButton();
    }

    private void OnLoaded(GiftBoxRewardManager? loaded)
    {
        if (!loaded.Exists())
        {
            isShowOngoing = false;
            return;
        }
        dialog = loaded;
        waiting.ShowIndicator();
        dialog.ShowTotalCoins(prevCoins);
        ClubsOperationManager.Inst.ClaimClubFreeGift(giftboxId, msgId, OnClaimed, TimeOutInSeconds);
    }

    private void OnClaimed(ClaimFreeGiftModel? gift, ClubsOperationError? error)
    {
        waiting.HideIndicator();
        if (error != null)
        {
            // An error without a message leaves this null, so Fail logs it but shows no alert.
            var message = TimedOut().IsMatch(error.message ?? "") ? Text.Inst.TranslateIfContains("restart_title") : error.message;
            Fail(message, $"InboxGiftboxUiCtrl.{Opening} error calling ClubsOperationManager.Inst.ClaimClubFreeGift: {message}");
        }
        else if (gift == null)
            Fail(null, $"InboxGiftboxUiCtrl.{Opening} received null gift object");
        else if (!string.IsNullOrEmpty(gift.error))
            Fail(Text.Inst.TranslateIfContains("deeplink_server_already_claimed_message"), null);
        else
            Show(gift);
        // Runs after success and failure alike, since the claim may have changed what the inbox
        // holds.
        InboxManager.Inst.Refresh();
    }

    /// <summary>
    /// The message is for the player and the complaint for the log; either may be null. Ending the
    /// loop also closes the dialog, as isFilled is still false.
    /// </summary>
    private void Fail(string? message, string? complaint)
    {
        if (message != null)
            Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert("error", message);
        if (complaint != null)
            HOKU.Error(complaint, HOKU.Topic.NONE);
        isShowOngoing = false;
    }

    private void Show(ClaimFreeGiftModel gift)
    {
        List<RewardShowCfg> rewards = [.. (gift.GetRewardData() ?? []).Select(static item => new RewardShowCfg(item.amount, item.rewardType, item.rewardSubtype))];
        if (rewards.Count == 0)
        {
            Fail(null, $"{Opening}: No GetRewardData returned from server for msgId:{msgId}, giftboxId:{giftboxId}");
            return;
        }
        // Booking and syncing come before the look at the dialog, so they also happen when the
        // player has closed it.
        ClaimBook.Inst.TryPay(msgId);
        UpdateMgr.Inst.StartSequence(SyncInventory());
        // Who has gone out meanwhile has the gift all the same.
        if (!dialog.Exists())
        {
            isShowOngoing = false;
            return;
        }
        dialog.InitializedAndShow(prevCoins, rewards, giftboxType, giftboxId);
        // From here on it brings its own way out.
        (isShowOngoing, isFilled) = (false, true);
    }

    /// <summary>The server has paid; this only fetches what the player has now.</summary>
    private static IEnumerator SyncInventory()
    {
        Locator.Inst.GetRequiredService<IPlayerNetwork>().GetAndHandleErrorDialog(Source, null, false);
        StoreInventory.Inst.SyncInventoryAndHandleErrorDialog(Source, null);
        yield return PauseBeforeCoins;
        PlayerData.GetPlayerData().RollUpCoinsToCurrentBalance(false, true);
    }
}
