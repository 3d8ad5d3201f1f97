/// <summary>Gives rewards to the player and shows them, each kind in its own way. A callback may be null.</summary>
public interface IRewardClaimCenter
{
    void ClaimAndShowRewardSequence(string rwPrefixedRewardId, string sourceType, string sourceId, Action? hideFinishedCallback = null,
        Action? showFinishedCallback = null, Action? hideStartedCallback = null);

    void ApplyAndAwardGiftBox(string giftBoxId, string source, Action? onFinished = null, Action? hideFinishedCallback = null,
        Action? showFinishedCallback = null);

    void ClaimAndShowReward(string rewardId, string sourceType, string sourceId, string campaignInstanceId = "", string transactionId = "",
        bool useNewPurchaseCelebration = false);

    void ClaimAndShowRewardWithNewPurchaseCelebration(string rewardId, string sourceType, string sourceId, string campaignInstanceId = "",
        string transactionId = "", Action? onDidStartHideCallback = null);

    void ClaimAndShowRewardsWithNewPurchaseCelebration(List<RewardItem> rewards, string sourceType, string sourceId,
        string campaignInstanceId = "", string transactionId = "", Action? onDidStartHideCallback = null, List<RewardItem>? bonusRewards = null);

    void ClaimAndShowRewardItems(List<RewardItem> rewards, string sourceType, string sourceId, string campaignInstanceId = "",
        string transactionId = "");

    void ClaimAndShowSingleRewardSequence(string rewardId, string sourceType, string sourceId, Action? didStartHideCallback = null,
        Action? didFinishHideCallback = null, Action? didFinishShowCallback = null);

    void ShowSingleRewardSequenceForServerReward(string rewardId, Action? didFinishHideCallback = null, Action? didFinishShowCallback = null);

    void ShowChestRewardSequenceForServerReward(long prevCoins, List<IRewardShowCfg> rewardShowCfgs, string giftBoxId, Action? onFinished = null,
        Action? onShowFinished = null, RewardClaimCenterWrapper.RewardSource source = RewardClaimCenterWrapper.RewardSource.none);

    void ShowSingleRewardSequenceForFCC(string rewardId, Action? didFinishHideCallback = null, Action? didFinishShowCallback = null);

    void ShowRewardsSequenceWithoutClaim(string rwPrefixedRewardId, string sourceType, string sourceId, Action? hideFinishedCallback = null,
        Action? showFinishedCallback = null, Action? hideStartedCallback = null);

    void ShowPurchaseCelebrationWithoutClaim(List<RewardItem> rewards, string sourceType, string sourceId, string campaignInstanceId = "",
        string transactionId = "", Action? onDidStartHideCallback = null, List<RewardItem>? bonusRewards = null);

    void ShowRewardsSequenceWithoutClaim(List<RewardItem> rewards, string sourceType, string sourceId, Action? hideFinishedCallback = null,
        Action? showFinishedCallback = null, Action? hideStartedCallback = null);

    void SendClaimedAnalytic(IRewardItem reward, string sourceType, string sourceId, string transactionId = "");

    bool ClaimRewardItem(IRewardItem reward, string sourceType, string sourceId, string campaignInstanceId = "", string transactionId = "",
        string rewardId = "", bool needFlushStore = false, bool flushStoreImmediately = true);
}
