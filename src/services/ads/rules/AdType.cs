namespace Ads;

/// <summary>The game's kinds of advertising. The SDK numbers its own otherwise.</summary>
public enum AdType
{
    None = 0,
    NativeAd = 1,
    RewardVideo = 2,
    Interstitial = 3,
    Banner = 4,
    OfferWall = 5,
}
