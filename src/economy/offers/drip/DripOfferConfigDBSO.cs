/// <summary>The tables of the offers that are paid once and bring something every day.</summary>
public interface IDripOfferConfigDBSO
{
    bool IsEnabled { get; }

    DripOfferConfig[] DripOfferConfigs { get; }

    DripOfferMilestoneConfig[] DripOfferMilestoneConfigs { get; }

    void ClearCache();
}

public partial class DripOfferConfigDBSO : DataAsset, IDripOfferConfigDBSO
{
    /// <summary>Where its purchases and rewards say they come from.</summary>
    public static readonly string DRIP_SOURCE_ID = "drip_offer";

    /// <summary>What the large button says.</summary>
    public static readonly string COLLECT_TEXT = "collect_text";
    public static readonly string DISMISS_TEXT = "dismiss_text";
    public static readonly string AFTER_PURCHASE_RETURN_TEXT = "dripv2_after_purchase_return";

    public bool isEnabled;
    public DripOfferConfig[] dripOfferConfigs = [];

    /// <summary>The prizes of all offers, in the order in which they are paid.</summary>
    public DripOfferMilestoneConfig[] dripOfferMilestoneConfigs = [];

    public bool IsEnabled => isEnabled;

    public DripOfferConfig[] DripOfferConfigs => [.. dripOfferConfigs ?? []];

    public DripOfferMilestoneConfig[] DripOfferMilestoneConfigs => [.. dripOfferMilestoneConfigs ?? []];

    public void ClearCache()
    {
    }
}

/// <summary>One offer. Its campaign and its announcement have the same id.</summary>
public partial class DripOfferConfig : OfferRow<DripOfferConfig>
{
    public int cooldownInHours;

    /// <summary>So many days may be missed before prizes are lost.</summary>
    public int maxMissedDaysCount;

    /// <summary>A text, or its key.</summary>
    public string prePurchaseHeader = "";

    /// <summary>What it is sold as; <see cref="AnnouncementPanel.FREE_OFFER_ID"/> for a gift.</summary>
    public string specialOfferGroupId = "";

    public string Id => id;
}

/// <summary>The prize of one day.</summary>
public partial class DripOfferMilestoneConfig : OfferRow<DripOfferMilestoneConfig>
{
    /// <summary>The offer.</summary>
    public string parentId = "";

    /// <summary>Without "rw_".</summary>
    public string rewardId = "";

    public string RewardId => "rw_" + rewardId;
}

/// <summary>The rows as they were when somebody first asked, so that an offer doesn't change below an open panel.</summary>
public sealed class DripOfferConfigDbCache : IDripOfferConfigDBSO
{
    private bool? isEnabled;
    private DripOfferConfig[]? dripOfferConfigs;
    private DripOfferMilestoneConfig[]? dripOfferMilestoneConfigs;

    public bool IsEnabled => isEnabled ??= Source?.IsEnabled == true;

    public DripOfferConfig[] DripOfferConfigs => dripOfferConfigs ??= DripOfferConfig.Copy(Source?.DripOfferConfigs);

    public DripOfferMilestoneConfig[] DripOfferMilestoneConfigs =>
        dripOfferMilestoneConfigs ??= DripOfferMilestoneConfig.Copy(Source?.DripOfferMilestoneConfigs);

    private static IDripOfferConfigDBSO? Source => LorvaneGlobals.Inst?.dripOffersCfg;

    public void ClearCache()
    {
        isEnabled = null;
        dripOfferConfigs = null;
        dripOfferMilestoneConfigs = null;
    }
}
