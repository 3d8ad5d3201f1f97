/// <summary>Events whose quests belong together.</summary>
public interface IQuestChainTracker
{
    int GetQuestChainScore(string? chain);

    List<GoalSpecialEventData> GetQuestsInChain(string? chain);
}

public sealed class QuestChainTracker : IQuestChainTracker
{
    /// <summary>For the live configuration.</summary>
    public static int GetScoreForLiveops(string? chain) => Locator.Inst.GetRequiredService<IQuestChainTracker>().GetQuestChainScore(chain);

    public int GetQuestChainScore(string? chain)
    {
        try
        {
            return GetQuestsInChain(chain).Count(IsGoalComplete);
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception in GetQuestChainScore", HOKU.Topic.QUESTS, exception);
            return 0;
        }
    }

    public List<GoalSpecialEventData> GetQuestsInChain(string? chain) =>
        [.. (GoalDataDB.Inst?.specialEventGoals ?? []).Where(goal => IsGoalPartOfQuestChain(goal, chain))];

    public bool IsGoalPartOfQuestChain(GoalSpecialEventData goalData, string? chain) => string.Equals(goalData.questChain, chain, StringComparison.OrdinalIgnoreCase);

    public bool IsGoalComplete(GoalSpecialEventData goalData) =>
        GoalSyncNamespace.Inst.GetGoalForId(goalData.id) is GoalSpecialEventSyncData record && record.IsComplete();
}
