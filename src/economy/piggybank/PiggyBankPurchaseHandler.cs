/// <summary>Pays out a bank that was bought, or is free, and has it broken.</summary>
public class PiggyBankPurchaseHandler
{
    private const string Source = "piggy_bank";

    private readonly PiggyBankAnalytics _analytics = new();

    private static PiggyBankSyncNamespace Bank => PiggyBankSyncNamespace.Inst;

    private static PiggyBankFeatureConfig Config => PiggyBankFeatureConfig.Inst!;

    public void PurchaseStarted(string purchaseId) => _analytics.SendPurchaseStartedEvent(purchaseId, Bank.PlayerData);

    public void ClaimFreePiggyBank() => PurchaseConfirmed(new PurchaseHandle_Free(), static _ => { });

    public void PurchaseConfirmed(IPurchaseHandle purchase, Action<IPurchaseHandle> consume)
    {
        var value = Bank.CurrentValue;
        if (value < 1)
        {
            _analytics.SendPurchaseConsumeFailedEvent((purchase as PurchaseHandle)?.shortProductId ?? "unknown");
            return;
        }
        var price = Config.GetPriceInCents();
        PlayerData.GetPlayerData().ChangeCoins(new PiggyBankTokenAdjustment(value, Source, Config.GetConfigId(), purchase.TransactionId, price),
            flush: true, withAnim: false, withSFX: false, isPurchased: price > 0, noFlushLocalSave: false);
        var extra = Config.GetExtraRewardId();
        if (extra != null)
            RewardClaimCenter.ClaimRewards(extra, "piggybank", Bank.CurrentActivePiggyBankId!, "", "");
        var look = Config.GetAnimState();
        if (purchase is not PurchaseHandle_Free)
            new PiggyBankServerPurchaseLogger().SendLog(PiggyBankServerPurchaseLogger.PURCHASED_STATUS);
        _analytics.SendPurchaseConfirmedEvent(purchase, Bank.PlayerData);
        consume(purchase);
        Bank.PlayerData.BankClaimed();
        new PiggyBankBreak(value, look, extra ?? "").Show();
    }
}

/// <summary>Takes purchases of banks, also those that a former run has left behind.</summary>
public class PiggyBankPurchaseRegisterer : Component
{
    private const string Handler = "piggy_bank";

    private object? registration;

    protected override void OnCreated() => registration = IAPPurchaseStatusCallbackRegistration.RegisterPurchaseHandler(Handler, ProcessSuccessfulPendingPurchase);

    protected override void OnDestroyed() => IAPPurchaseStatusCallbackRegistration.UnregisterHandler(registration!);

    private static void ProcessSuccessfulPendingPurchase(PurchaseHandle purchase) => new PiggyBankPurchaseHandler().PurchaseConfirmed(purchase,
        static bought => LorvaneIAPManager.ConsumePurchase(bought, new CustomConsumeInfo { sourceType = Handler }));
}
