/// <summary>What a running sale gives besides the gift.</summary>
public enum GiftShopSaleType
{
    Normal = 0,

    /// <summary>Twice the gifts.</summary>
    CDG = 1,

    /// <summary>A booster of club points.</summary>
    CPB = 2,

    /// <summary>Doubled tributes.</summary>
    TD = 3,
}

/// <summary>A gift shop as the members of some clubs see it, with the rules of its free gift.</summary>
public class GiftShopCfg
{
    public string giftshopAbTestName = "";
    public string giftshopAbTestCohort = "";
    public string giftshopId = "";

    /// <summary>In the order in which they are shown.</summary>
    public string[] bundleIds = [];
    public string saleType = "";

    /// <summary>Hours in which the members can tap the free gift, and hours until the next one.</summary>
    public float unlockDuration;
    public float unlockCoolDown;

    /// <summary>So many members have to tap.</summary>
    public int unlockClickNeeded;
    public string unlockGiftboxId = "";
    public bool hasGemExchange;

    public GiftShopSaleType GiftShopSaleType => Enum.TryParse(saleType, out GiftShopSaleType type) ? type : GiftShopSaleType.Normal;

    public bool IsEligible() => ClubsCachedDataCenter.Inst.MyClub is { } club
        && (giftshopAbTestName == "" || giftshopAbTestCohort == "" || club.IsInClubCohort(giftshopAbTestName, giftshopAbTestCohort));
}

/// <summary>What one buys for the whole club.</summary>
public class GiftShopBundleCfg
{
    public string productGroupId = "";
    public string bundleId = "";
    public string title = "";

    /// <summary>The item that each member gets.</summary>
    public string itemForMembers = "";

    /// <summary>What the giver gets for each thanks.</summary>
    public int coinsPerThank;
    public int alohaPoints;
    public bool isShowValue;
}

public class GiftShopItemCfg
{
    public string itemId = "";
    public string giftboxId = "";
}
