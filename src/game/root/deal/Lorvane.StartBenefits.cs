using System.Collections;

/// <summary>What the player's benefits do at the start of a game, each with a moment to be seen.</summary>
public partial class Lorvane
{
    private IEnumerator ApplyBenefits()
    {
        if (Benefit(BenefitType.STREAK_METER_PREFILL) is { } prefill)
        {
            SetMeterCardStreak(meterCardStreak + prefill.countVal);
            yield return BenefitPause;
        }
        if (Benefit(BenefitType.ADD_GAME_TIMER) is not null)
            yield return BenefitPause;
        if (Benefit(BenefitType.BONUS_CARD_PLAYFIELD) is not null && bonusCardsByBenefit.Count > 0)
            yield return BenefitPause;
        // A power streak's cards are part of the stock already.
        if (Benefit(BenefitType.ADD_STOCK_CARD) is { } added && !added.HasSourceType(BenefitSourceType.PowerStreak))
        {
            for (var i = 0; i < added.countVal; i++)
                AddOneStockFromUnusedDeckCard(false, null, added);
            yield return BenefitPause;
        }
        if (Benefit(BenefitType.CLEAR_HAZARD_PLAYFIELD) is not null)
            yield return ClearByBenefit(int.MaxValue, static card => card.cardType is Card.CardType.HazardTrap or Card.CardType.HazardDynamite
                or Card.CardType.HazardBigWave or Card.CardType.HazardIce);
        if (Benefit(BenefitType.CLEAR_CARD_PLAYFIELD) is { } clears)
            yield return ClearByBenefit(clears.countVal, static card => card.cardType.IsNumberedCard() && !card.cardType.IsHazardCard());

        static IBenefitEffect? Benefit(BenefitType type) =>
            Services.Of<IBenefitManager>().TryGetTotalBenefit(type, out var effect, true) ? effect : null;
    }

    /// <summary>Cards that turn up on the way are looked at as well.</summary>
    private IEnumerator ClearByBenefit(int most, Func<Card, bool> isMeant)
    {
        var cleared = 0;
        var playable = coreGame.PlayfieldCards().GetPlayableCards();
        for (var i = 0; i < playable.Count; i++)
        {
            if (!isMeant(playable[i]) || !CheckCardClearable(playable[i], true, true, false))
                continue;
            i = -1;
            yield return BenefitPause;
            if (++cleared >= most)
                yield break;
        }
    }

    /// <summary>A booster that was bought for this game has now had its effect.</summary>
    private static void UseUpPurchase(PowerUp.PowerUpType type)
    {
        PurchaseRecovery.ClearPowerUp(type);
        if (savedData is not { } progress || (progress.powerUpPurchased & type) == 0)
            return;
        progress.powerUpPurchased &= ~type;
        Services.Of<ILevelAnalyticHelper>().SendEventForParams(new PowerUpIsPurchasedLevelEventParams(type.ToString()));
    }
}
