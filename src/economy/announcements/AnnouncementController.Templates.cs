public partial class AnnouncementController
{
    private const string WheelTemplate = "OFFER_SPIN_THE_WHEEL";

    private PrefabInstance? templateInstance;

    private AnnouncementPanel? GetPanelFor(AnnouncementCfg cfg)
    {
        var templateId = GetTemplateIdForPanelLookup(cfg.GetTemplateId(), cfg);
        var template = GetAnnouncementTemplateFromConfig(templateId);
        if (template == null)
        {
            HOKU.Error($"Could not find announcement template with id - {(templateId == DEFAULT_TEMPLATE_ID ? "returning null" : "falling back to default")}",
                HOKU.Topic.ANNOUNCEMENT, $"templateId = {templateId}");
            // Where the id already was the default, this second search fails as well and the null
            // ends the show.
            template = GetAnnouncementTemplateFromConfig(DEFAULT_TEMPLATE_ID);
            if (template == null)
                return null;
        }
        // The placeholder is used when dynamic loading is on or no ready panel exists. Otherwise
        // the ready panel is taken, and null is returned if there is neither.
        return template.templateInstance.Exists() && (enableTemplateDynamicLoading || !template.announcementTemplate.Exists())
            ? LoadPanel(template.templateInstance)
            : template.announcementTemplate.OrNull();
    }

    /// <summary>
    /// The reward transformation comes first, so the two fallbacks judge its result. An id that no
    /// template carries passes through and is caught in GetPanelFor.
    /// </summary>
    private string GetTemplateIdForPanelLookup(string templateId, AnnouncementCfg cfg) => GetTransformedTemplateIdForRewardUpdateIfNecessary(templateId, cfg) switch
    {
        "" => DEFAULT_TEMPLATE_ID,
        WheelTemplate when !Services.Of<ISpinTheWheelFeatureConfig>().IsEnabled() => DEFAULT_TEMPLATE_ID,
        var id => id,
    };

    private AnnouncementTemplate? GetAnnouncementTemplateFromConfig(string id) => Array.Find(announcementTemplates, template => template.templateId == id);

    private AnnouncementPanel? LoadPanel(PrefabInstance placeholder)
    {
        templateInstance = placeholder;
        // The resolved asset is stored in prefab, so later loads needn't go through lazyPrefab
        // while it exists.
        placeholder.prefab = placeholder.prefab.OrNull() ?? placeholder.lazyPrefab.OrNull()?.GetAsset<Transform>();
        if (placeholder.InstantiatePrefab()?.GetComponent<AnnouncementPanel>() is not { } loaded)
            return null;
        // Removing first keeps a single handler if the same panel comes back; removing one that
        // isn't there does nothing.
        loaded.AnnouncementFinishedHiding -= UnloadPanel;
        loaded.AnnouncementFinishedHiding += UnloadPanel;
        return loaded;
    }

    private void UnloadPanel()
    {
        try
        {
            panel.OrNull()?.AnnouncementFinishedHiding -= UnloadPanel;
            // This merely starts a sequence that pauses first, so the unloading below is done
            // before the next announcement loads its template.
            AnnouncementPanelHidden();
            // Clearing the flag afterwards keeps the delayed reset from reaching for a panel that
            // is gone.
            templateInstance.OrNull()?.UnInstantiate();
            (templateInstance, needToResetPositionAfterShrinkAnim) = (null, false);
        }
        catch (Exception exception)
        {
            HOKU.Error("The announcement's template could not be unloaded", HOKU.Topic.ANNOUNCEMENT, exception);
        }
    }
}
