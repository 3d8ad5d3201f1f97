using Treasure = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

/// <summary>
/// A letter for one player, often with a gift, or a purchase that is stuck. The gift is paid here, when the server has thrown the letter away.
/// </summary>
public partial class InboxCSMsgUIController : InboxListItemChildUi
{
    public const string RetryPurchases = "retryPurchases";
    public const string IapSupport = "iapSupport";
    public const string IapWait = "iapWait";

    /// <summary>The picture that the template has already.</summary>
    public const string OwnPicture = "moku";

    private const string ContactSupport = "contactSupport";
    private const string NoAction = "none";

    private static readonly (string Key, Treasure Kind, PowerUp.PowerUpType Booster)[] RewardKeys =
    [
        ("Coins", Treasure.Coins, default),
        ("Wild", Treasure.Wild, default),
        ("RedStarBooster", Treasure.RedStarBooster, default),
        ("Freeplay", Treasure.Freeplay, default),
        ("Aloha", Treasure.Aloha, default),
        ("MoreTime", Treasure.LevelBooster, PowerUp.PowerUpType.MoreTime),
        ("MagicEye", Treasure.LevelBooster, PowerUp.PowerUpType.MagicEye),
        ("SunShine", Treasure.LevelBooster, PowerUp.PowerUpType.SunShine),
        ("TouristMap", Treasure.LevelBooster, PowerUp.PowerUpType.TouristMap),
        ("Hook", Treasure.LevelBooster, PowerUp.PowerUpType.Hook),
        ("DynamiteDiffuser", Treasure.LevelBooster, PowerUp.PowerUpType.DynamiteDiffuser),
        ("WaveBreaker", Treasure.LevelBooster, PowerUp.PowerUpType.WaveBreaker),
        ("ASongOfIceAndFire", Treasure.LevelBooster, PowerUp.PowerUpType.ASongOfIceAndFire),
        ("VolcanoCard", Treasure.VolcanoCard, default),
        ("MORE_CARDS", Treasure.MoreCardsItem, default),
        ("UNDO", Treasure.UndoItem, default),
        ("gem", Treasure.GEM, default),
        ("medallion", Treasure.MEDALLION, default),
        ("ClubPointBooster", Treasure.ClubPointBooster, default),
        ("TributeDoubler", Treasure.TributeDoubler, default),
        ("tributes", Treasure.Tributes, default),
        ("CseFreeplays", Treasure.CseFreeplays, default),
        ("CsePointsDoubler", Treasure.CsePointsDoubler, default),
        ("CsePaidPlays", Treasure.CsePaidPlays, default),
    ];

    /// <summary>For letters that name no picture.</summary>
    public Sprite? helpIcon;

    [OptionalReference]
    public InboxGoods? goods;

    /// <summary>Letters whose end the server has not confirmed yet.</summary>
    private static readonly HashSet<string> underWay = [];

    private List<RewardShowCfg> rewardCfgList = [];
    private InboxMessageModel? _msg;
    private string? buttonAction;

    static InboxCSMsgUIController() => Locator.AddReset(underWay.Clear);

    private static IGenericDialogManager Dialogs => Locator.Inst.GetRequiredService<IGenericDialogManager>();

    public override void Init(IInboxMsgModel data)
    {
        _msg = data as InboxMessageModel;
        Initialize();
    }

    public override void ResetData() => rewardCfgList = [];

    protected override void OnClickAcceptSubCtrl()
    {
        if (_msg is not { } msg || underWay.Contains(msg.msgId ?? ""))
            return;
        base.OnClickAcceptSubCtrl();
        switch (buttonAction)
        {
            case IapWait or NoAction:
                return;
            case RetryPurchases:
                InboxManager.Inst.PendingIapMgr.DeleteMsgFromCache(msg);
                RemoveRow(msg, null);
                OnClickRetryPurchasesAction(msg.msgId ?? "");
                return;
            case IapSupport:
                OnClickIapSupportAction(msg.msgId ?? "");
                break;
            case ContactSupport:
                OnClickSupportAction(null);
                break;
            default:
                Collect(msg);
                return;
        }
        RemoveRow(msg, InboxManager.Inst.Refresh);
    }

