/// <summary>
/// Gives each kind of message a model of its own, so that GetUiCtrlType can name the controller for
/// its row. Model and controller form a pair: the controller casts what it gets in Init to its own
/// model type, so both have to change together. What the message holds is read by the base classes,
/// and the few methods here only pick single texts out of the data.
/// </summary>
public class InboxWebStoreDailyGiftModel : InboxWebStoreModelBase, IInboxMsgModel
{
    public virtual Type GetUiCtrlType() => typeof(InboxWebStoreDailyGiftUIController);
}

/// <summary>
/// Derives from the daily gift, so one manager can keep both kinds in the same array.
/// </summary>
public class InboxWebStoreDailyGiftStreakModel : InboxWebStoreDailyGiftModel
{
    public override Type GetUiCtrlType() => typeof(InboxWebStoreDailyGiftStreakUIController);
}

public class InboxWebStoreFirstTimeGiftModel : InboxWebStoreModelBase, IInboxMsgModel
{
    public Type GetUiCtrlType() => typeof(InboxWebStoreFirstTimeGiftUIController);
}

public class InboxWebStoreDipRewardModel : InboxWebStoreModelBase, IInboxMsgModel
{
    public Type GetUiCtrlType() => typeof(InboxWebStoreDipRewardUIController);
}

public class InboxWebStoreZuvsBountyRewardModel : InboxWebStoreModelBase, IInboxMsgModel
{
    public Type GetUiCtrlType() => typeof(InboxWebStoreZuvsBountyRewardUIController);
}

public class InboxWebStoreClubGiftBonusModel : InboxWebStoreModelBase, IInboxMsgModel
{
    public Type GetUiCtrlType() => typeof(InboxWebStoreClubGiftBonusUIController);
}

public class InboxWebStoreAnimalSanctuaryPurchaseModel : InboxWebStoreModelBase, IInboxMsgModel
{
    public Type GetUiCtrlType() => typeof(InboxWebStoreAnimalSanctuaryPurchaseUIController);
}

/// <summary>
/// The purchase row recognises extra rewards by this base class.
/// </summary>
public class InboxwebstoreBOGORewardModel : InboxWebStoreExtraRewardsModel, IInboxMsgModel
{
    public Type GetUiCtrlType() => typeof(InboxWebstoreBogoRewardUIController);
}

public class InboxWebStoreWaterfallRewardModel : InboxWebStoreExtraRewardsModel, IInboxMsgModel
{
    public string GetThemeTitle()
    {
        var title = ValueFromJSONSringByKey("title");
        // A missing title is only logged; the row then shows its title with an empty name.
        if (title == "")
            HOKU.Error("InboxWebStoreWaterfallRewardModel no 'title' parameter on the json", HOKU.Topic.IAP);
        return title;
    }

    public Type GetUiCtrlType() => typeof(InboxWebStoreWaterfallRewardUIController);
}

/// <summary>Goods of a purchase that the backend completed by itself.</summary>
public class InboxPurchaseModel : InboxWebStoreModelBase, IInboxMsgModel
{
    public string GetTitle() => ValueFromJSONSringByKey("title");

    public string GetMessage() => ValueFromJSONSringByKey("message");

    public Type GetUiCtrlType() => typeof(InboxPurchaseUIController);
}
