/*
 * Draws one prize with its sprite, amount and target points, plays its clips, and fills the meter
 * that follows it. The meter calls all end in Show, which sets the fill and the particle's place
 * together and remembers the fill for OnCreated. The animated fill and the clips run as sequences
 * on the item's GameObject and call onFinish at their end, which is how the controller chains one
 * meter to the next.
 */
using System.Collections;

/// <summary>One prize of streak mania, and the meter from it to the next.</summary>
public class DadideZevuzRewardItemView : Component, IDadideZevuzRewardItemView
{
    private const float LERP_TIME = 0.5f;
    private const float LERP_PAUSE = 0.3f;
    private const float ANIM_PAUSE = 0.1f;
    private const float ANIM_CLIP_TIME = 1.5f;

    [OptionalReference]
    public Image? rewardImage;

    [OptionalReference]
    public Label? rewardCountText;

    [OptionalReference]
    public Label? targetPointsText;

    [OptionalReference]
    public Animator? anim;
    public GameObject? rainbowObj;
    public Image? rainbowMeterImg;
    public RectTransform? meterParticleFxRect;

    /// <summary>
    /// The last fill given to Show; 0 until then.
    /// </summary>
    private float meterFill;

    public Image? RewardImage => rewardImage;

    public void SetRewardSprite(IRewardItem reward)
    {
        if (rewardImage.Exists())
            Services.Of<IRewardVisualCfg>().SetImageSpriteAndMaterialForRewardItem(reward, rewardImage, RewardMaterialSetting.Normal, null);
    }

    public void SetRewardCountText(string count) => rewardCountText.OrNull()?.Text = count;

    public void SetRewardTargetPointsText(string points) => targetPointsText.OrNull()?.Text = points;

    public void UpdateMeterToFill(float fill, float particleFillPos)
    {
        Show(fill, particleFillPos);
        // Show alone leaves the particle as it is. It is switched on here, so an animated fill
        // brings it up only after its first pause.
        meterParticleFxRect!.GameObject.SetActive(true);
    }

    public void UpdateMeterToFillWithLerp(float targetFill, float startFill, float targetPosForParticleFx, float startPosForParticleFx, Action? onFinish) =>
        UpdateMgr.Inst.StartSequence(GameObject, Fill(targetFill, startFill, targetPosForParticleFx, startPosForParticleFx, onFinish));

    public void HideRainbowObject() => rainbowObj!.SetActive(false);

    public void DeactivateParticleOnMeter() => meterParticleFxRect!.GameObject.SetActive(false);

    public void PlayRewardReadyToCollectIdleAnim(Action? onFinish = null) => Play("Highlight_Idle", onFinish);

    public void PlayRewardReadyToCollectAnim(Action? onFinish = null) => Play("Highlight", onFinish);

    public void PlayRewardCollectedtIdleAnim(Action? onFinish = null) => Play("Collect_Idle", onFinish);

    public void PlayRewardCollectedAnim(Action? onFinish = null) => Play("Collect", onFinish);

    /// <summary>The meter may have been set before its screen opened.</summary>
    protected override void OnCreated() => rainbowMeterImg!.FillAmount = meterFill;

    /// <summary>
    /// Returns at once; onFinish follows later, from the sequence.
    /// </summary>
    private void Play(string state, Action? onFinish) => UpdateMgr.Inst.StartSequence(GameObject, DoPlay(state, onFinish));

    private IEnumerator DoPlay(string state, Action? onFinish)
    {
        yield return ANIM_PAUSE;
        anim.OrNull()?.Play(state);
        // The wait is fixed and doesn't follow the clip's real length, so onFinish also comes when
        // there is no animator. A clip longer than 1.5 would still be playing by then.
        yield return ANIM_CLIP_TIME;
        onFinish?.Invoke();
    }

    private IEnumerator Fill(float targetFill, float startFill, float targetPlace, float startPlace, Action? onFinish)
    {
        // The image gets its start value before the pause, so an older fill isn't seen while
        // waiting.
        rainbowMeterImg!.FillAmount = startFill;
        yield return LERP_PAUSE;
        UpdateMeterToFill(startFill, startPlace);
        var (fill, place) = (startFill, startPlace);
        // Each frame covers the fraction time of what is still left, so the steps depend on the
        // frame rate. With 0.4 left at time 0.25 the fill moves by 0.1.
        for (var time = 0f; time < LERP_TIME; time += Clock.Delta)
        {
            (fill, place) = (fill + (targetFill - fill) * time, place + (targetPlace - place) * time);
            Show(fill, place);
            yield return null;
        }
        // The loop only comes near the target, so the exact values are set here before onFinish
        // starts anything that builds on them.
        Show(targetFill, targetPlace);
        onFinish?.Invoke();
    }

    private void Show(float fill, float place)
    {
        rainbowMeterImg!.FillAmount = meterFill = fill;
        // Only x follows the meter; y stays as the prefab has it.
        meterParticleFxRect!.AnchoredPosition = new Vector2(place, meterParticleFxRect.AnchoredPosition.y);
    }
}