    private static void RemoveRow(InboxMessageModel msg, Action? handle)
    {
        if (InboxUIController.Inst.OrNull()?.MsgTabCtrl is { } tab)
            tab.RemoveCellWithAnim(tab.GetItemIndex(msg), handle);
    }

    private void Initialize()
    {
        title.OrNull()?.Text = TextOf("title") ?? "";
        text.OrNull()?.Text = TextOf("message") ?? "";
        buttonAction = TextOf("buttonAction");
        rewardCfgList = ReadRewards();
        var label = TextOf("buttonText") is { Length: > 0 } own ? own : rewardCfgList.Count > 0 ? InboxText.BTN_COLLECT : "ok";
        okBtnText.OrNull()?.Text = Translate(label);
        goods.OrNull()?.Show(rewardCfgList.Select(static reward =>
            new RewardItem { rewardType = reward.RewardType, rewardSubtype = reward.RewardSubType ?? "", amount = (int)reward.amnt }));
        if (TextOf("icon") is not { Length: > 0 } icon)
            image.OrNull()?.Sprite = helpIcon;
        else if (icon != OwnPicture)
            GetSpriteByUrlFromMsg(_msg!);
    }

    private string? TextOf(string key) => _msg?.GetCSMsgData(key) as string;

    private List<RewardShowCfg> ReadRewards()
    {
        var rewards = new List<RewardShowCfg>();
        foreach (var (key, kind, booster) in RewardKeys)
            if (AmountOf(key) is > 0 and var amount)
                rewards.Add(Reward(amount, null, kind, booster));
        foreach (var box in GiftBoxDBCfg.Inst?.giftboxes ?? [])
            if (AmountOf(box.giftboxId) is > 0 and var amount)
                rewards.Add(Reward(amount, box.giftboxId, Treasure.Giftbox, default));
        return rewards;
    }

    private static RewardShowCfg Reward(long amount, string? itemId, Treasure kind, PowerUp.PowerUpType booster) =>
        new(new GiftboxItemCfg(itemId, kind, booster, itemId, amount, amount), amount);

    private int AmountOf(string key) => LetterAmount.Of(_msg?.GetCSMsgData(key));

    /// <summary>The row may show another letter when the answer comes.</summary>
    private void Collect(InboxMessageModel msg)
    {
        var (rewards, id) = (rewardCfgList, msg.msgId ?? "");
        underWay.Add(id);
        InitializeClickActivity();
        if (rewards.Count > 0)
        {
            ClaimBook.Inst.Open(msg);
            ClaimBook.Inst.Ask(id, _ => ThrowAway());
        }
        else
            ThrowAway();

        void ThrowAway() => InboxManager.Inst.MsgMgr.DeleteMsgByModel(msg, (reply, error) =>
        {
            underWay.Remove(id);
            if (this.Exists() && _msg == msg)
                MarkClickActivityFinished();
            if (error == null)
                Pay(id, rewards);
            else
                Refuse(id, error);
            RemoveRow(msg, InboxManager.Inst.Refresh);
        });
    }

    private static void Refuse(string id, ZOZNetworkError error)
    {
        if (!ZOZNetworkError.IsRefusal(error.code))
        {
            Dialogs.Alert("network_error_title", "club_internet_connection_error");
            return;
        }
        ClaimBook.Inst.Close(id);
        if (error.code == ZOZNetworkError.NOT_QUALIFIED)
            Dialogs.Alert("already_claimed_title", "Your gift has been given");
        else
            Dialogs.Alert(error.code!, error.message ?? "");
    }

    private static void Pay(string id, List<RewardShowCfg> rewards)
    {
        if (rewards.Count == 0 || !ClaimBook.Inst.TryPay(id))
            return;
        var coins = PlayerData.GetPlayerData().GetCoins();
        CollectRewards(rewards);
        InboxRewardShow.Start(coins, rewards, GiftBoxType.giftbox_free);
    }
}
