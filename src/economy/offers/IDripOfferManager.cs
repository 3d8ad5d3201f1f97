/// <summary>An offer that pays a little every day.</summary>
[GameService]
public interface IDripOfferManager
{
    bool IsFeatureEnabled();

    bool IsAfterCollectDateTime();

    CoroutineHandle? TryShowCurrentDripOfferAnnouncement();

    bool IsAnnouncementPanelViewVisible();

    bool IsDripOfferAnnouncement(string? announcementId);

    IDripOffer? TryGetDripOfferForPurchaseRecovery(string? announcementId);

    /// <summary>
    /// Handed to the prize celebration as its hide-started callback when a drip offer was bought.
    /// </summary>
    void OnPrizeRewardCelebrationHideStarted();

    void OnPrizeRewardCelebrationHideFinished();

    /// <summary>
    /// ThreeOffersPopupPurchase calls this after the rewards are claimed and the purchase is
    /// consumed, so it must not pay them again. The instance id is empty if the record had none.
    /// </summary>
    void OnPurchaseSuccess(string dripOfferId, string drip_campaign_inst_id, string purchase_transaction_id);

    void PurchaseFailedOrTimedOut(PurchaseHandle purchase);
}

public interface IDripOffer
{
    IDripOfferConfig Config { get; }
}

public interface IDripOfferConfig
{
    string Id { get; }
}
