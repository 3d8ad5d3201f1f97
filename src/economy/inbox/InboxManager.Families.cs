/*
 * Answers from the feature configs which inbox families are switched on, and ties the families to
 * the manager. ListenToFamilies joins their change events to MarkDirty, which only sets a flag, so
 * a burst of changes costs little. AwaitPerkCelebration gives each load a promise whose outcome
 * decides whether the server is asked about a better club or the known answer is used again. A
 * config that is not there yet makes its switches read as off.
 */
using Promises;

/// <summary>The switches of the families, and what binds them to the manager.</summary>
public partial class InboxManager
{
    public static bool DailyBonusConsolidationOn() =>
        LoginStreak("InboxManager.ShowInboxDailyBonusConsolidation")?.dailyBonusConsolidationOn ?? false;

    public static bool DailyBonusConsolidationNewUserFlag() => LoginStreak("InboxManager.DailyBonusConsolidationNewUserFlag")?.newUser ?? false;

    /// <summary>
    /// RewardCount tests the consolidation switch itself and does not call this, so a changed rule
    /// has to be changed there too.
    /// </summary>
    public static bool IncudeCachedDailyCoinInRewardCount() => !DailyBonusConsolidationOn();

    public static bool IncudeLoginStreakInRewardCount() => !DailyBonusConsolidationOn();

    /// <summary>
    /// A property pattern fails on null, so a missing config gives false just as a flag that is off
    /// does.
    /// </summary>
    public static bool ShowRecommendNewClubFeatureOn() => ClubsCfg.Inst is { recommendationV4Active: true, inboxRecommendNewClubFeatureOn: true };

    public static bool RecommendNewClubFeatureOn() => ClubsCfg.Inst is { recommendationV4Active: true };

    public static bool ShowInviteOldClubMatesFeatureOn() => ClubsCfg.Inst is { inboxInviteOldClubMatesClubFeatureOn: true };

    public static void WipeAnyRecommendNewClubFeatureState() => Services.Of<IClubRecommendationFlow>().WipeAllState();

    /// <summary>
    /// Logs on each call while the config is missing, then returns null, which the callers above
    /// turn into false. Reading both daily bonus flags in that state therefore logs twice.
    /// </summary>
    internal static LoginStreakCfgDB? LoginStreak(string caller)
    {
        var config = LoginStreakCfgDB.Inst;
        if (config == null)
            HOKU.Error($"{caller}: needs LiveOps data before LorvaneGlobals.Inst.loginStreakCfg is ready (race condition).  Defaulting to false", HOKU.Topic.NONE);
        return config;
    }

    /// <summary>
    /// The value is ignored; the parameter is there only to fit the promise's handlers.
    /// </summary>
    private void PerkCelebrationWillShow(object? value) => ClubRecommendationMsgMgr.PerkCelebrationWillShowInInbox();

    private void PerkCelebrationWillNotShow(object? value) => ClubRecommendationMsgMgr.CheckToShowMessage();

    /// <summary>
    /// Load hands the result to GiftMgr.GetGifts, and null means that nobody waits for the
    /// celebration.
    /// </summary>
    private Promise? AwaitPerkCelebration()
    {
        if (!ShowRecommendNewClubFeatureOn())
        {
            // Load comes through here on every refresh, so while the feature is off the
            // recommendation state is wiped each time.
            WipeAnyRecommendNewClubFeatureState();
            return null;
        }
        var promise = new Promise();
        promise.Then(PerkCelebrationWillShow, PerkCelebrationWillNotShow);
        return promise;
    }

    /// <summary>The families belong to this manager and end with it.</summary>
    private void ListenToFamilies()
    {
        // MarkDirty takes object?, so by contravariance it fits events with any reference type as
        // payload; one that carries a struct would need a handler of its own.
        ClubLbMgr.OnClubLbFailedUpdated += MarkDirty;
        ClubLbMgr.OnClubLbRewardUpdated += MarkDirty;
        ClubRecommendationMsgMgr.OnClubRecommendationUpdated += MarkDirty;
        ClubRecommendationInviteMsgMgr.OnClubRecommendationInviteUpdated += MarkDirty;
        PurchaseMsgMgr.Updated += MarkDirty;
        WebStoreDailyGiftMsgMgr.Updated += MarkDirty;
        WebStoreFirstTimeGiftMsgMgr.Updated += MarkDirty;
        WebStoreDipRewardMsgMgr.Updated += MarkDirty;
        WebStoreZuvsBountyRewardMsgMgr.Updated += MarkDirty;
        WebstoreBOGORewardMsgMgr.Updated += MarkDirty;
        WebStoreWaterfallRewardMsgMgr.Updated += MarkDirty;
        WebStoreClubGiftBonusMsgMgr.Updated += MarkDirty;
        WebStoreAnimalSanctuaryPurchaseMsgMgr.Updated += MarkDirty;
        PendingIapMgr.OnIapMsgUpdated += MarkDirty;
        MsgMgr.OnCommonMsgUpdated += MarkDirty;
        NewsMgr.OnNewsUpdated += MarkDirty;
        GiftMgr.OnOfferwallRewardUpdated += MarkDirty;
        GiftMgr.OnClubGiftUpdated += MarkDirty;
        GiftMgr.OnThankMsgUpdated += MarkDirty;
        GiftMgr.OnGiftboxUpdated += MarkDirty;
        GiftMgr.OnTimelockUpdated += MarkDirty;
        GiftMgr.OnClubMvpUpdated += MarkDirty;
        GiftMgr.OnEventEndUpdated += MarkDirty;
        GiftMgr.OnFreeGiftUpdated += MarkDirty;
        DailyRewardMgr.OnDailyCoinUpdated += MarkDirty;
        DailyRewardMgr.OnDailyLoginStreakUpdated += MarkDirty;
        DailyRewardMgr.OnDailyPerkUpdated += MarkDirty;
        DailyRewardMgr.OnDailyVideoUpdated += MarkDirty;
        DailyRewardMgr.OnDripSequenceUpdated += MarkDirty;
        RankedEventMgr.OnRankedEventUpdated += MarkDirty;
        ClubSeasonalEventMessageMgr.OnClubSeasonalEventEndMessageUpdated += MarkDirty;
    }
}
