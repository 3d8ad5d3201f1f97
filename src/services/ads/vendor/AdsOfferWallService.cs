/*
 * Loads the offer wall for the one place named in the config, shows it, and mutes the game while
 * it is open. Initialize sets the SDK's callbacks and asks for the first wall; closing one brings
 * back the sound, tells AdsOfferWallController and asks for the next. It holds no state of its
 * own, so availability is asked of the SDK each time.
 */
using Brontal.Ads;

/// <summary>Keeps the wall of offers ready, and opens it.</summary>
public sealed class AdsOfferWallService
{
    private const string Product = "offerwall_ads";

    static AdsOfferWallService() => FrameSystems.AddReset(static () => Inst = new());

    public static AdsOfferWallService Inst { get; private set; } = new();

    private static IFullScreenAds? Walls => AdsPackage.AdsApi?.OfferWall;

    /// <summary>
    /// Empty without a config, in which case no wall counts as available and none is requested.
    /// </summary>
    private static string Place => LorvaneGlobals.Inst?.adsCfg?.offerwallConfig.placementFreeCoins ?? "";

    public static bool IsOfferWallAdAvailable() => Place.Length > 0 && Walls?.IsAvailable(new Placement(Place)) == true;

    public void Initialize()
    {
        // The SDK must exist before this runs, or setting the callbacks throws.
        var walls = Walls!;
        walls.OnLoaded = static () => Report("availability_callback", "true");
        walls.OnShown = static () =>
        {
            Jukebox.InstNoCreate?.GlobalMute();
            Report("opened");
        };
        walls.OnShowFailed = static why => Report("request_failed", why);
        walls.OnFinished = () =>
        {
            Jukebox.InstNoCreate?.GlobalMute(false);
            Report("closed");
            AdsOfferWallController.OfferWallAdClosed();
            RequestOfferWall();
        };
        RequestOfferWall();
    }

    public static void ShowOfferWall()
    {
        Report("show");
        Walls?.Show(new Placement(Place));
    }

    private static void RequestOfferWall()
    {
        if (Place.Length == 0 || IsOfferWallAdAvailable())
            return;
        Report("request");
        Walls?.Load();
    }

    private static void Report(string what, string detail = "") => UIAnalyticHelper.SendLegacyUIEvent("fyber", what, Product, Place, AdAnalytics.Truncate(detail));
}
