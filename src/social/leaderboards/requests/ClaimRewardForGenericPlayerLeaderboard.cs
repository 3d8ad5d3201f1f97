/// <summary>
/// Claims the reward for the player's place on a finished board and tells the caller how it went.
/// SendPlayerRequest turns the reward id into the lists the server takes, posts them with the new
/// league, and folds failed call, empty reply and server error into one problem text. That text
/// decides the status, the report and the ClaimResult. It changes neither the player's goods nor
/// the list of unrewarded boards; that is left to the callback.
/// </summary>
public interface IClaimRewardForGenericPlayerLeaderboard
{
    void SendPlayerRequest(string rewardId, GenericLeaderboardEvent board, int newLeagueNum, Action<ClaimRewardForGenericPlayerLeaderboard.ClaimResult> callback);
}

/// <summary>Asks the server to pay the player's place on a board. What the place is worth the server knows itself.</summary>
public sealed class ClaimRewardForGenericPlayerLeaderboard(IRewardCfgDB rewardDb, IIntegratedNetwork network) : IClaimRewardForGenericPlayerLeaderboard
{
    /// <summary>
    /// Compared exactly, with case, with the error text of the server's reply.
    /// </summary>
    private const string AlreadyClaimed = "already_claimed";

    private PreviousNetworkCallStatus previousCallStatus;

    public enum ClaimResult
    {
        Success = 0,
        AlreadyClaimed = 1,
        Error = 2,
    }

    private static IGenericLeaderboardAnalytics Analytics => Services.Of<IGenericLeaderboardAnalytics>();

    public void SendPlayerRequest(string rewardId, GenericLeaderboardEvent board, int newLeagueNum, Action<ClaimResult> callback)
    {
        // The user id is read once, so an error in the reply is logged for the player who asked.
        var (player, rewards) = (PlayerData.GetPlayerData().userId, rewardDb.GetRewardItemsForServer(rewardId));
        Analytics.Send("claim_reward_player_start", board, GenericLeaderboardFacts.League, attr37: previousCallStatus.ToString(), attr38: rewardId);
        // Follows the report above, which still needs the former status.
        previousCallStatus = PreviousNetworkCallStatus.WaitingForResponse;
        // A null subtype is sent as an empty string. The conversion keeps count and order, so each
        // subtype stays at the index it had.
        network.Api<lorvane.leaderboards.claim_reward_player_lb>().Post(player, ClubsCachedDataCenter.Inst.MyClubId, board.LeaderboardId, board.EventId,
            rewards.RewardTypes, rewards.RewardSubtypes.ConvertAll(static one => one ?? ""), rewards.RewardAmounts, newLeagueNum).Call(answer =>
        {
            // A failed call gives "call_failed", an answer without a response "unknown", and
            // otherwise the server's own error counts, where null or empty means paid.
            var problem = !answer.Success ? "call_failed" : answer.response == null ? "unknown" : answer.response.error;
            var isPaid = string.IsNullOrEmpty(problem);
            // An already claimed reward counts as failed here and in the reports; only the
            // callback learns the difference.
            previousCallStatus = isPaid ? PreviousNetworkCallStatus.Succeeded : PreviousNetworkCallStatus.Failed;
            if (isPaid)
                Analytics.Send("claim_reward_player_success", board, GenericLeaderboardFacts.League, attr38: rewardId);
            else
            {
                HOKU.Error("ClaimRewardForGenericPlayerLeaderboard error", HOKU.Topic.LEADERBOARD_V2, player, board.EventId, problem);
                Analytics.Send("claim_reward_player_fail", board, GenericLeaderboardFacts.League, attr36: problem, attr38: rewardId);
            }
            // The status is already up to date when the callback runs. It gets AlreadyClaimed
            // apart from Error, so it can treat a reward paid earlier differently from one that
            // wasn't paid.
            callback(isPaid ? ClaimResult.Success : problem == AlreadyClaimed ? ClaimResult.AlreadyClaimed : ClaimResult.Error);
        }, new RetryPolicy(3, 8, 1));
    }
}
