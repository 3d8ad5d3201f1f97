using Brontal.FrequencyCapping;

namespace Brontal.Ads;

/// <summary>Whether the game's rules allow ads of a kind at a placement: switches, numbered opportunities and caps.</summary>
internal sealed class Eligibility(AdFrequencyCappingService caps)
{
    /// <summary>Null if nothing speaks against it. Without a placement, as for a load, only the switches count.</summary>
    public AdSkipReason? FindRefusal(AdType type, Placement? placement)
    {
        var supply = AdsSupplyConfig.GetSupplyConfig(type, placement);
        return !AdsSupplyConfig.GetAdsEnabled(type) || !supply.Enabled ? AdSkipReason.AD_DISABLED
            : placement == null ? null
            : IsExcluded(supply, placement.Opportunity) ? AdSkipReason.EXCLUDED_OPPORTUNITY
            : caps.CanDisplay(type, placement, supply.CappingRules) ? null
            : AdSkipReason.CAPPING_RULE;
    }

    public NextOpportunity GetNextOpportunity(AdType type, Placement? placement) =>
        placement == null || FindRefusal(type, placement) is AdSkipReason.AD_DISABLED or AdSkipReason.EXCLUDED_OPPORTUNITY
            ? default
            : caps.NextOpportunity(type, placement, AdsSupplyConfig.GetSupplyConfig(type, placement).CappingRules);

    /// <summary>Counts when something is shown, or about to be.</summary>
    public void HandleImpression(AdType type, Placement placement) =>
        caps.AddImpression(type, placement, AdsSupplyConfig.GetSupplyConfig(type, placement).CappingRules);

    /// <summary>Opportunities count from 1. Those of a list may do, and of these each so many-th.</summary>
    private static bool IsExcluded(SupplyConfig supply, int opportunity) =>
        opportunity >= 1
        && (supply.Opportunities.Count > 0 && !supply.Opportunities.Contains(opportunity)
            || supply.OpportunitiesPerAd is >= 1 and var spacing && (opportunity - 1) % spacing != 0);
}
