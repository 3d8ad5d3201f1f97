/*
 * Reads from the dynamic configuration what ads of a type may do at a placement. GetSupplyConfig
 * takes the property that FindProperties picks, reads its JSON loosely and leaves out list entries
 * that are incomplete. GetAdsEnabled answers from a property of its own, and neither of the two
 * looks at the other, so a caller that needs both answers has to ask for both.
 */
using Brontal.FrequencyCapping;
using Brontal.RemoteConfig;

namespace Brontal.Ads;

/// <summary>What the game lets a kind of ads do at a placement.</summary>
internal sealed record SupplyConfig(
    bool Enabled, IReadOnlyList<FrequencyOption> CappingRules, IReadOnlyList<int> Opportunities, int? OpportunitiesPerAd,
    IReadOnlyList<RewardOption> RewardOptions)
{
    /// <summary>Where nothing is configured, everything may be.</summary>
    public static SupplyConfig Free { get; } = new(true, [], [], null, []);
}

internal static class AdsSupplyConfig
{
    private const string AdsEnabledKey = "ads_enabled";
    private const string PropertiesKey = "properties";

    public static bool GetAdsEnabled(AdType type) => FindAdsEnabled(type)?.GetValueAsBool() ?? true;

    public static ConfigProperty? FindAdsEnabled(AdType type) =>
        AdsDynamicRemoteConfig.Find(AdsDynamicRemoteConfig.Supply, AdsEnabledKey, AdsDynamicRemoteConfig.TagOf(type));

    public static ConfigProperty? FindProperties(AdType type, Placement? placement)
    {
        // The placement's tag comes after the type's and so outweighs it. Only the one
        // NonePlacement instance counts as no placement, as the comparison is by reference.
        var tag = placement == null || ReferenceEquals(placement, Placement.NonePlacement) ? null : $"placement_{placement.Primary}";
        return AdsDynamicRemoteConfig.Find(AdsDynamicRemoteConfig.Supply, PropertiesKey, AdsDynamicRemoteConfig.TagOf(type), tag);
    }

    public static SupplyConfig GetSupplyConfig(AdType type, Placement? placement)
    {
        if (FindProperties(type, placement) is not { } property)
            return SupplyConfig.Free;
        // A value that can't be parsed leads to the same settings as SupplyConfig.Free: enabled,
        // without rules, opportunities or rewards.
        var json = property.Json();
        return new SupplyConfig(
            json.Member<bool?>("enabled") ?? true,
            [.. json.Member<object>("cappingRules").Objects().Select(ReadRule).OfType<FrequencyOption>()],
            [.. json.Member<List<object?>>("opportunities")?.OfType<int>() ?? []],
            json.WholeNumber("opportunitiesPerAd"),
            [.. json.Member<object>("rewardOptions").Objects().Select(ReadOption).OfType<RewardOption>()]);
    }

    /// <summary>
    /// All three members are needed; a rule without its unit becomes null and is dropped by the
    /// caller, while the others stay. Fractions are cut off, so 2.7 impressions count as 2.
    /// </summary>
    private static FrequencyOption? ReadRule(object rule) =>
        rule.WholeNumber("impressions") is { } impressions && rule.WholeNumber("period") is { } period
        && rule.Named<FrequencyUnit>("unit") is { } unit
            ? new FrequencyOption(impressions, unit, period)
            : null;

    /// <summary>
    /// Dropping an incomplete option doesn't rescale the probabilities of the rest.
    /// </summary>
    private static RewardOption? ReadOption(object option) =>
        option.Number("probability") is { } probability && option.Member<string>("currency") is { } currency
        && option.WholeNumber("quantity") is { } quantity && option.Member<string>("signature") is { } signature
            ? new RewardOption(new Reward(currency, quantity, signature), probability)
            : null;
}
