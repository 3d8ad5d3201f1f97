using System.Collections;
using Tests.Data;

namespace Tests.Rewards;

/// <summary>Campaigns and what they sell, in the whole program.</summary>
public sealed class OfferTests : IDisposable
{
    private const string Offer = "test-offer";
    private const string Group = "tests";

    private readonly SessionHost program = new();
    private readonly DIPSCampaign met = Make();

    /// <summary>Those of the content, and of the weeks to come.</summary>
    private DIPSCampaign[] authored = [];

    public OfferTests() => Arrive(() => authored = LorvaneGlobals.Inst!.dipsCfg!.campaigns);

    /// <summary>Each with a change after which the campaign fits this player, and one after which it doesn't.</summary>
    public static TheoryData<string, Action<DIPSCampaign>, Action<DIPSCampaign>> Conditions => new()
    {
        { "id", static _ => { }, static campaign => campaign.campaignId = "switched-off" },
        { "dates", static campaign => campaign.validFrom = "2020-01-01 00:00", static campaign => campaign.validTo = "2020-01-01 00:00" },
        { "script", static campaign => campaign.customEligibilityCodeCheck = "1 == 1", static campaign => campaign.customEligibilityCodeCheck = "1 == 2" },
        { "default of a script", static campaign => campaign.customEligibilityCodeCheck = "FlagInventory.Inst.GetString(\"unheard\", \"none\") == \"none\"",
            static campaign => campaign.customEligibilityCodeCheck = "FlagInventory.Inst.GetString(\"unheard\", \"none\") == \"not_assigned\"" },
        { "coins", static campaign => campaign.minCoins = 10, static campaign => campaign.maxCoins = 10 },
        { "level", static campaign => campaign.levelTriggerConditions = [new() { minLevel = 1, maxLevel = 9 }],
            static campaign => campaign.levelTriggerConditions = [new() { minLevel = 2 }] },
        { "segment", static campaign => campaign.segmentValueExclude = "rich", static campaign => campaign.segmentValue = "rich" },
        { "volcano", static campaign => campaign.volcanoState = null, static campaign => campaign.volcanoState = "active" },
        { "perks", static campaign => campaign.perksRequired = [], static campaign => campaign.perksRequired = [1] },
        { "payments", static campaign => campaign.lapsedPayingDays = 0, static campaign =>
            {
                campaign.lapsedPayingDays = 3;
                LorvaneIAPSyncNamespace.Inst.AddTransaction(new PurchaseHandle("coins1") { transactionId = "t" }, 1, 0, "", "", [], 0);
            }
        },
    };

    public void Dispose() => program.Dispose();

    [Theory]
    [MemberData(nameof(Conditions))]
    public void A_campaign_comes_to_whom_it_is_for(string _, Action<DIPSCampaign> fitting, Action<DIPSCampaign> unfitting)
    {
        var campaign = Make();
        fitting(campaign);
        Assert.Equal(DipsEligibility.Eligible, Ask(campaign));
        unfitting(campaign);
        Assert.Equal(DipsEligibility.NotEligible, Ask(campaign));
    }

    /// <summary>Scripts reach what campaigns ask for.</summary>
    [Fact]
    public void Every_condition_in_use_can_be_answered()
    {
        string[] conditions = [.. authored.Select(static campaign => campaign.customEligibilityCodeCheck).Where(static code => code != "").Distinct()];
        Assert.True(conditions.Length > 5);
        ReflectionUtil.Eval_allowThrow = true;
        try
        {
            Assert.All(conditions, static code => Assert.IsType<bool>(ReflectionUtil.Eval(code)));
        }
        finally
        {
            ReflectionUtil.Eval_allowThrow = false;
        }
    }

