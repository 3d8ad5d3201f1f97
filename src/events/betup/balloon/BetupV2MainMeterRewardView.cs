using System.Collections;

/// <summary>A prize on the mast.</summary>
public class BetupV2MainMeterRewardView : Component
{
    private const string Open = "BetUp_v2_reward_idle";
    private const string Collecting = "BetUp_v2_reward_collect";
    private const string Collected = "BetUp_v2_reward_collected";
    private const float Tick = 0.1f;
    private const float LongestCollecting = 3;

    public Animator? animtor;
    public Image? image;
    public Label? rewardAmount;
    public GameObject? highlight;

    /// <summary>Behind the last prize.</summary>
    public GameObject? starBurst;

    public int PointsRequired { get; private set; }

    public void Init(BetupV2Reward reward, bool isLast)
    {
        PointsRequired = reward.pointsRequired;
        highlight!.SetActive(reward.highlight);
        starBurst!.SetActive(isLast);
        rewardAmount!.Text = reward.amount > 0 ? $"{reward.amount:n0}" : "";
        if (Services.Of<IRewardCfgDB>().GetSingleReward(reward.rewardId) is { } item)
            Services.Of<IRewardVisualCfg>().SetImageSpriteAndMaterialForRewardItem(item, image!, RewardMaterialSetting.Normal, null);
        AnimatorHelper.PlayAnimation(animtor, IsCollected(BetUpV2SyncNamespace.Inst) ? Collected : Open, waitToEnableAnimator: true);
    }

    public void PlayCheckmark(Action onFinish) => UpdateMgr.Inst.StartSequence(Collect(onFinish));

    /// <summary>A prize that a game has jumped over counts as passed.</summary>
    private bool IsCollected(BetUpV2SyncNamespace progress) =>
        progress.LastReachedRewardTier == PointsRequired ? !progress.IsPendingReward : PointsRequired < progress.TotalPointsEarned;

    private IEnumerator Collect(Action onFinish)
    {
        yield return new RunAfterCurrentCoroutine(_ => onFinish());
        AnimatorHelper.PlayAnimation(animtor, Collecting);
        for (var time = 0f; time < LongestCollecting && animtor.Exists() && !AnimatorHelper.IsAnimationStatePlaying(animtor, Collected); time += Tick)
            yield return Tick;
    }
}
