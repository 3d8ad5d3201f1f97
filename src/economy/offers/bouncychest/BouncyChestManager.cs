/// <summary>Which bouncy chest the player can buy now. A campaign sells it, and its announcement of the same id says what for what price.</summary>
public interface IBouncyChestManager
{
    bool IsBouncyChestOfferEligible();

    bool IsBouncyChestCampaignActiveAndAvailable();

    void InitializeBouncyChestCampaign();

    IDIPSCampaign? BouncyChestCampaign { get; }

    IAnnouncementCfg? BouncyChestAnnouncementCfg { get; }

    string? SpecialOfferGroupId { get; }

    string? BouncyChestRewardId { get; }

    /// <summary>In whole seconds.</summary>
    int BouncyChestRemainingTime { get; }
}

/// <inheritdoc/>
public sealed class BouncyChestManager(IBouncyChestSyncDataService syncData, IBouncyChestAnalytics analytics, IDIPSCfg dipsCfg,
    IAnnouncementCfgCollection announcements) : IBouncyChestManager
{
    public static readonly string BOUNCY_CHEST_TYPE = "bouncy-chest";
    public static readonly string BOUNCY_CHEST_SOURCE = "bouncy_chest";

    public IDIPSCampaign? BouncyChestCampaign { get; private set; }

    public IAnnouncementCfg? BouncyChestAnnouncementCfg
    {
        get => field ??= BouncyChestCampaign == null ? null : announcements.GetAnnouncementCfgById(BouncyChestCampaign.CampaignId);
        private set;
    }

    public string? SpecialOfferGroupId => BouncyChestAnnouncementCfg?.GetAnncButtonCfgs()[0]?.specialOfferGroupId;

    public string? BouncyChestRewardId => BouncyChestAnnouncementCfg?.GetOfferRewardIds().FirstOrDefault();

    public int BouncyChestRemainingTime => (BouncyChestCampaign as DIPSCampaign)?.GetDurationInSeconds() ?? 0;

    /// <summary>By its id, whether a campaign, an announcement or a purchase belongs to a bouncy chest.</summary>
    public static bool IsBouncyChestType(string? type) => type?.Contains(BOUNCY_CHEST_TYPE) == true || type?.Contains(BOUNCY_CHEST_SOURCE) == true;

    public bool IsBouncyChestOfferEligible() => true;

    public bool IsBouncyChestCampaignActiveAndAvailable()
    {
        if (BouncyChestCampaign == null || BouncyChestCampaign.CampaignId == syncData.GetLastBoughtCampaign())
            return false;
        if (!string.IsNullOrEmpty(SpecialOfferGroupId))
            return true;
        HOKU.Error($"Active bouncy chest campaign with id: {BouncyChestCampaign.CampaignId} is not properly set up. "
            + "Button cfg doesn't exist or special offer group id is empty.", HOKU.Topic.BOUNCY_CHEST);
        return false;
    }

    /// <summary>The player keeps his chest for as long as its campaign runs.</summary>
    public void InitializeBouncyChestCampaign()
    {
        var last = syncData.GetLastEligibleCampaign();
        var isStillOn = !string.IsNullOrEmpty(last) && dipsCfg.IsActiveCampaign(last) && dipsCfg.GetCampaignByID(last) is { } known && known.GetDurationInSeconds() > 0;
        Take(isStillOn ? dipsCfg.GetCampaignByID(last!) : dipsCfg.GetEligibleCampaignForBouncyChest());
        if (isStillOn)
            return;
        if (last != syncData.GetLastBoughtCampaign())
            analytics.SendExpireAnalytic();
        syncData.SetLastEligibleCampaign(BouncyChestCampaign?.CampaignId ?? "");
        syncData.SetLastRewardId(BouncyChestRewardId);
        syncData.SetLastBoughtCampaign("");
        syncData.Flush();
    }

    private void Take(IDIPSCampaign? campaign)
    {
        BouncyChestCampaign = campaign;
        BouncyChestAnnouncementCfg = null;
        if (campaign == null)
            return;
        analytics.SetCampaignId(campaign.CampaignId);
        analytics.SetRewardId(BouncyChestRewardId);
    }
}
