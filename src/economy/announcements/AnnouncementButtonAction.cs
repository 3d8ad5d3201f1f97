/*
 * Carries out a click on an announcement's button and the purchases that start from announcements.
 * GetCfgAndProcessButtonAction counts and reports the click, then buys, runs a command or gives a
 * reward. Both Purchase overloads lead to DoPurchase, a sequence that checks the offer, records
 * it, asks the store and waits. A command or a reward hides the announcement at once, unless it
 * shows multiple offers; a purchase leaves that to DoPurchase, which knows the outcome.
 */
using System.Collections;

/// <summary>What a button of an announcement does: it sells, runs a command or gives, whichever of them is configured first.</summary>
public partial class AnnouncementButtonAction : Component
{
    private const string DripSource = "drip_offer";
    /// <summary>
    /// The limit for waiting on the store. DoPurchase goes on after it even if the purchase is not
    /// awarded by then.
    /// </summary>
    private const float PurchaseWait = 20;

    public static AnnouncementButtonAction? Inst => Sole<AnnouncementButtonAction>.Inst;

    /// <summary>From where the player came to an offer.</summary>
    public static string GetOfferSource(string announcementId) => ShopV3MainStoreView.IsShopV3ActiveAndOpen() ? "ShopV3"
        : Services.Of<IDripOfferManager>().IsDripOfferAnnouncement(announcementId) ? DripSource
        : "DipsOffer";

    /// <param name="expandedBtnCfg">None for an announcement that is its own button.</param>
    public void GetCfgAndProcessButtonAction(AnnouncementPanel panel, DIPSCampaignInstanceData? dipsCampaign, bool isForMultipleOffers,
        AnncButtonCfg? expandedBtnCfg)
    {
        if (panel.cfg is not { } cfg)
            return;
        // An announcement that is its own button is turned into a button configuration, so that
        // the steps below need only one path.
        var button = expandedBtnCfg ?? new AnncButtonCfg
        {
            buttonId = "default_button", specialOfferGroupId = cfg.specialOfferGroupId, rewardId = cfg.rewardId, bundleName = cfg.bundleName,
            btnActionCommand = cfg.btnCommand, alohaPoints = cfg.alohaPoints,
        };
        // Counted before the purchase starts, because DoPurchase asks HasMaxedOutButtonClicks of
        // the same instance and this click has to be included.
        dipsCampaign?.IncrementButtonClickCount();
        UIAnalyticHelper.SendLegacyUIEvent("announcement", "enter", cfg.id, button.buttonId, GetOfferSource(cfg.id),
            attr36: dipsCampaign?.CampaignInstanceId ?? "", attr37: MultipleOffers_MainController.Inst.OrNull()?.GetOfferPosition(dipsCampaign) ?? "");
        if (button.specialOfferGroupId != "")
        {
            // The empty source is filled in by DoPurchase. The return skips the hiding below,
            // which would close the announcement while the purchase is still running.
            Purchase(cfg, dipsCampaign, button.specialOfferGroupId, button.rewardId, button.bundleName, button.alohaPoints, isForMultipleOffers, "", -1);
            return;
        }
        if (button.btnActionCommand != "")
            ReflectionUtil.Eval(button.btnActionCommand);
        else if (button.rewardId != "")
            Give(button.rewardId, cfg.id);
        else
            HOKU.Error(" No action configured for the button ", HOKU.Topic.ANNOUNCEMENT);
        // With multiple offers the announcement stays, so that the others can still be chosen.
        if (!isForMultipleOffers)
            AnnouncementController.Inst.OrNull()?.Hide();
    }

    /// <inheritdoc cref="Purchase(IAnnouncementCfg, DIPSCampaignInstanceData, string, string, string, int, bool, string, int)"/>
    public CoroutineHandle? Purchase(IAnnouncementPanelView panelView, DIPSCampaignInstanceData? dipsCampaign, string specialOfferGroupId, string rewardId,
        string bundleName, int alohaPoints, bool isForMultipleOffers, string offerSource, int rewardIndex) => panelView.cfg is { } cfg
        ? Purchase(cfg, dipsCampaign, specialOfferGroupId, rewardId, bundleName, alohaPoints, isForMultipleOffers, offerSource, rewardIndex)
        : null;

    /// <summary>The answer ends with the purchase, whatever comes of it.</summary>
    public CoroutineHandle Purchase(IAnnouncementCfg cfg, DIPSCampaignInstanceData? dipsCampaign, string specialOfferGroupId, string rewardId,
        string bundleName, int alohaPoints, bool isForMultipleOffers, string offerSource, int rewardIndex) =>
        UpdateMgr.Inst.StartSequence(DoPurchase(cfg, dipsCampaign, specialOfferGroupId, rewardId, bundleName, alohaPoints, isForMultipleOffers,
            offerSource, rewardIndex));

    /// <summary>To who has kept an offer open past its end.</summary>
    internal static CoroutineHandle? TellOver() => Services.Of<IGenericDialogManager>().Alert("offer_deals", "offer_over");

