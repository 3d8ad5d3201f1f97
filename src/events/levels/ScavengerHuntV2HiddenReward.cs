/// <summary>
/// Decides in a hunt's levels whether a cleared card gives up a hidden thing, lets it fly to the
/// counter and reports it to the quest. LevelStarted draws the level's limit, and
/// ShouldAwardFromCardClear compares it with the rewards already counted by the manager. The flight
/// needs a counter view registered with ScavengerHuntV2CreateFxController, but OnAwarded reports
/// progress without waiting for it.
/// </summary>
public interface IScavengerHuntV2HiddenReward : IHiddenRewardType;

/// <summary>Things that a hunt hides under the cards of its levels. The later a game, the more likely the next card has one.</summary>
public sealed class ScavengerHuntV2HiddenReward(IScavengerHuntV2CreateFxController _fxController, IInGameProgressCounterController _progressCounterController,
    IGoalSyncNamespace _goalSyncNamespace) : IScavengerHuntV2HiddenReward
{
    private const float SECONDS_BEFORE_ANIMATING = 1;

    private int _maxObjectsPerLevel;

    public HiddenRewardTypes RewardType => HiddenRewardTypes.ScavengerHuntV2;

    public void LevelStarted()
    {
        // The range leaves out its upper bound, hence the + 1: limits of 2 and 4 give Range(2, 5),
        // which draws 2, 3 or 4.
        if (_goalSyncNamespace.GetScavengerHuntSpecialEventGoal() is { } hunt)
            _maxObjectsPerLevel = Chance.Range(hunt.GetMinScavengerHuntObjectsPerLevel(), hunt.GetMaxScavengerHuntObjectsPerLevel() + 1);
    }

    /// <summary>A single thing lies under the last card.</summary>
    public bool ShouldAwardFromCardClear(ICard card, IHiddenRewardManager rewardManager)
    {
        if (_goalSyncNamespace.GetScavengerHuntSpecialEventGoal() == null)
            return false;
        if (_maxObjectsPerLevel == 1)
            return rewardManager.TotalCardsRemaining == 0;
        // With a limit of 3, one found and 12 cards remaining, left is 2 and the chance is 1 in
        // 10. At 3 cards or fewer the bound is held at 1, so the draw is sure to be 0 and the rest
        // still comes out.
        var left = _maxObjectsPerLevel - rewardManager.GetRewardCount(RewardType);
        return left > 0 && Chance.Range(0, Math.Max(rewardManager.TotalCardsRemaining - left, 1)) == 0;
    }

    public int GetAmountToReward(IHiddenRewardManager rewardManager) => 1;

    public void ShowFxFromCardClear(IInGameCard card, int amount)
    {
        if (_fxController.CreateFx(card) is not { } fx)
        {
            HOKU.Error("ScavengerHuntV2HiddenRewardType.ShowFxFromCardClear() - no animation script component found", HOKU.Topic.QUESTS);
            return;
        }
        fx.SetDestroyOnComplete();
        fx.SetDelaySeconds(SECONDS_BEFORE_ANIMATING);
        // The counter moves when the flight ends, so its number changes as the thing arrives.
        fx.AnimateBezierPathFromEndpoints(_progressCounterController.GetCounterEffectCurveControlPoint1(),
            _progressCounterController.GetCounterEffectCurveControlPoint2(), _progressCounterController.GetCounterEffectCurveSeconds(),
            () =>
            {
                // Another quest may have the counter, or none in games of other events.
                if (_progressCounterController.IsCounting(InGameProgressCounterType.ScavengerV2))
                    _progressCounterController.OnProgressObjectAnimationComplete(amount);
            });
    }

    public void OnAwarded(int amount) => _goalSyncNamespace.ReportProgress(GoalSpecialEventData.ProgressType.COLLECT_SCAVENGER, amount, "");
}

public interface IScavengerHuntV2CreateFxController
{
    void RegisterView(InGameProgressCounterView view);

    IAnimateToTarget? CreateFx(IInGameCard card);
}

/// <summary>What is found flies to the counter.</summary>
public sealed class ScavengerHuntV2CreateFxController : IScavengerHuntV2CreateFxController
{
    private InGameProgressCounterView? _view;

    public void RegisterView(InGameProgressCounterView view) => _view = view;

    /// <summary>
    /// Null until a view is registered; ShowFxFromCardClear then logs an error and skips the
    /// flight.
    /// </summary>
    public IAnimateToTarget? CreateFx(IInGameCard card) => _view.OrNull()?.CreateProgressObject(InGameProgressCounterType.ScavengerV2, card.GetPosition());
}
