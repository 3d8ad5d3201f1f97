/*
 * Refreshes the daily rows of the inbox in one pass: GetDailyRewards asks DailyBonusNetwork for
 * the state of the day, and the callback then runs coins, video, login streak and club perks in
 * that order. Each step caches a new model and raises the matching event, so a late listener can
 * read the cache while a present one hears the change. Coins and video are published at once;
 * streak and perks may need further answers. The handle travels with the perk step, so it waits
 * neither for the streak nor for the details of the current perk.
 */
using Ads;

/// <summary>What each day brings: coins, a video that pays, the reward of the login streak, and what the club's perks give.</summary>
public partial class InboxDailyRewardMgr
{
    /// <summary>
    /// Paid when the ads config is missing; a configured amount, even 0, takes precedence.
    /// </summary>
    private const int UsualVideoReward = 1000;
    private const string Placement = "inbox";

    private readonly ICustomLogger adLogger = AdLogger.Inst(nameof(InboxDailyRewardMgr), HOKU.Topic.ADS);

    /// <summary>Only the first question after a missing video is reported.</summary>
    private bool _hasCheckedForAdAlready;

    public event Action<InboxDailyCoinModel>? OnDailyCoinUpdated;

    public event Action<InboxDailyPerkModel>? OnDailyPerkUpdated;

    public event Action<InboxRewardVideoModel>? OnDailyVideoUpdated;

    public event Action<InboxLoginStreakModel>? OnDailyLoginStreakUpdated;

#pragma warning disable CS0067 // The drip offer shows itself elsewhere.
    public event Action<InboxDripSequenceModel>? OnDripSequenceUpdated;
#pragma warning restore CS0067

    public InboxDailyCoinModel CachedDailyCoin { get; private set; } = new();

    public InboxDailyCoinConsolidationModel CachedDailyCoinConsolidation { get; } = new();

    public InboxDailyPerkModel CachedDailyPerk { get; private set; } = new();

    public InboxRewardVideoModel CachedInboxRewardVideo { get; private set; } = new();

    public InboxLoginStreakModel CachedLoginStreak { get; private set; } = new();

    public InboxDripSequenceModel InboxRewardDripModel { get; } = new();

    /// <summary>The handle is called once, after the last step.</summary>
    public void GetDailyRewards(Action handle) => DailyBonusNetwork.Inst.CheckDailyBonus(true, (_, _, _) =>
    {
        // The callback ignores what it is given, so the steps run whatever the bonus check
        // answers. Coins and video read DailyBonusNetwork directly and therefore have to come
        // after it.
        GetDailyCoins();
        GetRewardVideo();
        GetLoginStreak();
        GetDailyPerk(handle);
    });

    private void GetDailyCoins()
    {
        CachedDailyCoin = new InboxDailyCoinModel();
        // With the coins switched off, the blank model is still published, so listeners see
        // isReady false instead of keeping an older row.
        if (InboxCfg.Inst.isShowDailyCoins)
        {
            CachedDailyCoin.dailyBonusCoinsBenefit =
                Services.Of<IBenefitCombiner>().CombineBenefitsThatHaveSameType(GetClubPerkBenefits(BenefitType.MULT_DAILY_LOGIN_COINS));
            CachedDailyCoin.isReady = DailyBonusNetwork.Inst.IsDailyBonusReady;
        }
        OnDailyCoinUpdated?.Invoke(CachedDailyCoin);
    }

    private void GetRewardVideo()
    {
        var status = CheckInboxRewardVideoStatus();
        // Cooldown and cap are passed on beside isReady and are not part of it. Whoever shows the
        // row has to look at these flags too.
        CachedInboxRewardVideo = new InboxRewardVideoModel
        {
            isReady = status.rewardVideoInboxOn && status.isAdAvailable, isDismissed = status.isInboxRewardVideoInDismissedCooldown,
            isInCoolDown = status.isInboxRewardVideoInCoolDown, isCapped = status.isInboxRewardVideoCapped,
            rewardAmount = LorvaneGlobals.Inst?.adsCfg?.rewardVideoInboxRewardAmount ?? UsualVideoReward,
        };
        OnDailyVideoUpdated?.Invoke(CachedInboxRewardVideo);
    }

