using System.Collections;

/// <summary>Lets the live configuration sell an event.</summary>
public sealed class BuyYourEventFromLiveops : IBuyYourEventPurchaser
{
    private const float Patience = 20;

    private static BuyYourEventFromLiveops? _Inst;

    private readonly BuyYourEventController _controller;

    /// <summary>After a restart the quests are in another document, perhaps in another player's.</summary>
    static BuyYourEventFromLiveops() => Locator.AddReset(static () => _Inst = null);

    private BuyYourEventFromLiveops() => _controller = new BuyYourEventController(this, new BuyYourEventAnalytics(), new PlayerDataWrapper(),
        GoalSyncNamespace.Inst, static () => AnnouncementController.Inst.OrNull());

    public static BuyYourEventFromLiveops Inst => _Inst ??= new BuyYourEventFromLiveops();

    /// <summary>Nobody pays for an event that he can't have, or has already.</summary>
    /// <param name="eventId">The special event's quest.</param>
    public static void StartPurchaseFromLiveops(string purchaseId, string eventId)
    {
        if (GoalSyncNamespace.Inst.CanJoinSpecialEvent(eventId))
            Inst.GetController().PurchaseStarted(purchaseId, eventId);
        else
            Services.Of<IGenericDialogManager>().Alert("store_event", "event_not_for_sale", "ok");
    }

    public BuyYourEventController GetController() => _controller;

    public void MakePurchase(string purchaseId, Action<PurchaseHandle> onPurchaseDone) =>
        UpdateMgr.Inst.StartSequence(DoPurchase(purchaseId, onPurchaseDone));

    private static IEnumerator DoPurchase(string purchaseId, Action<PurchaseHandle> onPurchaseDone)
    {
        var purchase = LorvaneIAPManager.MakePurchase(purchaseId);
        yield return purchase.WaitWithTimeout(Patience, true, true);
        onPurchaseDone(purchase);
    }
}

/// <summary>Takes purchases of events, also those that a former run has left behind.</summary>
public class BuyYourEventPurchaseRegisterer : Component
{
    private const string Handler = "buy_your_event";

    private object? registration;

    protected override void OnCreated() => registration = IAPPurchaseStatusCallbackRegistration.RegisterPurchaseHandler(Handler, ProcessSuccessfulPendingPurchase);

    protected override void OnDestroyed() => IAPPurchaseStatusCallbackRegistration.UnregisterHandler(registration!);

    private static void ProcessSuccessfulPendingPurchase(PurchaseHandle purchase)
    {
        LorvaneIAPManager.ConsumePurchase(purchase, new CustomConsumeInfo { sourceType = Handler });
        BuyYourEventFromLiveops.Inst.GetController().OnPurchaseConfirmed(purchase);
    }
}
