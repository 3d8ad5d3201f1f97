/// <summary>What each tier pays, how far the player is, and the collecting.</summary>
public interface IDadideZevuzRewardController
{
    /// <summary>
    /// The view passes itself in. Until then, and after UnRegisterView, the meter calls draw
    /// nothing.
    /// </summary>
    void RegisterView(IDadideZevuzRewardView view);

    void UnRegisterView();

    void InitializeRewardVisuals();

    void UpdateRewardMeter();

    void UpdateRewardMeterToOldScoreBeforeLerp(int oldScore);

    /// <summary>
    /// newScore holds the points gained: 80 and 50 end at 130 points in all.
    /// </summary>
    void UpdateRewardMeterWithLerpToNewScore(int oldScore, int newScore, Action? onFinish);

    bool IsRewardReadyToCollect();

    /// <summary>
    /// OnRewardClaimVisualChange receives true if the event has expired with nothing left to
    /// collect.
    /// </summary>
    void CollectReward(Action? OnRewardClaimShow, Action<bool>? OnRewardClaimVisualChange, Action? OnRewardClaimed);

    Transform? GetCurrentRewardTierTransform();

    void InitRewardItemView(IRewardItem rewardItem, IDadideZevuzRewardItemView rewardItemView);
}

public interface IDadideZevuzRewardView
{
    void RegisterView();

    void UnRegisterView();

    /// <summary>
    /// The arrays are read by tier and need at least rewardsCount entries. A null in rewardItems
    /// leaves that prize without sprite and count.
    /// </summary>
    void PopulateRewardItemsAndInitSprites(int rewardsCount, DadideZevuzRewardData?[] rewardsData, IRewardItem?[] rewardItems, int[] targetPoints, Action? onFinished);

    /// <summary>
    /// fill is the share of the meter, fillPosForParticeFx the x position of its particle.
    /// </summary>
    void UpdateMeterToFill(int rewardTierNum, float fill, float fillPosForParticeFx);

    void UpdateMeterToFillWithLerp(int rewardTierNum, float targetFill, float startFill, float targetPosForParticleFx, float startPosForParticleFx, Action? onFinish);

    void DeactivateParticleOnMeter(int rewardTierNum);

    void CenterScrollRectToRewardTier(int rewardTier);

    void LerpCenterScrollRectFromToRewardTier(int prevRewardTier, int targetRewardTier);

    /// <summary>
    /// Both callbacks take the card's index in rewardItems. The controller pays in the first and
    /// shows the reward in the second.
    /// </summary>
    void ShowAndInitBonusRewards(IRewardItem[] rewardItems, Action<int> onBonusRewardFlipped, Action<int> onBonusRewardClickedEvent);

    Transform? GetCurrentRewardTierTransform(int index);

    List<IDadideZevuzRewardItemView> GetRewardItemInstancesList { get; }
}

/// <summary>
/// The meter calls concern the stretch behind this prize, which leads to the next one; the sprite,
/// the texts and the clips concern the prize itself.
/// </summary>
public interface IDadideZevuzRewardItemView
{
    void SetRewardSprite(IRewardItem reward);

    void SetRewardCountText(string count);

    void SetRewardTargetPointsText(string points);

    void UpdateMeterToFill(float fill, float particleFillPos);

    void UpdateMeterToFillWithLerp(float targetFill, float startFill, float targetPosForParticleFx, float startPosForParticleFx, Action? onFinish);

    void HideRainbowObject();

    void DeactivateParticleOnMeter();

    void PlayRewardReadyToCollectIdleAnim(Action? onFinish = null);

    void PlayRewardReadyToCollectAnim(Action? onFinish = null);

    void PlayRewardCollectedtIdleAnim(Action? onFinish = null);

    void PlayRewardCollectedAnim(Action? onFinish = null);

    Image? RewardImage { get; }
}
