/// <inheritdoc/>
public sealed partial class RewardClaimCenterWrapper : IRewardClaimCenter
{
    /// <summary>
    /// ShowSingleReward and BetUpSource both compare the source type with these two strings, letter
    /// for letter. Another spelling or case gives the ordinary looks.
    /// </summary>
    private const string BetUpDay = "betupv2-day";
    private const string BetUpNight = "betupv2-night";

    /// <summary>For whom a chest opens, which chooses its looks.</summary>
    public enum RewardSource
    {
        /// <summary>
        /// Being zero, this is also what an unset RewardSource holds. Within this class BetUpSource
        /// yields only this and the two bet-up values; the others can come in through
        /// ShowChestRewardSequenceForServerReward.
        /// </summary>
        none = 0,
        fcc = 1,
        BetupV2_Day = 2,
        BetupV2_Night = 3,
        ClubRace = 4,
    }

    /// <summary>
    /// Read afresh at each use, so the result depends on whether a claim has already run. Methods
    /// that claim and then count up must keep the earlier value in a local first.
    /// </summary>
    private static long Coins => PlayerData.GetPlayerData().GetCoins();

    /// <summary>
    /// The id is resolved once here and the resulting list is both claimed and shown. The id itself
    /// travels along unchanged, even where RewardsOf has swapped the list for paws.
    /// </summary>
    public void ClaimAndShowRewardSequence(string rwPrefixedRewardId, string sourceType, string sourceId, Action? hideFinishedCallback = null,
        Action? showFinishedCallback = null, Action? hideStartedCallback = null) =>
        ClaimAndShowRewardSequence(RewardsOf(rwPrefixedRewardId), sourceType, sourceId, rwPrefixedRewardId, hideFinishedCallback,
            showFinishedCallback, hideStartedCallback);

    public void ClaimAndShowRewardSequence(List<RewardItem> rewardItems, string sourceType, string sourceId, string rewardId,
        Action? hideFinishedCallback = null, Action? showFinishedCallback = null, Action? hideStartedCallback = null)
    {
        // Exactly one item gets its own sequence; an empty list or several items go to the
        // celebration view. A lone chest must be caught before the single-reward branch, because
        // it is granted as a box in the store inventory and then opened.
        if (rewardItems is not [var only])
            ClaimAndShowWithMultiRewardSequence(rewardItems, sourceType, sourceId, rewardId, null, "", showFinishedCallback, hideStartedCallback,
                hideFinishedCallback);
        else if (only.rewardType == RewardType.CHEST)
            ApplyAndAwardGiftBox(only.rewardSubtype ?? "", sourceType, hideStartedCallback, hideFinishedCallback, showFinishedCallback);
        else
            ClaimAndShowSingleRewardSequence(only, sourceType, sourceId, hideStartedCallback, hideFinishedCallback, showFinishedCallback);
    }

    public void ClaimAndShowSingleRewardSequence(IRewardItem rewardItem, string sourceType, string sourceId, Action? hideStartedCallback = null,
        Action? hideFinishedCallback = null, Action? showFinishedCallback = null)
    {
        // The claim comes first, so the reward is already handed over for granting before any
        // screen has to load.
        RewardClaimCenter.ClaimRewardItem(rewardItem, sourceType, sourceId);
        ShowSingleReward(rewardItem, sourceType, sourceId, hideStartedCallback, hideFinishedCallback, showFinishedCallback);
    }

    /// <summary>What is shown is what was claimed, also where the id draws at random.</summary>
    public void ClaimAndShowSingleRewardSequence(string rewardId, string sourceType, string sourceId, Action? didStartHideCallback = null,
        Action? didFinishHideCallback = null, Action? didFinishShowCallback = null)
    {
        var rewards = RewardsOf(rewardId);
        RewardClaimCenter.ClaimRewards(rewards, sourceType, sourceId, rewardId: rewardId);
        // The whole list is claimed but only its first item is shown. An empty list gives null,
        // which ShowSingleReward accepts.
        ShowSingleReward(rewards.FirstOrDefault(), sourceType, sourceId, didStartHideCallback, didFinishHideCallback, didFinishShowCallback);
    }

    public void ClaimAndShowWithMultiRewardSequence(List<RewardItem> rewardItems, string sourceType, string sourceId, string rewardId,
        List<RewardItem>? bonusRewards, string bonusRewardText, Action? onDidFinishShowCallback = null, Action? onDidStartHideCallback = null,
        Action? onDidFinishHideCallback = null)
    {
        // Must be read before the claim. With 1000 coins and a reward of 250, reading it
        // afterwards would give 1250 and the view would have nothing to count up. Only rewardItems
        // are claimed here; the bonus rewards and their text just go to the view.
        var coinsBefore = Coins;
        RewardClaimCenter.ClaimRewards(rewardItems, sourceType, sourceId, rewardId: rewardId);
        ShowMultiRewardCelebrationView(rewardItems, coinsBefore, sourceType, bonusRewards, bonusRewardText, onDidFinishShowCallback,
            onDidStartHideCallback, onDidFinishHideCallback);
    }

