using System.Diagnostics.CodeAnalysis;

/// <summary>The timed benefits that run now.</summary>
public interface IBenefitManager
{
    /// <summary>With the cache, the answer stays the same for a whole card game.</summary>
    bool TryGetTotalBenefit(BenefitType type, [NotNullWhen(true)] out IBenefitEffect? effect, bool useCache);

    void CacheBenefitsForSolitaireGame();
}
