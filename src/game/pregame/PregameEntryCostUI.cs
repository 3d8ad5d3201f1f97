/// <summary>The price of the entry with what a perk takes off it.</summary>
public class PregameEntryCostUI : Component
{
    public const string ShowReducedCost = "PerkBonus_reduced_cost_show";
    public const string HideReducedCost = "PerkBonus_reduced_cost_start";

    [OptionalReference]
    public Label? priceTextUI;

    [OptionalReference]
    public Label? perkPriceTextUI;

    [OptionalReference]
    public Label? perkEffectTextUI;

    [OptionalReference]
    public Animator? anim;

    public void SetupPrice(string price) => priceTextUI?.Text = price;

    public void SetupPerkPrice(string price, string effectText)
    {
        perkPriceTextUI?.Text = price;
        perkEffectTextUI?.Text = effectText;
    }

    public void PlayPerkBenefitsAnimation() => AnimatorHelper.PlayAnimation(anim, ShouldPlayReducedCostAnimation() ? ShowReducedCost : HideReducedCost);

    public void Reset() => AnimatorHelper.PlayAnimation(anim, HideReducedCost);

    private static bool ShouldPlayReducedCostAnimation() =>
        Services.Of<IStoreInventory>().GetInventoryCountForRewardType(RewardType.ENTRY_TICKET) < 1
        && BenefitManager.Inst.TryGetTotalBenefit(BenefitType.MULT_ENTRY_COST, out _, false)
        && Services.Of<ITimerSyncData>().GetFreeplayTimer.IsExpired
        && Lorvane.Inst is { } game && game.DoesCurrentGameTypeCostCoins();
}
