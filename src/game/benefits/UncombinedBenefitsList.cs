/// <summary>The benefits of one type, by their ids.</summary>
public class BenefitDictionary
{
    /// <summary>
    /// Ordinal order of the ids makes the array from GetBenefitEffectArray independent of the order
    /// in which providers add their grants.
    /// </summary>
    private readonly SortedDictionary<string, BenefitEffect> effects = new(StringComparer.Ordinal);

    public void Add(BenefitCfgInstance grant, BenefitSourceType sourceType)
    {
        var config = grant.Cfg;
        // Grants with the same id share one effect, each adding a source to it. Type and strVal
        // come from the first grant; those of later ones aren't looked at.
        if (!effects.TryGetValue(config.benefitId, out var effect))
            effects.Add(config.benefitId, effect = new BenefitEffect(config.benefitId, config.benefitType, config.strVal));
        effect.AddSource(new BenefitEffectSource(grant, sourceType));
    }

    public BenefitEffect[]? GetBenefitEffectArray() => effects.Count == 0 ? null : [.. effects.Values];
}

public interface IUncombinedBenefitsList
{
    Dictionary<BenefitType, BenefitEffect[]?> GetBenefits(IReadOnlyList<BenefitType> types);

    BenefitEffect[]? GetBenefits(BenefitType type);
}

/// <summary>Asks everybody who gives benefits.</summary>
public sealed class UncombinedBenefitsList(IBenefitProviders benefitProviders) : IUncombinedBenefitsList
{
    public Dictionary<BenefitType, BenefitEffect[]?> GetBenefits(IReadOnlyList<BenefitType> types)
    {
        var found = new Dictionary<BenefitType, BenefitDictionary>();
        foreach (var provider in benefitProviders.Providers)
            try
            {
                // Each provider has its own try, so one that throws doesn't keep the others from
                // being asked. What it put into the dictionary before failing stays in the result.
                provider.AddBenefits(types, found);
            }
            catch (Exception e)
            {
                HOKU.Error($"Add benefits failed for {provider.GetType().Name}", HOKU.Topic.NONE, e);
            }
        return found.ToDictionary(static pair => pair.Key, static pair => pair.Value.GetBenefitEffectArray());
    }

    /// <summary>
    /// A type that no provider has added has no key in the dictionary, which gives null here.
    /// </summary>
    public BenefitEffect[]? GetBenefits(BenefitType type) => GetBenefits([type]).GetValueOrDefault(type);
}

public interface IBenefitCombiner
{
    BenefitEffect? CombineBenefitsThatHaveSameType(BenefitEffect[]? effects);
}

public sealed class BenefitCombiner : IBenefitCombiner
{
    /// <summary>The first benefit takes all others in.</summary>
    public BenefitEffect? CombineBenefitsThatHaveSameType(BenefitEffect[]? effects)
    {
        // Null and an empty array both give null; a single effect comes back as it is.
        if (effects is not [var total, .. var others])
            return null;
        // The total is the array's own first element and not a new object, so the caller's array
        // holds the combined effect afterwards.
        foreach (var other in others)
            total.Combine(other);
        return total;
    }
}
