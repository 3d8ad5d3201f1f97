using System.Globalization;

public partial class FriendChallengeUIManager
{
    private const string SyncSource = "friend_challenge";

    public bool CanClaimReward(IFriendChallengeModel? challenge) =>
        IsGiven(challenge, nameof(CanClaimReward)) && challenge!.CanClaimReward(MyTuid());

    public bool RewardWasClaimedButWasNotDisplayed(IFriendChallengeModel? challenge) =>
        IsGiven(challenge, nameof(RewardWasClaimedButWasNotDisplayed)) && challenge!.WasRewarded(MyTuid()) && !challenge.WasRewardDisplayed(MyTuid());

    public void ClaimReward(IFriendChallengeModel challenge, Action<bool, string>? callback)
    {
        TellReward("collect_reward", challenge);
        challenge.ClaimReward(MyTuid());
        cache.ClaimReward(challenge, MyTuid(), (success, error) =>
        {
            if (success)
            {
                FetchWhatWasPaid(challenge, () => callback?.Invoke(true, error));
                return;
            }
            callback?.Invoke(false, error);
            challenge.ClaimRewardRollBack(MyTuid());
        });
    }

    public void RewardDisplayed(IFriendChallengeModel challenge, Action<bool, string>? callback)
    {
        TellReward("displayed_reward", challenge);
        challenge.RewardDisplayed(MyTuid());
        cache.RewardDisplayed(challenge, MyTuid(), (success, error) =>
        {
            callback?.Invoke(success, error);
            if (!success)
                challenge.RewardDisplayedRollback(MyTuid());
        });
    }

    private static bool IsGiven(IFriendChallengeModel? challenge, string question)
    {
        if (challenge == null)
            HOKU.Error($"{question} callled with a null challenge", HOKU.Topic.FRIEND_CHALLENGE);
        return challenge != null;
    }

    private void FetchWhatWasPaid(IFriendChallengeModel challenge, Action finished) => PaidByServer.Fetch(playerNetwork, inventory, SyncSource, (what, success) =>
    {
        if (!success)
            HOKU.Error($"ClaimReward successful for challenge, rewardId, but {what} sync afterwards failed", HOKU.Topic.FRIEND_CHALLENGE,
                challenge.GetChallengeId(), challenge.GetCurrentStreakModel()?.GetRewardID());
    }, finished);

    private void TellReward(string what, IFriendChallengeModel challenge)
    {
        var streak = challenge.GetCurrentStreakModel();
        analytics.SendUIEvent("fc_challenges_client", what, challenge.GetChallengeId(), streak?.GetStreakInstanceId(), attr36: streak?.GetStreakId(),
            attr37: challenge.GetStreakCount().ToString(CultureInfo.InvariantCulture));
    }

    private void TellProgress(IFriendChallengeTaskModel task, int delta)
    {
        var (challenge, streak) = (task.GetParentChallenge()!, task.GetParentChallenge()!.GetCurrentStreakModel());
        analytics.SendUIEvent("fc_challenges_client", "report_progress", challenge.GetChallengeId(), streak?.GetStreakInstanceId(), task.GetTaskInstanceId(), delta,
            task.GetGoal(), streak?.GetStreakId(), challenge.GetStreakCount().ToString(CultureInfo.InvariantCulture), task.GetTaskId());
    }
}
