/// <summary>What a bank holds: its coins, and what comes on top when it is full enough.</summary>
public class PiggyBankRewardsView : Component
{
    public Label? CoinValue;
    public GameObject? extraRewardGroup;
    public Label? extraRewardText;
    public Image? extraRewardImage;

    [OptionalReference]
    public Animator? BreakAnimator;

    public void SetCoinReward(int value) => CoinValue.OrNull()?.Text = value.Grouped();

    public void SetExtraReward(string? rewardId) => SetExtraReward(string.IsNullOrEmpty(rewardId) ? null : RewardCfgDB.Inst.GetSingleReward(rewardId));

    public void SetExtraReward(IRewardItem? item)
    {
        var look = item == null ? null : Services.Of<IRewardVisualCfg>().GetConfig(item);
        extraRewardGroup.OrNull()?.SetActive(look != null);
        if (look == null)
            return;
        if (extraRewardImage.Exists())
            (extraRewardImage.Sprite, extraRewardImage.Material) = (look.Sprite, look.GetMaterial(RewardMaterialSetting.Normal));
        extraRewardText.OrNull()?.Text = item!.DisplayText(useIcon: false, useItemName: false, showXPrefix: true);
    }

    public void PlayBreakAnim(string state) => AnimatorHelper.PlayAnimation(BreakAnimator.OrNull(), state);
}
