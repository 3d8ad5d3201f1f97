public partial class ThreeOffersPopupPurchase
{
    private const string AwardingEvent = "purchase_awarding";
    private const string Unknown = "unknown";

    /// <summary>Without its record, a purchase is what the campaigns sell under that name, or what its product is worth.</summary>
    private void ConfirmPurchaseForNoOfferData(PurchaseHandle purchase, long coinsBefore)
    {
        if (DIPSCampaignPlayerData.Inst.GetOfferByProductId(purchase.FullProductId) is not { } offer)
        {
            GiveDefaultRewardForMissingOffer(purchase);
            return;
        }
        var instance = offer.campaignInstance;
        if (offer.offerItem is ThreeOffersItemCfg item)
            CompleteThreeOffersRewardGiveaway(purchase, Sale.Of(instance.CampaignId, instance.CampaignInstanceId, item.GetOfferId(), item.alohaPoints), item.coins,
                item.wilds);
        else if (offer.offerItem is AnnouncementCfg { rewardId.Length: > 0 } cfg
            && RewardClaimCenter.ClaimRewards(cfg.rewardId, Source, cfg.id, "", purchase.TransactionId) is { Count: > 0 } rewards)
        {
            UpdateMultiArmBanditOfferAcceptance(instance.CampaignId);
            CompleteAnnouncementRewardGiveaway(purchase,
                Sale.Of(instance.CampaignId, instance.CampaignInstanceId, cfg.SpecialOfferGroupId, cfg.alohaPoints, Unknown),
                new Gift(cfg.id, cfg.rewardId, rewards, "", coinsBefore));
        }
        else
            HOKU.IAPWarn(purchase, AwardingEvent, "reward_not_found");
    }

    private void GiveDefaultRewardForMissingOffer(PurchaseHandle purchase)
    {
        if (SpecialOfferProductGroups.Inst.GetProductGroup(purchase.FullProductId, out var coins, out var wilds) is not { } group)
        {
            HOKU.IAPError(purchase, AwardingEvent, "failed_to_recover_special_offer");
            return;
        }
        HOKU.IAPInfo(purchase, AwardingEvent, "special_offer_recovered");
        CompleteThreeOffersRewardGiveaway(purchase,
            new Sale(Unknown, "unknown_purchase_recovered", Unknown, Unknown, group.specialOfferGroupId, group.purchaseRecoveryAlohaReward), coins, wilds);
    }

    private void CompleteThreeOffersRewardGiveaway(PurchaseHandle purchase, Sale sale, int coins, int wilds)
    {
        Trials.Run(AnalyticsMigrationExperimentNames.DIPS,
            () => LorvaneAnalyticsV2.SendDIPSEvent("Conversion", sale.CampaignId, sale.Group, sale.Goal, sale.InstanceId, purchase.TransactionId,
                sale.OfferGroupId, coins, wilds, "", "", ""),
            () => Trials.Events.DIPS.ThreeOffersRewardConversionEvent.Send(sale.CampaignId, sale.Group, sale.Goal, sale.InstanceId, purchase.TransactionId,
                sale.OfferGroupId, coins, wilds));
        if (coins > 0)
            GiveCoins(coins, purchase.TransactionId);
        if (wilds > 0)
            StoreInventory.Inst.ApplyWildDelta(wilds, "special_offer", true, transactionId: purchase.TransactionId);
        try
        {
            var message = LorvaneIAPSyncNamespace.GetPurchaseMsg(coins, wilds);
            if (string.IsNullOrEmpty(message))
                HOKU.Error("no coins or wilds given for special offer... ", HOKU.Topic.REWARDS, sale.OfferGroupId);
            Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert(Text.Inst.TranslateIfContains(purchaseConfirmTitle), message ?? "",
                callback_: PlayerData.GetPlayerData().ResumeCoinAnim);
        }
        finally
        {
            LorvaneIAPManager.ConsumePurchase(purchase, new CustomConsumeInfo
            {
                sourceType = "three_offers", sourceId = sale.CampaignId, coinReward = coins, wildReward = wilds, alohaPoints = sale.Points,
            });
            NotifyCampaignPurchased(sale.CampaignId);
        }
    }

    private static void GiveCoins(int coins, string transactionId)
    {
        const string Purchased = "tokens_purchased";
        var player = PlayerData.GetPlayerData();
        player.PauseCoinAnim();
        AbstractTokenAdjustment adjustment = Lorvane.Inst is { isPlayingGame: true }
            ? new LevelTokenAdjustment(coins, Purchased, transactionId, "", 0, -1, -1)
            : new StandardTokenAdjustment(coins, Purchased, transactionId);
        player.ChangeCoins(adjustment, true, true, true, true, false);
    }
}