    /// <summary>
    /// Inst relies on this pair: the component claims the place when it is created and leaves it
    /// when it is destroyed.
    /// </summary>
    protected override void OnCreated() => Sole<AnnouncementButtonAction>.Claim(this);

    protected override void OnDestroyed() => Sole<AnnouncementButtonAction>.Leave(this);

    private static void Give(string rewardId, string announcementId)
    {
        // The claim can come back empty, and then no gift message is shown.
        var rewards = RewardClaimCenter.ClaimRewards(rewardId, "announcement_freeItem", announcementId);
        if (rewards.Count > 0)
            GiftMessage.Show(rewards);
    }

    /// <summary>What is on offer is written down before the store is asked, so that it can be given whenever the store delivers.</summary>
    private static IEnumerator DoPurchase(IAnnouncementCfg cfg, DIPSCampaignInstanceData? instance, string specialOfferGroupId, string rewardId,
        string bundleName, int alohaPoints, bool isForMultipleOffers, string offerSource, int rewardIndex)
    {
        // Ends silently: nothing is recorded, reported or hidden when purchases can't be made yet.
        if (!IAPGates.IsReadyToMakePurchases)
            yield break;
        // An offer can run out while its announcement is open, so the time is checked again at the
        // click. The player is told first, and the announcement is hidden after that.
        if (Services.Of<ITimerTextUtils>().GetTimerText(cfg) == ITimerTextUtils.Expired)
        {
            yield return TellOver();
            AnnouncementController.Inst.OrNull()?.Hide();
            yield break;
        }
        // Settled once, before its first use, so that the click event, the purchase and the check
        // for the wheel at the end agree. A source given by the caller is kept.
        if (offerSource == "")
            offerSource = GetOfferSource(cfg.Id);
        var group = SpecialOfferProductGroups.Inst.GetProductGroupById(specialOfferGroupId);
        if (group == null)
        {
            HOKU.Error("Announcement purchase error", HOKU.Topic.ANNOUNCEMENT, "specialOfferProductGroup = ");
            specialOfferGroupId = cfg.SpecialOfferGroupId;
        }
        var productId = group?.productId ?? "";
        // Only an offer that belongs to a campaign instance sends this event; others are reported
        // just by the purchase itself.
        if (instance != null)
            SendClicked(instance, productId, specialOfferGroupId, offerSource);
        // The full product id, the reward and the campaign go in together, as the delivery may
        // come long after this sequence has ended. An offer without a campaign is stored with
        // empty campaign ids.
        if (group != null)
            SpecialOfferSyncNamespace.Inst.AddAnnouncementOfferDataToSync(group.GetFullProductId(), rewardId, cfg.Id, bundleName, alohaPoints,
                specialOfferGroupId, instance?.CampaignId ?? "", instance?.CampaignInstanceId ?? "", true, isForMultipleOffers, rewardIndex,
                cfg.IsBOGOAnnouncementOffer());
        var purchase = LorvaneIAPManager.MakePurchase(productId, specialOfferGroupId, offerSource, cfg.Id);
        // Sent after MakePurchase because the price, currency and full product id are read from
        // the purchase it returns.
        if (BouncyChestManager.IsBouncyChestType(cfg.Id))
            Services.Of<IBouncyChestAnalytics>().SendPurchaseClickAnalytic(purchase.PriceInCents, purchase.LocalCurrencyCode, purchase.FullProductId);
        // Afterwards a campaign's announcement is hidden if its clicks are used up, whether or not
        // anything was bought, or if the purchase was awarded and the campaign's own condition no
        // longer holds. Without campaign data it stays open.
        yield return purchase.WaitWithTimeout(PurchaseWait, true, true);
        // An offer that its own condition ends with the purchase goes as well; a wheel has to turn first.
        if (offerSource != SpinTheWheelFeatureConfig.ORIGIN && instance?.GetCampaignData() is { } campaign
            && (campaign.HasMaxedOutButtonClicks(instance) || purchase.IsAwarded && !campaign.CustomEligibilityCodePasses()))
            AnnouncementController.Inst.OrNull()?.Hide();
    }

    private static void SendClicked(DIPSCampaignInstanceData instance, string productId, string specialOfferGroupId, string offerSource)
    {
        var (group, goal) = instance.GetGroupAndGoal("UNKNOWN");
        // Both senders describe the same click, one in the older and one in the typed form. A
        // change to what is reported has to be made in both.
        Trials.Run(AnalyticsMigrationExperimentNames.DIPS,
            () => LorvaneAnalyticsV2.SendDIPSEvent("Clicked", instance.CampaignId, group, goal, instance.CampaignInstanceId, productId, specialOfferGroupId,
                0, 0, "", offerSource, ""),
            () => Trials.Events.DIPS.AnnouncementButtonClickedDIPSEvent.Send(instance.CampaignId, group, goal, instance.CampaignInstanceId, productId,
                specialOfferGroupId, offerSource));
    }
}
