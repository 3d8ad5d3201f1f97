/// <summary>More cards cost an item, or coins that grow with each purchase of the game.</summary>
public sealed class MoreCardsCost(ILorvaneLevelInfo lorvaneLevelInfo, ISolitaireFeatureCounter _uses, IStoreInventory _inventory,
    ILevelAutoTunerLocalCache? _latCache, IBenefitManager benefitManager, ICostService costService, IBetUpService betupSelector) : IMoreCardsCost
{
    /// <summary>From here on, prices are whole hundreds.</summary>
    private const long RoundPrices = 10_000;

    /// <summary>
    /// MoreCardsUseCheck asks for this price too, before payment, so a change here moves both the
    /// check and the charge.
    /// </summary>
    public MoreCardsPrice GetCoinCost()
    {
        var level = lorvaneLevelInfo.GetCurrentIPlayfieldData();
        var limits = LorvaneGlobals.Inst.OrNull()?.playfieldDataDB;
        // Each multiplier is capped by the global limit: a level that asks for 3 under a limit of
        // 2 gets 2. A missing limit or level counts as 2 for the base and 1 for the addition. The
        // bet multiplies the cost before it is cut.
        var amount = CutToHundreds(betupSelector.MultiplierOfCurrentGame() * costService.GetRepeatableCost(
            lorvaneLevelInfo.GetEntryCostForCalculation(SolitaireEntryCostCalculationReason.MoreCardsCost),
            Math.Min(limits?.maxMoreCardsBaseMulti ?? 2, level?.MoreStocksBaseMultiOfLevelCost() ?? 2),
            Math.Min(limits?.maxMoreCardsAddMulti ?? 1, level?.MoreStocksAddMultiOfLevelCost() ?? 1),
            _uses.GetCount(CountableSolitaireFeature.MORE_CARDS_FROM_COINS)));
        // Both prices start equal, which PayWithCoins reads as a sign that no perk took effect.
        var price = new MoreCardsPrice { basePrice = amount, perkPrice = amount, displayBasePrice = Abbreviate(amount) };
        if (!benefitManager.TryGetTotalBenefit(BenefitType.MULT_MORE_CARDS_COST, out var perk, true))
            return price;
        price.perkPrice = CutToHundreds(Discount.Apply(perk, amount));
        // percVal is the share of the price that is left, so 0.75 gives a discount of 0.25.
        price.perkDiscountPercent = Math.Round(1 - (decimal)perk.percVal, 2);
        price.perkBenefitId = perk.BenefitId;
        price.displayPerkPrice = Abbreviate(price.perkPrice);
        return price;
    }

    public void PayCost()
    {
        // An item goes before coins, and one purchase takes only one of the two.
        if (_inventory.GetInventoryCountForRewardType(RewardType.MORE_CARDS) > 0)
            PayWithItem();
        else
            PayWithCoins();
    }

    private void PayWithItem()
    {
        _inventory.ApplyDeltaForRewardType(RewardType.MORE_CARDS, -1, "in_game_use", true, "", "", "", false);
        _uses.Increment(CountableSolitaireFeature.MORE_CARDS_FROM_ITEM);
        // The cache is optional; without it the payment stands and is just not recorded there.
        if (_latCache != null)
            _latCache.GetLevelAutoTunerGameResultsModel().sinks.moreCardsInventoryUsed++;
    }

    private void PayWithCoins()
    {
        // Read before the counter below goes up; the other way round, this purchase would be
        // charged as the one after it.
        var price = GetCoinCost();
        var charge = price.PriceToCharge();
        // The perk is named only if it changed the price; otherwise null is passed.
        InGamePurchase.Pay(charge, price.basePrice, "more_cards", price.basePrice == price.perkPrice ? null : price.perkBenefitId,
            BenefitType.MULT_MORE_CARDS_COST);
        _uses.Increment(CountableSolitaireFeature.MORE_CARDS_FROM_COINS);
        if (_latCache != null)
            _latCache.GetLevelAutoTunerGameResultsModel().sinks.moreCardsCost = (int)charge;
    }

    /// <summary>
    /// Cuts down instead of rounding to the nearest: 12,399 becomes 12,300, while 9,999 lies below
    /// the threshold and stays.
    /// </summary>
    private static long CutToHundreds(long amount) => amount < RoundPrices ? amount : amount - amount % 100;

    private static string Abbreviate(long amount) => PriceHelper.AbbreviatePriceToOneDecimalPlace(amount, false);
}
