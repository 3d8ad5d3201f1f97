public interface IRankedRewardManager
{
    int UnclaimedRewardsCount { get; set; }
}

/// <summary>Looks for races that are over and have not paid. Where the event hub is, their cards do that.</summary>
public sealed class RankedRewardManager : IRankedRewardManager
{
    private bool _checkedForRewardsThisSession;

    public event Action<InboxRankedEventRewardModel[]>? OnRankedEventUpdated;

    public int UnclaimedRewardsCount { get; set; }

    public InboxRankedEventRewardModel[] CachedRankedEventRewards { get; private set; } = [];

    private static IEnumerable<GoalSpecialEventData> Unpaid => GoalSpecialEventData.GetRankedEvents().Where(static goal =>
        !goal.IsInTimeWindow() && GoalSyncNamespace.Inst.GetGoalForId(goal.id) is GoalSpecialEventSyncData { IsRewarded: false, Current: > 0 });

    public void CheckRewards(Action? handle) => CheckForRankedEventRewards(handle, true);

    public void CheckForRankedEventRewards(Action? finishedCheckingCallback, bool alwaysCheck)
    {
        if (_checkedForRewardsThisSession && !alwaysCheck)
        {
            finishedCheckingCallback?.Invoke();
            return;
        }
        _checkedForRewardsThisSession = true;
        var found = new List<InboxRankedEventRewardModel>();
        var events = Unpaid.Select(static goal => goal.id).ToList();
        var waiting = events.Count;
        foreach (var eventId in events)
            new RankedEventClaimReward().SendRequest(eventId, true, RankedEventClaimReward.CHECKING_REWARD_TYPE, "", RankedEventClaimReward.CHECKING_REWARD_AMOUNT, answer =>
            {
                if (answer != null)
                    found.Add(new InboxRankedEventRewardModel { eventToReward = answer });
                if (--waiting == 0)
                    Publish();
            });
        if (events.Count == 0)
            Publish();

        void Publish()
        {
            CachedRankedEventRewards = [.. found];
            UnclaimedRewardsCount = found.Count;
            OnRankedEventUpdated?.Invoke(CachedRankedEventRewards);
            finishedCheckingCallback?.Invoke();
        }
    }
}
