public interface IBuyYourEventPurchaser
{
    /// <param name="onPurchaseDone">Called also after a failure or without an answer.</param>
    void MakePurchase(string purchaseId, Action<PurchaseHandle> onPurchaseDone);
}

/// <summary>
/// Sells a part in an event. What is being bought stands in the player's record, so that a purchase which the store delivers only after a restart
/// still brings its event.
/// </summary>
public sealed class BuyYourEventController(IBuyYourEventPurchaser purchaser, IBuyYourEventAnalytics analytics, IPlayerDataWrapper player,
    IGoalSyncNamespace goals, Func<IAnnouncementController?> announcements)
{
    private string EventId => player.GetLastPurchasedEvent() ?? "";

    public void PurchaseStarted(string purchaseId, string eventId)
    {
        player.SaveLastPurchasedEvent(eventId);
        analytics.SendPurchaseStartedEvent(purchaseId, eventId);
        purchaser.MakePurchase(purchaseId, OnPurchaseFinished);
    }

    public void OnPurchaseFinished(PurchaseHandle purchase) => analytics.SendPurchaseFinishedEvent(purchase, EventId);

    public void OnPurchaseConfirmed(PurchaseHandle purchase)
    {
        analytics.SendPurchaseConfirmedEvent(purchase, EventId);
        goals.ActivateSpecialEventOptInGoal(EventId);
        announcements()?.TriggerDipsAnnouncement(EventId);
        player.SaveLastPurchasedEvent("");
    }
}
