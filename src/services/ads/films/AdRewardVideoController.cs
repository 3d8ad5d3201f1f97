using System.Collections;
using Ads;
using Brontal.Ads;
using AdType = Ads.AdType;

/// <summary>
/// Offers films that pay, and shows them. Each place has its way of its own (see the other files); all of them play one film at a time, and only after a
/// tap.
/// </summary>
public sealed partial class AdRewardVideoController
{
    internal const string VendorName = "brontal";

    /// <summary>The button that was pressed has gone down by then.</summary>
    private const float Pause = 0.1f;

    private CoroutineHandle? running;
    private Action<bool>? postVendorAdCompleteCallback;

    static AdRewardVideoController() => FrameSystems.AddReset(static () => Inst = new());

    public static AdRewardVideoController Inst { get; private set; } = new();

    /// <summary>The film that was started last could be seen.</summary>
    public bool adOpenedEventFired { get; set; }

    private static AdsBrontalRewardVideoService Vendor => AdsBrontalRewardVideoService.Inst;

    private static AdsCfg? Config => LorvaneGlobals.Inst?.adsCfg;

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    /// <summary>Whether the day still has a film for the player, ready or not.</summary>
    public bool IsUserAllowedToWatchAd(bool useCapLimitCheck) => Config is { brontalAdsConfig.enabled: true } ads && ads.IsOn(AdType.RewardVideo)
        && (!useCapLimitCheck || AdVideo.Inst.IsUserUnderAdLimit());

    public bool IsVideoAvailable(string placementName) => IsAdAvailableFromVendor(placementName, false);

    public bool IsAdAvailableFromVendor(string placement, bool recordAnaltyic)
    {
        var why = Config?.IsOn(AdType.RewardVideo) != true ? "ad_product_off"
            : !Vendor.VendorInitialized() ? "vendor_not_initialized"
            : !Vendor.IsAdFillAvailable() ? "inventory_unavailable" : null;
        if (why != null && recordAnaltyic)
            Report("unavailable", placement, reason: why);
        return why == null;
    }

    /// <summary>Whether the player may be offered a film there now.</summary>
    public bool CanShowAdCTAFor(AdVideo.GamePlacement gamePlacement, bool useCapLimitCheck)
    {
        var answer = AdsEligibility.EligibleFor(gamePlacement, useCapLimitCheck);
        if (!answer.IsEligible)
            BrontalAdsSkipShowRewardedOpportunity(AdVideo.NameOf(gamePlacement), answer.AdSkipGameReason, answer.ReasonDetail);
        return answer.IsEligible;
    }

    /// <summary>An offer can be seen. The SDK only wants to hear of those that the game leaves out.</summary>
    public void BrontalAdsDisplayRewardedButtonShown(string placementName)
    {
    }

    /// <inheritdoc cref="BrontalAdsDisplayRewardedButtonShown"/>
    public void BrontalAdsShowRewardedOpportunityExpired(string placementName)
    {
    }

    public void BrontalAdsSkipShowRewardedOpportunity(string placementName, string reasonDetail) =>
        BrontalAdsSkipShowRewardedOpportunity(placementName, AdSkipGameReason.GAME_LOGIC_SKIP, reasonDetail);

    public void BrontalAdsSkipShowRewardedOpportunity(string placementName, AdSkipGameReason adSkipGameReason, string reasonDetail) =>
        Vendor.SkipShowRewardedOpportunity(placementName, adSkipGameReason, reasonDetail);

    /// <summary>The day's films are counted by this report.</summary>
    public void RecordAdWatched(string placement, bool adWasWatched) => Report("ad_watched", placement, adWasWatched);

    public void RecordAdAwarded(string placement, bool adWasWatched) => Report("ad_awarded", placement, adWasWatched);

    /// <param name="overCap">The player has seen all films of the day.</param>
    public void ShowAdUnavailable(bool overCap, Action? callback)
    {
        if (Dialogs.IsViewAvailable)
            Dialogs.Alert("sorry", overCap ? "ad_unavailable_over_cap_msg" : "ad_unavailable_msg", "ok", callback);
        else
            callback?.Invoke();
    }

    /// <summary>The film that was started last has ended.</summary>
    /// <param name="cleanAd">It was seen to its end.</param>
    public void CheckAndProcessAdCompleteRewardFlow(bool cleanAd)
    {
        var (wasOpened, callback) = (adOpenedEventFired, postVendorAdCompleteCallback);
        (adOpenedEventFired, postVendorAdCompleteCallback) = (false, null);
        callback?.Invoke(cleanAd);
        if (cleanAd)
            AwardManager.NoteSeen();
        else
            AwardManager.SetAdRecoveryFlag(false);
        // Last, so that a quest in trouble takes nobody's reward.
        if (wasOpened)
            GoalWatchAdsData.ReportProgress(1);
    }

    private static void Report(string what, string placement, bool? isWatched = null, string? reason = null) =>
        UIAnalyticHelper.SendLegacyUIEvent("reward_ads", what, reason ?? VendorName, placement, isWatched switch { true => "true", false => "false", null => "" });

    /// <summary>Shows one film, after what a campaign may have to say first.</summary>
    /// <param name="callback">Hears once whether it was seen to its end.</param>
    private IEnumerator DoPlayVideo(string placement, Action<bool> callback)
    {
        adOpenedEventFired = false;
        postVendorAdCompleteCallback = cleanAd =>
        {
            callback(cleanAd);
            RecordAdWatched(placement, cleanAd);
        };
        if (DIPSCfg.Inst?.Trigger(DIPSTriggerType.REWARD_VIDEO_OPT_IN, ignoreGlobalCooldown: true) is { } campaign)
            yield return campaign.coroutine;
        yield return Pause;
        Report("show", placement);
        Vendor.ShowRewardedVideo(placement);
    }
}
