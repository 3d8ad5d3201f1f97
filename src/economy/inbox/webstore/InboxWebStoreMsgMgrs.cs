public class InboxWebStoreDailyGiftMsgMgr : InboxPaidMsgMgr<IInboxMsgModel>
{
    public InboxWebStoreDailyGiftMsgMgr(InboxMsgMgr msgMgr) : base("Web Shop", "Your daily gift has been given") => msgMgr.OnWebStoreDailyGiftMsg += Take;

    public event Action<IInboxMsgModel[]>? OnWebStoreDailyGiftUpdated;

    public IInboxMsgModel[] WebStoreDailyGiftMessages => Messages;

    protected override IInboxMsgModel Build(InboxMessageModel rawMessage)
    {
        if (rawMessage.type == InboxMessageModel.TYPE_WEB_STORE_DAILY_STREAK_GIFT)
            return Fill<InboxWebStoreDailyGiftStreakModel>(rawMessage, InboxCfg.Inst.iconWebStoreDailyGiftV2);
        if (rawMessage.type != InboxMessageModel.TYPE_WEB_STORE_DAILY_GIFT)
            HOKU.Error("Trying to build a daily gift type wich doesn't exist. Maybe the game need an update?", HOKU.Topic.IAP, rawMessage.msgId);
        return Fill<InboxWebStoreDailyGiftModel>(rawMessage, InboxCfg.Inst.iconWebStoreDailyGift);
    }

    protected override void Publish(IInboxMsgModel[] messages) => OnWebStoreDailyGiftUpdated?.Invoke(messages);
}

public class InboxWebStoreFirstTimeGiftMsgMgr : InboxPaidMsgMgr<InboxWebStoreFirstTimeGiftModel>
{
    public InboxWebStoreFirstTimeGiftMsgMgr(InboxMsgMgr msgMgr) : base("Web Shop", "Your daily gift has been given") => msgMgr.OnWebStoreFirsTimeGiftMsg += Take;

    public event Action<InboxWebStoreFirstTimeGiftModel[]>? OnWebStoreFirstTimeGiftUpdated;

    public InboxWebStoreFirstTimeGiftModel[] WebStoreFirstTimeGiftMessages => Messages;

    protected override InboxWebStoreFirstTimeGiftModel Build(InboxMessageModel rawMessage) => Fill<InboxWebStoreFirstTimeGiftModel>(rawMessage, InboxCfg.Inst.iconWebStoreFirstTimeGift);

    protected override void Publish(InboxWebStoreFirstTimeGiftModel[] messages) => OnWebStoreFirstTimeGiftUpdated?.Invoke(messages);
}

public class InboxWebStoreDipRewardMsgMgr : InboxPaidMsgMgr<InboxWebStoreDipRewardModel>
{
    public InboxWebStoreDipRewardMsgMgr(InboxMsgMgr msgMgr) : base("Web Shop", "Your gift has been given") => msgMgr.OnWebStoreDipRewardMsg += Take;

    public event Action<InboxWebStoreDipRewardModel[]>? OnWebStoreDipRewardUpdated;

    public InboxWebStoreDipRewardModel[] WebStoreDipRewardMessages => Messages;

    protected override InboxWebStoreDipRewardModel Build(InboxMessageModel rawMessage) => Fill<InboxWebStoreDipRewardModel>(rawMessage, InboxCfg.Inst.iconWebStoreDipRewardGift);

    protected override void Publish(InboxWebStoreDipRewardModel[] messages) => OnWebStoreDipRewardUpdated?.Invoke(messages);
}

public class InboxWebStoreZuvsBountyRewardMsgMgr : InboxPaidMsgMgr<InboxWebStoreZuvsBountyRewardModel>
{
    public InboxWebStoreZuvsBountyRewardMsgMgr(InboxMsgMgr msgMgr) : base("Web Shop", "Your gift has been given") => msgMgr.OnWebStoreZuvsBountyRewardMsg += Take;

    public event Action<InboxWebStoreZuvsBountyRewardModel[]>? OnWebStoreZuvsBountyRewardUpdated;

    public InboxWebStoreZuvsBountyRewardModel[] WebStoreZuvsBountyRewardMessages => Messages;

    protected override InboxWebStoreZuvsBountyRewardModel Build(InboxMessageModel rawMessage) => Fill<InboxWebStoreZuvsBountyRewardModel>(rawMessage, InboxCfg.Inst.iconWebStoreZuvsBountyRewardGift);

    protected override void Publish(InboxWebStoreZuvsBountyRewardModel[] messages) => OnWebStoreZuvsBountyRewardUpdated?.Invoke(messages);
}

