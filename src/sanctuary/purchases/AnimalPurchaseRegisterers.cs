/// <summary>Completes purchases of the sanctuary, also those whose screen is gone.</summary>
public abstract class AnimalPurchaseRegisterer : Component
{
    /// <summary>
    /// Held from creation to destruction, because UnregisterHandler takes this very object and not
    /// the HandlerId.
    /// </summary>
    private object? registration;

    protected abstract string HandlerId { get; }

    protected static IAnimalSanctuaryIAPService Purchases => Services.Of<IAnimalSanctuaryIAPService>();

    protected abstract void Confirm(IPurchaseHandle purchase);

    /// <summary>
    /// Listens for as long as the component lives, so a purchase can be completed without the
    /// screen that began it.
    /// </summary>
    protected override void OnCreated() => registration = IAPPurchaseStatusCallbackRegistration.RegisterPurchaseHandler(HandlerId, ProcessPendingPurchase);

    protected override void OnDestroyed() => IAPPurchaseStatusCallbackRegistration.UnregisterHandler(registration!);

    /// <summary>
    /// Consumes with the store first, then hands the purchase to the service. Neither step has a
    /// callback, so nothing here reacts to the outcome. If the backend doesn't take the purchase,
    /// the service keeps its note and CheckAndCompletePendingSanctuaryPurchasesOnForceQuits sends
    /// it again.
    /// </summary>
    private void ProcessPendingPurchase(PurchaseHandle purchase)
    {
        LorvaneIAPManager.ConsumePurchase(purchase, null);
        Confirm(purchase);
    }
}

public class AnimalDecoPurchaseRegisterer : AnimalPurchaseRegisterer
{
    public const string HANDLER_ID = "animal_sanctuary_deco";

    protected override string HandlerId => HANDLER_ID;

    protected override void Confirm(IPurchaseHandle purchase) => Purchases.ConfirmDecoIAPPurchase(purchase, null);
}

public class AnimalRescuePurchaseRegisterer : AnimalPurchaseRegisterer
{
    public const string HANDLER_ID = "animal_rescue_wait_skip";

    protected override string HandlerId => HANDLER_ID;

    protected override void Confirm(IPurchaseHandle purchase) => Purchases.ConfirmAnimalPurchase(purchase, null);
}
