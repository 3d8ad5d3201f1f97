/// <summary>Gives the reward of an event's quest, and lets the hub wait behind it.</summary>
public sealed class QuestRewardGiver(IRewardClaimCenter rewardClaimCenter, IRewardCfgDB rewardCfg, IRewardViewDipsService rewardViewDips, IEventHubMessenger hubMessenger)
{
    private const string Source = "event_hub";

    /// <summary>False for a reward that nobody knows: the quest keeps it.</summary>
    /// <param name="onShown">Once, when the reward has been seen.</param>
    /// <param name="onHidden">When the hub can be seen again.</param>
    public bool TryGive(IQuestDisplaySnapshot quest, Action onShown, Action? onHidden)
    {
        var rewardId = $"rw_{quest.rewardId}";
        if (rewardCfg.GetSingleReward(rewardId) is not { } reward)
        {
            HOKU.Error("An event's quest names an unknown reward", HOKU.Topic.REWARDS, quest.goalId, rewardId);
            return false;
        }
        hubMessenger.SendAboutToChangeHubVisibilityMessage(false);
        rewardViewDips.SetGoalIdForReward(quest.goalId);
        if (reward.GetRewardType() == RewardType.CHEST)
            rewardClaimCenter.ApplyAndAwardGiftBox(reward.GetSubType()!, Source, () =>
            {
                ShowHub();
                onShown();
                onHidden?.Invoke();
            });
        else
            rewardClaimCenter.ClaimAndShowSingleRewardSequence(rewardId, Source, quest.goalId, null, () =>
            {
                ShowHub();
                onHidden?.Invoke();
            }, onShown);
        quest.CollectReward(false, null);
        return true;
    }

    private void ShowHub()
    {
        hubMessenger.SendAboutToChangeHubVisibilityMessage(true);
        hubMessenger.SendRefreshInventoryEvent();
    }
}
