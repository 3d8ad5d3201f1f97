/// <summary>All pop-up campaigns, and the one door through which the game fires them.</summary>
public partial class DIPSCfg : DataAsset
{
    public const string EMPTY_CUSTOM_CAMPAIGN_ID = "";

    /// <summary>No campaign comes while the daily reward shows.</summary>
    public static bool WaitForLoginStreak = true;

    public DIPSCampaign[] campaigns = [];

    /// <summary>Those that are switched on.</summary>
    public string[] activeCampaignIds = [];

    /// <summary>The least time between two campaigns.</summary>
    public int globalCooldownInSeconds;
    public int maxInboxItems;
    public DipsFilteringConfig? onboardingFilteringConfig;
    public DipsFilteringConfig? nonOnboardingFilteringConfig;

    /// <summary>So many offers run at a time.</summary>
    public int multipleOffersCap = 3;
    public bool multiArmBanditEnabled;

    private readonly HashSet<string> activeCampaignIdLookup = [];
    private string[]? activeCampaignCacheKey;

    public static DIPSCfg? Inst => LorvaneGlobals.Inst?.dipsCfg;

    public int MultipleOffersCap => multipleOffersCap;

    private IEnumerable<DIPSCampaign> ByPriority => campaigns.OrderBy(static campaign => campaign?.priority ?? 0);

    public DIPSCampaign? GetCampaignByID(string? campaignId) => Array.Find(campaigns, campaign => campaign?.campaignId == campaignId);

    public bool IsActiveCampaign(string? campaignId)
    {
        if (activeCampaignCacheKey != activeCampaignIds)
        {
            activeCampaignCacheKey = activeCampaignIds;
            activeCampaignIdLookup.Clear();
            activeCampaignIdLookup.UnionWith(activeCampaignIds);
        }
        if (!string.IsNullOrEmpty(campaignId))
            return activeCampaignIdLookup.Contains(campaignId);
        HOKU.Error("invalid active campaign Id is null or empty", HOKU.Topic.DIPS);
        return false;
    }

    public long GetSecondsSinceLastActivation() => CurrentTime.CurrentSecond - DIPSCampaignPlayerData.Inst.lastCampaignActivationTime.Corrected(CurrentTime.CurrentSecond);

    public bool IsBlockedOnGlobalCooldown(out long secondsSinceLastActivation)
    {
        secondsSinceLastActivation = GetSecondsSinceLastActivation();
        return globalCooldownInSeconds >= secondsSinceLastActivation;
    }

    public DipsFilteringConfig? GetOnboardingFilteringConfig() => onboardingFilteringConfig;

    public DipsFilteringConfig? GetNonOnboardingFilteringConfig() => nonOnboardingFilteringConfig;

    public bool WaitForLoginStreakOn() => WaitForLoginStreak;

    /// <summary>Those that the inbox lists as news.</summary>
    public List<DIPSCampaign> GetEligibleCampaignsForInbox() => [.. ByPriority.Where(static campaign => IsEligibleForInbox(campaign) && campaign.showInInbox)];

    public DIPSCampaign? GetEligibleCampaignForBouncyChest() =>
        ByPriority.FirstOrDefault(static campaign => BouncyChestManager.IsBouncyChestType(campaign.campaignId) && IsEligibleForInbox(campaign));

    private static bool IsEligibleForInbox(DIPSCampaign campaign) => Locator.Inst.GetRequiredService<IDipsEligibilityCheck>().CheckEligible(campaign,
        EMPTY_CUSTOM_CAMPAIGN_ID, DipsEligibilityMode.Inbox, true, DIPSTriggerType.NONE, false) == DipsEligibility.Eligible;
}
