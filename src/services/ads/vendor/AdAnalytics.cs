using Halcyra.JointMarketing;

/// <summary>Reports what the SDK does for the game, and what it earns.</summary>
public static class AdAnalytics
{
    private const int LongestText = 199, LongestNetwork = 99;

    /// <summary>Longer texts don't fit into the reports' columns.</summary>
    public static string Truncate(string text, int maxLength = LongestText) => text.Length <= maxLength ? text : text[..maxLength];

    /// <param name="product">"reward_ads", "interstitial_ads" or "banner_ads".</param>
    /// <param name="ad">Given where the report names the network and its clip.</param>
    public static void Record(string product, string what, string placement, string detail = "", long milliseconds = 0, AdState? ad = null) =>
        UIAnalyticHelper.SendLegacyUIEvent("ads_brontal", what, product, Truncate(placement), Truncate(detail), (int)Math.Min(milliseconds, int.MaxValue),
            value_varchar6: ad == null ? null : Truncate(ad.NetworkAndCreative(), LongestNetwork));

    /// <summary>Marketing hears of it only if something was earned and the player consents.</summary>
    public static void RecordAdRevenue(string product, JointMarketingAdRevenue.AdType kind, AdState ad)
    {
        UIAnalyticHelper.SendLegacyUIEvent("ads_rev", Truncate($"{ad.ToAdUnitAnalytic()}|{product}"), "", Truncate(ad.ToNetworkAnalytic()), Truncate(ad.ToImpressionAnalytic()));
        var earned = ad.impressionData;
        if (earned.Revenue > 0 && !string.IsNullOrWhiteSpace(earned.Network) && AdsConsent.HasUserConsented)
            Services.Of<IJointMarketingService>().ReportAdRevenue(new(earned.Network, JointMarketingAdRevenue.NetworkType.ApplovinMax, earned.Revenue)
            {
                AdUnit = earned.AdUnitId, Placement = ad.placementName, AdvertType = kind,
            });
    }
}
