using System.Collections;

/// <summary>Sells one card at a time during a game, for coins or in the store, and books what the store has sold.</summary>
public abstract class UpsellCardDialog : Component
{
    public bool useTokenPrice;

    /// <summary>A purchase made in the game is under way, so its booking needs no confirmation.</summary>
    [NotStored]
    public bool skipConfirmationDialog;

    /// <summary>The longest wait for the store, in seconds.</summary>
    public float buyTimeout = 30;

    /// <summary>In coins.</summary>
    public abstract int Price { get; }

    /// <summary>Of the store, without its prefix.</summary>
    protected abstract string? ProductId { get; }

    protected abstract string Kind { get; }

    protected abstract string RecoveryText { get; }

    public void ProcessPendingPurchase(PurchaseHandle purchase)
    {
        Grant(skipConfirmationDialog ? "in_game" : "recovered", purchase.TransactionId);
        LorvaneIAPManager.ConsumePurchase(purchase, ConsumeInfo());
        if (!skipConfirmationDialog)
            UpdateMgr.Inst.StartSequence(WaitAndShowPurchaseRecovery());
        skipConfirmationDialog = false;
    }

    public IEnumerator WaitAndShowPurchaseRecovery()
    {
        var dialogs = Services.Of<IGenericDialogManager>();
        while (!dialogs.IsViewAvailable)
            yield return null;
        dialogs.Alert("succesful_purchase_title", RecoveryText);
    }

    protected abstract void Grant(string source, string transactionId);

    protected abstract CustomConsumeInfo ConsumeInfo();

    protected CoroutineHandle Buy(Result result) => UpdateMgr.Inst.StartSequence(DoBuy(result));

    protected override void OnCreated() => IAPPurchaseStatusCallbackRegistration.RegisterPurchaseHandler(Kind, ProcessPendingPurchase);

    protected override void OnDestroyed() => IAPPurchaseStatusCallbackRegistration.UnregisterHandler(ProcessPendingPurchase);

    private IEnumerator DoBuy(Result result)
    {
        result.success = false;
        if (useTokenPrice)
        {
            if (Lorvane.Inst is not { } game || !game.Exists() || !game.UserCanWager(Price, Kind))
                yield break;
            PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(-Price, true, true, true);
            Grant("in_game", "");
            Services.Of<IJukeboxWrapper>().PlaySFX("SFX_wildCardPurchase");
            result.success = true;
            yield break;
        }
        if (ProductId == null)
            yield break;
        var purchase = LorvaneIAPManager.MakePurchase(ProductId, null, "InGame");
        yield return purchase.WaitWithTimeout(buyTimeout, true, true);
        result.success = purchase.IsAwarded;
    }

    /// <summary>Made by the buyer, who reads it after the purchase.</summary>
    public sealed class Result
    {
        public bool success;
    }
}
