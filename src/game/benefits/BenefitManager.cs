/*
 * Answers which total benefit of a type is in force, either worked out afresh or from a snapshot.
 * Fresh answers go through the uncombined list and the combiner at each call.
 * CacheBenefitsForSolitaireGame takes the snapshot and must run before anyone asks with useCache,
 * because until then the cache is empty and such calls return false.
 */
using System.Diagnostics.CodeAnalysis;

/// <summary>The timed benefits that run now. A card game keeps those with which its level was entered.</summary>
public class BenefitManager(IUncombinedBenefitsList uncombinedBenefits, IBenefitCombiner combiner) : IBenefitManager
{
    private Dictionary<BenefitType, BenefitEffect> cache = [];

    public static IBenefitManager Inst => Locator.Inst.GetRequiredService<IBenefitManager>();

    public bool TryGetTotalBenefit(BenefitType type, [NotNullWhen(true)] out IBenefitEffect? effect, bool useCache)
    {
        // The cache holds only types from BenefitTypeHelper.BenefitsCachedForSolitaireGame;
        // another type is found only with useCache off.
        effect = useCache ? cache.GetValueOrDefault(type) : combiner.CombineBenefitsThatHaveSameType(uncombinedBenefits.GetBenefits(type));
        return effect != null;
    }

    public void CacheBenefitsForSolitaireGame()
    {
        // Starting from an empty dictionary drops benefits of the previous game that have ended
        // since.
        cache = [];
        foreach (var (type, effects) in uncombinedBenefits.GetBenefits(BenefitTypeHelper.BenefitsCachedForSolitaireGame))
            if (combiner.CombineBenefitsThatHaveSameType(effects) is { } total)
                cache.Add(type, total);
    }
}
