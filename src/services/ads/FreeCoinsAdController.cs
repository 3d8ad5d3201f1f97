[NotBuilt]
public partial class FreeCoinsAdController : Component
{
    public static FreeCoinsAdController? Inst { get; protected set; }

    public void UpdateViewState()
    {
    }

    public void BrontalAdsDisplayRewardedButtonShown()
    {
    }

    public void BrontalAdsSkipShowRewardedOpportunity(string reason, string text)
    {
    }

    public void BrontalAdsShowRewardedOpportunityExpired()
    {
    }

    /// <summary>
    /// The answer is fixed: neither the configuration nor AdsOfferWallController is asked, so live
    /// settings can't make the wall visible to callers of this method.
    /// </summary>
    public bool IsOfferWallFeatureVisible() => false;
}
