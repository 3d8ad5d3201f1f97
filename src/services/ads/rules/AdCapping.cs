using System.Text.RegularExpressions;

namespace Ads;

/// <summary>Keeps the daily limits that the live configuration sets besides those of the places.</summary>
public static class AdCapping
{
    public static void ApplyAdConsumptionToCaps(AdType adType, string placementName)
    {
        foreach (var cap in CapsOf(adType, placementName))
            FlagInventory.Inst.RecordDailyAnalytics(CounterOf(cap), true, 1, false);
    }

    public static bool IsAdConsumptionCapped(AdType adType, string placementName) =>
        CapsOf(adType, placementName).Any(static cap => AdVideo.CountToday(CounterOf(cap)) >= cap.cap);

    /// <summary>Commas separate counters.</summary>
    private static string CounterOf(AdsCfg.CapConfig cap) => $"{cap.adType}_{cap.placement.Replace(',', ';')}_count";

    /// <summary>Patterns come from outside, so they must not be able to take long.</summary>
    private static IEnumerable<AdsCfg.CapConfig> CapsOf(AdType adType, string placementName) =>
        LorvaneGlobals.Inst?.adsCfg?.cappingConfig is not { enabled: true } config ? []
            : config.capConfigs.Where(cap => cap.enabled && cap.adType == adType
                && Regex.IsMatch(placementName, cap.placement, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant | RegexOptions.NonBacktracking));
}
