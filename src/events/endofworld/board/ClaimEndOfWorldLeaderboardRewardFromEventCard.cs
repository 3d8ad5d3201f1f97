using static ClaimRewardForGenericPlayerLeaderboard;

public interface IClaimEndOfWorldLeaderboardRewardFromEventCard
{
    void TryToCollect(IEndOfWorldLeaderboardCardView view);

    /// <summary>The player wants nothing more of that season.</summary>
    void Abandon();
}

/// <summary>Pays a season that is over: asks for the final place, claims what it brings and shows that.</summary>
public sealed class ClaimEndOfWorldLeaderboardRewardFromEventCard(IEndOfWorldLeaderboardManager leaderboardManager,
    IClaimRewardForGenericPlayerLeaderboard rewardClaimer, IGetGenericLeaderboardPlayerRank getRank, IActivityIndicator activityIndicator,
    IRewardClaimCenter rewardCenter, IPlayerNetwork playerNetwork, IStoreInventory inventory, IEventHubMessenger hubMessenger,
    IUnrewardedGenericLeaderboardManager unrewardedLeaderboardManager) : IClaimEndOfWorldLeaderboardRewardFromEventCard
{
    private const string SOURCE = "eow_lb";

    public void TryToCollect(IEndOfWorldLeaderboardCardView view)
    {
        if (leaderboardManager.GetBoard() is not { } board)
            return;
        activityIndicator.ShowIndicator();
        getRank.GetRank(board, reply =>
        {
            if (reply == null || leaderboardManager.GetGenericLeaderboardData() is not { } data)
            {
                Alert("claim_failed");
                return;
            }
            var rewardId = data.FindRewardId(reply.rank, reply.league);
            rewardClaimer.SendPlayerRequest(rewardId, board, reply.league, result =>
            {
                if (result == ClaimResult.Error)
                    Alert("claim_failed");
                else if (result == ClaimResult.Success)
                    Show(rewardId, () => Finish(view, board));
                else
                {
                    Alert("already_claimed");
                    Finish(view, board);
                }
            });
        });
    }

    public void Abandon()
    {
        unrewardedLeaderboardManager.RemoveUnrewardedPlayerLeaderboard(EndOfWorldLeaderboardManager.END_OF_WORLD_PLAYER_LEADERBOARD);
        leaderboardManager.ClearPendingLeaderboardModel();
    }

    /// <summary>A chest opens as soon as it is here. Without an answer it waits in the inbox.</summary>
    private void Show(string rewardId, Action refreshed)
    {
        var chest = RewardCfgDB.Inst?.GetSingleReward(rewardId) is { } reward && reward.GetRewardType() == RewardType.CHEST ? reward.GetSubType() : null;
        if (chest == null)
            rewardCenter.ShowSingleRewardSequenceForServerReward(rewardId, RefreshHub);
        PaidByServer.Fetch(playerNetwork, inventory, SOURCE, null, () =>
        {
            activityIndicator.HideIndicator();
            if (chest != null && StoreInventory.Inst.GetGiftboxCount(chest) > 0)
                rewardCenter.ShowRewardsSequenceWithoutClaim(rewardId, SOURCE, "", hideStartedCallback: RefreshHub);
            refreshed();
        });
    }

    private void RefreshHub()
    {
        hubMessenger.SendAboutToChangeHubVisibilityMessage(true);
        hubMessenger.SendRefreshInventoryEvent();
    }

    private void Finish(IEndOfWorldLeaderboardCardView view, GenericLeaderboardEvent board)
    {
        if (view is not EngineObject card || card.Exists())
            view.Dismiss();
        Abandon();
        unrewardedLeaderboardManager.TryAddEventClaimedThisSession(board.EventId);
    }

    private void Alert(string text)
    {
        activityIndicator.HideIndicator();
        activityIndicator.ShowAlert(text + "_title", text + "_body");
    }
}
