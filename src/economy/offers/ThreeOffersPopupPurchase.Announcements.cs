public partial class ThreeOffersPopupPurchase
{
    /// <summary>
    /// Resolved from the locator at each read, not held in a field.
    /// </summary>
    private static IDipsCampaignDataService Campaigns => Locator.Inst.GetRequiredService<IDipsCampaignDataService>();

    /// <summary>
    /// A null campaign is looked up as an empty id. If no instance is found, nothing is marked, but
    /// the player data is flushed all the same.
    /// </summary>
    public void NotifyCampaignPurchased(string? campaignId)
    {
        DIPSCampaignPlayerData.Inst.TryGetByCampaignId<DIPSCampaignInstanceData>(campaignId ?? "")?.CampaignPurchased();
        DIPSCampaignPlayerData.Inst.Flush();
    }

    /// <summary>
    /// Shows rewards that have already been claimed; it gives nothing itself. While the celebration
    /// is active, rewards and bonus are passed to it separately with both callbacks. The plain
    /// dialog puts them in one list, where a null bonus counts as empty, and calls only
    /// onHideFinished.
    /// </summary>
    public void ShowRewardsUI(List<RewardItem> rewards, string offerSource, long coinsBefore, string transactionId, Action? onHideStarted,
        Action? onHideFinished, List<RewardItem>? bonusRewards, string bonusText)
    {
        if (Locator.Inst.GetRequiredService<CelebrationFeatureConfigWrapper>().IsPurchaseCelebrationActive())
            PurchaseCelebrationView.LoadAndCall(view => view!.ShowUI(rewards, coinsBefore, transactionId, offerSource, bonusRewards, bonusText, null,
                onHideStarted, onHideFinished, true), false, true);
        else
            ShowRewardGenericDialog([.. rewards, .. bonusRewards ?? []], onHideFinished);
    }

    public void ShowRewardGenericDialog(List<RewardItem> rewards, Action? callback)
    {
        // The heading is put in front of the reward lines, so that joining them by line breaks
        // gives the whole message.
        var lines = rewards.Select(static reward => reward.DisplayText(useIcon: true, useItemName: true))
            .Prepend(Text.Inst.TranslateIfContains("expanded_offer_purchase_msg"));
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert(Text.Inst.TranslateIfContains("expanded_offer_purchase_title"),
            string.Join('\n', lines), Text.Inst.TranslateIfContains("ok"), callback);
    }

    /// <summary>
    /// Sorts the delivery by the recorded offer. Three-item offers are split off first, because
    /// they have no announcement id to test; then bouncy chests go to their own controller, and the
    /// rest is paid by reward id.
    /// </summary>
    private void ConfirmPurchaseForValidOfferData(PurchaseHandle purchase, SpecialOfferSyncData offer, long coinsBefore)
    {
        var sale = Sale.Of(offer.CampaignId, offer.CampaignInstanceId, offer.SpecialOfferGroupId, offer.AlohaPoints);
        UpdateMultiArmBanditOfferAcceptance(sale.CampaignId);
        if (!offer.IsAnnouncementOffer)
            CompleteThreeOffersRewardGiveaway(purchase, sale, offer.Coins, offer.Wilds);
        else if (BouncyChestManager.IsBouncyChestType(offer.AnnouncementId))
            bouncyChestPurchaseController!.CompleteBouncyChestRewardPurchase(purchase, offer, coinsBefore, purchase.TransactionId);
        else
            GiveRewardsForAnnouncementOffer(purchase, offer, sale, coinsBefore);
    }

    /// <summary>An offer whose goods can't be found stays unconsumed, so that it is tried again.</summary>
    private void GiveRewardsForAnnouncementOffer(PurchaseHandle purchase, SpecialOfferSyncData offer, Sale sale, long coinsBefore)
    {
        var (rewardId, announcementId) = (offer.RewardId ?? "", offer.AnnouncementId ?? "");
        // The rewards are claimed before anything is shown. An empty list ends the method ahead of
        // the conversion event, the celebration and the consumption.
        var rewards = Claim(rewardId, Source, announcementId, sale, purchase);
        if (rewards.Count == 0)
            return;
        var gift = new Gift(announcementId, rewardId, rewards, GetOfferSourceForAnalytics(purchase, offer), coinsBefore);
        // The first case that fits wins, so a bogo offer isn't also treated as a ladder, drip or
        // endless offer. Bogo and ladder only add to the gift and go on to the common giveaway at
        // the end; drip and endless do their own and return, or the gift would be given away
        // twice.
        if (offer.IsOfferOfTypeBogo)
            gift = WithMore(gift, offer, sale, purchase);
        else if (offer.freeRewardId.Data is { Length: > 0 } || Campaigns.IsWaterfallOffer(sale.CampaignId))
            gift = WithLastStep(gift, offer, sale, purchase);
        else if (ShouldHandleDripOfferPurchase(purchase, offer))
        {
            // The copy of the gift carries the manager's callbacks, so that its panel learns when
            // the celebration closes.
            CompleteAnnouncementRewardGiveaway(purchase, sale, gift with
            {
                OnHideStarted = dripOfferManager!.OnPrizeRewardCelebrationHideStarted, OnHideFinished = dripOfferManager.OnPrizeRewardCelebrationHideFinished,
            });
            // Comes after the giveaway, so the manager hears of the success when the purchase has
            // been consumed.
            dripOfferManager.OnPurchaseSuccess(OfferId(purchase, offer), sale.InstanceId, purchase.TransactionId);
            return;
        }
        else if (ShouldHandleEndlessOfferPurchase(purchase, offer))
        {
            CompleteAnnouncementRewardGiveaway(purchase, sale, gift with
            {
                OnHideStarted = endlessOfferManager!.OnPrizeRewardCelebrationHideStarted,
                OnHideFinished = endlessOfferManager.OnPrizeRewardCelebrationHideFinished,
            });
            endlessOfferManager.OnPurchaseSuccess(OfferId(purchase, offer));
            return;
        }
        CompleteAnnouncementRewardGiveaway(purchase, sale, gift);
    }

    /// <summary>
    /// The id that travels with the purchase goes before the recorded one. If it is null or empty
    /// the record's is used, and failing that an empty string.
    /// </summary>
    private static string OfferId(PurchaseHandle purchase, SpecialOfferSyncData offer) =>
        purchase.customPurchaseInfo?.announcementId is { Length: > 0 } id ? id : offer.AnnouncementId ?? "";

    /// <summary>The same goods once more, or half of them, as the announcement said.</summary>
    private static Gift WithMore(Gift gift, SpecialOfferSyncData offer, Sale sale, PurchaseHandle purchase)
    {
        // The percent noted at the sale goes first: 50 gives a temporary announcement with a
        // multiplier of 0.5. Only when it is 0 is the announcement looked up, and if that is gone
        // too the gift stays without a bonus.
        var announcement = offer.morePercent.Data > 0 ? new AnnouncementCfg { rewardMultiplier = offer.morePercent.Data / 100f }
            : AnnouncementCfgCollection.Inst.GetAnnouncementCfgById(gift.AnnouncementId);
        if (announcement == null)
            return gift;
        // Works on deep copies, so that whatever the multiplier does to its list, the amounts in
        // gift.Rewards stay as they were claimed. Those are still to be shown and reported when
        // the purchase is consumed.
        var more = announcement.GetRewardsForBogoMultiplierNoInterfaceType([.. gift.Rewards.Select(static reward => (RewardItem)reward.DeepCopy())]);
        RewardClaimCenter.ClaimRewards(more, Source, gift.AnnouncementId, sale.InstanceId, purchase.TransactionId);
        // The multiplier is turned back into a percent for the text, so 0.5 fills the gap with 50.
        return gift with { Bonus = more, BonusText = Text.Inst.TranslateIfContains("{0}% MORE", [$"{announcement.rewardMultiplier * 100}"]) };
    }

    /// <summary>The last step that is bought brings the free one.</summary>
    private static Gift WithLastStep(Gift gift, SpecialOfferSyncData offer, Sale sale, PurchaseHandle purchase)
    {
        // The level is noted for the analytics even when no free reward follows; the bonus is
        // claimed only if an id was recorded at the sale.
        gift = gift with { Step = Campaigns.GetWaterfallLevel(gift.AnnouncementId) };
        if (offer.freeRewardId.Data is not { Length: > 0 } free)
            return gift;
        return gift with
        {
            Bonus = Claim(free, $"{Source}_waterfall_bonus", gift.AnnouncementId, sale, purchase),
            BonusText = $"+{Text.Inst.TranslateIfContains("free")}",
        };
    }

    /// <summary>
    /// An empty reward id gives an empty list without a call to the claim center, which
    /// GiveRewardsForAnnouncementOffer takes as goods that can't be found.
    /// </summary>
    private static List<RewardItem> Claim(string rewardId, string source, string announcementId, Sale sale, PurchaseHandle purchase) =>
        rewardId == "" ? [] : RewardClaimCenter.ClaimRewards(rewardId, source, announcementId, sale.InstanceId, purchase.TransactionId);

    /// <summary>
    /// An open shop goes first, so a drip offer bought while the shop is open is reported under the
    /// shop's origin.
    /// </summary>
    private string GetOfferSourceForAnalytics(PurchaseHandle purchase, SpecialOfferSyncData offer) =>
        ShopV3MainStoreView.IsShopV3ActiveAndOpen() ? ShopV3PurchaseHandler.ORIGIN
        : ShouldHandleDripOfferPurchase(purchase, offer) ? "drip_offer"
        : Source;

    /// <summary>What was given is consumed, whatever happens to the celebration.</summary>
    private void CompleteAnnouncementRewardGiveaway(PurchaseHandle purchase, Sale sale, Gift gift)
    {
        // Offers outside a ladder report -1, the default of Gift.Step.
        var step = $"{gift.Step}";
        Trials.Run(AnalyticsMigrationExperimentNames.DIPS,
            () => LorvaneAnalyticsV2.SendDIPSEvent("Conversion", sale.CampaignId, sale.Group, sale.Goal, sale.InstanceId, purchase.TransactionId,
                sale.OfferGroupId, 0, 0, gift.RewardId, gift.Source, step),
            () => Trials.Events.DIPS.AnnouncementRewardConversionEvent.Send(sale.CampaignId, sale.Group, sale.Goal, sale.InstanceId, purchase.TransactionId,
                sale.OfferGroupId, gift.RewardId, gift.Source, step));
        // There is no catch: if the celebration throws, the finally block still consumes the
        // purchase, and then the exception goes on to the caller.
        try
        {
            ShowRewardsUI(gift.Rewards, gift.Source, gift.CoinsBefore, purchase.TransactionId, gift.OnHideStarted, gift.OnHideFinished, gift.Bonus,
                gift.BonusText);
        }
        finally
        {
            // Consuming comes first in this block, because the rewards are already claimed. An
            // error in the world dialog or the campaign data then can't leave the purchase to be
            // delivered a second time.
            LorvaneIAPManager.ConsumePurchase(purchase, new CustomConsumeInfo
            {
                sourceType = gift.Source, sourceId = gift.AnnouncementId, rewardId = gift.RewardId, rewardInfo = gift.Rewards, alohaPoints = sale.Points,
            });
            GiveRewardForTrack(gift.Rewards);
            NotifyCampaignPurchased(sale.CampaignId);
        }
    }

    /// <summary>
    /// Opens the unlock dialog for the first TRACK reward only; without one it does nothing. Bonus
    /// rewards aren't looked at, since the caller passes just the main list.
    /// </summary>
    private static void GiveRewardForTrack(List<RewardItem> rewards)
    {
        if (rewards.Find(static reward => reward.rewardType == RewardType.TRACK) is not { } world)
            return;
        AnnouncementController.Inst.OrNull()?.Hide();
        PlayfieldDataDB.TryGetTrackIdFromTrackName(world.rewardSubtype ?? "", out var track);
        var config = LorvaneWorldPurchaseConfigDB.Inst?.GetWorldPurchaseConfigByTrack(track);
        LorvaneWorldUnlockEnterDialog.LoadAndCall(dialog => dialog!.ShowWorldUnlockEnterDialog(config, false), false, true);
    }

    /// <summary>
    /// Runs before the rewards are given, so an exception is logged and goes no further; otherwise
    /// an error in the bandit's bookkeeping would keep the player from getting his goods.
    /// </summary>
    private static void UpdateMultiArmBanditOfferAcceptance(string campaignId)
    {
        try
        {
            // Each condition needs the one before it, and the first that fails ends the test
            // without an error, for instance when the campaign is no longer in the config.
            if (DIPSCfg.Inst is { multiArmBanditEnabled: true } config && config.GetCampaignByID(campaignId) is { } campaign
                && MultiArmBanditIntegrationDIPS.CampaignIsAMultiArmBandit(campaign)
                && DIPSCampaignPlayerData.Inst.TryGetByCampaignId<DIPSCampaignInstanceData>(campaignId) is { } instance)
                MultiArmBanditIntegrationDIPS.OfferAccepted(instance);
        }
        catch (Exception exception)
        {
            HOKU.Error("ThreeOffersPopupPurchase.UpdateMultiArmBanditOfferAcceptance", HOKU.Topic.MULTI_ARM_BANDIT, exception);
        }
    }

    /// <summary>Which campaign sold it, for the books.</summary>
    private sealed record Sale(string CampaignId, string InstanceId, string Group, string Goal, string OfferGroupId, int Points)
    {
        /// <summary>
        /// A campaign that the config doesn't know still gives a usable Sale: ids and points are
        /// kept, and group and goal take the value of unknown, so delivery can go on.
        /// </summary>
        public static Sale Of(string? campaignId, string? instanceId, string? offerGroupId, int points, string unknown = "") =>
            DIPSCfg.Inst?.GetCampaignByID(campaignId) is { } campaign
                ? new Sale(campaignId!, instanceId ?? "", campaign.campaignGroup, campaign.goal, offerGroupId ?? "", points)
                : new Sale(campaignId ?? "", instanceId ?? "", unknown, unknown, offerGroupId ?? "", points);
    }

    /// <summary>What the player gets, and how it is shown.</summary>
    private sealed record Gift(string AnnouncementId, string RewardId, List<RewardItem> Rewards, string Source, long CoinsBefore)
    {
        /// <summary>
        /// Null means no bonus. WithMore and WithLastStep set it, after they have claimed its
        /// rewards.
        /// </summary>
        public List<RewardItem>? Bonus { get; init; }

        public string BonusText { get; init; } = "";

        public int Step { get; init; } = -1;

        /// <summary>
        /// Set for drip and endless offers only; for the others both callbacks stay null.
        /// </summary>
        public Action? OnHideStarted { get; init; }

        public Action? OnHideFinished { get; init; }
    }
}
