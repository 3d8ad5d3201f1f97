/*
 * Holds what one ad impression earned, for JointMarketingService.ReportAdRevenue, which writes it
 * to analytics and counts the amount for SKAdNetwork. The constructor demands the paying network
 * and an amount, which can't change afterwards; type, unit and placement may be set later.
 */
namespace Halcyra.JointMarketing;

/// <summary>What one impression of an ad was worth.</summary>
public sealed class JointMarketingAdRevenue
{
    public JointMarketingAdRevenue(string monetizationNetwork, NetworkType mediationNetwork, double revenueAmountUSD)
    {
        if (string.IsNullOrWhiteSpace(monetizationNetwork))
            throw new ArgumentException("The parameter monitizationNetwork can not be null or empty.");
        // Zero is refused too, so an impression that earned nothing can't be reported.
        if (revenueAmountUSD <= 0)
            throw new ArgumentException("The parameter revenueAmountUSD must be greater than zero.");
        (MonetizationNetwork, MediationNetwork, RevenueAmount) = (monetizationNetwork, mediationNetwork, revenueAmountUSD);
    }

    /// <summary>
    /// Reported by the member's name and not its number, so renaming one changes the event.
    /// </summary>
    public enum NetworkType
    {
        NotSpecified = 0,
        GoogleAdMob = 1,
        MoPub = 2,
        IronSource = 3,
        ApplovinMax = 4,
        Fyber = 5,
        Appodeal = 6,
        Admost = 7,
        Topon = 8,
        Tradplus = 9,
        Yandex = 10,
    }

    public enum AdType
    {
        NotSpecified = 0,
        BANNER = 1,
        INTERSTITIAL = 2,
        NATIVE = 3,
        REWARDED = 4,
        APP_OPEN = 5,
        IMPRESSION_LEVEL_DATA = 6,
    }

    /// <summary>The network that paid.</summary>
    public string MonetizationNetwork { get; }

    public NetworkType MediationNetwork { get; }

    /// <summary>In US dollars.</summary>
    public double RevenueAmount { get; }

    public AdType AdvertType { get; set; }

    public string AdUnit { get; set; } = "";

    /// <summary>
    /// When left empty, it is reported as "undefined".
    /// </summary>
    public string Placement { get; set; } = "";
}