public class InboxWebStoreClubGiftBonusMsgMgr : InboxPaidMsgMgr<InboxWebStoreClubGiftBonusModel>
{
    public InboxWebStoreClubGiftBonusMsgMgr(InboxMsgMgr msgMgr) : base("Web Shop", "Your gift has been given") => msgMgr.OnWebStoreClubGiftBonusMsg += Take;

    public event Action<InboxWebStoreClubGiftBonusModel[]>? OnWebStoreClubGiftBonusUpdated;

    public InboxWebStoreClubGiftBonusModel[] WebStoreClubGiftBonusMessages => Messages;

    protected override InboxWebStoreClubGiftBonusModel Build(InboxMessageModel rawMessage) => Fill<InboxWebStoreClubGiftBonusModel>(rawMessage, InboxCfg.Inst.iconWebStoreClubGiftBonusGift);

    protected override void Publish(InboxWebStoreClubGiftBonusModel[] messages) => OnWebStoreClubGiftBonusUpdated?.Invoke(messages);
}

public class InboxWebStoreAnimalSanctuaryPurchaseMsgMgr : InboxPaidMsgMgr<IInboxMsgModel>
{
    public InboxWebStoreAnimalSanctuaryPurchaseMsgMgr(InboxMsgMgr msgMgr) : base("Web Shop", "Your daily gift has been given") => msgMgr.OnWebStoreAnimalSanctuaryPurchaseMsg += Take;

    public event Action<IInboxMsgModel[]>? OnWebStoreAnimalSanctuaryPurchaseUpdated;

    public IInboxMsgModel[] WebStoreAnimalSanctuaryPurchaseMessages => Messages;

    protected override IInboxMsgModel Build(InboxMessageModel rawMessage) => Fill<InboxWebStoreAnimalSanctuaryPurchaseModel>(rawMessage, InboxCfg.Inst.iconWebStoreAnimalSanctuaryPurchaseGift);

    protected override void Publish(IInboxMsgModel[] messages) => OnWebStoreAnimalSanctuaryPurchaseUpdated?.Invoke(messages);
}

public class InboxWebstoreBOGORewardMsgMgr : InboxPaidMsgMgr<InboxwebstoreBOGORewardModel>
{
    public InboxWebstoreBOGORewardMsgMgr(InboxMsgMgr msgMgr) : base("Web Shop", "Your gift has been given") => msgMgr.OnWebStoreBOGORewardMsg += Take;

    public event Action<InboxwebstoreBOGORewardModel[]>? OnWebStoreBOGORewardUpdated;

    public InboxwebstoreBOGORewardModel[] WebStoreBOGORewardMessages => Messages;

    protected override InboxwebstoreBOGORewardModel Build(InboxMessageModel rawMessage) => Fill<InboxwebstoreBOGORewardModel>(rawMessage, InboxCfg.Inst.iconWebStoreBOGORewardGift);

    protected override void Publish(InboxwebstoreBOGORewardModel[] messages) => OnWebStoreBOGORewardUpdated?.Invoke(messages);
}

public class InboxWebStoreWaterfallRewardMsgMgr : InboxPaidMsgMgr<InboxWebStoreWaterfallRewardModel>
{
    public InboxWebStoreWaterfallRewardMsgMgr(InboxMsgMgr msgMgr) : base("Web Shop", "Your gift has been given") => msgMgr.OnWebStoreWaterfallRewardMsg += Take;

    public event Action<InboxWebStoreWaterfallRewardModel[]>? OnWebStoreWaterfallRewardUpdated;

    public InboxWebStoreWaterfallRewardModel[] WebStoreWaterfallRewardMessages => Messages;

    protected override InboxWebStoreWaterfallRewardModel Build(InboxMessageModel rawMessage) => Fill<InboxWebStoreWaterfallRewardModel>(rawMessage, InboxCfg.Inst.iconWebStoreWaterfallRewardGift);

    protected override void Publish(InboxWebStoreWaterfallRewardModel[] messages) => OnWebStoreWaterfallRewardUpdated?.Invoke(messages);
}

public class InboxPurchaseMsgMgr : InboxPaidMsgMgr<InboxPurchaseModel>
{
    public InboxPurchaseMsgMgr(InboxMsgMgr msgMgr) : base("Purchase", "Your purchase items have been given") => msgMgr.OnPurchaseMsg += Take;

    public event Action<InboxPurchaseModel[]>? OnPurchasesUpdated;

    public InboxPurchaseModel[] PurchaseMessages => Messages;

    protected override InboxPurchaseModel Build(InboxMessageModel rawMessage) => Fill<InboxPurchaseModel>(rawMessage, InboxCfg.Inst.iconPurchase);

    protected override void Publish(InboxPurchaseModel[] messages) => OnPurchasesUpdated?.Invoke(messages);
}
