/// <summary>The club's thanks for what the player has given: who they come from, and coins for each.</summary>
public class InboxThanksMsgUIController : InboxListItemChildUi
{
    private const string Source = nameof(InboxThanksMsgUIController);

    /// <summary>The server says so of thanks that it has paid before, as when its answer was lost.</summary>
    private const string PaidBefore = "was zero";

    public Label? coinAmount;
    public GameObject? coinImg;
    public TokenFlyOver? tokens;
    public UserPortraitUIController[] fbPicObjs = [];

    private InboxThanksMsgModel _thankModel = null!;

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    public static int GetThankYouCoins(InboxMessageModel thanks) =>
        GiftShopDBCfg.Inst?.GetBundleCfgWithoutCheckingCohort(thanks.GetBundleId())?.coinsPerThank ?? 0;

    public override void Init(IInboxMsgModel data)
    {
        _thankModel = (InboxThanksMsgModel)data;
        var thanks = _thankModel.thanks ?? [];
        var senders = thanks.DistinctBy(static one => one.GetUserId()).ToArray();
        var coins = thanks.Sum(GetThankYouCoins);
        coinImg.OrNull()?.SetActive(coins > 0);
        coinAmount.OrNull()?.Text = coins > 0 ? coins.Grouped() : "";
        for (var i = 0; i < fbPicObjs.Length; i++)
        {
            Switch(fbPicObjs[i], i < senders.Length);
            if (i < senders.Length)
                fbPicObjs[i].SetSpriteById(senders[i].GetUserPicId(), fbId: senders[i].GetUserFbId());
        }
        title.OrNull()?.Text = Translate(SubjectOf(thanks));
        if (senders is not [var first, ..])
            return;
        if (first.GetUserName() is { Length: > 0 } name)
            Sign(name);
        else
            ProfilePageData.Inst.OrNull()?.GetPlayerName(Sign, first.GetUserFbId(), first.GetUserId());

        void Sign(string sender)
        {
            if (this.Exists() && _thankModel == data)
                InlinePicText.DrawLocalizedText(text, string.Format(System.Globalization.CultureInfo.CurrentCulture,
                    Translate(senders.Length > 1 ? "thank_msg_combined" : "thank_msg"), sender, senders.Length - 1));
        }
    }

    /// <summary>What all of them thank for.</summary>
    private static string SubjectOf(InboxMessageModel[] thanks) =>
        thanks.Select(static one => GiftShopDBCfg.Inst?.GetBundleCfgWithoutCheckingCohort(one.GetBundleId())?.title).Distinct().ToArray() is [{ } gift]
            ? gift.Replace("club_gift_title", "club_thanks", StringComparison.Ordinal) : "inbox_club_thanks";

    /// <summary>The server pays. Thanks that it has paid already are done, too.</summary>
    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        if (_thankModel.thanks is not { Length: > 0 } thanks)
            return;
        okBtn.OrNull()?.Interactable = false;
        InitializeClickActivity();
        var coins = thanks.Sum(GetThankYouCoins);
        foreach (var one in thanks)
            Services.Of<IClubGiftShopAnalytics>().SendThankReceiveEvent(GetThankYouCoins(one), one.GetBundleId() ?? "", one.GetUserId() ?? "",
                one.GetReceiptId() ?? "", one.type == InboxMessageModel.TYPE_WEB_CLUB_GIFT_THANK);
        ClubsNetwork.Inst.ClaimAwardFromGiftBoxThanks(PlayerData.GetPlayerData().userId ?? "", coins,
            string.Concat(thanks.Select(static one => "_" + one.msgId)), (_, error) =>
            {
                if (error == null || error.message?.Contains(PaidBefore, StringComparison.Ordinal) == true)
                    Services.Of<IPlayerNetwork>().GetAndHandleErrorDialog(Source, isRead => Finish(isRead, coins), false);
                else
                {
                    Dialogs.Alert("error", $"{Translate("error_unexpected_msg")} {Translate("club_internet_connection_error")}");
                    Finish(false, coins);
                }
            });
    }

    private void Finish(bool isPaid, int coins)
    {
        if (isPaid)
        {
            TokenAdjustAnalyticHelper.SendEventForTokenAdjustment(new StandardTokenAdjustment(coins, "club_gift_thanks"));
            PlayerData.GetPlayerData().RollUpCoinsToCurrentBalance(false, true);
        }
        if (this.Exists())
        {
            MarkClickActivityFinished();
            okBtn.OrNull()?.Interactable = true;
            if (isPaid && GameObject.ActiveInHierarchy)
                InboxCoinFlight.Fly(tokens);
        }
        InboxManager.Inst.Refresh();
    }
}
