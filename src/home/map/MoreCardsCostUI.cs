/*
 * Shows the price of more cards, plain or reduced. SetupPrice writes the plain label and plays its
 * animation at once, and SetFreePrice goes through it. SetupPerkPrice fills the perk's labels and
 * starts ShowBenefit, which waits for the animator and plays the reduced price only if a benefit
 * on the cost is found.
 */
using System.Collections;

/// <summary>The price tag of more cards, which also shows what a perk takes off.</summary>
public class MoreCardsCostUI : Component
{
    private const string PlainPrice = "PerkBonus_reduced_card_cost_start";

    public Label priceTextUI = null!;

    [OptionalReference]
    public Label? perkPriceTextUI;

    [OptionalReference]
    public Label? perkEffectTextUI;

    [OptionalReference]
    public Animator? anim;

    [OptionalReference]
    public GameObject? vipIcon;

    [OptionalReference]
    public GameObject? perkIcon;

    public void SetFreePrice() => SetupPrice(Text.Inst.TranslateIfContains("free"));

    public void SetupPrice(string price)
    {
        priceTextUI.Text = price;
        AnimatorHelper.PlayAnimation(anim, PlainPrice);
    }

    /// <summary>
    /// Leaves priceTextUI alone, so the plain price must come from SetupPrice.
    /// </summary>
    public void SetupPerkPrice(string price, string effect)
    {
        perkPriceTextUI.OrNull()?.Text = price;
        perkEffectTextUI.OrNull()?.Text = effect;
        UpdateMgr.Inst.StartSequence(ShowBenefit());
    }

    private IEnumerator ShowBenefit()
    {
        // The check for existence also ends the wait when the animator is missing or destroyed
        // meanwhile.
        while (anim.Exists() && !anim.IsInitialised)
            yield return null;
        // Asked again because the wait may have ended without an animator. With no benefit the
        // labels are filled, but nothing is played.
        if (!anim.Exists() || !Services.Of<IBenefitManager>().TryGetTotalBenefit(BenefitType.MULT_MORE_CARDS_COST, out var benefit, true))
            yield break;
        perkIcon.OrNull()?.SetActive(benefit.HasSourceType(BenefitSourceType.ClubPerk));
        AnimatorHelper.PlayAnimation(anim, "PerkBonus_reduced_cost_show");
    }
}
