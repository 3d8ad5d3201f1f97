/// <summary>A gift row for one kind of message.</summary>
public abstract class InboxWebStoreGiftUIController<TModel>(string source) : InboxWebStoreGiftUIControllerBase
    where TModel : InboxWebStoreModelBase, IInboxMsgModel
{
    /// <summary>
    /// Null until Init, so Model and the click handler may be used only after it.
    /// </summary>
    private TModel? message;

    protected override string serverSyncSource => source;

    protected override InboxWebStoreModelBase Model => message!;

    public override void Init(IInboxMsgModel data)
    {
        // Set before the base call, which reads Model for the id and the goods. A model of another
        // kind makes the cast throw.
        message = (TModel)data;
        base.Init(data);
    }
}

public class InboxWebStoreDailyGiftUIController() : InboxWebStoreGiftUIController<InboxWebStoreDailyGiftModel>("inbox_webstore_daily_gift");

/// <summary>
/// Shares its source with the plain daily gift; in the error log the class name tells the two
/// apart.
/// </summary>
public class InboxWebStoreDailyGiftStreakUIController() : InboxWebStoreGiftUIController<InboxWebStoreDailyGiftStreakModel>("inbox_webstore_daily_gift");

public class InboxWebStoreFirstTimeGiftUIController() : InboxWebStoreGiftUIController<InboxWebStoreFirstTimeGiftModel>("inbox_webstore_first_time_gift");

public class InboxWebStoreDipRewardUIController() : InboxWebStoreGiftUIController<InboxWebStoreDipRewardModel>("inbox_web_dip_reward");

public class InboxWebStoreZuvsBountyRewardUIController()
    : InboxWebStoreGiftUIController<InboxWebStoreZuvsBountyRewardModel>("inbox_web_zuvs_bounty_reward");

public class InboxWebStoreClubGiftBonusUIController() : InboxWebStoreGiftUIController<InboxWebStoreClubGiftBonusModel>("inbox_webstore_club_gift_bonus");

public class InboxWebStoreAnimalSanctuaryPurchaseUIController()
    : InboxWebStoreGiftUIController<InboxWebStoreAnimalSanctuaryPurchaseModel>("inbox_webstore_animal_sanctuary_purchase");

/// <summary>A row of something bought, for one kind of message.</summary>
public abstract class InboxWebStorePurchaseUIController<TModel>(string source, string sourceType) : InboxWebStorePurchaseUIControllerBase
    where TModel : InboxWebStoreModelBase, IInboxMsgModel
{
    /// <summary>
    /// Open to subclasses, which may need more than the base model offers, such as the theme title
    /// below.
    /// </summary>
    protected TModel? Message { get; private set; }

    protected override string serverSyncSource => source;

    /// <summary>
    /// Handed to the claim center with the rewards, whereas serverSyncSource goes with the requests
    /// for coins and inventory.
    /// </summary>
    protected override string SourceType => sourceType;

    protected override InboxWebStoreModelBase Model => Message!;

    public override void Init(IInboxMsgModel data)
    {
        Message = (TModel)data;
        base.Init(data);
    }
}

public class InboxPurchaseUIController() : InboxWebStorePurchaseUIController<InboxPurchaseModel>("inbox_purcahse", "InboxWebStorePurchase");

public class InboxWebstoreBogoRewardUIController()
    : InboxWebStorePurchaseUIController<InboxwebstoreBOGORewardModel>("inbox_web_BOGO_reward", "InboxWebStoreBOGOReward");

/// <summary>Its title has a place for the name of the sale.</summary>
public class InboxWebStoreWaterfallRewardUIController()
    : InboxWebStorePurchaseUIController<InboxWebStoreWaterfallRewardModel>("inbox_web_waterfall_reward", "InboxWebStoreWaterfall")
{
    public override void Init(IInboxMsgModel data)
    {
        // Comes first, since the title needs the Message that it sets.
        base.Init(data);
        SetLocalizedTitle();
    }

    /// <summary>
    /// The translated text is a format string: "Sale: {0}" with the title "Spring" becomes "Sale:
    /// Spring". Before Init there is no Message, and the place is left empty.
    /// </summary>
    public override void SetLocalizedTitle() =>
        InlinePicText.DrawLocalizedText(title, string.Format(System.Globalization.CultureInfo.CurrentCulture, Translate(TitleTxt), Message?.GetThemeTitle() ?? ""));
}
