/// <summary>Small pictures of what an entry brings, with their numbers. Of too many, the first ones show.</summary>
public class InboxGoods : Component
{
    public GameObject[] places = [];

    public void Show(IEnumerable<IRewardItem> rewards)
    {
        var shown = rewards.Take(places.Length).ToArray();
        for (var i = 0; i < places.Length; i++)
        {
            places[i].SetActive(i < shown.Length);
            if (i < shown.Length)
                Show(places[i], shown[i]);
        }
    }

    private static void Show(GameObject place, IRewardItem reward)
    {
        var looks = Services.Of<IRewardVisualCfg>().GetConfig(reward);
        if (place.GetComponentInChildren<Image>(true) is { } picture)
            (picture.Sprite, picture.Material) = (looks?.Sprite, looks?.GetMaterial(RewardMaterialSetting.Normal));
        place.GetComponentInChildren<Label>(true)?.Text = reward.GetAmount().Grouped();
    }
}
