public interface IRankedEventClaimRewardFromHub
{
    void Init(IHubRankedEventCardView view, IQuestDisplaySnapshot questDisplaySnapshot);

    void TryToCollect(IHubRankedEventCardView view, IQuestDisplaySnapshot questDisplaySnapshot);
}

/// <summary>Collects the reward of a race from its card: asks for the final place, claims what it brings and shows that.</summary>
public sealed class RankedEventClaimRewardFromHub(RankedEventClaimReward rewardClaimer, IRankedEventGetRank getRank, IPlayerDataService playerData,
    ActivityIndicatorHelper activityIndicator, IRewardClaimCenter rewardCenter, IPlayerNetwork playerNetwork, IStoreInventory inventory,
    IEventHubMessenger hubMessenger, RankedEventAnalytics analytics) : IRankedEventClaimRewardFromHub
{
    private const string SOURCE = "event_hub_ranked_event";

    private IHubRankedEventCardView _view = null!;
    private IQuestDisplaySnapshot _questSnapshot = null!;

    private string EventId => _questSnapshot.goalId;

    public void Init(IHubRankedEventCardView view, IQuestDisplaySnapshot questDisplaySnapshot) => (_view, _questSnapshot) = (view, questDisplaySnapshot);

    public void TryToCollect(IHubRankedEventCardView view, IQuestDisplaySnapshot questDisplaySnapshot)
    {
        Init(view, questDisplaySnapshot);
        activityIndicator.ShowIndicator();
        getRank.UpdateFromServer(playerData.UserId ?? "", EventId, (isKnown, rank) =>
        {
            if (isKnown)
                Claim(rank);
            else
                Fail();
        });
    }

    private void Claim(int rank)
    {
        var config = RankedEventsConfigDB.Inst;
        if (config?.GetRewardForRank(EventId, rank) is not { } reward)
        {
            HOKU.Error("No reward for rank {info1}", HOKU.Topic.RANKED_EVENTS, $"{rank}");
            Fail();
            return;
        }
        var type = reward.GetRewardType().ToString();
        rewardClaimer.SendRequest(EventId, false, type, reward.GetSubType() ?? "", reward.GetAmount(), answer =>
        {
            if (answer is { canClaim: true })
                Show(config.GetRewardIdForRank(EventId, rank));
            else
                Fail();
        });

        void Show(string rewardId)
        {
            rewardCenter.ShowSingleRewardSequenceForServerReward(rewardId, () =>
            {
                hubMessenger.SendAboutToChangeHubVisibilityMessage(true);
                hubMessenger.SendRefreshInventoryEvent();
            });
            analytics.SendRewardCollectedEvent(rank, type, reward.GetAmount(), EventId);
            Refresh();
        }
    }

    /// <summary>The card goes when coins and goods are those of the server.</summary>
    private void Refresh() => PaidByServer.Fetch(playerNetwork, inventory, SOURCE, null, () =>
    {
        activityIndicator.HideIndicator();
        _view.Dismiss();
    });

    private void Fail()
    {
        hubMessenger.SendAboutToChangeHubVisibilityMessage(true);
        activityIndicator.HideIndicator();
        activityIndicator.ShowAlert("claim_failed_title", "claim_failed_body");
    }
}
