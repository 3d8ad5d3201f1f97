/// <summary>
/// Answers every question about the player's daily offer. A day without a prize counts as missed; within the allowance nothing is lost, and each
/// day beyond it takes one prize from the end of the list.
/// </summary>
public interface IDripOfferManager : IOfferPanelHost<IDripOfferAnnouncementPanelView>
{
    bool IsFeatureEnabled();

    bool IsDripOfferAnnouncement(string? announcementId);

    bool IsNoDripOfferActive();

    bool IsThisDripOfferActive(IDripOffer dripOffer);

    IDripOffer? TryGetDripOffer(string? dripOfferId);

    IDripOffer? TryGetDripOfferForPurchaseRecovery(string? announcementId);

    IDripOffer? TryGetCurrentDripOffer();

    string TryGetCurrentCampaignInstId();

    int GetCollectedPrizesCount();

    int GetCollectedPrizesSeenCount();

    bool IsDoneShowingCollectedPrizes();

    bool IsDoneShowingMissedDays(IDripOffer dripOffer);

    int GetMissedDaysCount(IDripOffer dripOffer);

    int GetMissedDaysSeenCount();

    int GetPrizesLeftCount(IDripOffer dripOffer);

    /// <summary>This prize and all after it are lost, as far as the player has been told.</summary>
    int GetFirstMissedPrizeSeenIndex(IDripOffer dripOffer);

    bool IsAfterCollectDateTime();

    DateTime GetNextCollectDateTime();

    DateTime GetCurrentDripOfferExpiration();

    bool IsCurrentDripOfferExpired();

    bool IsLastAvailablePrizeCollected(IDripOffer dripOffer);

    bool IsReadyToDismiss(IDripOffer dripOffer);

    void IncrementMissedDaysSeenCount();

    void IncrementCollectedPrizesCount(IDripOffer dripOffer);

    void IncrementCollectedPrizesSeenCount();

    void ResetActiveDripSyncData();

    void SendShowEvent(IDripOffer dripOffer);

    void SendHideEvent(IDripOffer dripOffer);

    void SendCollectEvent(IDripOffer dripOffer);

    void SendDismissEvent(IDripOffer dripOffer);

    void SendMoreInfoEvent(IDripOffer dripOffer);

    void OnPurchaseSuccess(string dripOfferId, string drip_campaign_inst_id, string purchase_transaction_id);

    void SetPushNotifications(IDripOffer dripOffer);

    CoroutineHandle? TryShowCurrentDripOfferAnnouncement();
}

/// <inheritdoc/>
public sealed partial class DripOfferManager(IDIPSCfg dipsCfg, IDripOfferAnalytics analytics, IDripOfferSyncNamespace syncData, IDripOfferConfigDB configDB,
    IAnnouncementCfgCollection announcements) : OfferPanelHost<IDripOfferAnnouncementPanelView>, IDripOfferManager
{
    public bool IsFeatureEnabled() => configDB.IsFeatureEnabled();

    public bool IsDripOfferAnnouncement(string? announcementId) => configDB.TryGetDripOffer(announcementId, false) != null;

    public bool IsNoDripOfferActive() => TryGetCurrentDripOffer() == null;

    public bool IsThisDripOfferActive(IDripOffer dripOffer) => TryGetCurrentDripOffer()?.Config.Id == dripOffer.Config.Id;

    public IDripOffer? TryGetDripOffer(string? dripOfferId) => configDB.TryGetDripOffer(dripOfferId, true);

    public IDripOffer? TryGetDripOfferForPurchaseRecovery(string? announcementId) => configDB.TryGetDripOffer(announcementId, false);

    public IDripOffer? TryGetCurrentDripOffer() => TryGetDripOffer(syncData.TryGetCurrentDripOfferId());

    public string TryGetCurrentCampaignInstId() => syncData.TryGetCurrentCampaignInstId();

    public void SendShowEvent(IDripOffer dripOffer) => analytics.SendShowEvent(dripOffer, this);

    public void SendHideEvent(IDripOffer dripOffer) => analytics.SendHideEvent(dripOffer, this);

    public void SendCollectEvent(IDripOffer dripOffer) => analytics.SendCollectEvent(dripOffer, this);

    public void SendDismissEvent(IDripOffer dripOffer) => analytics.SendDismissEvent(dripOffer, this);

    public void SendMoreInfoEvent(IDripOffer dripOffer) => analytics.SendMoreInfoEvent(dripOffer, this);

    public void OnPurchaseSuccess(string dripOfferId, string drip_campaign_inst_id, string purchase_transaction_id)
    {
        if (!IsFeatureEnabled())
            HOKU.Error("DripOfferManager => OnPurchaseSuccess => !IsFeatureEnabled", HOKU.Topic.DRIP_OFFER);
        else if (string.IsNullOrWhiteSpace(dripOfferId))
            HOKU.Error("DripOfferManager => OnPurchaseSuccess => dripOfferId is missing", HOKU.Topic.DRIP_OFFER);
        else if (TryGetDripOffer(dripOfferId) is not { } dripOffer)
            HOKU.Error("DripOfferManager => OnPurchaseSuccess => dripOffer is null", HOKU.Topic.DRIP_OFFER);
        else
        {
            syncData.ActivateDripOffer(dripOffer, this, drip_campaign_inst_id, purchase_transaction_id);
            SendCollectEvent(dripOffer);
            SetPushNotifications(dripOffer);
            OnPrizeRewardCelebrationShowStarted();
            ThreeOffersPopupButtonController.Inst.OrNull()?.SetOfferTypeFromCurrentActiveOffers();
        }
    }

    /// <summary>An offer whose sale is long over still shows what it owes.</summary>
    public CoroutineHandle? TryShowCurrentDripOfferAnnouncement()
    {
        var id = syncData.TryGetCurrentDripOfferId();
        if (string.IsNullOrWhiteSpace(id))
            return null;
        if (dipsCfg.GetCampaignByID(id) is { } campaign)
            return campaign.TriggerPopup(DIPSTriggerType.NONE, false, false, true);
        HOKU.Error("DripOfferManager => TryGetCurrentCampaign => currentCampaign is null! currentDripOfferId = [info1]", HOKU.Topic.DRIP_OFFER, id);
        AnnouncementController.Inst.OrNull()?.ShowAnnouncementById(id);
        return null;
    }

    protected override void ShowAgain() => TryShowCurrentDripOfferAnnouncement();
}
