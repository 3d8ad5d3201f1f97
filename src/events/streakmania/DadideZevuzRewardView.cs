/*
 * Lays out the prizes in a row, passes meter updates to the right item, scrolls the row and opens
 * the pick of bonus cards. The controller drives it: RegisterView hands this view over,
 * PopulateRewardItemsAndInitSprites builds the list, and the later calls address that list by
 * tier. The meter towards a tier sits on the item before it, so startRewardTierItem stands in
 * front of the list. Scrolling runs as a sequence, of which the latest replaces the one before.
 */
using System.Collections;

/// <summary>The prizes of streak mania in a row, and the meter that leads along them.</summary>
public class DadideZevuzRewardView : Component, IDadideZevuzRewardView
{
    private const string NO_ITEM_ERR = " DadideZevuzRewardView = InitializeRewardsView = no rewarditem component found on index ";
    private const string NO_BONUS_ERR = " DadideZevuzRewardView = InstantiateAndShowBonusRewards = no bonus reward component found ";
    private const float lerpOffset = 140;
    private const float startRewardPos = 100;
    private const float SCROLL_INIT_PAUSE = 0.1f;
    private const float LERP_SPEED = 0.5f;
    private const float MusicFade = 0.1f;
    private const string BONUS_REWARD_MUSIC = "Music_TreasureShrineDrums";

    public Transform? contentTransform;

    /// <summary>Moves when there are more prizes than fit.</summary>
    public RectTransform? scrollRect;
    public GameObject? evenItemTemplate;
    public GameObject? oddItemTemplate;
    public GameObject? bonusRewardTemplate;

    /// <summary>Its meter leads to the first prize.</summary>
    public DadideZevuzRewardItemView? startRewardTierItem;

    private readonly List<IDadideZevuzRewardItemView> rewardTierItemsList = [];
    private string? lastPlayedMusicClip;
    private CoroutineHandle? scrolling;

    /// <summary>
    /// Hands out the list itself, not a copy, so a change made by a caller changes the row.
    /// </summary>
    public List<IDadideZevuzRewardItemView> GetRewardItemInstancesList => rewardTierItemsList;

    private static IDadideZevuzRewardController Controller => Locator.Inst.GetRequiredService<IDadideZevuzRewardController>();

    public void RegisterView() => Controller.RegisterView(this);

    public void UnRegisterView() => Controller.UnRegisterView();

    public void PopulateRewardItemsAndInitSprites(int rewardsCount, DadideZevuzRewardData?[] rewardsData, IRewardItem?[] rewardItems, int[] targetPoints, Action? onFinished)
    {
        // The row can be built again, so the old objects go first; clearing the list alone would
        // leave them on screen.
        foreach (var old in rewardTierItemsList) Destroy(((Component)old).GameObject);
        rewardTierItemsList.Clear();
        for (var tier = 0; tier < rewardsCount; tier++)
        {
            var item = Instantiate((tier % 2 == 0 ? evenItemTemplate : oddItemTemplate)!, contentTransform!).GetComponent<DadideZevuzRewardItemView>();
            // The index in the list equals the tier only if both templates carry the component,
            // and the meters and clips rely on that.
            if (!item.Exists())
            {
                HOKU.Error(NO_ITEM_ERR, HOKU.Topic.STREAK_MANIA, $"{tier}");
                continue;
            }
            // Tiers stand 140 apart from 100 on, so tier 3 lies at 520.
            item.GameObject.RectTransform.AnchoredPosition = new Vector2(startRewardPos + lerpOffset * tier, 0);
            // What a bonus pays is decided by the pick of a card, so no single reward is drawn on
            // its item.
            if (rewardsData[tier] is not DadideZevuzBonusRewardData && rewardItems[tier] is { } reward)
                Controller.InitRewardItemView(reward, item);
            item.SetRewardTargetPointsText($"{targetPoints[tier]:n0}");
            rewardTierItemsList.Add(item);
        }
        // The last prize has no next one for its meter to lead to.
        if (rewardTierItemsList is [.., var last])
            last.HideRainbowObject();
        onFinished?.Invoke();
    }

    public void UpdateMeterToFill(int rewardTierNum, float fill, float fillPosForParticeFx) => MeterOf(rewardTierNum)?.UpdateMeterToFill(fill, fillPosForParticeFx);