    /// <summary>Also after a restart, and until the day changes.</summary>
    [Fact]
    public void A_campaign_keeps_to_its_caps_and_pauses()
    {
        Use(Make());
        Count(Offer);
        program.Step(50);
        program.KillAndRestart();
        Arrive();
        var record = DIPSCampaignPlayerData.Inst.GetByCampaignId(Offer)!;
        Assert.Equal((1, 1), (record.GetNumActivations(), record.numActivatesToday.Data));
        Check(DipsEligibility.NotEligible, static campaign => campaign.dailyActivationCap = 1);
        Check(DipsEligibility.NotEligible, static campaign => campaign.maxNumActivations = 1);
        Check(DipsEligibility.EligibleForActivationMaxed, static campaign => (campaign.maxNumActivations, campaign.activationMaxedPopupId) = (1, "news"));
        Check(DipsEligibility.NotEligible, static campaign => campaign.cooldown = 3600);
        Check(DipsEligibility.Eligible, static _ => { });
        DIPSGroupCampaignCfg.Inst.dipsGroupCampaigns = [new() { campaign_group = Group, daily_max_impressions = 1 }];
        Check(DipsEligibility.NotEligible, static _ => { });

        // Yesterday.
        record.lastDayNumActive.Data = record.lastDayNumActive.Data % 28 + 1;
        record.offerOverTime.Data -= 24 * 3600;
        Check(DipsEligibility.Eligible, static campaign => (campaign.dailyActivationCap, campaign.cooldown) = (1, 3600));
        Check(DipsEligibility.NotEligible, static campaign => campaign.maxNumActivations = 1);
    }

    [Fact]
    public void Campaigns_keep_their_distance_and_the_first_in_line_comes_first()
    {
        var (first, second) = (Make(), Make());
        (first.priority, second.priority, second.campaignId) = (1, 2, "second");
        Use(second, first);
        DIPSCfg.Inst!.globalCooldownInSeconds = 600;
        Assert.Equal(Offer, DIPSCfg.Inst.Trigger(DIPSTriggerType.QUEST)?.campaignId);
        Assert.Null(DIPSCfg.Inst.Trigger(DIPSTriggerType.QUEST));
        Assert.NotNull(DIPSCfg.Inst.Trigger(DIPSTriggerType.QUEST, ignoreGlobalCooldown: true));
        DIPSCampaignPlayerData.Inst.lastCampaignActivationTime.Data -= 601;
        Assert.Null(DIPSCfg.Inst.Trigger(DIPSTriggerType.SHOP_UI_CLOSE));
        Assert.NotNull(DIPSCfg.Inst.Trigger(DIPSTriggerType.QUEST));
    }

    /// <summary>A chest that is still being closed, say.</summary>
    [Fact]
    public void An_offer_that_waits_for_another_dialog_has_not_failed()
    {
        var campaign = Make();
        (campaign.popupType, campaign.popupId) = (DIPSPopupType.ANNOUNCEMENT, "offer-starter");
        Use(campaign);
        var isOpen = true;
        PopoutDialogMgr.Inst!.StartDialog(ShowOther(), SequenceType.Normal, true, DialogType.DIALOG, null);
        Assert.NotNull(campaign.TriggerPopup(DIPSTriggerType.QUEST, false, false, true));
        Assert.Equal(2, PopoutDialogMgr.Inst.GetDialogQueue(DialogType.DIALOG).Count);
        isOpen = false;
        program.StepUntil(static () => PopoutDialogMgr.Inst.GetDialogQueue(DialogType.DIALOG).Count == 1, "its turn comes");
        Assert.True(AnnouncementController.Inst!.IsShowing());
        Assert.Equal(1, DIPSCampaignPlayerData.Inst.GetByCampaignId(Offer)!.GetNumActivations());

        IEnumerator ShowOther()
        {
            while (isOpen)
                yield return null;
        }
    }

    /// <summary>As long as one waits, the shop stays closed.</summary>
    [Fact]
    public void An_announcement_that_can_not_show_holds_up_nobody()
    {
        var announcements = AnnouncementController.Inst!;
        Assert.True(announcements.ShowAnnouncementById("offer-starter"));
        announcements.ShowAnnouncementById("gone-meanwhile");
        announcements.ShowAnnouncementById("sale-back-1");
        program.Step(50);
        announcements.Hide();
        program.StepUntil(() => !announcements.IsAnnouncementQueued && announcements.IsShowing(), "the last one shows");
    }

