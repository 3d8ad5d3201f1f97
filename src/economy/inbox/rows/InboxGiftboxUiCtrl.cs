using System.Globalization;

/// <summary>A chest that waits to be opened: the player's own opens here, one from the club at the club's server.</summary>
public partial class InboxGiftboxUiCtrl : InboxListItemChildUi
{
    private InboxGiftboxModel? _giftModel;
    private string _giftboxId = "";
    private string? _msgType;
    private string? _msgId;

    public override void Init(IInboxMsgModel data)
    {
        _giftModel = (InboxGiftboxModel)data;
        (_giftboxId, _msgType, _msgId) = (_giftModel.giftboxId, _giftModel.msgType, _giftModel.msgId);
        if (GiftBoxDBCfg.Inst?.GetGiftBoxById(_giftboxId) is not { } box)
        {
            HOKU.Warn($"Cannot find giftbox with id: {_giftboxId}", HOKU.Topic.NONE);
            return;
        }
        InlinePicText.DrawLocalizedText(text, box.description.Length > 0 ? Translate(box.description)
            : string.Format(CultureInfo.CurrentCulture, Translate(InboxText.GOT_GIFTBOX), Translate(box.giftboxType.ToString())));
        image.OrNull()?.Sprite = GiftBoxRewardData.Inst.OrNull()?.GetGiftboxImage(box.giftboxType);
    }

    public static List<RewardShowCfg> GiveRewards(string giftboxId, GiftBoxType type, string? guid = null, string transactionId = "")
    {
        PlayerData.GetPlayerData().PauseCoinAnim();
        var rewards = GiftBoxRewardData.Inst!.ApplyRewards(giftboxId, "giftbox", guid, true, transactionId);
        PCBasicProgressSyncData.ReportProgress(type switch
        {
            GiftBoxType.ancient_box => PCGoalTaskType.OPEN_ANCIENT,
            GiftBoxType.gold_box => PCGoalTaskType.OPEN_GOLD,
            _ => PCGoalTaskType.OPEN_WOOD,
        }, 1);
        return rewards;
    }

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        UpsellConfig.Current?.CurrentChestId = _giftboxId;
        DoOnClickAccept();
    }

    private static bool IsClubFreeGiftMessage(string? msgType) => msgType is InboxMessageModel.TYPE_FREE_GIFT or InboxMessageModel.TYPE_FREE_GIFT_WEB;

    private static GiftBoxType GetGiftboxType(string giftboxId) => GiftBoxDBCfg.Inst?.GetGiftBoxById(giftboxId)?.giftboxType ?? GiftBoxType.wood_box;

    /// <summary>The row leaves first; what follows outlives it.</summary>
    private void DoOnClickAccept()
    {
        okBtn.OrNull()?.Interactable = false;
        var (id, type, msgType, msgId) = (_giftboxId, GetGiftboxType(_giftboxId), _msgType, _msgId);
        if (InboxUIController.Inst.OrNull()?.RewardTabCtrl is { } tab)
            tab.RemoveCellWithAnim(tab.GetItemIndex(_giftModel), () =>
            {
                if (IsClubFreeGiftMessage(msgType))
                    new ClubGiftOpening(id, type, msgId ?? "").Start();
                else
                    SyncThenGiveRewards(id, type);
            });
    }

    private static void SyncThenGiveRewards(string giftboxId, GiftBoxType type) => StoreInventory.Inst.SyncInventoryAndHandleErrorDialog("inbox", success =>
    {
        if (!success || StoreInventory.Inst.GetGiftboxCount(giftboxId) < 1)
        {
            InboxManager.Inst.Refresh();
            return;
        }
        var coins = PlayerData.GetPlayerData().GetCoins();
        InboxRewardShow.Start(coins, GiveRewards(giftboxId, type), type, giftboxId, InboxManager.Inst.Refresh);
    });
}