    public void UpdateMeterToFillWithLerp(int rewardTierNum, float targetFill, float startFill, float targetPosForParticleFx, float startPosForParticleFx,
        Action? onFinish)
    {
        // MeterOf gives the start item for tier 0 and list entry 2 for tier 3. Where there is no
        // such item, onFinish is called at once, so that the controller's chain of fills goes on.
        if (MeterOf(rewardTierNum) is { } meter)
            meter.UpdateMeterToFillWithLerp(targetFill, startFill, targetPosForParticleFx, startPosForParticleFx, onFinish);
        else
            onFinish?.Invoke();
    }

    public void DeactivateParticleOnMeter(int rewardTierNum) => MeterOf(rewardTierNum)?.DeactivateParticleOnMeter();

    /// <summary>
    /// With equal ends there is no way to cover, so after the first pause the row jumps to its
    /// place.
    /// </summary>
    public void CenterScrollRectToRewardTier(int rewardTier) => Scroll(rewardTier, rewardTier);

    public void LerpCenterScrollRectFromToRewardTier(int prevRewardTier, int targetRewardTier) => Scroll(prevRewardTier, targetRewardTier);

    /// <summary>
    /// A tier past the end takes the last item. An empty list turns the index into -1, which finds
    /// nothing and gives null.
    /// </summary>
    public Transform? GetCurrentRewardTierTransform(int index) =>
        rewardTierItemsList.ElementAtOrDefault(Math.Min(index, rewardTierItemsList.Count - 1)) is Component item ? item.Transform.GetChild(0) : null;

    public void ShowAndInitBonusRewards(IRewardItem[] rewardItems, Action<int> onBonusRewardFlipped, Action<int> onBonusRewardClickedEvent)
    {
        var picker = Instantiate(bonusRewardTemplate!).GetComponentInChildren<DadideZevuzBonusRewardView>(true);
        if (!picker.Exists())
        {
            HOKU.Error(NO_BONUS_ERR, HOKU.Topic.STREAK_MANIA);
            return;
        }
        // Has to be read before the drums start, or they would be what is restored after the pick.
        lastPlayedMusicClip = Jukebox.InstNoCreate?.LastPlayedMusic;
        PlayMusic(BONUS_REWARD_MUSIC);
        picker.Init(rewardItems, onBonusRewardFlipped, card =>
        {
            // The picker has done its work with the click, so it goes before the reward is shown;
            // the earlier music returns last.
            Destroy(picker.GameObject);
            onBonusRewardClickedEvent(card);
            PlayMusic(lastPlayedMusicClip);
        });
    }

    public static void PlayMusic(string? musicName) => Jukebox.InstNoCreate?.PlayMusic(musicName, MusicFade);

    /// <summary>The way to a prize begins at the one before.</summary>
    private IDadideZevuzRewardItemView? MeterOf(int tier) => tier == 0 ? startRewardTierItem : rewardTierItemsList.ElementAtOrDefault(tier - 1);

    private void Scroll(int from, int to)
    {
        // Two sequences at once would both set the position of the row.
        scrolling?.Stop();
        scrolling = UpdateMgr.Inst.StartSequence(GameObject, DoScroll(from, to));
    }

    private IEnumerator DoScroll(int from, int to)
    {
        yield return SCROLL_INIT_PAUSE;
        // Worked out after the pause, from the window width and the item count of that moment.
        var (place, target) = (PlaceOf(from), PlaceOf(to));
        // time gains 0.5 per second, so the way takes two seconds at most, and each frame covers
        // that fraction of the rest.
        for (var time = 0f; time < 1 && place != target; time += Clock.Delta * LERP_SPEED)
        {
            MoveTo(place += (target - place) * MathUtil.Clamp01(time));
            yield return null;
        }
        // Sets the exact end, which the shrinking steps need not reach.
        MoveTo(target);
    }

    /// <summary>The row moves only as far as it is longer than its window.</summary>
    private float PlaceOf(int tier)
    {
        // Without a RectTransform as parent the window counts as 0 wide.
        var window = scrollRect!.Parent is RectTransform parent ? parent.Rect.width : 0;
        var length = 2 * startRewardPos + lerpOffset * (rewardTierItemsList.Count - 1);
        // Five prizes make a row of 760. In a window of 500, tier 2 gives 380 - 250, so the row
        // moves to -130; tier 0 is held at 0 and tier 4 at -260. In a window of 800 the upper
        // limit would be negative, and Math.Clamp throws if it lies below the lower one, hence the
        // inner Math.Max.
        return -Math.Clamp(startRewardPos + lerpOffset * tier - window / 2, 0, Math.Max(0, length - window));
    }

    private void MoveTo(float place) => scrollRect!.AnchoredPosition = new Vector2(place, scrollRect.AnchoredPosition.y);
}
