/*
 * Sells golden spins through the store and records those it grants. StartPurchaseFlow buys and
 * waits, and on an award in time it calls the given action. The registerer separately stores each
 * purchase handed to its handler as a paid spin, so one that arrives after the wait, or with no
 * wheel open, is still there later.
 */
using System.Collections;
using static WheelV2ProgressionState;

public interface IWheelV2PurchaseController
{
    void StartPurchaseFlow(Action onPurchaseSuccess);

    string GetProductDisplayPrice();
}

public sealed class WheelV2PurchaseController(IWheelV2SyncDataService syncData, IWheelV2ConfigWrapper config, IUpdateMgrService updateMgr)
    : MonobehaviorViewController<IWheelV2PurchaseView>, IWheelV2PurchaseController
{
    private const float Patience = 20;

    public void StartPurchaseFlow(Action onPurchaseSuccess)
    {
        // A spin that is due reads as PremiumRewardsAvailable, so nothing is bought on top of it.
        if (syncData.GetWheelV2ProgressionState() == PremiumSpinOffering)
            updateMgr.StartSequence(DoBuy(onPurchaseSuccess));
    }

    public string GetProductDisplayPrice() => IAPProducts.GetProduct(config.GetPaidSpinSku())?.DisplayPrice ?? "";

    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed()
    {
    }

    /// <summary>What the store only grants later waits as a paid spin.</summary>
    private IEnumerator DoBuy(Action onPurchaseSuccess)
    {
        _view!.SetBusy(true);
        // Set up before the store is asked, so the buttons are freed however the wait ends.
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            if (!_destroyed)
                _view.SetBusy(false);
        });
        var purchase = LorvaneIAPManager.MakePurchase(config.GetPaidSpinSku());
        yield return purchase.WaitWithTimeout(Patience, true, true);
        if (purchase.IsAwarded && !_destroyed)
            onPurchaseSuccess();
    }
}

/// <summary>Turns a purchase of the store into a spin, whether the wheel is open or not.</summary>
public class WheelV2PurchaseRegisterer : Component
{
    public static readonly string HANDLER_ID = "premiumwheel";

    protected override void OnCreated() => IAPPurchaseStatusCallbackRegistration.RegisterPurchaseHandler(HANDLER_ID, ProcessPendingPurchase);

    protected override void OnDestroyed() => IAPPurchaseStatusCallbackRegistration.UnregisterHandler(ProcessPendingPurchase);

    private static void ProcessPendingPurchase(PurchaseHandle purchase)
    {
        var syncData = Locator.Inst.GetRequiredService<IWheelV2SyncDataService>();
        syncData.SetPaidSpin(true);
        // Saved before the purchase is consumed; a stop between the two then leaves the spin on
        // record.
        syncData.Flush();
        LorvaneIAPManager.ConsumePurchase(purchase, new CustomConsumeInfo { rewardId = Services.Of<IWheelV2ConfigWrapper>().GetPaidSpinSku() });
    }
}
