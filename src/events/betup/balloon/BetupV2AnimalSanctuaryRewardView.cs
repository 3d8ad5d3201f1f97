using System.Collections;

/// <summary>A road through the sanctuary, with the prizes at its side and a jeep on its way to them.</summary>
public class BetupV2AnimalSanctuaryRewardView : Component
{
    public GameObject? rewardPrefab;
    public RectTransform? rewardRoot;
    public CatmullRomSplineBehaviour2d? spline;
    public RectTransform? jeep;
    public Label? jeepCounter;

    private List<BetupV2AnimalReward> rewards = [];
    private CoroutineHandle? driving;

    public void CreateRewardMeter(List<BetupV2AnimalReward> newRewards)
    {
        rewards = newRewards;
        rewardRoot.DestroyChildren();
        foreach (var reward in rewards)
        {
            var node = Instantiate(rewardPrefab!, rewardRoot);
            node.RectTransform.AnchoredPosition = PointAt(WayTo(reward.placement)) + new Vector2(reward.trackOffSetX, reward.trackOffSetY);
            node.GetComponent<BetupV2AnimalSanctuaryRewardNodeView>()!.Init(reward);
        }
    }

    public void MoveJeep(int lastPoints, int totalPoints)
    {
        driving?.Stop();
        driving = UpdateMgr.Inst.StartSequence(GameObject, Drive(WayTo(PlaceOf(rewards, lastPoints)), WayTo(PlaceOf(rewards, totalPoints)), lastPoints, totalPoints));
    }

    /// <summary>The part of the road that so many points have brought the jeep along.</summary>
    internal static float PlaceOf(List<BetupV2AnimalReward> rewards, int points)
    {
        var next = rewards.FindIndex(reward => reward.pointsRequired > points);
        if (next < 0)
            return rewards.Count == 0 ? 0 : 1;
        var (from, start) = next == 0 ? (0, 0) : (rewards[next - 1].pointsRequired, rewards[next - 1].placement);
        return start + (float)(points - from) / (rewards[next].pointsRequired - from) * (rewards[next].placement - start);
    }

    private IEnumerator Drive(float from, float to, int lastPoints, int totalPoints)
    {
        for (var time = 0f; time < 1; time += Clock.Delta)
        {
            Show(from + (to - from) * time, lastPoints + (totalPoints - lastPoints) * time);
            yield return null;
        }
        Show(to, totalPoints);

        void Show(float way, float points)
        {
            jeep!.AnchoredPosition = PointAt(way);
            jeepCounter!.Text = $"{(int)points}";
        }
    }

    /// <summary>The curve's own measure of a part of the road.</summary>
    private float WayTo(float part) => part >= 1 ? 1 : spline!.Parametric.ComputeParameterFromEvenlyDistributed(part);

    private Vector2 PointAt(float way) => spline!.Parametric.GetPositionAt(way);
}

/// <summary>A prize at the road.</summary>
public class BetupV2AnimalSanctuaryRewardNodeView : Component
{
    public Image? image;
    public Label? count;

    /// <summary>How many points lead to it; the jeep's own stand on the same green.</summary>
    public Label? points;

    public void Init(BetupV2AnimalReward reward)
    {
        if (Services.Of<IRewardCfgDB>().GetSingleReward(reward.rewardId) is not { } item)
        {
            HOKU.Error("BetupV2AnimalSanctuaryRewardNodeView.Init() - could not find reward item for " + reward.rewardId, HOKU.Topic.ANIMAL_SANCTUARY);
            return;
        }
        Services.Of<IRewardVisualCfg>().SetImageSpriteAndMaterialForRewardItem(item, image!, RewardMaterialSetting.Normal, null);
        points!.Text = $"{reward.pointsRequired}";
        count!.Text = item.GetRewardType() == RewardType.ANIMAL_SANCTUARY_DECO ? "" : $"{reward.amount:n0}";
    }
}
