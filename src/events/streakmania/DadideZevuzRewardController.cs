public sealed partial class DadideZevuzRewardController(IDadideZevuzConfigWrapper config, IRewardCfgDB rewardCfg, RewardClaimCenterWrapper rewardCenter,
    IDadideZevuzSyncData syncData, IDadideZevuzAnalytics analytics, IAnimalSanctuaryRewardService sanctuaryRewards) : IDadideZevuzRewardController
{
    private const string REWARD_ITEM_NOT_FOUND_ERR = " DadideZevuzRewardController = GetRewardVisualEntryList = no reward item found for ";

    /// <summary>Of one segment, from a reward to the next.</summary>
    private const int meterRectWidth = 130;

    private IDadideZevuzRewardView? _view;

    private int Tiers => config.GetTotalRewardTiers();

    /// <summary>
    /// Counts the reached tiers, which makes it also the index of the tier that the player is
    /// working on.
    /// </summary>
    private int Tier => syncData.GetCurrentRewardTier();

    /// <summary>Behind the last prize that of the last one.</summary>
    private int Target => config.GetTargetPointsForRewardTierNo(Math.Min(Tier, Tiers - 1));

    private bool HasPassedFinalTargetScore => syncData.HasPassedFinalTargetScore(Tiers, Target);

    private bool EventExpiredWithNoPendingReward => syncData.HasCurrentEventExpired() && !IsRewardReadyToCollect();

    public void RegisterView(IDadideZevuzRewardView view) => _view = view;

    public void UnRegisterView() => _view = null;

    /// <summary>
    /// Below the end, the sync data also looks at the points, because Tier stays one short when the
    /// last target is met. At or past the end the two counters decide alone.
    /// </summary>
    public bool IsRewardReadyToCollect() => Tier >= Tiers ? syncData.GetCurrRewardIndex() < Tier : syncData.IsRewardReadyToCollect(Tiers, Target);

    public void InitializeRewardVisuals()
    {
        // Comes first because the counters are used below as tier indexes and may exceed the
        // number of rewards.
        syncData.ValidateRewardSyncData(Tiers);
        if (config.GetRewardDataForCurrentEvent() is not { } rewards || config.GetTargetPointsForEachRewardTier() is not { } targets)
            return;
        _view?.PopulateRewardItemsAndInitSprites(rewards.Length, rewards, [.. rewards.Select(data => FindReward(data?.rewardId_1))], targets, () =>
        {
            // Runs once the items exist. Collected tiers get their idle state, reached ones the
            // highlight, and the rest stay as their template made them.
            for (var tier = 0; tier < _view.GetRewardItemInstancesList.Count; tier++)
                if (tier < syncData.GetCurrRewardIndex())
                    _view.GetRewardItemInstancesList[tier].PlayRewardCollectedtIdleAnim();
                else if (IsReached(tier))
                    _view.GetRewardItemInstancesList[tier].PlayRewardReadyToCollectIdleAnim();
            // The oldest uncollected reward goes to the centre if one is ready, otherwise the tier
            // in progress.
            _view.CenterScrollRectToRewardTier(IsRewardReadyToCollect() ? syncData.GetCurrRewardIndex() : Tier);
        });
    }

    public void UpdateRewardMeter() => ShowMeter(syncData.GetCurrentPoints());

    public void UpdateRewardMeterToOldScoreBeforeLerp(int oldScore) => ShowMeter(oldScore);

    /// <summary>
    /// newScore is added to oldScore, it is not the new total. The run starts at the tier where the
    /// old score stood.
    /// </summary>
    public void UpdateRewardMeterWithLerpToNewScore(int oldScore, int newScore, Action? onFinish) => FillFrom(TierOf(oldScore), oldScore, newScore, onFinish);

    public Transform? GetCurrentRewardTierTransform() => _view?.GetCurrentRewardTierTransform(Tier);

    public void InitRewardItemView(IRewardItem rewardItem, IDadideZevuzRewardItemView rewardItemView)
    {
        rewardItemView.SetRewardSprite(rewardItem);
        rewardItemView.SetRewardCountText(AmountOf(rewardItem));
    }

    internal static string AmountOf(IRewardItem reward) => "x" + reward.GetAmount().Grouped();

    /// <summary>Where the meter of a tier begins and ends for the last game, and its marker; null where there is nothing to show.</summary>
    internal (float StartFill, float TargetFill, float StartPlace, float TargetPlace)? GetFillTarget(int tier, int scoreBefore, int scoreNow)
    {
        if (tier >= Tiers)
            return null;
        // The meter of a tier covers only the points between the target before it and its own; the
        // first tier starts at 0.
        var (target, previous) = (config.GetTargetPointsForRewardTierNo(tier), tier > 0 ? config.GetTargetPointsForRewardTierNo(tier - 1) : 0);
        // Without any points there is nothing to fill, and equal targets would divide by zero in
        // Part.
        if (scoreBefore + scoreNow == 0 || target < 0 || previous < 0 || target == previous)
            return null;
        // With targets 100 and 300, tier 1, 150 points before and 100 gained, these are 50 and 150
        // of 200. The fill goes from 0.25 to 0.75 and the marker from 32.5 to 97.5.
        var (before, reached) = (Math.Max(0, scoreBefore - previous), scoreBefore + scoreNow - previous);
        return (Part(before, 1), Part(reached, 1), Part(before, meterRectWidth), Part(reached, meterRectWidth));

        // Capped at the whole, so points beyond the target belong to the next tier's meter.
        float Part(int points, float whole) => MathF.Round(Math.Min(whole / (target - previous) * points, whole), 2);
    }

    /// <summary>
    /// The second half is for the last tier, whose target can be met while Tier still equals its
    /// index.
    /// </summary>
    private bool IsReached(int tier) => tier < Tier || HasPassedFinalTargetScore;

    /// <summary>Where the meter stands with so many points.</summary>
    private int TierOf(int points) => Enumerable.Range(0, Math.Min(Tier, Tiers)).Count(tier => config.GetTargetPointsForRewardTierNo(tier) <= points);

    /// <summary>One stretch after another, up to that of the next prize.</summary>
    private void FillFrom(int tier, int oldScore, int newScore, Action? onFinish)
    {
        // With targets 100 and 300, Tier 1, 80 points before and 50 gained, tier 0 runs from 0.8
        // to 1, and its callback starts tier 1, which runs from 0 to 0.15 and then calls onFinish.
        // Without a view or a fill to show, onFinish is called at once, so the caller is not left
        // waiting.
        if (_view != null && GetFillTarget(tier, oldScore, newScore) is var (start, target, startPlace, targetPlace))
            _view.UpdateMeterToFillWithLerp(tier, target, start, targetPlace, startPlace, tier >= Tier ? onFinish : () =>
            {
                _view?.DeactivateParticleOnMeter(tier);
                FillFrom(tier + 1, oldScore, newScore, onFinish);
            });
        else
            onFinish?.Invoke();
    }

    private void ShowMeter(int points)
    {
        if (_view == null)
            return;
        // TierOf counts the targets met but never beyond Tier: with targets 100, 300 and 600 and
        // Tier 2, 150 points give 1 and 700 give 2.
        var tier = TierOf(points);
        // With 0 as the gain, start and target are the same, so only the target pair is used.
        if (GetFillTarget(tier, points, 0) is var (_, fill, _, place))
            _view.UpdateMeterToFill(tier, fill, place);
        for (var lower = 0; lower < tier; lower++)
        {
            // Filling a meter also switches its particle on, so the particle has to be switched
            // off afterwards.
            _view.UpdateMeterToFill(lower, 1, meterRectWidth);
            _view.DeactivateParticleOnMeter(lower);
        }
    }

    private IRewardItem? FindReward(string? id)
    {
        // A missing id is a normal case and gives null silently; only an id that the reward
        // configuration doesn't know is logged.
        if (string.IsNullOrEmpty(id))
            return null;
        var reward = rewardCfg.GetSingleReward(id);
        if (reward == null)
            HOKU.Error(REWARD_ITEM_NOT_FOUND_ERR, HOKU.Topic.STREAK_MANIA, id);
        return reward;
    }
}
