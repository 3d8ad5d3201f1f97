/// <summary>Opens what a member has bought for everybody in the club.</summary>
public class InboxClubGiftBoxUIController : InboxListItemChildUi
{
    /// <summary>
    /// Ids of the gifts whose claim is still awaited. It is shared by all rows, because a row can
    /// be filled with another gift before the answer comes.
    /// </summary>
    private static readonly HashSet<string> opening = [];

    private InboxClubGiftModel _giftModel = null!;

    static InboxClubGiftBoxUIController() => Locator.AddReset(opening.Clear);

    /// <summary>
    /// Goes from the bundle to its item for members and on to that item's box. Null as soon as one
    /// link is missing, which the callers treat as an unknown gift.
    /// </summary>
    private GiftBoxCfg? Box => GiftShopDBCfg.Inst is { } shop
        && shop.GetItemCfgWithoutCheckingCohort(shop.GetBundleCfgWithoutCheckingCohort(_giftModel.bundleId)?.itemForMembers) is { } item
        ? GiftBoxDBCfg.Inst?.GetGiftBoxById(item.giftboxId) : null;

    public override void Init(IInboxMsgModel data)
    {
        _giftModel = (InboxClubGiftModel)data;
        if (_giftModel.senderName is { Length: > 0 } sender)
            title.OrNull()?.Text = sender;
        if (Box is not { } box)
            return;
        InlinePicText.DrawLocalizedText(text, Translate(box.description));
        image.OrNull()?.Sprite = GiftBoxRewardData.Inst.OrNull()?.GetGiftboxImage(box.giftboxType);
    }

    /// <summary>A gift that this game doesn't know stays for a newer one.</summary>
    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        // Kept in locals, because _giftModel may be another gift by the time the claim is
        // answered.
        var (gift, letter) = (_giftModel, _giftModel.msgModel!);
        if (Box is not { } box)
        {
            Services.Of<IGenericDialogManager>().Alert("error", InboxText.INBOX_UPGRADE_CLIENT);
            return;
        }
        // Add returns false while the same gift is being claimed, so a second click sends no
        // second claim.
        if (!opening.Add(letter.msgId ?? ""))
            return;
        okBtn.OrNull()?.Interactable = false;
        InitializeClickActivity();
        InboxNetwork.Inst?.Claim(letter.msgId ?? "", (_, error) =>
        {
            // NOT_QUALIFIED takes the same way as success: the inventory is read again, and Open
            // then decides by the number of boxes whether there is one to open.
            if (error is null or { code: ZOZNetworkError.NOT_QUALIFIED })
                StoreInventory.Inst.SyncInventoryAndHandleErrorDialog("inbox", isRead => Finish(isRead ? () => Open(gift, box) : null));
            else
            {
                Services.Of<IGenericDialogManager>().Alert("error", error.message ?? ClubsText.UNKNOWN_ERROR_MSG);
                Finish(null);
            }
        });

        // Each outcome of the claim ends here, or the id would stay in the set and block the gift.
        // The button is freed only if the row still shows this gift, but opening and refreshing
        // happen regardless.
        void Finish(Action? open)
        {
            opening.Remove(letter.msgId ?? "");
            if (this.Exists() && _giftModel == gift)
            {
                MarkClickActivityFinished();
                okBtn.OrNull()?.Interactable = true;
            }
            open?.Invoke();
            InboxManager.Inst.Refresh();
        }
    }

    /// <summary>The server has paid the box. One that was opened from among the player's chests is done.</summary>
    private static void Open(InboxClubGiftModel gift, GiftBoxCfg box)
    {
        var (guid, thankId, id) = (Guid.NewGuid().ToString(), gift.msgModel!.GetThankId() ?? "", box.giftboxId);
        InboxManager.Inst.MsgMgr.DeleteMsgByModel(gift.msgModel, null);
        // The letter is deleted before this check, so it goes even if no box is left to open.
        if (StoreInventory.Inst.GetGiftboxCount(id) < 1)
            return;
        Services.Of<IClubGiftShopAnalytics>().SendThankRequestEvent(id, gift.senderId ?? "", thankId, gift.isWebstoreClubGift);
        // Read before GiveRewards, so that the show gets the balance from before the prizes.
        var coins = PlayerData.GetPlayerData().GetCoins();
        var rewards = InboxGiftboxUiCtrl.GiveRewards(id, box.giftboxType, guid, thankId);
        InboxRewardShow.Start(coins, rewards, box.giftboxType, id, giver: new ChestGiver(thankId, gift.senderId ?? "", gift.bundleId ?? "",
            gift.isWebstoreClubGift ? "web_club_gift_thank" : "gift_thank"));
    }
}
