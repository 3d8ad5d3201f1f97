/*
 * Keeps one banner ready and shows it on request. Initialize hooks the SDK's callbacks and starts
 * the AdLoader, which asks IsBannerNeeded after each wait and then calls Load. The SDK answers
 * through OnLoaded or OnFailed, ShowBanner puts a loaded banner on the screen, and OnShown,
 * OnFinished and an optional timer follow it to its end. State and adState are shared by all these
 * steps: the callbacks set them, and they decide whether a load, a show or a removal may go ahead.
 * AdBannerController hears of loading, opening and closing.
 */
using System.Collections;
using Brontal.Ads;
using Halcyra.JointMarketing;

/// <summary>Keeps a banner loaded, shows it in the middle of the edge, and takes it away again.</summary>
public sealed class AdsBrontalBannerService
{
    private const string Product = "banner_ads";
    private const int PauseAfterDismissal = 2;

    private static readonly Placement Edge = new("banner");

    private readonly AdState adState = new();
    private readonly AdLoader loader;

    /// <summary>
    /// Without a config the limit is 0, so the wait goes from 0 to 1 second and stays there. With a
    /// limit of 10 the waits are 0, 2, 4, 8 and then 16 seconds.
    /// </summary>
    private AdsBrontalBannerService() => loader = new(IsBannerNeeded, Load, static () => LorvaneGlobals.Inst?.adsCfg?.bannerDelayedLoadRetryMaxTime ?? 0);

    /// <summary>
    /// A reset drops State, adState and the loader together, so Initialize has to run again to
    /// point the SDK's callbacks at the new instance.
    /// </summary>
    static AdsBrontalBannerService() => FrameSystems.AddReset(static () => Inst = new());

    public static AdsBrontalBannerService Inst { get; private set; } = new();

    public AdBannerState State { get; private set; }

    /// <summary>
    /// Stays true while the banner is on the screen, because OnShown doesn't clear it.
    /// </summary>
    public bool IsAdFillAvailable => adState.adAvailable;

    private static IBannerAds? Banners => AdsPackage.AdsApi?.Banner;

    private static AdBannerController Controller => AdBannerController.Inst;

    public static void SkipShowBannerOpportunity(string reasonDetail) => Banners?.SkipShowOpportunity(Edge, AdSkipGameReason.GAME_LOGIC_SKIP, reasonDetail);

    public void Initialize()
    {
        // AdsPackage.AdsApi must exist by now, or the first assignment below throws.
        var banners = Banners!;
        banners.OnLoaded = loaded => AdLogger.Try("AdsEventHandler: OnBannerLoadedWithInfo error=", () => OnLoaded(loaded));
        banners.OnLoadFailed = _ => AdLogger.Try("AdsEventHandler: OnBannerLoadFailed error=", () => OnFailed("availability_callback", "false", loader.Milliseconds));
        banners.OnShown = () => AdLogger.Try("AdsEventHandler: Failed OnBannerShown:", OnShown);
        banners.OnShowFailed = why => AdLogger.Try("AdsEventHandler: OnBannerShowFailed:", () => OnFailed("show_failed", why));
        banners.OnFinished = _ => AdLogger.Try("AdsEventHandler: OnBannerFinished error:", OnFinished);
        // One that comes after it was taken away goes again.
        banners.OnWillShow = (_, _) =>
        {
            // The SDK may bring up a banner after OnFinished has set destroyed, which is why
            // DestroyBanner accepts that state too.
            if (State == AdBannerState.destroyed)
                DestroyBanner("OnBannerAdWillShow: HideBanner previously destroyed - rogue");
        };
        // Comes last, so that the first load finds its handlers in place.
        loader.StartAnew();
    }

