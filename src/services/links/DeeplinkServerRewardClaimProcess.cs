/// <summary>
/// Claims at the server what a campaign gives to those who come by a link. The server pays each campaign once; the game then fetches what the player has,
/// and shows what is new.
/// </summary>
public sealed class DeeplinkServerRewardClaimProcess(IDeeplinkServerRewardClaimPOST networkPOST, IPlayerNetwork playerNetwork, IStoreInventory inventory,
    IRewardCfgDB rewardCfg, IActivityIndicator activityIndicator, IGenericDialogCfg genericDialogCfg, IDeeplinkServerAnalytics analytics,
    IPlayerDataWrapper playerData)
{
    private const string ERROR_TITLE = "deeplink_server_error_title";
    private const string ERROR_MESSAGE = "deeplink_server_error_message";
    private const string ALREADY_CLAIMED_TITLE = "deeplink_server_already_claimed_title";
    private const string ALREADY_CLAIMED_MESSAGE = "deeplink_server_already_claimed_message";
    private const string SOURCE = "deeplink";

    /// <summary>
    /// Puts the rewards together, claims them, and ends in Finish or Refuse. Only these two hide
    /// the indicator, so a new path must reach one of them.
    /// </summary>
    public void DoClaimReward(string campaignId, string rewardId, int coins, int wilds)
    {
        // A new list, so that the items added below don't end up in the configured rewards. With
        // an empty rewardId, 500 coins and 0 wilds, it holds just one COIN item of 500.
        List<IRewardItem> items = string.IsNullOrEmpty(rewardId) ? [] : [.. rewardCfg.GetIRewards(rewardId)];
        if (coins > 0)
            items.Add(new RewardItem { rewardType = RewardType.COIN, rewardSubtype = "", amount = coins });
        if (wilds > 0)
            items.Add(new RewardItem { rewardType = RewardType.WILD, rewardSubtype = "", amount = wilds });
        activityIndicator.ShowIndicator();
        networkPOST.SendRequest(campaignId, items, (answer, claimed) =>
        {
            // A null answer fails both this test and the next, and so ends in the general error.
            if (answer?.DidSucceed() == true)
                Refresh(campaignId, () => Finish(campaignId, claimed));
            else if (answer?.AlreadyClaimed() == true)
                Refresh(campaignId, () =>
                {
                    // The answer that told of it may have been lost.
                    playerData.RollUpCoinsToCurrentBalance(true);
                    // Waits for the refresh, so the player reads this when his balance has been
                    // rolled up.
                    Refuse(ALREADY_CLAIMED_TITLE, ALREADY_CLAIMED_MESSAGE);
                });
            else
                Refuse(ERROR_TITLE, ERROR_MESSAGE);
        });
    }

    private void Refuse(string title, string message)
    {
        activityIndicator.HideIndicator();
        activityIndicator.ShowAlert(title, message);
    }

    /// <summary>
    /// Names what was synced in each event: the coins are called "player" there, and anything else
    /// keeps the name that the fetch gives it.
    /// </summary>
    private void Refresh(string campaignId, Action finished) => PaidByServer.Fetch(playerNetwork, inventory, SOURCE,
        (what, success) => analytics.SendSyncCompleteEvent(campaignId, what == PaidByServer.Coins ? "player" : what, success), finished);

    /// <summary>
    /// Runs only after a successful claim and the fetch that follows it. The items are those that
    /// were sent with the claim.
    /// </summary>
    private void Finish(string campaignId, List<IRewardItem> items)
    {
        activityIndicator.HideIndicator();
        analytics.SendProcessCompleteEvent(campaignId);
        genericDialogCfg.ShowFinalResultDialogForReward(items);
        // Looks through the items and not at the coins parameter, since a configured reward can
        // hold coins too. Without any, there is nothing to animate or roll up.
        if (!items.Exists(static item => item.GetRewardType() == RewardType.COIN))
            return;
        genericDialogCfg.TriggerCoinAnim();
        playerData.RollUpCoinsToCurrentBalance(true);
    }
}
