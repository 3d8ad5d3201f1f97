/// <summary>An offer of many steps, free and paid in turn.</summary>
[GameService]
public interface IEndlessOfferManager
{
    bool IsFeatureEnabled();

    bool IsEndlessOfferAnnouncement(string? announcementId);

    IEndlessOffer? TryGetEndlessOfferForPurchaseRecovery(string? announcementId);

    void OnPrizeRewardCelebrationHideStarted();

    void OnPrizeRewardCelebrationHideFinished();

    /// <summary>
    /// Called once the rewards are claimed and the purchase is consumed. Unlike the drip offer's
    /// method it gets neither campaign instance nor transaction.
    /// </summary>
    void OnPurchaseSuccess(string endlessOfferId);

    void PurchaseFailedOrTimedOut(PurchaseHandle purchase);
}

public interface IEndlessOffer
{
    string Id { get; }
}
