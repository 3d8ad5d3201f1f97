using System.Diagnostics.CodeAnalysis;

/// <summary>Whoever gives benefits tells here which of them run now.</summary>
public interface IBenefitProvider
{
    void AddBenefits(IReadOnlyList<BenefitType> types, Dictionary<BenefitType, BenefitDictionary> benefits);
}

/// <summary>The benefits of one type, by their ids.</summary>
public class BenefitDictionary
{
    private readonly SortedDictionary<string, BenefitEffect> effects = new(StringComparer.Ordinal);

    public void Add(BenefitCfgInstance grant, BenefitSourceType sourceType)
    {
        var config = grant.Cfg;
        if (!effects.TryGetValue(config.benefitId, out var effect))
            effects.Add(config.benefitId, effect = new BenefitEffect(config.benefitId, config.benefitType, config.strVal));
        effect.AddSource(new BenefitEffectSource(grant, sourceType));
    }

    public BenefitEffect[]? GetBenefitEffectArray() => effects.Count == 0 ? null : [.. effects.Values];
}

/// <summary>The timed benefits that run now. A card game keeps those with which its level was entered.</summary>
public class BenefitManager(IReadOnlyList<IBenefitProvider> providers) : IBenefitManager
{
    private Dictionary<BenefitType, BenefitEffect> cache = [];

    public static IBenefitManager Inst => Locator.Inst.GetRequiredService<IBenefitManager>();

    public bool TryGetTotalBenefit(BenefitType type, [NotNullWhen(true)] out IBenefitEffect? effect, bool useCache)
    {
        effect = useCache ? cache.GetValueOrDefault(type) : Gather([type]).GetValueOrDefault(type);
        return effect != null;
    }

    public void CacheBenefitsForSolitaireGame() => cache = Gather(BenefitTypeHelper.BenefitsCachedForSolitaireGame);

    /// <summary>The first benefit of each type takes all others in.</summary>
    public static BenefitEffect? CombineBenefitsThatHaveSameType(BenefitEffect[]? effects)
    {
        if (effects is not [var total, .. var others])
            return null;
        foreach (var other in others)
            total.Combine(other);
        return total;
    }

    private Dictionary<BenefitType, BenefitEffect> Gather(IReadOnlyList<BenefitType> types)
    {
        var found = new Dictionary<BenefitType, BenefitDictionary>();
        foreach (var provider in providers)
            try
            {
                provider.AddBenefits(types, found);
            }
            catch (Exception e)
            {
                HOKU.Error($"Add benefits failed for {provider.GetType().Name}", HOKU.Topic.NONE, e);
            }
        var combined = new Dictionary<BenefitType, BenefitEffect>();
        foreach (var (type, benefits) in found)
            if (CombineBenefitsThatHaveSameType(benefits.GetBenefitEffectArray()) is { } total)
                combined.Add(type, total);
        return combined;
    }
}
