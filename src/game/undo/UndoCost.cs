using System.Diagnostics.CodeAnalysis;

/// <summary>An undo costs an item, or coins that grow with each undo bought in the game.</summary>
public sealed class UndoCost(ILorvaneApp _lorvane, ISolitaireFeatureCounter _uses, IStoreInventory _inventory, ILevelAutoTunerLocalCache? _latCache)
    : IUndoCost
{
    private const long PriceWithoutLevel = 1000;

    public long GetCoinCost(bool applyPerk)
    {
        var multiplier = Services.Of<IBetUpService>().MultiplierOfCurrentGame();
        if (_lorvane.GetCurrentPlayfieldData() is not { } level)
        {
            HOKU.Warn("could not GetCurrentPlayfieldData inside GetCurrentUndoPrice");
            return multiplier * PriceWithoutLevel;
        }
        var price = multiplier * PlayfieldData.GetRepeatableCost(_lorvane.GetEntryCostForCalculation(SolitaireEntryCostCalculationReason.UndoCost),
            level.undoBaseMultiOfLevelCost, level.undoAddMultiOfLevelCost, _uses.GetCount(CountableSolitaireFeature.UNDO_FROM_COINS));
        return applyPerk && TryGetPerk(out var perk) ? Discount.Apply(perk, price) : price;
    }

    public void PayCost()
    {
        if (_inventory.GetInventoryCountForRewardType(RewardType.UNDO) > 0)
            PayWithItem();
        else
            PayWithCoins();
    }

    public static bool TryGetPerk([NotNullWhen(true)] out IBenefitEffect? perk) =>
        BenefitManager.Inst.TryGetTotalBenefit(BenefitType.MULT_UNDO_COST, out perk, true);

    private void PayWithItem()
    {
        _inventory.ApplyDeltaForRewardType(RewardType.UNDO, -1, "in_game_use", true, "", "", "", false);
        _uses.Increment(CountableSolitaireFeature.UNDO_FROM_ITEM);
        if (_latCache != null)
            _latCache.GetLevelAutoTunerGameResultsModel().sinks.undoInventoryUsed++;
    }

    private void PayWithCoins()
    {
        var price = GetCoinCost(true);
        var perk = TryGetPerk(out var found) ? found : null;
        var fullPrice = perk == null ? price : GetCoinCost(false);
        InGamePurchase.Pay(price, fullPrice, "undo", perk?.BenefitId, BenefitType.MULT_UNDO_COST);
        _uses.Increment(CountableSolitaireFeature.UNDO_FROM_COINS);
        if (_latCache != null)
            _latCache.GetLevelAutoTunerGameResultsModel().sinks.undoCost = (int)price;
    }
}
