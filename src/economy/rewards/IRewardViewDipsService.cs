using static GameStateMachine;

/// <summary>Lets offers follow a reward that was collected in the event hub.</summary>
public interface IRewardViewDipsService
{
    void TriggerRewardCollected();

    void SetGoalIdForReward(string goalId);
}

public sealed class RewardViewDipsService(IGameStateMachine gameStateMachine, IDIPSCfg dips) : IRewardViewDipsService
{
    private string _goalIdForReward = "";

    public void SetGoalIdForReward(string goalId) => _goalIdForReward = goalId;

    /// <summary>Elsewhere the goal is forgotten all the same.</summary>
    public void TriggerRewardCollected()
    {
        if (gameStateMachine.GetState() is State.EventHubMain or State.EventHubProgressScreen)
            dips.Trigger(DIPSTriggerType.EVENT_CENTER_REWARD_COLLECTED, _goalIdForReward, "", true, new DIPSCampaignTriggerValueOptions
            {
                matchType = DIPSCampaignTriggerValueMatchType.TriggeredValueContainsTriggerValue,
            });
        _goalIdForReward = "";
    }
}
