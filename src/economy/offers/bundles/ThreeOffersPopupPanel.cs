/// <summary>The bundles of one campaign, and how long it still runs.</summary>
public class ThreeOffersPopupPanel : Component
{
    public ThreeOffersItem[] threeOffersItems = [];
    public Label? title;
    public GameObject? timerBlock;
    public Label? timerText;

    private DIPSCampaignInstanceData? currentCampaign;
    private DIPSCampaign? currentCampaignData;

    /// <summary>Once for each show.</summary>
    public virtual void ConfigurePopupPanel(DIPSCampaignInstanceData? campaignInstance)
    {
        if (currentCampaign != null)
        {
            Warn("cannot configure popup because already configured");
            return;
        }
        (currentCampaign, currentCampaignData) = (campaignInstance, campaignInstance?.GetCampaignData());
        if (campaignInstance == null || currentCampaignData == null)
        {
            Warn($"ThreeOffersPopupPanel.ConfigurePopupPanel: null {(campaignInstance == null ? "campaignInstance" : "campaignData")}");
            return;
        }
        if (currentCampaignData.GetPopupCfg(campaignInstance.isActivationCapped.Data) is not ThreeOffersPopupCfg cfg)
        {
            Warn("ThreeOffersPopupPanel.ConfigurePopupPanel: null popupCfg");
            return;
        }
        title.OrNull()?.Text = Text.Inst.TranslateIfContains(cfg.title);
        timerBlock.OrNull()?.SetActive(currentCampaignData.GetDurationInSeconds() > 0);
        UpdateTimerText();
        foreach (var (item, itemCfg) in threeOffersItems.Zip(cfg.itemCfgs))
            item.ConfigureItem(itemCfg, campaignInstance);
    }

    /// <summary>Called each second by the template.</summary>
    public void UpdateTimerText()
    {
        if (currentCampaign == null)
            return;
        if (currentCampaignData is not { campaignId.Length: > 0 })
            currentCampaignData = currentCampaign.GetCampaignData();
        if (currentCampaignData?.GetDurationInSeconds() > 0 && currentCampaign.GetSecondsLeft() is var seconds)
            timerText.OrNull()?.Text = TimeUtils.GetTimeString(TimeSpan.FromSeconds(Math.Max(seconds, 0)));
    }

    internal void OnDidStartShow()
    {
        if (currentCampaign == null)
            ConfigurePopupPanel(DIPSCampaignPlayerData.Inst.GetActiveCampaign(ShopMainStore.EStoreType.NORMAL));
        if (currentCampaign is not { } campaign)
        {
            Warn("ThreeOffersPopupPanel.OnDidStartShow null currentCampaign");
            ThreeOffersPopupUIController.Inst?.Hide();
            return;
        }
        var (group, goal) = campaign.GetGroupAndGoal("unknown");
        Trials.Run(AnalyticsMigrationExperimentNames.DIPS,
            () => LorvaneAnalyticsV2.SendDIPSEvent("Impression", campaign.CampaignId, group, goal, campaign.CampaignInstanceId, "", "", 0, 0, "", "", ""),
            () => Trials.Events.DIPS.StartShowImpressionEvent.Send(campaign.CampaignId, group, goal, campaign.CampaignInstanceId));
    }

    /// <summary>The next show begins anew.</summary>
    internal void Forget()
    {
        foreach (var item in threeOffersItems)
            item.RestoreOriginalPos();
        (currentCampaign, currentCampaignData) = (null, null);
    }

    private static void Warn(string what) => HOKU.Warn(what, HOKU.Topic.DIPS);
}
