/// <summary>Fires the campaigns of a trigger point. No campaign gives no handle.</summary>
[GameService]
public interface IDIPSCfg
{
    DIPSCampaign.DipsHandle? Trigger(DIPSTriggerType triggerType, string triggerValue = "", string campaignId = "",
        bool ignoreGlobalCooldown = false, DIPSCampaignTriggerValueOptions? triggerValueOptions = null);

    void QueueTrigger(DIPSTriggerType triggerType, string triggerValue = "", string campaignId = "", bool ignoreGlobalCooldown = false);
}

[NotBuilt]
public partial class DIPSCfg : DataAsset, IDIPSCfg
{
    public DIPSCampaign[] campaigns = [];

    public static DIPSCfg? Inst => LorvaneGlobals.Inst?.dipsCfg;

    public DIPSCampaign? GetCampaignByID(string campaignId) => null;

    public List<DIPSCampaign> GetEligibleCampaignsForInbox() => [];

    public DIPSCampaign.DipsHandle? Trigger(DIPSTriggerType triggerType, string triggerValue = "", string campaignId = "",
        bool ignoreGlobalCooldown = false, DIPSCampaignTriggerValueOptions? triggerValueOptions = null) => null;

    public void QueueTrigger(DIPSTriggerType triggerType, string triggerValue = "", string campaignId = "",
        bool ignoreGlobalCooldown = false)
    {
    }
}
