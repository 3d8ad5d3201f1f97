public class InboxCfg : DataAsset
{
    private static readonly InboxCfg Defaults = new();

    public bool isAllowNews;
    public bool isShowDailyCoins = true;

    /// <summary>The level that the player has to have reached on the map before the button shows.</summary>
    public int minLevel = 6;

    /// <summary>So many dismissals make the video stay away longer.</summary>
    public int dailyAdDismissThreshold = 3;
    public int dailyAdDismissSingleCoolDownDays = 1;
    public int dailyAdDismissMaxCoolDownDays = 3;

    /// <summary>After so many days, what a club asks or offers is deleted.</summary>
    public int msgExpireDays = 14;
    public bool suppressDailyBonusDialog;

    /// <summary>Addresses of the pictures beside what comes from outside the game.</summary>
    public string iconWebStoreDailyGiftV2 = "";
    public string iconWebStoreDailyGift = "";
    public string iconWebStoreFirstTimeGift = "";
    public string iconWebStoreDipRewardGift = "";
    public string iconWebStoreZuvsBountyRewardGift = "";
    public string iconWebStoreBOGORewardGift = "";
    public string iconWebStoreWaterfallRewardGift = "";
    public string iconWebStoreClubGiftBonusGift = "";
    public string iconWebStoreAnimalSanctuaryPurchaseGift = "";
    public string iconPurchase = "";

    public static InboxCfg Inst => LorvaneGlobals.Inst?.inboxCfg ?? Defaults;
}
