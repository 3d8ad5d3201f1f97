/// <summary>One thing in a gift.</summary>
public class GiftShopBundleListItemController : Component
{
    [OptionalReference]
    public Label? itemName;
    public Label? randomItemCount;
    public Image? image;

    /// <summary>Stands for what chance brings.</summary>
    public Sprite? rewardCardIcon;

    public void Initialize(GiftboxItemCfg item, int times)
    {
        var reward = new RewardItem { rewardType = item.GetNonTreasureCardRewardType(), rewardSubtype = item.GetSubType(), amount = (int)item.amountMin * times };
        Show(item.displayName is { Length: > 0 } name ? Text.Inst.TranslateIfContains(name) : reward.DisplayText(false, true, itemNameOnly: true), reward.amount,
            Services.Of<IRewardVisualCfg>().GetConfig(reward)?.Sprite);
    }

    public void Initialize(GiftBoxCfg box) => Show(Text.Inst.TranslateIfContains(GiftShopText.GIFTSHOP_RANDOM_CARDS), box.amountMin, rewardCardIcon);

    private void Show(string name, long amount, Sprite? picture)
    {
        itemName.OrNull()?.Text = name;
        randomItemCount!.Text = $"{amount:n0}";
        image!.Sprite = picture;
    }
}
