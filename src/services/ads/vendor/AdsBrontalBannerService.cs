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

    private AdsBrontalBannerService() => loader = new(IsBannerNeeded, Load, static () => LorvaneGlobals.Inst?.adsCfg?.bannerDelayedLoadRetryMaxTime ?? 0);

    static AdsBrontalBannerService() => FrameSystems.AddReset(static () => Inst = new());

    public static AdsBrontalBannerService Inst { get; private set; } = new();

    public AdBannerState State { get; private set; }

    public bool IsAdFillAvailable => adState.adAvailable;

    private static IBannerAds? Banners => AdsPackage.AdsApi?.Banner;

    private static AdBannerController Controller => AdBannerController.Inst;

    public static void SkipShowBannerOpportunity(string reasonDetail) => Banners?.SkipShowOpportunity(Edge, AdSkipGameReason.GAME_LOGIC_SKIP, reasonDetail);

    public void Initialize()
    {
        var banners = Banners!;
        (banners.OnLoaded, banners.OnLoadFailed, banners.OnShown, banners.OnShowFailed, banners.OnFinished) =
            (OnLoaded, _ => OnFailed("availability_callback", "false", loader.Milliseconds), OnShown, why => OnFailed("show_failed", why), _ => OnFinished());
        // One that comes after it was taken away goes again.
        banners.OnWillShow = (_, _) =>
        {
            if (State == AdBannerState.destroyed)
                DestroyBanner("OnBannerAdWillShow: HideBanner previously destroyed - rogue");
        };
        loader.StartAnew();
    }

    public void ShowBanner(string placementName)
    {
        if (!adState.adAvailable || Banners is not { } banners)
        {
            loader.Continue();
            return;
        }
        adState.placementName = placementName;
        banners.Show(Edge, Screen.Width / 2 - banners.Size.Width / 2, 0);
        if (LorvaneGlobals.Inst?.adsCfg is { bannerDestroyTimeoutEnabled: true } config)
            UpdateMgr.Inst.StartSequence(DoTakeAwayAfter(config.bannerDestroyTimeout));
    }

    public void DestroyBanner(string reason)
    {
        if (State is not (AdBannerState.shown or AdBannerState.destroyed))
            return;
        Report("destroy", reason);
        Banners?.Hide();
    }

    private void Report(string what, string detail = "", int milliseconds = 0) =>
        AdAnalytics.Record(Product, what, adState.placementName, detail, milliseconds, adState);

    private bool IsBannerNeeded() => State != AdBannerState.loaded && !adState.requestInProcess && Banners?.IsShowing() == false;

    private void Load()
    {
        (adState.requestInProcess, State) = (true, AdBannerState.requested);
        UIAnalyticHelper.SendLegacyUIEvent("banner_ads", "request", AdRewardVideoController.VendorName, Product);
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
        if (State is not (AdBannerState.loaded or AdBannerState.requested))
        {
            (adState.adAvailable, State) = (false, AdBannerState.destroyed);
            loader.Continue(PauseAfterDismissal);
        }
        Controller.BannerAdClosed();
    }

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
