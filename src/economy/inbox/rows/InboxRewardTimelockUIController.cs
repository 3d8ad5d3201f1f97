/*
 * Drives the row of a reward that is locked until one time and may expire at another. Init binds
 * the model and starts a loop that redraws state, button and remaining time while the inbox is
 * showing. A click sends the state last drawn to the server, and the answer decides whether the
 * reward is paid, an alert appears or the row goes. The row may serve another entry before that
 * answer comes, so the handler works with the model that was clicked and not with the fields.
 */
using System.Collections;
using System.Globalization;
using Treasure = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

/// <summary>A reward that opens at its time, and may be lost at another. The server decides; this row counts down and pays.</summary>
public partial class InboxRewardTimelockUIController : InboxListItemChildUi
{
    private const string TIMELOCK_KEY_SEPARATOR = "_";
    private const string MissingText = "#(";
    private const string Collect = "collect_text";
    private const float UpdateInterval = 0.2f;

    public GameObject? time_grp;
    public Label? text_remain;
    public Label? text_time;

    [OptionalReference]
    public Label? okBtnDisabledText;

    private RewardTimelockModel? _rewardTimelockModel;
    private GiftboxItemCfg? _item;
    /// <summary>
    /// The state last drawn by the loop, and the one a click sends. It can lag behind the model by
    /// one UpdateInterval.
    /// </summary>
    private eRewardTimelockLockState _lockState;
    private CoroutineHandle? countdown;

    public enum eRewardTimelockLockState
    {
        locked = 0,
        unlocked = 1,
        expired = 2,
    }

    private static IGenericDialogManager Dialogs => Locator.Inst.GetRequiredService<IGenericDialogManager>();

    /// <summary>
    /// Only whole days count once there is one: 90 seconds give "0:01:30", 1 day and 20 hours give
    /// the text for one day, 2 days and 5 hours give the text for 2 days.
    /// </summary>
    public static string FormatTimeSpanToString(TimeSpan timeSpan) => timeSpan.Days switch
    {
        < 1 => string.Format(CultureInfo.InvariantCulture, "{0}:{1:00}:{2:00}", timeSpan.Hours, timeSpan.Minutes, timeSpan.Seconds),
        1 => Translate("1day"),
        _ => string.Format(CultureInfo.CurrentCulture, Translate("xdays"), timeSpan.Days),
    };

    public override void Init(IInboxMsgModel data)
    {
        _rewardTimelockModel = (RewardTimelockModel)data;
        // The item may be null. The row is then still shown, with a gift box and the default
        // title, but it cannot be collected.
        _item = GiftBoxDBCfg.Inst?.GetItemById(_rewardTimelockModel.childId);
        if (image.Exists())
            (image.Sprite, image.Material) = (GetDisplaySprite(_item), GetDisplayMaterial(_item));
        title.OrNull()?.Text = GetTitleString(_item);
        UpdateMgr.Inst.StartSequence(ref countdown, GameObject, DoUpdate());
    }

    public override void ResetListItem()
    {
        // The loop has to end before the base class restores the template, or its next pass would
        // draw the old entry over it.
        countdown?.Stop();
        base.ResetListItem();
    }

