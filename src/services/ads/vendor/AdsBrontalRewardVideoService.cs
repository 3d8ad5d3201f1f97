/*
 * Fits the shared film code of AdsBrontalFilmService to rewarded films and leads each play to its
 * payout or refusal. ShowRewardedVideo checks for a film, clears the banner away and enters the
 * base's Show; the base then calls Opened, Failed or Finished. These pass the outcome to
 * AdRewardVideoController, with true for a finished film and false for a missing one.
 */
using Ads;
using Brontal.Ads;
using Halcyra.JointMarketing;

/// <summary>The films that pay.</summary>
public sealed class AdsBrontalRewardVideoService() : AdsBrontalFilmService(new("ShowRewardedVideo error:", "AdsEventHandler: Failed OnRewardedVideoLoaded:",
    "AdsEventHandler: Failed OnRewardedAdDisplayed:", "AdsEventHandler: Error in OnRewardedAdShowFailed:", "AdsEventHandler: Error in OnRewardedAdFinished:"))
{
    static AdsBrontalRewardVideoService() => FrameSystems.AddReset(static () => Inst = new());

    public static AdsBrontalRewardVideoService Inst { get; private set; } = new();

    protected override string Product => "reward_ads";

    protected override string CrashNote => "RewardVideo";

    protected override JointMarketingAdRevenue.AdType Kind => JointMarketingAdRevenue.AdType.REWARDED;

    protected override IFullScreenAds? Films => AdsPackage.AdsApi?.Rewarded;

    private static AdRewardVideoController Controller => AdRewardVideoController.Inst;

    public override void Initialize()
    {
        // The player is paid when the film has ended, whatever the network says it gives.
        AdsPackage.AdsApi!.Rewarded.OnRewardGiven = reward =>
            AdLogger.Try("AdsEventHandler: Error in OnRewardedRewardGiven:", () => Report("reward_callback", reward?.Currency ?? ""));
        // Starts the first load, so the reward handler is set before it.
        base.Initialize();
        UpdateMgr.Inst.StartSequence(AwardManager.AdCrashRecoveryHandler());
    }

    public bool VendorInitialized() => AdsPackage.AdsApi?.IsInitialized() == true;

    public void ShowRewardedVideo(string placementName)
    {
        // Reads the last known answer, set by OnLoaded or IsAdFillAvailable, without asking the
        // SDK again. With no film the player still gets the notice through Failed, but no "show"
        // is recorded.
        if (!State.adAvailable)
        {
            Failed();
            return;
        }
        if (LorvaneGlobals.Inst?.adsCfg is { bannerOn: true })
            AdBannerController.Inst.DestroyBannerAd("banner", "show_rv");
        // Report would name the place of the previous film here, as State.placementName changes
        // only in Show.
        AdAnalytics.Record(Product, "show", placementName);
        Show(placementName);
    }

    public void SkipShowRewardedOpportunity(string placementName, AdSkipGameReason adSkipGameReason, string reasonDetail) =>
        AdsPackage.AdsApi?.Rewarded.SkipShowOpportunity(new Placement(placementName), adSkipGameReason, reasonDetail);

    protected override void Opened() => Controller.adOpenedEventFired = true;

    /// <summary>The play ends when the player has read that there is no film. Whoever closes the program instead is not paid at the next start.</summary>
    protected override void Failed()
    {
        AwardManager.SetAdRecoveryFlag(false);
        // The flow that ends the play is handed over as a callback, to run after the notice and
        // not beside it.
        Controller.ShowAdUnavailable(false, static () => Controller.CheckAndProcessAdCompleteRewardFlow(false));
    }

    protected override void Finished() => Controller.CheckAndProcessAdCompleteRewardFlow(true);
}
