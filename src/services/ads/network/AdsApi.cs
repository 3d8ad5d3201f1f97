namespace Brontal.Ads;

/// <summary>The door of the game into the SDK's ads, and what stands behind it for each kind. How the networks start stands beside.</summary>
internal sealed partial class AdsApi : IAdsApi
{
    private readonly BannerAds banner;
    private readonly FullScreenAds interstitial;
    private readonly FullScreenAds rewarded;
    private readonly FullScreenAds offerWall;

    public Action? OnInitializationFinished { get; set; }

    public Action<bool>? OnOfferWallInitialized { get; set; }

    public IBannerAds Banner => banner;

    public IFullScreenAds Interstitial => interstitial;

    public IRewardedAds Rewarded => rewarded;

    public IFullScreenAds OfferWall => offerWall;

    private IEnumerable<FullScreenAds> FullScreen => [interstitial, rewarded, offerWall];

    /// <summary>Every network has finished starting. Who asks too early is told.</summary>
    public bool IsReady() => IsInitialized() || Complain();

    /// <summary>The rules are known; networks may still be starting.</summary>
    public bool IsBuilt() => Eligibility != null || Complain();

    public void GrantGdprConsent() => SetGdprConsent(true, "sys.ad_gdpr_granted");

    public void RevokeGdprConsent() => SetGdprConsent(false, "sys.ad_gdpr_revoked");

    public bool IsAnyAdShowing() => IsReady() && (banner.Manager!.ShowFunnel.IsInShowingProcess || IsFullScreenAdShowing());

    public bool IsFullScreenAdShowing() => IsReady() && FullScreen.Any(static ads => ads.IsShowing());

    public void HideBanner(AdDismissedReason reason) => banner.Manager!.Hide(reason);

    public void ClearListeners()
    {
        (OnInitializationFinished, OnOfferWallInitialized) = (null, null);
        banner.ClearListeners();
        foreach (var ads in FullScreen)
            ads.ClearListeners();
    }

    public string GetAdUnitIdString(AdType type) => !IsReady() ? "Ads Package not initialized" : type switch
    {
        AdType.BANNER => banner.Manager!.AdUnit,
        AdType.INTERSTITIAL => interstitial.Manager!.AdUnit,
        AdType.REWARDED => rewarded.Manager!.AdUnit,
        AdType.OFFERWALL => offerWall.Manager!.AdUnit,
        _ => "Not Valid Ad Type",
    };

    public void ShowMediationDebugger()
    {
        if (IsReady())
            mediator!.ShowMediationDebugger();
    }

    private static bool Complain()
    {
        ZBLogger.LogWarning("Ads SDK being called before completing initialization. Consider implementing callbacks");
        return false;
    }

    /// <summary>What the player has answered when the game asked him about ads.</summary>
    private void SetGdprConsent(bool isGranted, string report)
    {
        if (!IsReady())
            return;
        TellMediators(isGranted);
        AdEvents.Send(report, static _ => null);
    }
}
