/// <summary>What everybody needs who puts announcements into panels.</summary>
public abstract class AnnouncementControllerBase : Component
{
    private UpdatedOfferRewardTemplateIdTransformer? transformer;
    private DIPSCfg? dipsCfg;

    /// <summary>
    /// A null DIPSCfg.Inst is not kept, so a call that comes too early gets null and the next call
    /// asks again.
    /// </summary>
    protected DIPSCfg? GetDIPSCfg() => dipsCfg.OrNull() ?? (dipsCfg = DIPSCfg.Inst);

    protected string GetTransformedTemplateIdForRewardUpdateIfNecessary(string templateId, IAnnouncementCfg? cfg)
    {
        // Built on the first call and then kept, so the configuration service must be registered
        // by then, not when the component is made.
        transformer ??= new UpdatedOfferRewardTemplateIdTransformer(Locator.Inst.GetRequiredService<IAnnouncementCfgCollection>());
        // The cfg! holds because the test before it answers false for a null cfg.
        return transformer.DoesTemplateUseUpdatedRewardView(templateId, cfg) ? transformer.TransformTemplateId(templateId, cfg!) : templateId;
    }
}

public interface IUpdatedOfferRewardTemplateIdTransformer
{
    bool DoesTemplateUseUpdatedRewardView(string templateId, IAnnouncementCfg? announcementCfg);

    string TransformTemplateId(string templateId, IAnnouncementCfg announcementCfg);
}

/// <summary>Offers name their template without the number of their buttons; there is a panel for each.</summary>
public sealed class UpdatedOfferRewardTemplateIdTransformer(IAnnouncementCfgCollection config) : IUpdatedOfferRewardTemplateIdTransformer
{
    /// <summary>
    /// A null list of templates counts as no match, and the id then stays as it is.
    /// </summary>
    public bool DoesTemplateUseUpdatedRewardView(string templateId, IAnnouncementCfg? announcementCfg) =>
        announcementCfg != null && config.UpdatedRewardOfferAnnouncementTemplates?.Contains(templateId) == true;

    /// <summary>
    /// A template "offer" with two buttons becomes "offer_2button", so a panel must exist under
    /// that id.
    /// </summary>
    public string TransformTemplateId(string templateId, IAnnouncementCfg announcementCfg) => $"{templateId}_{announcementCfg.GetNumButtons()}button";
}
