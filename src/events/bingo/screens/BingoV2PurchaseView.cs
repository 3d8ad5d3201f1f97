/*
 * Sells more bingo cards through the store and records that they are owned. The view shows the
 * price and passes a click to the controller, which waits for the store, awards the cards and
 * celebrates before it reports back. A purchase that is handed to the registerer instead is
 * awarded and consumed there. Both paths set the saved flag AdditionalBingoBoardPurchased, which
 * also ends the offer.
 */
using System.Collections;

/// <summary>Sells as many cards again, once in each event.</summary>
public class BingoV2PurchaseView : Component
{
    public BetterButton? purchaseButton;
    public Label? purchaseButtonText;

    private readonly BingoV2PurchaseController controller = new();

    public event Action? OnPurchaseSuccess;

    public void Initialize()
    {
        purchaseButtonText!.Text = controller.GetProductDisplayPrice();
        GameObject.SetActive(controller.CanBuy);
    }

    public void Hide() => GameObject.SetActive(false);

    /// <summary>Wired to the button.</summary>
    public void OnPurchaseButtonClicked()
    {
        // Off while a purchase runs. This stops a second click, and it tells OnAwarded that the
        // running flow will report the result itself.
        purchaseButton!.Interactable = false;
        controller.StartPurchaseFlow(success =>
        {
            // The view can be gone when the answer comes. The award doesn't depend on it, as the
            // controller has made it by then.
            if (!this.Exists())
                return;
            purchaseButton.Interactable = true;
            if (success)
                OnPurchaseSuccess?.Invoke();
        });
        Services.Of<IBingoV2EventAnalytics>().SendPurchaseClickAnalytic();
    }

    protected override void OnCreated() => IAPPurchaseStatusCallbackRegistration.RegisterPurchaseStatusHandler(TransactionStatus.Awarded, OnAwarded);

    protected override void OnDestroyed() => IAPPurchaseStatusCallbackRegistration.UnregisterHandler(OnAwarded);

    /// <summary>The store may deliver late. Whoever still waits for it sees the cards after their celebration.</summary>
    private void OnAwarded(PurchaseHandle purchase)
    {
        // While the button is off, the purchase flow raises the event after its celebration, and
        // raising it here would come too early. Without the flag no cards have been given, so
        // there is nothing to show.
        if (!purchaseButton!.Interactable || !BingoV2SyncDataService.Inst.AdditionalBingoBoardPurchased)
            return;
        // Also false when only a parent is switched off. Hide then keeps the offer from coming
        // back together with that parent.
        if (GameObject.ActiveInHierarchy)
            OnPurchaseSuccess?.Invoke();
        else
            Hide();
    }
}

public sealed class BingoV2PurchaseController
{
    private const float Patience = 20;

    /// <summary>
    /// Checked from left to right, so without a sku the saved data and the progression aren't
    /// asked. The offer needs cards not yet bought, a prize still to win and a running event.
    /// </summary>
    public bool CanBuy => Sku != "" && !BingoV2SyncDataService.Inst.AdditionalBingoBoardPurchased && !Services.Of<IBingoV2ProgressionController>().AreAllRewardsClaimed()
        && Manager.IsBingoEventActiveAndEligible(false);

    private static IBingoV2EventManager Manager => Services.Of<IBingoV2EventManager>();

    private static string Sku => (Manager.CurrentConfig as IBingoV2EventHubConfig)?.MoreCardsSku ?? "";

    public string GetProductDisplayPrice() => IAPProducts.GetProduct(Sku)?.DisplayPrice ?? "";

    /// <param name="onEnd">Hears whether the cards are there.</param>
    public void StartPurchaseFlow(Action<bool> onEnd) => UpdateMgr.Inst.StartSequence(DoBuy(onEnd));

    private static IEnumerator DoBuy(Action<bool> onEnd)
    {
        // Both are read before the wait, so the celebration names the product and event the
        // purchase was started with, even if the event changes meanwhile.
        var (sku, eventId) = (Sku, BingoV2SyncDataService.Inst.GetCurrentEvent());
        var purchase = LorvaneIAPManager.MakePurchase(sku);
        yield return purchase.WaitWithTimeout(Patience, true, true);
        // A wait that runs out ends here, too. An award that arrives later is left to the
        // registered handlers.
        if (!purchase.IsAwarded)
        {
            onEnd(false);
            yield break;
        }
        // Saved before the celebration, so the cards are owned even if the game closes while it
        // plays.
        BingoV2PurchaseRegisterer.Award();
        new RewardClaimCenterWrapper().ClaimAndShowRewardWithNewPurchaseCelebration(sku, "bingo_v2", eventId, "", "", () => onEnd(true));
    }
}

/// <summary>Turns a purchase of the store into cards, whether the event is shown or not.</summary>
public class BingoV2PurchaseRegisterer : Component
{
    public static readonly string HANDLER_ID = "bingoboard";

    /// <summary>
    /// The flag is the whole award; the stamps for the new cards are dealt later, by
    /// BingoV2ProgressionView.
    /// </summary>
    public static void Award()
    {
        BingoV2SyncDataService.Inst.AdditionalBingoBoardPurchased = true;
        BingoV2SyncDataService.Inst.Flush();
    }

    protected override void OnCreated() => IAPPurchaseStatusCallbackRegistration.RegisterPurchaseHandler(HANDLER_ID, ProcessPendingPurchase);

    protected override void OnDestroyed() => IAPPurchaseStatusCallbackRegistration.UnregisterHandler(ProcessPendingPurchase);

    private static void ProcessPendingPurchase(PurchaseHandle purchase)
    {
        var manager = Services.Of<IBingoV2EventManager>();
        // Cards that came too late for their event wait for one that hasn't sold any.
        if (!manager.IsBingoEventActiveAndEligible(false) || BingoV2SyncDataService.Inst.AdditionalBingoBoardPurchased)
        {
            HOKU.IAPWarn(purchase, "purchase_awarding", "could not give additional bingo board, because there is no active event");
            // Leaves without consuming the purchase, which is what keeps it waiting.
            return;
        }
        // Award first, then consume: if the game stops between the two, the player has the cards
        // and the purchase is merely still open. The other order could use up the purchase and
        // give nothing.
        Award();
        LorvaneIAPManager.ConsumePurchase(purchase, new CustomConsumeInfo { rewardId = ((IBingoV2EventHubConfig)manager.CurrentConfig!).MoreCardsSku });
    }
}
