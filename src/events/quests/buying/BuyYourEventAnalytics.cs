public interface IBuyYourEventAnalytics
{
    void SendPurchaseStartedEvent(string purchaseId, string eventId);

    void SendPurchaseFinishedEvent(PurchaseHandle purchase, string eventId);

    void SendPurchaseConfirmedEvent(PurchaseHandle purchase, string eventId);
}

public sealed class BuyYourEventAnalytics : IBuyYourEventAnalytics
{
    public const string EVENT_NAME = "buy_your_event";

    public void SendPurchaseStartedEvent(string purchaseId, string eventId) =>
        UIAnalyticHelper.SendLegacyUIEvent(EVENT_NAME, "purchase_start", purchaseId, eventId);

    public void SendPurchaseFinishedEvent(PurchaseHandle purchase, string eventId) => Send("purchase_done", purchase, eventId, $"{!purchase.Failed}");

    public void SendPurchaseConfirmedEvent(PurchaseHandle purchase, string eventId) => Send("purchase_confirmed", purchase, eventId, null);

    private static void Send(string what, PurchaseHandle purchase, string eventId, string? isWell) => UIAnalyticHelper.SendLegacyUIEvent(EVENT_NAME, what,
        purchase.shortProductId, eventId, purchase.TransactionId, purchase.PriceInCents, attr36: isWell);
}
