using static AdVideo.GamePlacement;

/// <summary>How many films the player has watched today, and how many he may.</summary>
public sealed partial class AdVideo
{
    private const string Watched = "ad_watched";

    /// <summary>Days that are still to come, but were played already: the clock has been set back.</summary>
    private const int DaysAhead = 7;

    /// <summary>Places that have a switch, a limit and a counter of their own.</summary>
    private static readonly Dictionary<GamePlacement, Rules> Own = new()
    {
        [INBOX] = new(static ads => ads.rewardVideoInboxOn, static ads => ads.inboxRVAdLimit),
        [WOODCHEST] = new(static ads => ads.rewardVideoWoodChestOn, static ads => ads.woodChestRVAdLimit),
        [STARCHEST] = new(static ads => ads.rewardVideoStarChestOn, static ads => ads.starChestRVAdLimit),
        [FREEPLAY] = new(static ads => ads.rewardVideoFreePlayOn, static ads => ads.freePlayRVAdLimit),
        [TRIBUTE] = new(static ads => ads.rewardVideoTributeOn, static ads => ads.tributeRVAdLimit),
        [SHRINE] = new(static ads => ads.rewardVideoShrineOn, static ads => ads.shrineRVAdLimit),
        [CATCHZUV] = new(static ads => ads.rewardVideoCatchZuvOn, static ads => ads.catchZuvRVAdLimit),
        [CLUBPOINTS] = new(static ads => ads.rewardVideoClubPointsOn, static ads => ads.clubPointsRVAdLimit),
    };

    public static AdVideo Inst { get; } = new();

    private static AdsCfg? Ads => LorvaneGlobals.Inst?.adsCfg;

    /// <summary>
    /// Today's total of a counter. What was counted on days that are still to come belongs to it, or whoever sets his clock back could have each day
    /// twice.
    /// </summary>
    public static int CountToday(string counter) => FlagInventory.Inst.GetTotalNumEvents(counter, -DaysAhead, 0);

    /// <summary>As reports and the SDK call a place.</summary>
    public static string NameOf(GamePlacement placement) => placement.ToString().ToLowerInvariant();

    public int GetWatchCount(GamePlacement placement = GLOBAL) => CountToday(Own.ContainsKey(placement) ? $"{Watched}_{NameOf(placement)}" : Watched);

    /// <summary>How many of the films for club points have brought them.</summary>
    public int GetAwardCount(GamePlacement placement) => CountToday(placement == CLUBPOINTS ? "ad_awarded_clubpoints" : "ad_awarded");

    public int AdLimit(GamePlacement placement = GLOBAL) =>
        Ads is not { } ads ? 0 : Own.TryGetValue(placement, out var rules) ? rules.Limit(ads) : ads.rewardVideoAdLimit;

    public bool IsUserUnderAdLimit() => IsUserUnderAdLimitFor(GLOBAL);

    public bool IsUserUnderAdLimitFor(GamePlacement placement) => GetWatchCount(placement) < AdLimit(placement);

    public bool IsAdPlacementEnabled(GamePlacement placement) =>
        placement != GLOBAL && Ads is { } ads && (Own.TryGetValue(placement, out var rules) ? rules.IsOn(ads) : ads.rewardVideoOn);

    public bool CanWatchVideo() => AdRewardVideoController.Inst.IsUserAllowedToWatchAd(true);

    public bool IsPayer() => LorvaneIAPSyncNamespace.Inst.GetTransactionCount() > 0;

    /// <summary>Whether there is a rule for those who haven't bought for long. Who never did is one of them.</summary>
    public bool NoAnalytics_IsStalePayerKnown(out bool isStalePayer)
    {
        isStalePayer = false;
        if (Ads is not { stalePayerLiveOpsSet: true, stalePayerOn: true } ads)
            return false;
        isStalePayer = LorvaneIAPSyncNamespace.Inst.GetAllTransactions().Where(one => one.WithinPastNDays(ads.stalePayerNDaysLookBack)).Sum(static one => one.GetPaymentCents())
            <= ads.stalePayerMaxCents;
        return true;
    }

    public bool IsStalePayer() => IsPayer() && NoAnalytics_IsStalePayerKnown(out var isStale) && isStale;

    private sealed record Rules(Func<AdsCfg, bool> IsOn, Func<AdsCfg, int> Limit);
}