    public void ShowBanner(string placementName)
    {
        if (!adState.adAvailable || Banners is not { } banners)
        {
            // Does nothing more if a retry is already waiting.
            loader.Continue();
            return;
        }
        // The SDK is given Edge; this name goes only into the reports and the revenue event, so it
        // is set before them.
        adState.placementName = placementName;
        ReportBanner("show");
        try
        {
            // Half of each width gives the left edge: a banner 320 wide on a screen of 1080 starts
            // at 540 - 160 = 380.
            banners.Show(Edge, Screen.Width / 2 - banners.Size.Width / 2, 0);
        }
        catch (Exception exception)
        {
            HOKU.Error("ShowBanner error:", HOKU.Topic.ADS, exception);
            Report("show_failed", exception.Message);
            Controller.BannerAdClosed();
            return;
        }
        if (LorvaneGlobals.Inst?.adsCfg is { bannerDestroyTimeoutEnabled: true } config)
            UpdateMgr.Inst.StartSequence(DoTakeAwayAfter(config.bannerDestroyTimeout));
    }

    public void DestroyBanner(string reason)
    {
        // A banner that is loaded but not yet shown is kept. State doesn't change here; that is
        // left to OnFinished.
        if (State is not (AdBannerState.shown or AdBannerState.destroyed))
            return;
        AdLogger.Try("DestroyBanner error: measage=", () =>
        {
            Report("destroy", reason);
            Banners?.Hide();
        });
    }

    private static void ReportBanner(string what) => UIAnalyticHelper.SendLegacyUIEvent(Product, what, AdRewardVideoController.VendorName, Product);

    private void Report(string what, string detail = "", int milliseconds = 0) =>
        AdAnalytics.Record(Product, what, adState.placementName, detail, milliseconds, adState);

    /// <summary>
    /// Without an SDK the last comparison is null == false, which is false, so Load is not reached
    /// and may rely on Banners.
    /// </summary>
    private bool IsBannerNeeded() => State != AdBannerState.loaded && !adState.requestInProcess && Banners?.IsShowing() == false;

    /// <summary>
    /// Clears the impression data first, so that a failed request isn't reported under the previous
    /// banner's network. The request flag holds back further loads until OnLoaded or OnFailed.
    /// </summary>
    private void Load()
    {
        (adState.requestInProcess, adState.impressionData, State) = (true, new(), AdBannerState.requested);
        ReportBanner("request");
        Banners!.Load();
    }

    private void OnLoaded(ImpressionData loaded)
    {
        (adState.adAvailable, adState.requestInProcess, adState.impressionData, State) = (true, false, loaded, AdBannerState.loaded);
        loader.Succeed();
        Report("availability_callback", "true", loader.Milliseconds);
        Controller.BannerAdLoaded();
    }

    private void OnShown()
    {
        State = AdBannerState.shown;
        AdAnalytics.RecordAdRevenue(Product, JointMarketingAdRevenue.AdType.BANNER, adState);
        Report("opened");
        Controller.BannerAdOpened();
    }

    /// <summary>
    /// Serves failed loads and failed shows alike. The flags must be cleared for the retry, since
    /// IsBannerNeeded refuses while a request runs or a banner counts as loaded.
    /// </summary>
    private void OnFailed(string what, string why, int milliseconds = 0)
    {
        (adState.adAvailable, adState.requestInProcess, State) = (false, false, AdBannerState.failed);
        Report(what, why, milliseconds);
        loader.Continue();
    }

    /// <summary>The next one may be loaded already.</summary>
    private void OnFinished()
    {
        Report("closed");
        // If a newer banner is loaded or on its way, its state must survive the end of the old
        // one.
        if (State is not (AdBannerState.loaded or AdBannerState.requested))
        {
            (adState.adAvailable, State) = (false, AdBannerState.destroyed);
            loader.Continue(PauseAfterDismissal);
        }
        Controller.BannerAdClosed();
    }

    /// <summary>
    /// Counts whole seconds, so 2.5 waits three. It gives up as soon as State is no longer shown,
    /// which keeps it from touching a banner that has closed.
    /// </summary>
    private IEnumerator DoTakeAwayAfter(float seconds)
    {
        for (var waited = 0; waited < seconds; waited++)
        {
            yield return 1f;
            if (State != AdBannerState.shown)
                yield break;
        }
        DestroyBanner("timer");
    }
}
