/// <summary>The server's list replaces what is known here.</summary>
public partial class FriendChallengeLocalCache
{
    /// <summary>
    /// Called for the latest request only, once the network reports success. Afterwards the list
    /// holds the server's relays, except those that could not be read.
    /// </summary>
    private void Merge(FriendChallengeResponseModels? answer, bool reportsAdditions)
    {
        if (answer == null)
        {
            // Pending progress is kept here, since the return comes before it is looked through.
            friendChallenges.RemoveAllChallenges();
            HOKU.Error("SyncServerData: removing all challenges, null returned from server", HOKU.Topic.FRIEND_CHALLENGE);
            return;
        }
        var listed = answer.model ?? [];
        // No relays means no tasks that progress could belong to.
        if (listed.Length == 0)
            pendingProgress.DeleteAllPendingProgress();
        foreach (var known in GetChallenges().Where(known => !Array.Exists(listed, one => one.challengeId == known.GetChallengeId())))
            friendChallenges.RemoveChallenge(known);
        foreach (var one in listed)
        {
            // A known relay keeps its object and is updated in place, so whoever holds it sees the
            // new state.
            if (GetChallenges().Find(known => known.GetChallengeId() == one.challengeId) is { } known)
                Refresh(known, one);
            else
                Add(one, reportsAdditions);
        }
        // Comes after the relays are updated, as it compares pending progress with the server's
        // numbers.
        ForgetPendingProgress();
        // An answer without rewards leaves the stored ones alone; they wait for
        // ClearRewardItemsToDisplay.
        if (answer.metadata?.rewardsToDisplay is { Length: > 0 } rewards)
            KeepRewards(rewards);
    }

    private void Refresh(IFriendChallengeModel known, FriendChallengeServerModel one)
    {
        // Taken out before the update and put back after it, so an update that throws leaves the
        // relay out of the list, not half changed in it. The other relays are still merged.
        friendChallenges.RemoveChallenge(known);
        try
        {
            known.UpdateChallengeFromServer(one, config);
            friendChallenges.AddChallenge(known);
        }
        catch (Exception exception)
        {
            HOKU.Error("UpdateChallengeFromServer", HOKU.Topic.FRIEND_CHALLENGE, exception);
        }
    }

    private void Add(FriendChallengeServerModel one, bool reportsAdditions)
    {
        try
        {
            friendChallenges.AddChallenge(new FriendChallengeModel(one, config));
            // Only CreateChallenge asks for this, so a relay first seen in an ordinary sync isn't
            // reported as a successful request.
            if (reportsAdditions)
                Tell("request_challenge_success", one.challengeId);
        }
        catch (Exception exception)
        {
            HOKU.Error("AddChallengeFromServer", HOKU.Topic.FRIEND_CHALLENGE, exception);
            if (reportsAdditions)
                Tell("request_challenge_error", one.challengeId, exception.Message);
        }
    }

    /// <summary>What belongs to no present task, or has reached the server.</summary>
    private void ForgetPendingProgress()
    {
        var tasks = new Dictionary<string, IFriendChallengeTaskModel>();
        foreach (var challenge in GetChallenges())
            FriendChallenges.ForEachTaskInAChallenge(challenge, task => tasks[task.GetTaskInstanceId()] = task);
        foreach (var pending in pendingProgress.TasksWithPendingProgress())
        {
            // The relay is looked at only when the task was found. Progress for an unknown task or
            // an expired relay is dropped, whatever its numbers.
            if (!tasks.TryGetValue(pending.taskInstanceId, out var task) || task.GetParentChallenge()!.IsExpired())
                pendingProgress.Delete(pending.taskInstanceId);
            else
                pendingProgress.DeleteIfNoLongerPending(pending.taskInstanceId, task.GetProgress(), task.GetWins());
        }
    }

    private void KeepRewards(FriendChallengeServerRewardsToDisplayModel[] rewards)
    {
        // A new list, so one already handed out by GetRewardItemsToDisplay doesn't change.
        rewardItemsToDisplay = [];
        // A missing or unknown reward type throws and ends the loop: if the second of three is
        // bad, only the first is kept.
        try
        {
            foreach (var reward in rewards)
                rewardItemsToDisplay.Add(new RewardItem
                {
                    rewardType = Enum.Parse<RewardType>(reward.rewardType ?? ""), rewardSubtype = reward.rewardSubtype, amount = reward.rewardNum,
                });
        }
        catch (Exception exception)
        {
            HOKU.Error("StoreRewardsItemsToDisplayInfo de-serializing reward info for display", HOKU.Topic.FRIEND_CHALLENGE, exception);
        }
    }
}
