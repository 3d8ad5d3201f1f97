[NotBuilt]
public partial class AdBannerController
{
    /// <summary>
    /// May be null, so callers have to check. Only this class and those derived from it can set it.
    /// </summary>
    public static AdBannerController? Inst { get; protected set; }

    /// <summary>
    /// The body is empty, so a call shows nothing.
    /// </summary>
    public void TriggerBannerIfAvailable(string placement, string gameFlow)
    {
    }

    public void DestroyBannerAd(string placement, string gameFlow)
    {
    }

    public void ConcealActiveBannerAd(string placement, string gameFlow)
    {
    }

    public void RevealActiveBannerAd(string placement, string gameFlow)
    {
    }
}
