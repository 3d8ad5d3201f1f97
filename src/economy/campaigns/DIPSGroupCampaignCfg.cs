/// <summary>What campaigns of one group share: a pause between them, and how often they may show together.</summary>
public partial class DIPSGroupCampaign
{
    public string campaign_group = "";

    /// <summary>Seconds; 0 means <see cref="DIPSGroupCampaignCfg.DEFAULT_GROUP_COOLDOWN"/>.</summary>
    public int cooldown;
    public int daily_max_impressions;
    public int lifetime_max_impressions;
}

public interface IDIPSGroupCampaignCfg
{
    bool IsCampaignPartOfGroupCooldown(IDIPSCampaign campaign);

    bool IsCampaignPartOfGroupLifetimeImpressions(IDIPSCampaign campaign);

    bool IsCampaignPartOfGroupDailyImpressions(IDIPSCampaign campaign);
}

public partial class DIPSGroupCampaignCfg : DataAsset, IDIPSGroupCampaignCfg
{
    public const int DEFAULT_GROUP_COOLDOWN = 14400;

    public DIPSGroupCampaign[] dipsGroupCampaigns = [];

    public static DIPSGroupCampaignCfg Inst => LorvaneGlobals.Inst?.dipsGroupCampaignsCfg ?? new();

    public int GetCampaignGroupCooldown(string groupId) => Array.Find(dipsGroupCampaigns, group => group.campaign_group == groupId) switch
    {
        null => 0,
        { cooldown: > 0 and var cooldown } => cooldown,
        _ => DEFAULT_GROUP_COOLDOWN,
    };

    public int GetCampaignGroupLifetimeMaxImpressions(string groupId) => MostOf(groupId, static group => group.lifetime_max_impressions);

    public int GetCampaignGroupDailyMaxImpressions(string groupId) => MostOf(groupId, static group => group.daily_max_impressions);

    public bool IsCampaignPartOfGroupCooldown(IDIPSCampaign campaign) => campaign is not DIPSCampaign { ignoreGroupCooldown: true }
        && campaign.CampaignGroup != "" && Array.Exists(dipsGroupCampaigns, group => group.campaign_group == campaign.CampaignGroup);

    public bool IsCampaignPartOfGroupLifetimeImpressions(IDIPSCampaign campaign) => campaign is not DIPSCampaign { ignoreGroupLifetimeImpressions: true }
        && campaign.CampaignGroup != "" && GetCampaignGroupLifetimeMaxImpressions(campaign.CampaignGroup) > 0;

    public bool IsCampaignPartOfGroupDailyImpressions(IDIPSCampaign campaign) => campaign is not DIPSCampaign { ignoreGroupDailyImpressions: true }
        && campaign.CampaignGroup != "" && GetCampaignGroupDailyMaxImpressions(campaign.CampaignGroup) > 0;

    private int MostOf(string groupId, Func<DIPSGroupCampaign, int> most) =>
        dipsGroupCampaigns.Where(group => group.campaign_group == groupId).Select(most).FirstOrDefault(static value => value > 0);
}

public sealed class DIPSGroupCampaignCfgWrapper : IDIPSGroupCampaignCfg
{
    public bool IsCampaignPartOfGroupCooldown(IDIPSCampaign campaign) => DIPSGroupCampaignCfg.Inst.IsCampaignPartOfGroupCooldown(campaign);

    public bool IsCampaignPartOfGroupLifetimeImpressions(IDIPSCampaign campaign) =>
        DIPSGroupCampaignCfg.Inst.IsCampaignPartOfGroupLifetimeImpressions(campaign);

    public bool IsCampaignPartOfGroupDailyImpressions(IDIPSCampaign campaign) => DIPSGroupCampaignCfg.Inst.IsCampaignPartOfGroupDailyImpressions(campaign);
}
