/// <summary>Three bundles of coins side by side.</summary>
[CanUnloadPrefabInstance]
public class ThreeOffersPopupUIController : UIBaseController
{
    /// <summary>Whether the player closed the bundles himself.</summary>
    [NotStored]
    public bool exitClicked;

    [NotStored]
    public ThreeOffersPopupPanel? threeOffersPopupPanel;

    public static ThreeOffersPopupUIController? Inst => Sole<ThreeOffersPopupUIController>.Inst;

    protected override string BackButtonContext => nameof(ThreeOffersPopupUIController);

    /// <summary>For the scripts of campaigns: opens the bundles of another one, whose time begins. Who waits for the script waits until they are gone.</summary>
    public static bool ShowCampaign(string campaignId)
    {
        if (DIPSCfg.Inst?.GetCampaignByID(campaignId) is not { } campaign || campaign.GetPopupCfg(false) is not ThreeOffersPopupCfg)
            return false;
        var met = DIPSCampaignPlayerData.Inst;
        var instance = met.GetByCampaignId(campaignId) ?? met.CreateCampaign(campaignId);
        var left = Services.Of<ITimeUtils>().GetDateTimeFromString(campaign.validTo, TimeUtils.DefaultTimeZone.Pacific) - CurrentTime.NowUTC();
        instance.IntializeCampaignInstance((int)Math.Min(campaign.GetDurationInSeconds(), left.TotalSeconds), false, !instance.IsActive());
        met.Flush();
        DIPSCampaign.shouldWaitForCustomCode = true;
        Sole<ThreeOffersPopupUIController>.Use(popup =>
        {
            DIPSCampaign.shouldWaitForCustomCode = popup != null;
            popup?.threeOffersPopupPanel?.ConfigurePopupPanel(instance);
            popup?.Show();
        }, callOnFailure: true);
        return true;
    }

    public bool IsShowing() => panel is { ActiveInHierarchy: true };

    public void OnCloseButtonClick()
    {
        exitClicked = true;
        Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Sole<ThreeOffersPopupUIController>.Claim(this))
            MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnEnabled() => threeOffersPopupPanel = panel.OrNull()?.GetComponent<ThreeOffersPopupPanel>();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Sole<ThreeOffersPopupUIController>.Leave(this))
            DIPSCampaign.shouldWaitForCustomCode = false;
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        exitClicked = false;
        threeOffersPopupPanel.OrNull()?.OnDidStartShow();
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        threeOffersPopupPanel.OrNull()?.Forget();
        DIPSCampaign.shouldWaitForCustomCode = false;
    }

    protected override void OnInterruptShow()
    {
        base.OnInterruptShow();
        threeOffersPopupPanel.OrNull()?.Forget();
    }
}
