using System.Text.RegularExpressions;

/// <summary>
/// Ties campaigns to the server's choice. Those of one family share the group "multi-arm-bandit-GUID", and their ids end in "-a", "-b" and so on: the
/// first is triggered, and the chosen one takes its place.
/// </summary>
public static partial class MultiArmBanditIntegrationDIPS
{
    public const string MULTI_ARM_BANDIT_CAMPAIGN_PREFIX = "multi-arm-bandit";

    private const string Primary = "-a";
    private const string Place = nameof(MultiArmBanditIntegrationDIPS);

    private static IMultiArmBanditService Bandits => Services.Of<IMultiArmBanditService>();

    public static bool HasACampaignGroup(DIPSCampaign? campaign) => campaign?.campaignGroup is { Length: > 0 };

    public static bool HasACampaignId(DIPSCampaign? campaign) => campaign?.campaignId is { Length: > 0 };

    public static bool CampaignIsAMultiArmBandit(DIPSCampaign? campaign) =>
        HasACampaignGroup(campaign) && campaign!.campaignGroup.StartsWith(MULTI_ARM_BANDIT_CAMPAIGN_PREFIX, StringComparison.Ordinal);

    public static bool IsThePrimaryMultiArmBanditCampaign(DIPSCampaign? campaign) =>
        CampaignIsAMultiArmBandit(campaign) && HasACampaignId(campaign) && campaign!.campaignId.EndsWith(Primary, StringComparison.Ordinal);

    public static bool MultiArmBanditCampaignShouldNotBeServedDirectly(DIPSCampaign? campaign) =>
        CampaignIsAMultiArmBandit(campaign) && !IsThePrimaryMultiArmBanditCampaign(campaign);

    /// <summary>1 for "-a"; 0 if the id has no such letter.</summary>
    public static int CampaignIdToMultiArmBanditOfferNum(string? campaignId)
    {
        var letter = AfterLastHyphen().Match(campaignId ?? "").Groups[1].Value;
        if (letter.Length == 1 && char.ToLowerInvariant(letter[0]) is >= 'a' and <= 'z' and var found)
            return found - 'a' + 1;
        HOKU.Error($"{Place}.CampaignIdToMultiArmBanditOfferNum cannot parse campaign{(letter.Length > 1 ? "" : " offer letter")}", HOKU.Topic.MULTI_ARM_BANDIT,
            campaignId ?? "");
        return 0;
    }

    public static string ParseBanditGuidFromCampaignGroup(string campaignGroup) => GuidInGroup().Match(campaignGroup).Groups[1].Value;

    public static MultiArmBanditModel? GetMultiArmBanditModelFromCampaignId(DIPSCampaignInstanceData campaignInstance)
    {
        try
        {
            return Bandits.GetBandit(ParseBanditGuidFromCampaignGroup(campaignInstance.GetCampaignData()!.campaignGroup));
        }
        catch (Exception exception)
        {
            HOKU.Error($"{Place}.GetMultiArmBanditModelFromCampaignId", HOKU.Topic.MULTI_ARM_BANDIT, exception);
            return null;
        }
    }

    public static DIPSCampaign MultiArmBanditChosenCampaign(DIPSCampaign campaign)
    {
        if (!IsThePrimaryMultiArmBanditCampaign(campaign))
            return campaign;
        var bandit = Bandits.GetBandit(ParseBanditGuidFromCampaignGroup(campaign.campaignGroup))
            ?? throw new InvalidOperationException($"MultiArmBandit - Could not find bandit for campaignId:{campaign.campaignId}");
        if (bandit.currentArmForTrial == 1)
            return campaign;
        var chosen = $"{campaign.campaignId[..^Primary.Length]}-{(char)('a' + bandit.currentArmForTrial - 1)}";
        return DIPSCfg.Inst!.GetCampaignByID(chosen) ?? throw new InvalidOperationException($"{Place} - Could not find campaign for bandit:{chosen}");
    }

    /// <summary>Each instance reports the first time it was seen.</summary>
    public static void OfferImpression(DIPSCampaignInstanceData campaignInstance) => Guard(nameof(OfferImpression), () =>
    {
        if (!campaignInstance.MultiArmBanditHasNotHadAnImpression())
            return;
        var (bandit, offer) = (GetMultiArmBanditModelFromCampaignId(campaignInstance), CampaignIdToMultiArmBanditOfferNum(campaignInstance.CampaignId));
        campaignInstance.SetMultiArmBanditWithAnImpression(offer);
        Bandits.OfferImpression(bandit, offer, null);
        Analytic(campaignInstance, "impression", offer);
    });

    public static void OfferAccepted(DIPSCampaignInstanceData campaignInstance) => Guard(nameof(OfferAccepted), () =>
    {
        if (!campaignInstance.MultiArmBanditWasNotAlreadyAccepted())
            return;
        campaignInstance.SetMultiArmBanditAsAccepted();
        var offer = campaignInstance.GetMultiArmBanditImpressionOfferNumber();
        Bandits.OfferAccepted(GetMultiArmBanditModelFromCampaignId(campaignInstance), offer);
        Analytic(campaignInstance, "accepted", offer);
    });

    public static void Analytic(DIPSCampaignInstanceData campaignInstance, string verb, int offerNumber) => TempAnalyticHelper.SendTempAnalytic("multi_arm_bandit",
        "dips", verb, campaignInstance.GetCampaignData()?.campaignGroup ?? "", offerNumber, 0, campaignInstance.CampaignId);

    [GeneratedRegex(".*-(.*)$")]
    private static partial Regex AfterLastHyphen();

    [GeneratedRegex(MULTI_ARM_BANDIT_CAMPAIGN_PREFIX + "-(.*)")]
    private static partial Regex GuidInGroup();

    private static void Guard(string operation, Action work)
    {
        try
        {
            work();
        }
        catch (Exception exception)
        {
            HOKU.Error($"{Place}.{operation}", HOKU.Topic.MULTI_ARM_BANDIT, exception);
        }
    }
}
