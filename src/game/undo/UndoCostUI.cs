using System.Collections;

/// <summary>The price on the undo button, and what a perk takes off it.</summary>
public partial class UndoCostUI : Component
{
    [OptionalReference]
    public GameObject? vipIcon;

    [OptionalReference]
    public GameObject? perkIcon;

    [OptionalReference]
    public Label? priceTextUI;

    [OptionalReference]
    public Label? perkEffectTextUI;

    [OptionalReference]
    public Label? perkPriceTextUI;

    [OptionalReference]
    public Animator? anim;

    public void SetupPrice()
    {
        var items = Services.Of<IStoreInventory>().GetInventoryCountForRewardType(RewardType.UNDO);
        if (items < 1)
            SetUpCoinPrice();
        else
            SetUpPriceForItems(items);
    }

    public void SetUpPriceForItems(int numItems) => priceTextUI?.Text = Text.Inst.TranslateIfContains("free");

    public void SetUpCoinPrice()
    {
        var cost = Services.Of<IUndoCost>();
        var price = PriceHelper.AbbreviatePrice(cost.GetCoinCost(true));
        if (UndoCost.TryGetPerk(out var perk))
            SetupPrice(PriceHelper.AbbreviatePrice(cost.GetCoinCost(false)), price, Discount.Describe(perk));
        else
            SetupPrice($"[[coin]]{price}", "", "");
    }

    public void SetupPrice(string price, string perkPrice, string perkEffect)
    {
        priceTextUI?.Text = price;
        perkPriceTextUI?.Text = perkPrice;
        perkEffectTextUI?.Text = perkEffect;
        UpdateMgr.Inst.StartSequence(GameObject, ShowBenefit());
    }

    private IEnumerator ShowBenefit()
    {
        while (anim.Exists() && !anim.IsInitialised)
            yield return null;
        if (!anim.Exists())
            yield break;
        if (UndoCost.TryGetPerk(out var perk))
        {
            perkIcon?.SetActive(perk.HasSourceType(BenefitSourceType.ClubPerk));
            anim.SetTrigger("show");
        }
        else if (anim.GameObject.ActiveInHierarchy)
            anim.Play("PerkBonus_reduced_undo_hide");
    }
}