    /// <summary>
    /// Asks the server to collect or dismiss. A missing or locked model is refused, and so is an
    /// unlocked reward without an item. An expired one passes without an item, because dismissing
    /// it pays nothing.
    /// </summary>
    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        if (_rewardTimelockModel is not { IsLocked: false } model)
        {
            HOKU.Warn("OnClickAccept while rewardTimelockModel.IsLocked!", HOKU.Topic.NONE);
            return;
        }
        // The server would take it as collected, and nothing could be paid.
        if (_lockState == eRewardTimelockLockState.unlocked && _item == null)
        {
            HOKU.Error("A time-locked reward has no item", HOKU.Topic.REWARDS, model.childId);
            return;
        }
        // Stops a second request while this one is under way. The handler enables the button again
        // after an error or an unresolved answer; otherwise the row is removed.
        okBtn.OrNull()?.Interactable = false;
        RewardsOperationManager.Inst.ResolveRewardTimelock(model.timelockGuid ?? "", _lockState,
            (resolved, lockState, error) => ResolveRewardTimelockHandler(model, resolved, lockState, error));
    }

    private static string Format(string format, object? value) => string.Format(CultureInfo.CurrentCulture, format, value);

    private void ResolveRewardTimelockHandler(RewardTimelockModel shown, RewardTimelockModel? resolved, eRewardTimelockLockState lockState, ZOZNetworkError? error)
    {
        // False if the row was destroyed or given to another entry meanwhile. Alerts and payment
        // still happen then, but the button now belongs to something else and is left alone.
        var isShown = this.Exists() && _rewardTimelockModel == shown;
        if (error != null)
        {
            Dialogs.Alert("network_error_title", Translate(error.code == ZOZNetworkError.NO_INTERNET ? "club_internet_connection_error" : "unknown_error_msg_label"));
            if (isShown)
                okBtn.OrNull()?.Interactable = true;
            return;
        }
        var name = GetTitleString(GiftBoxDBCfg.Inst?.GetItemById(shown.childId));
        // A collected reward is paid, and a dismissed one brings an alert unless the player had
        // asked for that by sending expired. An unresolved one keeps its row. Any other status, or
        // no model at all, passes without a word and the row goes.
        switch (resolved?.status)
        {
            case RewardTimelockModel.COLLECTED:
                Give(resolved);
                break;
            case RewardTimelockModel.DISMISSED when lockState != eRewardTimelockLockState.expired:
                Dialogs.Alert(name, Format(GetTimelockString("inbox_timelock_dismiss_error_msg"), name));
                break;
            case RewardTimelockModel.UNRESOLVED:
                // A click just after the unlocking can still send locked, because _lockState is
                // behind the model. No alert is shown for that, and the player can click again.
                if (lockState != eRewardTimelockLockState.locked)
                    Dialogs.Alert(name, Format(GetTimelockString("inbox_timelock_locked_error_msg"), name));
                if (isShown)
                    okBtn.OrNull()?.Interactable = true;
                return;
        }
        // The cell is looked up by the clicked model, so the right one goes even if this object
        // shows another entry by now.
        if (InboxUIController.Inst.OrNull()?.RewardTabCtrl is { } tab)
            tab.RemoveCellWithAnim(tab.GetItemIndex(shown), InboxManager.Inst.Refresh);
    }

    private static void Give(RewardTimelockModel model)
    {
        if (GiftBoxDBCfg.Inst?.GetItemById(model.childId) is not { } item || GiftBoxRewardData.Inst is not { } boxes || !boxes.Exists())
        {
            HOKU.Error("A time-locked reward could not be paid", HOKU.Topic.REWARDS, model.childId, model.timelockGuid);
            return;
        }
        // The balance is read before ApplyRewards, so that the dialog gets the old number, and the
        // coin animation is paused before the rewards change it. InboxRewardShow resumes it at its
        // end.
        var coins = PlayerData.GetPlayerData().GetCoins();
        PlayerData.GetPlayerData().PauseCoinAnim();
        var rewards = boxes.ApplyRewards(item.itemId ?? "", GetApplyRewardsList(item), model.id ?? "", Guid.NewGuid().ToString(), "");
        InboxRewardShow.Start(coins, rewards, GetDisplayType(item));
    }

    /// <summary>
    /// A gift box is replaced by the ids of its contents, or by an empty list if none are found;
    /// another item stands for itself. Give has checked that the reward data exists before it calls
    /// this.
    /// </summary>
    private static List<string> GetApplyRewardsList(GiftboxItemCfg item) => item.rewardType == Treasure.Giftbox
        ? GiftBoxRewardData.Inst!.GetGiftboxItemIds(item.giftboxInGiftboxId ?? "") ?? []
        : [item.itemId ?? ""];

    private static GiftBoxType GetDisplayType(GiftboxItemCfg item) => item.rewardType == Treasure.Giftbox
        ? GiftBoxDBCfg.Inst?.GetGiftBoxById(item.giftboxInGiftboxId)?.giftboxType ?? GiftBoxType.wood_box
        : GiftBoxType.zivo;

    /// <summary>A text may exist for one reward alone.</summary>
    private string GetTimelockString(string key)
    {
        var own = key + TIMELOCK_KEY_SEPARATOR + _rewardTimelockModel?.id;
        // For the id "x7" the key "inbox_timelock_expired" is first tried as
        // "inbox_timelock_expired_x7". A result equal to the key, or one that begins with the
        // marker for missing texts, counts as not found and the general text is used.
        var found = Translate(own);
        return found == own || found.StartsWith(MissingText, StringComparison.Ordinal) ? Translate(key) : found;
    }

    private string GetTitleString(GiftboxItemCfg? item) =>
        string.IsNullOrEmpty(item?.displayName) ? GetTimelockString("inbox_timelock_default_title") : Translate(item.displayName);

    private IEnumerator DoUpdate()
    {
        while (InboxUIController.Inst.OrNull()?.IsShowing() == true && okBtn.Exists())
        {
            // The template may have the button switched off, and a reset brings that look back.
            Switch(okBtn, true);
            if (_rewardTimelockModel!.IsLocked)
                ShowLocked(_rewardTimelockModel);
            else
                ShowUnlocked(_rewardTimelockModel);
            yield return UpdateInterval;
        }
    }

    private void ShowLocked(RewardTimelockModel model)
    {
        EnterState(eRewardTimelockLockState.locked);
        okBtn!.DisableButton();
        WriteButton(Collect);
        ShowTime("inbox_timelock_unlocks_in", model.UnlockCountdown);
        // The difference is how long the reward will stay open once unlocked: unlocking in 2 hours
        // and expiring in 5 gives "3:00:00".
        text.OrNull()?.Text = model.hasExpiration
            ? Format(GetTimelockString("inbox_timelock_locked_hasExpiration"), FormatTimeSpanToString(model.ExpirationCountdown - model.UnlockCountdown))
            : GetTimelockString("inbox_timelock_locked_noExpiration");
    }

    private void ShowUnlocked(RewardTimelockModel model)
    {
        EnterState(model.IsExpired ? eRewardTimelockLockState.expired : eRewardTimelockLockState.unlocked);
        // An expired reward keeps a working button too, for the click then dismisses it.
        okBtn!.EnableButton();
        WriteButton(model.IsExpired ? "dismiss_text" : Collect);
        if (model is { hasExpiration: true, IsExpired: false })
            ShowTime("inbox_timelock_expires_in", model.ExpirationCountdown);
        else
            time_grp.OrNull()?.SetActive(false);
        text.OrNull()?.Text = GetTimelockString(
            !model.hasExpiration ? "inbox_timelock_unlocked" : model.IsExpired ? "inbox_timelock_expired" : "inbox_timelock_expiring");
    }

    private void EnterState(eRewardTimelockLockState state)
    {
        // Locked is played at each pass, since a refilled row has been set to Idle while
        // _lockState may still say locked from before, and a mere comparison would leave it idle.
        // The other states need Idle only on a change.
        if (_lockState != state || state == eRewardTimelockLockState.locked)
            GetComponentInParent<InboxListItemRoot>()?.Play(state == eRewardTimelockLockState.locked ? "Locked" : "Idle");
        _lockState = state;
    }

    private void ShowTime(string caption, TimeSpan left)
    {
        time_grp.OrNull()?.SetActive(true);
        text_remain.OrNull()?.Text = GetTimelockString(caption);
        text_time.OrNull()?.Text = FormatTimeSpanToString(left);
    }

    private void WriteButton(string key)
    {
        var label = GetTimelockString(key);
        okBtnText.OrNull()?.Text = label;
        // Both labels get the same words, so the text does not change when the button is enabled
        // or disabled.
        okBtnDisabledText.OrNull()?.Text = label;
    }
}
