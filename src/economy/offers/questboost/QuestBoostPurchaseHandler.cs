/// <summary>Begins the boost that the store has sold, also when it delivers only at the next start.</summary>
public sealed class QuestBoostPurchaseHandler : Component
{
    protected override void OnCreated() => IAPPurchaseStatusCallbackRegistration.RegisterPurchaseHandler("questbooster", Begin);

    protected override void OnDestroyed() => IAPPurchaseStatusCallbackRegistration.UnregisterHandler(Begin);

    /// <summary>Without the server's clock the boost waits for the next start, rather than run out meanwhile.</summary>
    private static void Begin(PurchaseHandle purchase)
    {
        if (!CurrentTime.IsSynched())
        {
            ShowOffline();
            return;
        }
        var boost = Controllers.QuestBoost;
        boost.ReportPurchaseComplete(purchase);
        boost.ActivateBoost();
        LorvaneIAPManager.ConsumePurchase(purchase, null);
    }

    internal static void ShowOffline() =>
        Services.Of<IGenericDialogManager>().Confirm("quest_boost_offline_error_title", "quest_boost_offline_error_body");
}
