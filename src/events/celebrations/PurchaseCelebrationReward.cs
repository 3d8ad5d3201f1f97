/// <summary>One reward in the rows of a celebration, or an empty place among them.</summary>
public class PurchaseCelebrationReward : Component
{
    public Label? rewardText;
    public Image? rewardImage;

    public void UpdateRewardDisplay(string text, Sprite? sprite, Material? material)
    {
        rewardText.OrNull()?.Text = text;
        if (rewardImage.Exists())
            (rewardImage.Sprite, rewardImage.Material) = (sprite, material);
    }

    public void HideGraphic()
    {
        foreach (var part in Transform.Children)
            part.GameObject.SetActive(false);
    }
}
