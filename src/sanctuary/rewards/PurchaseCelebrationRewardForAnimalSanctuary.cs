/// <summary>A decoration tells what habitat it is for, and how rare it is.</summary>
public class PurchaseCelebrationRewardForAnimalSanctuary : PurchaseCelebrationReward
{
    public AnimalSanctuaryDecoBgView? bgView;
    public Image? habitatTypeImage;

    public void UpdateDecoRewardDisplay(string text, Sprite? rewardSprite, Material? material, AnimalSanctuaryDecoModel.Rarity rarity, Sprite? habitatTypeSprite)
    {
        UpdateRewardDisplay(text, rewardSprite, material);
        // The background is always drawn as for an available decoration, whatever its real state;
        // just the rarity varies.
        bgView.OrNull()?.SetBackgroundImage(rarity, AnimalSanctuaryDecoModel.DecoState.available, false);
        bgView.OrNull()?.GameObject.SetActive(true);
        // The habitat picture is optional in the prefab. Without it the name, the picture and the
        // background are still shown.
        if (!habitatTypeImage.Exists())
            return;
        habitatTypeImage.Sprite = habitatTypeSprite;
        habitatTypeImage.GameObject.SetActive(true);
    }
}
