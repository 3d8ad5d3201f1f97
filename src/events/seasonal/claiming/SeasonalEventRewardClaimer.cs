public interface ISeasonalEventRewardClaimer
{
    event Action PrizeMatchSequenceStarted;

    event Action PrizeMatchSequenceFinished;

    event Action RewardSequenceFinished;

    /// <summary>The reward stands on the screen.</summary>
    event Action RewardSequenceStarted;

    /// <summary>Until the server has answered, or a prize match was left.</summary>
    bool IsClaiming { get; }

    /// <summary>Of the event, or else of the current one.</summary>
    void ClaimNextReward(ISeasonalEventCalendaryEntryConfig? entry);
}

/// <summary>Has the server pay the next milestone, one at a time, and then shows what came. What is behind a prize match is won first.</summary>
public sealed class SeasonalEventRewardClaimer(ISeasonalEventProgress _progress, IRewardCfgDB _rewardCfg, ISeasonalEventConfig _config,
    IPrizeMatchAssetLoader _prizeMatchLoader, IRewardClaimCenter _rewardClaimCenter, IActivityIndicator _activityIndicator, IPlayerNetwork _playerNetwork,
    IStoreInventory _inventory, ISeasonalEventClaimReward _claimRewardPost, IGiftBoxRewardData _giftBoxRewardData, IPlayerDataWrapper _playerData,
    ISeasonalEventAnalytics _analytics) : ISeasonalEventRewardClaimer
{
    public const string SOURCE = "seasonal_event";
    public const string CLAIM_ERROR_TITLE = "seasonal_event_claim_error_title";
    public const string CLAIM_ERROR_MSG = "seasonal_event_claim_error_msg";

    private bool isAskingServer;

    /// <summary>The server may have paid it although its answer never came. It only repeats the answer to the very same claim.</summary>
    private (string EventId, int Tier, Action Repeat)? unanswered;

    public event Action? PrizeMatchSequenceStarted;

    public event Action? PrizeMatchSequenceFinished;

    public event Action? RewardSequenceFinished;

    public event Action? RewardSequenceStarted;

    public bool IsClaiming { get; private set; }

    public void ClaimNextReward(ISeasonalEventCalendaryEntryConfig? entry)
    {
        var tier = _progress.LastTierClaimed + 1;
        if (!IsClaiming && _config.GetMilestoneConfigForCurrentEvent(tier, entry, boundsError: true) is { } milestone)
            ClaimReward(tier, milestone.RewardId);
    }

    private void ClaimReward(int tier, string rewardId)
    {
        IsClaiming = true;
        _analytics.SendMainRewardCollectEvent(tier, rewardId);
        if (unanswered is { } claim && (claim.EventId, claim.Tier) == (_progress.GetEventIdCurrentlyPlaying(), tier))
            claim.Repeat();
        else if (_rewardCfg.IsPrizeMatchReward(rewardId))
            _prizeMatchLoader.Load(rewardId, AwardRewardItem, tier, (_, _) => PrizeMatchSequenceStarted?.Invoke(), () => PrizeMatchSequenceFinished?.Invoke(), null,
                () => IsClaiming = isAskingServer);
        else
            AwardRewardItem("rw_" + rewardId, null);
    }

    private void AwardRewardItem(string rewardId, Action? onSuccess)
    {
        if (_rewardCfg.GetSingleReward(rewardId) is not { } item)
            IsClaiming = false;
        else if (item.GetRewardType() == RewardType.CHEST)
            AwardGiftBox(item.GetSubType() ?? "", onSuccess);
        else
            SendClaimToServer([$"{item.GetRewardType()}"], [item.GetSubType() ?? ""], [item.GetAmount()], () =>
            {
                item.ClaimedOnServer(SOURCE, _progress.GetEventIdCurrentlyPlaying(), showResultsPopup: false);
                onSuccess?.Invoke();
                _rewardClaimCenter.ShowSingleRewardSequenceForServerReward(rewardId, () => RewardSequenceFinished?.Invoke(), () => RewardSequenceStarted?.Invoke());
            });
    }

    /// <summary>What is in the box is drawn here, and the server checks it.</summary>
    private void AwardGiftBox(string giftBoxId, Action? onSuccess)
    {
        var drawn = _giftBoxRewardData.GetRewardShowCfgListFromRewardIds(_giftBoxRewardData.GetGiftboxItemIds(giftBoxId) ?? []) ?? [];
        var coinsBefore = _playerData.GetCoins();
        SendClaimToServer([.. drawn.Select(static one => $"{one.RewardType}")], [.. drawn.Select(static one => one.RewardSubType ?? "")],
            [.. drawn.Select(static one => (int)one.Amount)], () =>
            {
                foreach (var one in drawn)
                    _giftBoxRewardData.SendGiftboxAnalytic(giftBoxId, one.item!, one.Amount, SOURCE, "", "", "");
                onSuccess?.Invoke();
                _rewardClaimCenter.ShowChestRewardSequenceForServerReward(coinsBefore, [.. drawn], giftBoxId, () => RewardSequenceFinished?.Invoke(),
                    () => RewardSequenceStarted?.Invoke());
            });
    }

    private void SendClaimToServer(List<string> types, List<string> subTypes, List<int> amounts, Action then)
    {
        isAskingServer = true;
        unanswered = (_progress.GetEventIdCurrentlyPlaying(), _progress.LastTierClaimed + 1, () => SendClaimToServer(types, subTypes, amounts, then));
        _activityIndicator.ShowIndicator();
        _claimRewardPost.SendRequest(_progress.GetEventIdCurrentlyPlaying(), types, subTypes, amounts, _progress.LastTierClaimed + 1, isPaid =>
        {
            if (!isPaid)
            {
                End();
                _activityIndicator.ShowAlert(CLAIM_ERROR_TITLE, CLAIM_ERROR_MSG);
                return;
            }
            unanswered = null;
            FetchWhatCame(isOnlyCoins: types is [nameof(RewardType.COIN)], () =>
            {
                End();
                then();
            });
            _progress.IncrementLastTierClaimedLocally();
        });

        void End()
        {
            (IsClaiming, isAskingServer) = (false, false);
            _activityIndicator.HideIndicator();
        }
    }

    /// <summary>Whether that works or not: the reward is paid. Who can't be reached tells so himself.</summary>
    private void FetchWhatCame(bool isOnlyCoins, Action then)
    {
        if (isOnlyCoins)
            _playerNetwork.GetAndHandleErrorDialog(SOURCE, _ => then(), updateUI: true);
        else
            PaidByServer.Fetch(_playerNetwork, _inventory, SOURCE, null, then);
    }
}
