/// <summary>What the entry costs.</summary>
public partial class LorvanePreGame
{
    /// <summary>
    /// Called from ShowLevel once levelData is there. A failure is logged and kept inside, so the
    /// boosters, stars and icons after it are still filled.
    /// </summary>
    public void SetupBetup(bool hasFreePlayTicket, bool hasFreePlayTimedReward)
    {
        try
        {
            ShowPrice(hasFreePlayTicket, hasFreePlayTimedReward);
        }
        catch (Exception exception)
        {
            HOKU.Error("Pregame", HOKU.Topic.BETUP, exception);
        }
    }

    private void ShowPrice(bool hasTicket, bool hasFreeTime)
    {
        var isFree = hasTicket || hasFreeTime;
        // Counts the entries still to be paid. A bet of 3 with a ticket leaves 2. A bet of 1 with
        // a ticket, or in a game that costs no coins, leaves 0 and is shown as free.
        var entries = Services.Of<IBetUpService>().MultiplierOf(gameType) - (isFree || !Lorvane.Inst!.DoesCurrentGameTypeCostCoins() ? 1 : 0);
        if (entries < 1)
        {
            PlayOnPrice(PregameEntryCostUI.HideReducedCost);
            wasPriceText?.Text = Text.Inst.TranslateIfContains("free");
            costTextObj?.SetActive(true);
            freeplayCostText?.GameObject.SetActive(false);
            return;
        }
        costTextObj?.SetActive(!isFree);
        freeplayCostText?.GameObject.SetActive(isFree);
        // Ticket and bet together read as an icon, a plus and the price of the rest. Free time
        // goes before a ticket.
        if (isFree)
            freeplayCostText?.Text = $"<sprite name=\"{(hasFreeTime ? "free_play_roll" : "free_play")}\"> +";

        // At a cost of 1000, reduced to 800, two entries give 2000 and 1600.
        var (price, reduced) = (levelData!.GetEntryCost(false) * entries, levelData.GetEntryCost(true) * entries);
        wasPriceText?.Text = PriceHelper.AbbreviatePrice(price);
        if (BenefitManager.Inst.TryGetTotalBenefit(BenefitType.MULT_ENTRY_COST, out var benefit, false))
        {
            perkIcon?.SetActive(benefit.HasSourceType(BenefitSourceType.ClubPerk));
            benefitPercText?.Text = Discount.Describe(benefit);
            benefitPriceText?.Text = PriceHelper.AbbreviatePrice(reduced);
        }
        // The numbers decide, not the benefit: equal prices hide the reduced one.
        PlayOnPrice(reduced < price ? PregameEntryCostUI.ShowReducedCost : PregameEntryCostUI.HideReducedCost);
    }

    private void PlayOnPrice(string state) => AnimatorHelper.PlayAnimation(benefitAnim, state, normalizedTime: 0, waitToEnableAnimator: true);
}
