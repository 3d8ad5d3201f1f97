/*
 * Fits the shared film code of AdsBrontalFilmService to interstitials by naming the SDK's slot,
 * the product and the log texts. ShowInterstitial enters the base's Show, and the base calls back
 * Opened and Finished, which pass the news to AdInterstitialController. The inherited Initialize
 * must run first, and again after a reset has replaced Inst.
 */
using Brontal.Ads;
using Halcyra.JointMarketing;

/// <summary>The films between two games, which pay nobody.</summary>
public sealed class AdsBrontalInterstitialService() : AdsBrontalFilmService(new("ShowInterstitial error:", "AdsEventHandler: Failed OnInterstitialLoaded:",
    "AdsEventHandler: Failed OnInterstitialShown:", "AdsEventHandler: Error in OnInterstitialFailedToDisplay:", "AdsEventHandler: Error in OnInterstitialFinished:"))
{
    static AdsBrontalInterstitialService() => FrameSystems.AddReset(static () => Inst = new());

    public static AdsBrontalInterstitialService Inst { get; private set; } = new();

    protected override string Product => "interstitial_ads";

    protected override string CrashNote => "Interstitial";

    protected override JointMarketingAdRevenue.AdType Kind => JointMarketingAdRevenue.AdType.INTERSTITIAL;

    protected override IFullScreenAds? Films => AdsPackage.AdsApi?.Interstitial;

    /// <summary>
    /// Doesn't check for a film first; an exception from the SDK ends in the base's OnShowFailed,
    /// which reports it and asks for another.
    /// </summary>
    public void ShowInterstitial(string placementName) => Show(placementName);

    protected override void Opened() => AdInterstitialController.Inst.InterstitialAdOpened();

    /// <summary>The game goes on when nothing has come for some seconds.</summary>
    protected override void Failed()
    {
    }

    protected override void Finished() => AdInterstitialController.Inst.InterstitialAdClosed();
}
