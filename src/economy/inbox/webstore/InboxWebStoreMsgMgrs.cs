/// <summary>What comes by way of the shop on the web, a manager for each kind.</summary>
public abstract class InboxWebStoreMsgMgr<T>(string gift, Func<InboxCfg, string> picture) : InboxPaidMsgMgr<T>("Web Shop", $"Your {gift} has been given", picture)
    where T : InboxWebStoreModelBase, new();

/// <summary>The gift of a day, or that of several in a row.</summary>
public class InboxWebStoreDailyGiftMsgMgr : InboxWebStoreMsgMgr<InboxWebStoreDailyGiftModel>
{
    /// <summary>
    /// The base constructor has run when Take is subscribed, so the texts and the picture are in
    /// place before the first messages arrive. Of three messages, one marked rewarded, one that
    /// ClaimBook knows as paid and one neither, Take deletes the first two, alerts for the first
    /// and keeps the third.
    /// </summary>
    public InboxWebStoreDailyGiftMsgMgr(InboxMsgMgr all) : base("daily gift", static cfg => cfg.iconWebStoreDailyGift) => all.OnWebStoreDailyGiftMsg += Take;

    protected override InboxWebStoreDailyGiftModel Build(InboxMessageModel rawMessage)
    {
        // The streak type gets its own model, and with it its own row, and a different picture.
        if (rawMessage.type == InboxMessageModel.TYPE_WEB_STORE_DAILY_STREAK_GIFT)
            return Fill<InboxWebStoreDailyGiftStreakModel>(rawMessage, InboxCfg.Inst.iconWebStoreDailyGiftV2);
        // An unknown type is logged but not dropped: it is built as an ordinary daily gift below,
        // so the player can still open it.
        if (rawMessage.type != InboxMessageModel.TYPE_WEB_STORE_DAILY_GIFT)
            HOKU.Error("Trying to build a daily gift type wich doesn't exist. Maybe the game need an update?", HOKU.Topic.IAP, rawMessage.msgId);
        return base.Build(rawMessage);
    }
}

public class InboxWebStoreFirstTimeGiftMsgMgr : InboxWebStoreMsgMgr<InboxWebStoreFirstTimeGiftModel>
{
    /// <summary>
    /// The picture is passed as a function and read from InboxCfg when a message is built, not when
    /// the manager is created.
    /// </summary>
    public InboxWebStoreFirstTimeGiftMsgMgr(InboxMsgMgr all) : base("daily gift", static cfg => cfg.iconWebStoreFirstTimeGift) => all.OnWebStoreFirsTimeGiftMsg += Take;
}

public class InboxWebStoreDipRewardMsgMgr : InboxWebStoreMsgMgr<InboxWebStoreDipRewardModel>
{
    /// <summary>
    /// The word given here completes the alert: "gift" makes "Your gift has been given".
    /// </summary>
    public InboxWebStoreDipRewardMsgMgr(InboxMsgMgr all) : base("gift", static cfg => cfg.iconWebStoreDipRewardGift) => all.OnWebStoreDipRewardMsg += Take;
}

public class InboxWebStoreZuvsBountyRewardMsgMgr : InboxWebStoreMsgMgr<InboxWebStoreZuvsBountyRewardModel>
{
    public InboxWebStoreZuvsBountyRewardMsgMgr(InboxMsgMgr all) : base("gift", static cfg => cfg.iconWebStoreZuvsBountyRewardGift) => all.OnWebStoreZuvsBountyRewardMsg += Take;
}

public class InboxWebStoreClubGiftBonusMsgMgr : InboxWebStoreMsgMgr<InboxWebStoreClubGiftBonusModel>
{
    public InboxWebStoreClubGiftBonusMsgMgr(InboxMsgMgr all) : base("gift", static cfg => cfg.iconWebStoreClubGiftBonusGift) => all.OnWebStoreClubGiftBonusMsg += Take;
}

public class InboxWebStoreAnimalSanctuaryPurchaseMsgMgr : InboxWebStoreMsgMgr<InboxWebStoreAnimalSanctuaryPurchaseModel>
{
    public InboxWebStoreAnimalSanctuaryPurchaseMsgMgr(InboxMsgMgr all) : base("daily gift", static cfg => cfg.iconWebStoreAnimalSanctuaryPurchaseGift) => all.OnWebStoreAnimalSanctuaryPurchaseMsg += Take;
}

/// <summary>
/// Take looks only at the state of the message; the extra rewards are read from its data when the
/// row is clicked.
/// </summary>
public class InboxWebstoreBOGORewardMsgMgr : InboxWebStoreMsgMgr<InboxwebstoreBOGORewardModel>
{
    public InboxWebstoreBOGORewardMsgMgr(InboxMsgMgr all) : base("gift", static cfg => cfg.iconWebStoreBOGORewardGift) => all.OnWebStoreBOGORewardMsg += Take;
}

public class InboxWebStoreWaterfallRewardMsgMgr : InboxWebStoreMsgMgr<InboxWebStoreWaterfallRewardModel>
{
    public InboxWebStoreWaterfallRewardMsgMgr(InboxMsgMgr all) : base("gift", static cfg => cfg.iconWebStoreWaterfallRewardGift) => all.OnWebStoreWaterfallRewardMsg += Take;
}

/// <summary>
/// Skips the web shop base, because its alert has a title and a sentence of its own.
/// </summary>
public class InboxPurchaseMsgMgr : InboxPaidMsgMgr<InboxPurchaseModel>
{
    public InboxPurchaseMsgMgr(InboxMsgMgr all) : base("Purchase", "Your purchase items have been given", static cfg => cfg.iconPurchase) => all.OnPurchaseMsg += Take;
}