    private InboxRewardVideoStatus CheckInboxRewardVideoStatus()
    {
        var status = new InboxRewardVideoStatus();
        try
        {
            // Without a config, or with reward videos off, the flags keep their defaults.
            // rewardVideoInboxOn is then false, which is enough to keep the row from being ready
            // and the vendor from being asked.
            if (LorvaneGlobals.Inst?.adsCfg is { } ads && ads.IsOn(AdType.RewardVideo))
            {
                var daily = DailyBonusNetwork.Inst;
                status.rewardVideoInboxOn = ads.rewardVideoInboxOn;
                status.isInboxRewardVideoInCoolDown = daily.IsInboxRewardVideoInWatchCoolDown;
                status.isInboxRewardVideoCapped = daily.IsInboxRewardVideoCapped;
                status.isInboxRewardVideoInDismissedCooldown = daily.IsInboxRewardVideoInDismissedCooldown;
            }
            if (status.CanShowInboxRewardVideo())
            {
                // The vendor is asked only when the rules allow a video. The second argument is
                // true for the first question and false once one has gone through.
                status.isAdAvailable = AdRewardVideoController.Inst.IsAdAvailableFromVendor(Placement, !_hasCheckedForAdAlready);
                // Set after the call, so a call that throws does not count as the first question.
                _hasCheckedForAdAlready = true;
            }
        }
        catch (Exception exception)
        {
            // An exception ends here and the status is returned as far as it was filled; otherwise
            // it would also stop the streak and the perks that follow in GetDailyRewards.
            adLogger.ErrorLog("CanShowInboxRewardVideo", exception);
        }
        return status;
    }

    private void GetLoginStreak()
    {
        var model = CachedLoginStreak = new InboxLoginStreakModel();
        var controller = Locator.Inst.GetService<LoginStreakController>();
        // Publishes at once in three cases: the streak is switched off, there is no controller, or
        // the controller already knows today's day. TryFill comes last because it needs the
        // controller.
        if (LoginStreakCfgDB.Inst is not { isLoginStreakActive: true } || controller == null || TryFill(model, controller))
        {
            OnDailyLoginStreakUpdated?.Invoke(model);
            return;
        }
        // Asks for the day and tries once more. The model is published whether or not that
        // succeeds, with isReady still false if no day was found.
        controller.SendGetAndInitializeCurrentStreakDay(() =>
        {
            TryFill(model, controller);
            OnDailyLoginStreakUpdated?.Invoke(model);
        });
    }

    private static bool TryFill(InboxLoginStreakModel model, LoginStreakController controller)
    {
        // Changes the model only when a day is known and its type is SAME_BONUS_DAY; otherwise the
        // model stays blank.
        if (controller is not { CurrentBonusStreakDay: { } day, BonusDayType: StreakType.SAME_BONUS_DAY })
            return false;
        (model.isReady, model.isTimerActive, model.streakDay) = (true, !TimerSyncData.Inst.loginStreakTimer.IsExpired, day);
        return true;
    }

    /// <summary>The rules of the video, as they were when it was asked for.</summary>
    public class InboxRewardVideoStatus
    {
        public bool rewardVideoInboxOn;
        public bool isInboxRewardVideoInCoolDown;
        public bool isInboxRewardVideoCapped;
        public bool isInboxRewardVideoInDismissedCooldown;
        /// <summary>
        /// Starts true because CanShowInboxRewardVideo requires it before the vendor was asked.
        /// Starting at false would mean that the question is never put.
        /// </summary>
        public bool isAdAvailable = true;

        public bool NotInCoolDown() => rewardVideoInboxOn && !isInboxRewardVideoInCoolDown && !isInboxRewardVideoInDismissedCooldown;

        public bool NotCapped() => rewardVideoInboxOn && !isInboxRewardVideoCapped;

        public bool HasInboxRewardVideo() => isAdAvailable;

        public bool CanShowInboxRewardVideo() => NotInCoolDown() && NotCapped() && HasInboxRewardVideo();
    }
}