    public void ClaimAndShowReward(string rewardId, string sourceType, string sourceId, string campaignInstanceId = "", string transactionId = "",
        bool useNewPurchaseCelebration = false)
    {
        // Both branches claim by id and show the list that the claim returns; they differ in the
        // screen, a purchase celebration or a plain message.
        if (useNewPurchaseCelebration)
            ClaimAndShowRewardWithNewPurchaseCelebration(rewardId, sourceType, sourceId, campaignInstanceId, transactionId);
        else
            ShowClaimResultsInGenericDialog(RewardClaimCenter.ClaimRewards(rewardId, sourceType, sourceId, campaignInstanceId, transactionId));
    }

    public void ClaimAndShowRewardWithNewPurchaseCelebration(string rewardId, string sourceType, string sourceId, string campaignInstanceId = "",
        string transactionId = "", Action? onDidStartHideCallback = null)
    {
        var coinsBefore = Coins;
        // An id may draw at random, so the celebration uses the list that the claim returned
        // instead of looking the id up again. The coins were read one line earlier, before the
        // claim could change them.
        var rewards = RewardClaimCenter.ClaimRewards(rewardId, sourceType, sourceId, campaignInstanceId, transactionId);
        ShowPurchaseCelebration(rewards, coinsBefore, transactionId, sourceType, null, onDidStartHideCallback);
    }

    public void ClaimAndShowRewardsWithNewPurchaseCelebration(List<RewardItem> rewards, string sourceType, string sourceId,
        string campaignInstanceId = "", string transactionId = "", Action? onDidStartHideCallback = null, List<RewardItem>? bonusRewards = null)
    {
        // Read once, ahead of both claims, so the count covers the rewards and the bonuses
        // together. With 1000 coins, a reward of 500 and a bonus of 100, it runs from 1000 to
        // 1600.
        var coinsBefore = Coins;
        RewardClaimCenter.ClaimRewards(rewards, sourceType, sourceId, campaignInstanceId, transactionId);
        if (bonusRewards != null)
            RewardClaimCenter.ClaimRewards(bonusRewards, sourceType, sourceId, campaignInstanceId, transactionId);
        ShowPurchaseCelebration(rewards, coinsBefore, transactionId, sourceType, bonusRewards, onDidStartHideCallback);
    }

    public void ClaimAndShowRewardItems(List<RewardItem> rewards, string sourceType, string sourceId, string campaignInstanceId = "",
        string transactionId = "")
    {
        // The same list is claimed and then shown, with no coin count, so the purse need not be
        // read beforehand.
        RewardClaimCenter.ClaimRewards(rewards, sourceType, sourceId, campaignInstanceId, transactionId);
        ShowClaimResultsInGenericDialog(rewards);
    }

    public void ApplyAndAwardGiftBox(string giftBoxId, string source, Action? onFinished = null, Action? hideFinishedCallback = null,
        Action? showFinishedCallback = null)
    {
        // Taken before the box is added, so that coins which come with the box still count as new.
        // The dialog gets no contents list, and the source decides between the day, night and
        // plain looks.
        var coinsBefore = Coins;
        StoreInventory.Inst.ApplyGiftBoxDelta(giftBoxId, 1, source, needFlush: true);
        OpenGiftBox(giftBoxId, source, coinsBefore, BetUpSource(source), onFinished, showFinishedCallback, hideFinishedCallback);
    }

    public void ClaimRewardWithoutShowSequence(string rwPrefixedRewardId, string sourceType, string sourceId)
    {
        // A chest is put into the store inventory as one box and stays unopened as far as this
        // method goes. All else, including an id for which no single reward is found, is claimed
        // by id.
        if (RewardCfgDB.Inst.GetSingleReward(rwPrefixedRewardId) is { } single && single.GetRewardType() == RewardType.CHEST)
            StoreInventory.Inst.ApplyGiftBoxDelta(single.GetSubType() ?? "", 1, sourceType, needFlush: true);
        else
            RewardClaimCenter.ClaimRewards(rwPrefixedRewardId, sourceType, sourceId);
    }

    public bool ClaimRewardItem(IRewardItem reward, string sourceType, string sourceId, string campaignInstanceId = "", string transactionId = "",
        string rewardId = "", bool needFlushStore = false, bool flushStoreImmediately = true) => RewardClaimCenter.ClaimRewardItem(reward, sourceType,
        sourceId, campaignInstanceId, transactionId, rewardId, needFlushStore, flushStoreImmediately);

    /// <summary>An event may come back with a decoration that the player has won before. Then it pays paws for another.</summary>
    private static List<RewardItem> RewardsOf(string rewardId)
    {
        var rewards = RewardCfgDB.Inst.GetRewards(rewardId);
        // The swap applies only when the id yields exactly one item and that item is a decoration.
        // The service is asked about ownership only after the pattern has matched. A decoration
        // inside a longer list is left as it is, owned or not.
        return rewards is [{ rewardType: RewardType.ANIMAL_SANCTUARY_DECO } only] && Services.Of<IAnimalSanctuaryRewardService>().IsOwnedDecoration(only)
            ? RewardCfgDB.Inst.GetRewards("rw_paws_100") : rewards;
    }

    /// <summary>
    /// Only chests take their looks from here; single rewards compare the same two strings in
    /// ShowSingleReward. A new bet-up source has to be added in both places.
    /// </summary>
    private static RewardSource BetUpSource(string source) => source switch
    {
        BetUpDay => RewardSource.BetupV2_Day,
        BetUpNight => RewardSource.BetupV2_Night,
        _ => RewardSource.none,
    };
}
