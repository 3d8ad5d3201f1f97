/// <summary>Fires the campaigns of a trigger point. No campaign gives no handle.</summary>
public interface IDIPSCfg
{
    DIPSCampaign? GetCampaignByID(string campaignId);

    DIPSCampaign.DipsHandle? Trigger(DIPSTriggerType triggerType, string triggerValue = "", string campaignId = "",
        bool ignoreGlobalCooldown = false, DIPSCampaignTriggerValueOptions? triggerValueOptions = null);

    bool IsActiveCampaign(string campaignId);

    bool ShouldFilterDipsForOnboarding();

    void MuteDips(float seconds, string source);

    DipsFilteringConfig? GetDipsFilteringConfig();

    int MultipleOffersCap { get; }

    DIPSCampaign? GetEligibleCampaignForBouncyChest();
}

public sealed class DIPSCfgWrapper : LiveOpsScriptableObjectConfigWrapper<DIPSCfg>, IDIPSCfg
{
    /// <summary>
    /// Reads the static instance instead of Loaded, so a missing config gives 0 here without an
    /// error in the log.
    /// </summary>
    public int MultipleOffersCap => DIPSCfg.Inst?.MultipleOffersCap ?? 0;

    protected override DIPSCfg? GlobalConfigObject => LorvaneGlobals.Inst?.dipsCfg;

    public DIPSCampaign? GetCampaignByID(string campaignId) => Loaded?.GetCampaignByID(campaignId);

    public DIPSCampaign.DipsHandle? Trigger(DIPSTriggerType triggerType, string triggerValue = "", string campaignId = "",
        bool ignoreGlobalCooldown = false, DIPSCampaignTriggerValueOptions? triggerValueOptions = null) =>
        Loaded?.Trigger(triggerType, triggerValue, campaignId, ignoreGlobalCooldown, triggerValueOptions);

    /// <summary>
    /// The compare with true turns a missing config into false: without one, no campaign counts as
    /// active.
    /// </summary>
    public bool IsActiveCampaign(string campaignId) => DIPSCfg.Inst?.IsActiveCampaign(campaignId) == true;

    public void MuteDips(float seconds, string source) => DIPSCfg.Inst?.MuteDips(seconds, source);

    public DIPSCampaign? GetEligibleCampaignForBouncyChest() => Loaded?.GetEligibleCampaignForBouncyChest();

    /// <summary>
    /// The path is asked at each call, so a change of path changes the filter at once. Null without
    /// a config, and DipsFilter.ShouldCheck then takes filtering as off.
    /// </summary>
    public DipsFilteringConfig? GetDipsFilteringConfig() =>
        LorvaneOnboardingConfig.IsNewOnboardingPath() ? DIPSCfg.Inst?.onboardingFilteringConfig : DIPSCfg.Inst?.nonOnboardingFilteringConfig;

    /// <summary>
    /// Needs both a config with a non-empty id and a player on the new path; the pattern is false
    /// for a null config as well.
    /// </summary>
    public bool ShouldFilterDipsForOnboarding() =>
        DIPSCfg.Inst?.onboardingFilteringConfig is { id.Length: > 0 } && LorvaneOnboardingConfig.IsNewOnboardingPath();

    /// <summary>
    /// Gate for the calls that look up or fire campaigns. When the config isn't loaded it logs an
    /// error and gives null, which the callers pass on through ?., so Trigger returns no handle
    /// instead of throwing.
    /// </summary>
    private DIPSCfg? Loaded
    {
        get
        {
            if (IsLoaded(true))
                return GlobalConfigObject;
            HOKU.Error("DIPSCfgWrapper being used but DIPSCfg.Inst is null!", HOKU.Topic.DIPS);
            return null;
        }
    }
}
