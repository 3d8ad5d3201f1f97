/// <summary>The ways in which rewards are shown.</summary>
public sealed partial class RewardClaimCenterWrapper
{
    /// <summary>
    /// Grants nothing. It looks up the one reward behind the id and shows it with empty source
    /// strings, so neither of the two bet-up looks is chosen. ShowSingleReward takes a null reward
    /// too, so a lookup that finds nothing still goes on to the loader.
    /// </summary>
    public void ShowSingleRewardSequenceForServerReward(string rewardId, Action? didFinishHideCallback = null, Action? didFinishShowCallback = null) =>
        ShowSingleReward(RewardCfgDB.Inst.GetSingleReward(rewardId), "", "", didFinishHideCallback, null, didFinishShowCallback);

    public void ShowSingleRewardSequenceForFCC(string rewardId, Action? didFinishHideCallback = null, Action? didFinishShowCallback = null) =>
        ShowSingleRewardSequenceForServerReward(rewardId, didFinishHideCallback, didFinishShowCallback);

    /// <summary>Opens a chest whose contents the backend has drawn and given. The coins on the home screen count up as it goes.</summary>
    public void ShowChestRewardSequenceForServerReward(long prevCoins, List<IRewardShowCfg> rewardShowCfgs, string giftBoxId, Action? onFinished = null,
        Action? onShowFinished = null, RewardSource source = RewardSource.none) =>
        OpenGiftBox(giftBoxId, "", prevCoins, source, () =>
        {
            // The backend has already paid, so Coins holds the new total while the caller supplies
            // the older prevCoins. The home screen gets the new total before the caller's callback
            // runs. With no HUD present the update is skipped and the callback still runs.
            VexoHud.Inst.OrNull()?.UpdateCoins(Coins, true);
            onFinished?.Invoke();
        }, onShowFinished, null, [.. rewardShowCfgs.Cast<RewardShowCfg>()]);

    /// <summary>
    /// Resolves the id to its list once and leaves the choice of screen to the overload below.
    /// </summary>
    public void ShowRewardsSequenceWithoutClaim(string rwPrefixedRewardId, string sourceType, string sourceId, Action? hideFinishedCallback = null,
        Action? showFinishedCallback = null, Action? hideStartedCallback = null) =>
        ShowRewardsSequenceWithoutClaim(RewardCfgDB.Inst.GetRewards(rwPrefixedRewardId), sourceType, sourceId, hideFinishedCallback,
            showFinishedCallback, hideStartedCallback);

    public void ShowRewardsSequenceWithoutClaim(List<RewardItem> rewards, string sourceType, string sourceId, Action? hideFinishedCallback = null,
        Action? showFinishedCallback = null, Action? hideStartedCallback = null)
    {
        // The list pattern matches exactly one item, so an empty list goes to the celebration view
        // just as two or more do. These rewards are already in the purse, so the starting coins
        // are worked out backwards: with 1500 coins now and a list of 500 coins and 3 gems, the
        // view starts at 1000. A lone chest starts from the present coins, because the chest
        // itself is not a coin reward.
        if (rewards is not [var only])
            ShowMultiRewardCelebrationView(rewards, CoinsBefore(rewards), sourceType, null, "", showFinishedCallback, hideStartedCallback, hideFinishedCallback);
        else if (only.rewardType == RewardType.CHEST)
            OpenGiftBox(only.rewardSubtype ?? "", sourceType, Coins, RewardSource.none, hideStartedCallback, showFinishedCallback, hideFinishedCallback);
        else
            ShowSingleReward(only, sourceType, sourceId, hideStartedCallback, hideFinishedCallback, showFinishedCallback);
    }

    /// <summary>
    /// Bonus coins must be taken off as well, since they are in the purse by now. With 5000 coins
    /// now, 1000 among the rewards and 200 among the bonuses, the count starts at 3800. A null
    /// bonus list counts as empty for the sum but is handed on to the view as null.
    /// </summary>
    public void ShowPurchaseCelebrationWithoutClaim(List<RewardItem> rewards, string sourceType, string sourceId, string campaignInstanceId = "",
        string transactionId = "", Action? onDidStartHideCallback = null, List<RewardItem>? bonusRewards = null) =>
        ShowPurchaseCelebration(rewards, CoinsBefore([.. rewards, .. bonusRewards ?? []]), transactionId, sourceType, bonusRewards, onDidStartHideCallback);

    /// <summary>
    /// Claims nothing, so prevCoins must be the purse before the grant. Callers either read it
    /// before claiming or work it out with CoinsBefore. Because of callOnFailure, Celebrate also
    /// has to cope with a view that did not load.
    /// </summary>
    public void ShowMultiRewardCelebrationView(List<RewardItem> rewards, long prevCoins, string offerSource, List<RewardItem>? bonusRewards,
        string bonusRewardText, Action? onDidFinishShowCallback = null, Action? onDidStartHideCallback = null, Action? onDidFinishHideCallback = null) =>
        MultiRewardCollectionCelebrationView.LoadAndCall(view => Celebrate(view, rewards, prevCoins, "", offerSource, bonusRewards, bonusRewardText,
            onDidFinishShowCallback, onDidStartHideCallback, onDidFinishHideCallback), callOnFailure: true, activityIndicator: true);

    public void ShowClaimResultsInGenericDialog(List<RewardItem> rewards) => GiftMessage.ShowBought(rewards);

