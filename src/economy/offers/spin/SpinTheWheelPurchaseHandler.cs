/// <summary>Pays out what a wheel sold, before it turns.</summary>
public interface ISpinTheWheelPurchaseHandler
{
    /// <summary>What was paid; null for a purchase that isn't this wheel's, or that brings nothing.</summary>
    List<RewardItem>? ConfirmPurchase(PurchaseHandle purchase, string? rewardId, int rewardIndex, List<IRewardItem>? rewardItems,
        SpinTheWheelConfig wheelConfig, string announcementCfgId, string dipsCampaignId, string dipsCampaignInstanceID, string? offerSource);
}

/// <inheritdoc/>
public sealed class SpinTheWheelPurchaseHandler : ISpinTheWheelPurchaseHandler
{
    public const string REWARD_SOURCE = "announcement_iap";

    private const string Complaint = "SpinTheWheelPurchaseHandler => ConfirmPurchase => ";

    /// <summary>
    /// Checks, claims, books and consumes, in that order. A refusal returns before ConsumePurchase,
    /// so the purchase stays unconsumed here. The reward items only have to be there: what is paid
    /// comes from claiming the reward id, and the claimed list is what the caller gets.
    /// </summary>
    public List<RewardItem>? ConfirmPurchase(PurchaseHandle purchase, string? rewardId, int rewardIndex, List<IRewardItem>? rewardItems,
        SpinTheWheelConfig wheelConfig, string announcementCfgId, string dipsCampaignId, string dipsCampaignInstanceID, string? offerSource)
    {
        var productId = SpecialOfferProductGroups.Inst.GetProductGroupById(wheelConfig.specialOfferGroupId)?.productId;
        // The null test matters: without it, a wheel whose group is unknown would match a purchase
        // that has no short product id.
        if (productId == null || productId != purchase.ShortProductId)
            return Refuse($"product {purchase.ShortProductId} != {productId}");
        if (string.IsNullOrEmpty(rewardId) || rewardItems is not { Count: > 0 })
            return Refuse($"No reward data found for product {purchase.FullProductId}");
        var claimed = RewardClaimCenter.ClaimRewards(rewardId, REWARD_SOURCE, announcementCfgId, dipsCampaignInstanceID, purchase.TransactionId);
        if (claimed.Count == 0)
            return Refuse($"ClaimReward was unable to claim any rewards for product {purchase.ShortProductId}!");
        // What was granted must be consumed, whatever the books say.
        Guard.Run(() => Book(purchase, claimed, rewardId, rewardIndex, wheelConfig, dipsCampaignId, dipsCampaignInstanceID, offerSource ?? ""));
        // Reached even if booking failed, since the grant can't be left open to a second claim.
        // The source goes in as it came, null included, while booking gets an empty text instead.
        LorvaneIAPManager.ConsumePurchase(purchase,
            new CustomConsumeInfo { sourceType = offerSource, sourceId = wheelConfig.id, rewardId = rewardId, rewardInfo = claimed });
        return claimed;
    }

    /// <summary>
    /// Always null, so that a check can log and leave in one statement.
    /// </summary>
    private static List<RewardItem>? Refuse(string why)
    {
        HOKU.Error(Complaint + why, HOKU.Topic.SPIN_THE_WHEEL);
        return null;
    }

    private static void Book(PurchaseHandle purchase, List<RewardItem> claimed, string rewardId, int rewardIndex, SpinTheWheelConfig wheelConfig,
        string campaignId, string instanceId, string offerSource)
    {
        // Counts coins alone: 500 and 2000 coins add 2500, and rewards of other types add nothing.
        // It stands before the campaign check, so purchases without a known campaign are counted
        // too.
        LorvaneAnalyticsV2.savedData.totalAmountTokensPurchased +=
            claimed.Where(static reward => reward.rewardType == RewardType.COIN).Sum(static reward => reward.amount);
        if (DIPSCfg.Inst?.GetCampaignByID(campaignId) is not { } campaign)
            return;
        // Both forms report the same conversion, with the slice's index and the transaction; the
        // first also takes a 0 and an empty text. A value changed in one has to be changed in the
        // other.
        Trials.Run(AnalyticsMigrationExperimentNames.DIPS,
            () => LorvaneAnalyticsV2.SendDIPSEvent("Conversion", campaign.campaignId, campaign.campaignGroup, campaign.goal, instanceId, purchase.TransactionId,
                wheelConfig.specialOfferGroupId, rewardIndex, 0, rewardId, offerSource, ""),
            () => Trials.Events.DIPS.SpinTheWheelConversionEvent.Send(campaign.campaignId, campaign.campaignGroup, campaign.goal, instanceId,
                purchase.TransactionId, wheelConfig.specialOfferGroupId, rewardIndex, rewardId, offerSource));
    }
}