    /// <summary>The window of the offer closes, the program ends some frames after the payment, and starts twice.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(10)]
    public void What_an_offer_sold_is_delivered_once(int frames)
    {
        var before = SessionHost.Mine.GetCoins();
        var campaign = Make();
        Use(campaign);
        Count(Offer);
        program.StepUntil(static () => IAPGates.IsReadyToMakePurchases, "a purchase can begin");
        AnnouncementButtonAction.Inst!.Purchase(new AnnouncementCfg { id = Offer }, DIPSCampaignPlayerData.Inst.GetByCampaignId(Offer), "offer_ladder_1",
            "rw_offer_ladder_1", "", 0, false, "", -1);
        program.StepUntil(static () => StoreSheet.Inst.Exists() && StoreSheet.Inst.IsAlreadyIdle, "the store asks");
        AnnouncementController.Inst!.Hide();
        StoreSheet.Inst!.OnClickBuy();
        program.StepUntil(static () => PurchaseHandleRegistry.allPurchaseHandles[^1].TransactionId.Length > 0, "the store has the money");
        program.Step(frames);
        for (var start = 0; start < 2; start++)
        {
            program.KillAndRestart();
            Arrive();
            program.StepUntil(() => SessionHost.Mine.GetCoins() > before, "the coins are there");
            program.Step(50);
            Assert.Equal(before + 6000, SessionHost.Mine.GetCoins());
        }
        Assert.True(DIPSCampaignPlayerData.Inst.GetByCampaignId(Offer)!.HasPurchased());
    }

    /// <summary>Whoever has kept it open past its end hears so, and no store opens.</summary>
    [Fact]
    public void An_offer_that_is_over_is_sold_to_nobody()
    {
        program.StepUntil(static () => IAPGates.IsReadyToMakePurchases, "a purchase can begin");
        AnnouncementButtonAction.Inst!.Purchase(new AnnouncementCfg { id = Offer, timerEndDate = "2020-01-01 00:00:00 P" }, null, "offer_ladder_1",
            "rw_offer_ladder_1", "", 0, false, "", -1);
        program.StepUntil(static () => Services.Of<IGenericDialogManager>().IsShowing, "he hears of it");
        program.Step(50);
        Assert.False(StoreSheet.Inst.Exists());
    }

    private static DIPSCampaign Make() => new()
    {
        campaignId = Offer, campaignGroup = Group, triggers = [DIPSTriggerType.QUEST], popupType = DIPSPopupType.CUSTOM_CODE, popupId = "true",
    };

    private static void Use(params DIPSCampaign[] campaigns)
    {
        var config = DIPSCfg.Inst!;
        (config.campaigns, config.activeCampaignIds) = (campaigns, [.. campaigns.Select(static campaign => campaign.campaignId)]);
        (config.onboardingFilteringConfig, config.nonOnboardingFilteringConfig) = (null, null);
    }

    private static DipsEligibility Ask(DIPSCampaign campaign)
    {
        Use(campaign);
        DIPSCfg.Inst!.activeCampaignIds = [Offer];
        return Locator.Inst.GetRequiredService<IDipsEligibilityCheck>().CheckEligible(campaign, "", DipsEligibilityMode.Normal, true, DIPSTriggerType.QUEST, false);
    }

    /// <summary>The player's record keeps hold of its campaign, so it is always the same one that changes.</summary>
    private void Check(DipsEligibility expected, Action<DIPSCampaign> change)
    {
        (met.dailyActivationCap, met.maxNumActivations, met.activationMaxedPopupId, met.cooldown) = (0, 0, "", 0);
        change(met);
        Assert.Equal(expected, Ask(met));
    }

    private static void Count(string campaignId) => DIPSCfg.Inst!.GetCampaignByID(campaignId)!.TriggerPopup(DIPSTriggerType.QUEST, false, false, true);

    private void Arrive(Action? look = null)
    {
        program.StepUntil(static () => SessionHost.IsPlaying && ZOZNetworkUtil.Inst.IsSynced && IAPGates.IsIAPAvailable, "the store is open");
        program.StepUntil(static () => ReflectionUtil.Globals.ContainsKey("dips_max_cents"), "scripts know what the player has paid");
        LorvaneAnalyticsV2.IsReady = true;
        look?.Invoke();
        // The next program in this process reads the same files.
        (LorvaneGlobals.Inst!.dipsCfg, LorvaneGlobals.Inst.dipsGroupCampaignsCfg) = (new(), new());
    }
}
