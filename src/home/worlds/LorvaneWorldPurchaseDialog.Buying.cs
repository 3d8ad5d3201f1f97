using System.Collections;
using Jorn.V1_0;

/// <summary>
/// Coins change hands at once. What the store sells is handed over when the store says so, which may be long after the dialog has gone.
/// </summary>
public partial class LorvaneWorldPurchaseDialog
{
    private const string HandlerName = "world";
    private const string GrantedKey = "world_purchase_";

    /// <summary>A second touch would ask the store twice.</summary>
    private bool isBuying;

    public static void RegisterPendingPurchaseListener() =>
        IAPPurchaseStatusCallbackRegistration.RegisterPurchaseHandler(HandlerName, ProcessPendingPurchase);

    public static void UnregisterPendingPurchaseListener() => IAPPurchaseStatusCallbackRegistration.UnregisterHandler(ProcessPendingPurchase);

    public static void StaticCleanunp() => UnregisterPendingPurchaseListener();

    internal static void ProcessPendingPurchase(PurchaseHandle purchase)
    {
        foreach (var world in LorvaneWorldPurchaseConfigDB.Inst?.worldPurchaseConfigs ?? [])
        {
            if (!world.Exists() || !IsFor(world, purchase))
                continue;
            if (TakeNote(world, purchase))
            {
                FlagInventory.Inst.SetTrackUnlocked(world.trackId);
                AwardBonusCoins(world);
                Inst.OrNull()?.CloseWorldPurchaseDialog();
                Congratulate(world);
            }
            LorvaneIAPManager.ConsumePurchase(
                purchase, new CustomConsumeInfo { coinReward = world.worldPurchaseBonusCoinAmount, alohaPoints = world.alohaPoints });
        }
    }

    private static bool IsFor(LorvaneWorldPurchaseConfig world, PurchaseHandle purchase) =>
        purchase.shortProductId == world.worldProductId || purchase.fullProductId == world.worldProductId
        || world.worldProductIdFilter != "" && purchase.fullProductId.Contains(world.worldProductIdFilter, StringComparison.OrdinalIgnoreCase);

    /// <summary>A purchase that could not be consumed comes again at the next start, and must not pay twice.</summary>
    private static bool TakeNote(LorvaneWorldPurchaseConfig world, PurchaseHandle purchase)
    {
        if (purchase.TransactionId == "")
            return true;
        var key = $"{GrantedKey}{world.trackId}_{purchase.TransactionId}";
        if (FlagInventory.Inst.GetMergedBoolean(key))
            return false;
        FlagInventory.Inst.EnableBoolData(key, true);
        return true;
    }

    private static void AwardBonusCoins(LorvaneWorldPurchaseConfig world) => PlayerData.GetPlayerData().ChangeCoins(
        new StandardTokenAdjustment(world.worldPurchaseBonusCoinAmount, $"{world.worldPurchaseAnalyticKey}_unlock"), true, true, true, true, false);

    private static void Congratulate(LorvaneWorldPurchaseConfig world) =>
        LorvaneWorldUnlockEnterDialog.LoadAndCall(dialog => dialog.OrNull()?.ShowWorldUnlockEnterDialog(world, false), false, true);

    private IEnumerator DoBuy()
    {
        if (isBuying || !IsShowing || wConfig is not { } world)
            yield break;
        isBuying = true;
        yield return new RunAfterCurrentCoroutine(_ => isBuying = false);
        if (!world.useTokenPrice)
        {
            yield return DoBuyFromStore(world);
            yield break;
        }
        if (!PayCoins(world))
        {
            DIPSCfg.Inst?.Trigger(DIPSTriggerType.PAYMENT_CANCEL, world.worldPurhcaseDipsTriggerValue);
            yield break;
        }
        FlagInventory.Inst.SetTrackUnlocked(world.trackId);
        AwardBonusCoins(world);
        CloseWorldPurchaseDialog();
        yield return 0.5f;
        DIPSCfg.Inst?.Trigger(DIPSTriggerType.PAYMENT_SUCCESS, world.worldPurhcaseDipsTriggerValue);
        Congratulate(world);
    }

    private static bool PayCoins(LorvaneWorldPurchaseConfig world)
    {
        if (Lorvane.Inst.OrNull()?.UserCanWager(world.worldTokenPrice, world.worldPurchaseAnalyticKey) != true)
            return false;
        PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(-world.worldTokenPrice, true, true, true);
        return true;
    }

    private static IEnumerator DoBuyFromStore(LorvaneWorldPurchaseConfig world)
    {
        yield return new RunAfterCurrentCoroutine(static _ => euInput.ignoreAllInputs = false);
        euInput.ignoreAllInputs = true;
        Report(world, "buy_clicked");
        var purchase = LorvaneIAPManager.MakePurchase(world.worldProductId, null, "WorldSelector");
        yield return purchase.WaitWithTimeout(buyTimeout, true, true);
        if (purchase.Failed)
            DIPSCfg.Inst?.Trigger(DIPSTriggerType.PAYMENT_CANCEL, world.worldPurhcaseDipsTriggerValue);
    }
}