    public void ShowClaimResultsAndSendAnalytics(List<IRewardItem> rewards, string sourceType, string sourceId, string transactionId = "")
    {
        // One event goes out for each reward, before the message opens. Nothing is granted here;
        // the rewards must have been given already.
        foreach (var reward in rewards)
            SendClaimedAnalytic(reward, sourceType, sourceId, transactionId);
        GiftMessage.ShowBought(rewards);
    }

    public void SendClaimedAnalytic(IRewardItem reward, string sourceType, string sourceId, string transactionId = "")
    {
        var (type, amount) = (reward.GetRewardType(), reward.GetAmount());
        // Coins are reported as a token adjustment and leave here, so they never reach the
        // inventory event. Every other type is reported with the amount gained and the count now
        // in the store inventory. That count is read at this moment, so the grant must come first
        // if the count is to include it. A null subtype becomes an empty string for the count but
        // is reported as it is.
        if (type == RewardType.COIN)
        {
            TokenAdjustAnalyticHelper.SendEventForTokenAdjustment(new RewardClaimTokenAdjustment(amount, sourceType, sourceId, transactionId));
            return;
        }
        InventoryAnalyticHelper.SendEventForInventoryChange(AnalyticsConstants.Inventory.GetAnalyticForRewardType(type), amount, sourceType,
            reward.GetSubType(), StoreInventory.Inst.GetInventoryCount(type, reward.GetSubType() ?? ""), sourceId, null, null, null, null);
    }

    /// <summary>What the purse held before it was given these.</summary>
    private static long CoinsBefore(List<RewardItem> rewards) =>
        Coins - rewards.Where(static reward => reward.rewardType == RewardType.COIN).Sum(static reward => (long)reward.amount);

    private static void ShowSingleReward(IRewardItem? reward, string sourceType, string sourceId, Action? hideStarted, Action? hideFinished,
        Action? showFinished)
    {
        // Sanctuary rewards have their own show service, which takes a single callback. The three
        // are therefore joined into one delegate that runs showFinished, hideStarted and
        // hideFinished in that order; null ones drop out, and three nulls give null. A null reward
        // skips the test and goes to the loader, where the source type picks the day look, the
        // night look or neither.
        if (reward != null && RewardClaimCenter.IsAnimalSanctuaryReward(reward))
            Locator.Inst.GetRequiredService<IAnimalSanctuaryRewardService>().ShowRewardSequence(reward, sourceType, sourceId,
                showFinished + hideStarted + hideFinished);
        else
            SingleRewardAssetLoader.LoadSingleRewardAsset(reward, hideStarted, hideFinished, showFinished, showFccBg: false,
                showBetupV2Day: sourceType == BetUpDay, showBetupV2Night: sourceType == BetUpNight);
    }

    /// <summary>
    /// The purchase screen offers its callers only the start of hiding, so the other two callbacks
    /// are null and the bonus text is empty.
    /// </summary>
    private static void ShowPurchaseCelebration(List<RewardItem> rewards, long prevCoins, string transactionId, string offerSource,
        List<RewardItem>? bonusRewards, Action? hideStarted) =>
        PurchaseCelebrationView.LoadAndCall(view => Celebrate(view, rewards, prevCoins, transactionId, offerSource, bonusRewards, "", null, hideStarted,
            null), callOnFailure: true, activityIndicator: true);

    /// <summary>The rewards are claimed, so the callers go on even if the screen cannot be loaded.</summary>
    private static void Celebrate(BaseRewardCollectionCelebrationView? view, List<RewardItem> rewards, long prevCoins, string transactionId,
        string offerSource, List<RewardItem>? bonusRewards, string bonusRewardText, Action? showFinished, Action? hideStarted, Action? hideFinished)
    {
        // Callers may be waiting on these callbacks to continue their own flow, so both paths have
        // to pass them on: the view gets them when it exists, and EndAtOnce gets them otherwise.
        if (view.Exists())
        {
            view.ShowUI(rewards, prevCoins, transactionId, offerSource, bonusRewards, bonusRewardText, showFinished, hideStarted, hideFinished, true);
            return;
        }
        SingleRewardAssetLoader.EndAtOnce(hideStarted, hideFinished, showFinished);
    }

    private static void OpenGiftBox(string giftBoxId, string source, long prevCoins, RewardSource looks, Action? hideStarted, Action? showFinished,
        Action? hideFinished, List<RewardShowCfg>? contents = null)
    {
        // The box is looked up before any dialog is loaded, because its type is needed to show it.
        // If the database is not there or does not know the id, no dialog opens and the callbacks
        // are handed to EndAtOnce, so the caller is not left waiting.
        if (GiftBoxDBCfg.Inst?.GetGiftBoxById(giftBoxId) is not { } box)
        {
            SingleRewardAssetLoader.EndAtOnce(hideStarted, hideFinished, showFinished);
            return;
        }
        GiftBoxRewardManager.LoadAndCall(dialog =>
        {
            // The callback is also asked for when loading fails, so the dialog must be tested
            // before use. Contents are passed only by the route where the backend drew them;
            // elsewhere they are null.
            if (dialog.Exists())
                dialog.InitializedAndShow(prevCoins, contents, box.giftboxType, giftBoxId,
                    showCfg: new GiftBoxRewardManager.ShowCfg { isBringbackInbox = false, source = looks }, onHideStarted: hideStarted,
                    onShowFinished: showFinished, onHideFinished: hideFinished, source: source);
            else
            {
                Log.Error("Unable to trigger giftbox opening sequence. GiftBoxRewardManager inst null");
                SingleRewardAssetLoader.EndAtOnce(hideStarted, hideFinished, showFinished);
            }
        }, callOnFailure: true, activityIndicator: true, deferredShow: false);
    }
}
