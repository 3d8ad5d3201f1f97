public interface IRankedEventManager
{
    IGoalSpecialEventData? GetActiveEventData();

    bool IsRankedEventActive();
}

/// <summary>Finds the race that the player runs now.</summary>
public sealed class RankedEventManager : IRankedEventManager
{
    public static RankedEventManager Inst { get; } = new();

    public IGoalSpecialEventData? GetActiveEventData() =>
        GoalSpecialEventData.GetRankedEvents().Find(static goal => goal.IsInTimeWindow() && GoalSyncNamespace.Inst.GetGoalForId(goal.id) is GoalSpecialEventSyncData);

    public bool IsRankedEventActive() => GetActiveEventData() != null;
}

public interface IRankedEventAnalytics
{
    void SendLeaderboardOpenedEvent(string origin);

    void SendRewardCollectedEvent(int rank, string rewardType, int rewardAmount, string eventId);

    void SendQualifierCompleteEvent(string goalId);
}

public sealed class RankedEventAnalytics : IRankedEventAnalytics
{
    private const string EVENT_NAME = "great_race_2";

    public void SendLeaderboardOpenedEvent(string origin)
    {
        if (RankedEventManager.Inst.GetActiveEventData() is { } active)
            UIAnalyticHelper.SendLegacyUIEvent(EVENT_NAME, "opened_lb", origin, active.GetId(), "", 0, 0);
    }

    public void SendRewardCollectedEvent(int rank, string rewardType, int rewardAmount, string eventId) =>
        UIAnalyticHelper.SendLegacyUIEvent(EVENT_NAME, "reward_viewed", rewardType, eventId, null, rank, rewardAmount);

    public void SendQualifierCompleteEvent(string goalId) =>
        UIAnalyticHelper.SendLegacyUIEvent(EVENT_NAME, "qualifier_complete", "", goalId, "", 0, 0);
}
