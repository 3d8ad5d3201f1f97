public partial class FriendChallengeModel
{
    public IFriendChallengeStreakModel? StreakModelUsedInRewarding() =>
        modelVersion == FirstVersion ? currentFriendChallengeStreakModel : previousFriendChallengeStreakModel;

    public bool CanClaimReward(string playerId) =>
        StreakModelUsedInRewarding() is { } streak && !streak.IsRewarded(playerId) && streak.AreAllTasksCompleted();

    public void ClaimReward(string playerId)
    {
        if (CanClaimReward(playerId))
            StreakModelUsedInRewarding()!.ClaimReward(playerId);
    }

    public void ClaimRewardRollBack(string playerId) => StreakModelUsedInRewarding()?.ClaimRewardRollBack(playerId);

    public bool WasRewarded(string playerId) => StreakModelUsedInRewarding()?.IsRewarded(playerId) == true;

    public bool WasRewardDisplayed(string playerId) => StreakModelUsedInRewarding()?.WasRewardDisplayed(playerId) == true;

    public void RewardDisplayed(string playerId) => StreakModelUsedInRewarding()?.RewardDisplayed(playerId);

    public void RewardDisplayedRollback(string playerId) => StreakModelUsedInRewarding()?.RewardDisplayedRollback(playerId);
}
