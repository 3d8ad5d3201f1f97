using System.Collections;
using Vexo.Api;

// What a wheel sold. The wheel that is open turns for it; else the player gets it at once, and the wheel opens again to show it.
public partial class ThreeOffersPopupPurchase
{
    private ISpinTheWheelFeatureConfig? spinTheWheelFeatureConfig;
    private ISpinTheWheelAnnouncementPanelView? spinTheWheelPanelView;
    private IEventService? eventService;

    private void ListenToWheels()
    {
        (spinTheWheelFeatureConfig, eventService) = (Services.Of<ISpinTheWheelFeatureConfig>(), Services.Of<IEventService>());
        eventService.AddListener(SpinTheWheelAnnouncementPanelView.SpinTheWheelPanelEnabled, WheelOpened);
        eventService.AddListener(SpinTheWheelAnnouncementPanelView.SpinTheWheelPanelDisabled, WheelClosed);
        IAPPurchaseStatusCallbackRegistration.RegisterPurchaseHandler(SpinTheWheelFeatureConfig.ORIGIN, ProcessPendingPurchase);
        IAPPurchaseStatusCallbackRegistration.RegisterGeneralPurchaseHandler(SpinTheWheelFeatureConfig.ORIGIN, TransactionStatus.FailureState,
            ProcessPurchaseFailedOrTimedOut);
    }

    private void StopListeningToWheels()
    {
        eventService!.RemoveListener(SpinTheWheelAnnouncementPanelView.SpinTheWheelPanelEnabled, WheelOpened);
        eventService.RemoveListener(SpinTheWheelAnnouncementPanelView.SpinTheWheelPanelDisabled, WheelClosed);
    }

    private void WheelOpened(object? sender, EventArgs e) => spinTheWheelPanelView = Locator.Inst.GetService<ISpinTheWheelAnnouncementPanelView>();

    private void WheelClosed(object? sender, EventArgs e) => spinTheWheelPanelView = null;

    private bool ShouldHandleUsingSpinTheWheel(PurchaseHandle purchase) => spinTheWheelFeatureConfig?.IsEnabled() == true
        && (spinTheWheelFeatureConfig.IsSpinTheWheelOfferSource(purchase.customPurchaseInfo?.origin)
            || spinTheWheelFeatureConfig.IsShortProductIdInSpecialOfferGroup(purchase.ShortProductId));

    private void ConfirmSpinTheWheelPurchase(PurchaseHandle purchase)
    {
        var offer = SpecialOfferSyncNamespace.Inst.GetOfferRewardDataByProductId(purchase.FullProductId);
        if (spinTheWheelPanelView?.ConfirmPurchase(purchase) ?? FindAndTriggerSpinTheWheelDipsThenGiveReward(purchase, offer))
            NotifyCampaignPurchased(offer?.CampaignId);
        else
            ConfirmPurchase(purchase);
    }

    private bool FindAndTriggerSpinTheWheelDipsThenGiveReward(PurchaseHandle purchase, SpecialOfferSyncData? offer)
    {
        if (offer == null)
        {
            HOKU.Error("FindAndTriggerSpinTheWheelDipsThenGiveReward - offerData == null", HOKU.Topic.REWARDS);
            return false;
        }
        if (DIPSCfg.Inst?.GetCampaignByID(offer.CampaignId) is not { } campaign)
            return false;
        var announcement = AnnouncementCfgCollection.Inst.GetAnnouncementCfgById(campaign.popupId);
        var wheel = spinTheWheelFeatureConfig!.GetConfigFromConfigId(announcement?.WheelConfigId);
        if (!wheel.IsPurchaseRecoveryRewardValid(offer.RewardId, offer.RewardIndex))
            return false;
        var coinsBefore = PlayerData.GetPlayerData().GetCoins();
        var rewards = Services.Of<ISpinTheWheelPurchaseHandler>().ConfirmPurchase(purchase, offer.RewardId, offer.RewardIndex,
            Services.Of<IRewardCfgDB>().GetIRewards(offer.RewardId!), wheel, announcement!.id, campaign.campaignId, offer.CampaignInstanceId ?? "",
            SpinTheWheelFeatureConfig.ORIGIN);
        if (rewards == null)
            return false;
        UpdateMgr.Inst.StartSequence(GameObject, DoShowSpin(campaign, offer.RewardId!, offer.RewardIndex, rewards, coinsBefore, purchase.TransactionId));
        return true;
    }

    /// <summary>What the store delivers at the start waits for the map, and for whatever greets the player there.</summary>
    private IEnumerator DoShowSpin(DIPSCampaign campaign, string rewardId, int rewardIndex, List<RewardItem> rewards, long coinsBefore, string transactionId)
    {
        while (!HomeMap.HasCome || AnnouncementController.Inst.OrNull()?.IsShowing() != false)
            yield return null;
        campaign.TriggerPopup(DIPSTriggerType.PURCHASE_RECOVERY, false, false, true);
        while (spinTheWheelPanelView == null)
            yield return null;
        spinTheWheelPanelView.ShowSpinWhenReady(rewardId, rewardIndex, rewards, coinsBefore, transactionId);
    }
}
