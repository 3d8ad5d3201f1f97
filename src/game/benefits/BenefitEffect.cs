/// <summary>All running benefits of one type together. Counts add up, and so do what percents lie above or below 1.</summary>
public class BenefitEffect(string benefitId, BenefitType benefitType, string strVal) : IBenefitEffect
{
    /// <summary>
    /// Holds at most one entry for each source type; AddSource merges a second one into the first.
    /// </summary>
    private readonly SortedDictionary<BenefitSourceType, BenefitEffectSource> sources = [];
    private readonly List<string> benefitIds = [benefitId];

    public string BenefitId { get; private set; } = benefitId;

    public BenefitType BenefitType => benefitType;

    public string StrVal => strVal;

    public int countVal => sources.Values.Sum(static source => source.countVal);

    /// <summary>
    /// Bonuses are added, not multiplied: sources of 1.2 and 1.5 give 1.7, not 1.8. The floor
    /// matters for discounts, as 0.4 and 0.3 would come to -0.3 and give 0 instead.
    /// </summary>
    public float percVal => MathF.Max(1 + sources.Values.Sum(static source => source.percentVal - 1), 0);

    public bool HasSourceType(BenefitSourceType sourceType) => sources.ContainsKey(sourceType);

    public BenefitEffectSource? GetSource(BenefitSourceType sourceType) => sources.GetValueOrDefault(sourceType);

    public int GetTotalCountBySourceType(BenefitSourceType sourceType) => GetSource(sourceType)?.countVal ?? 0;

    /// <summary>A source that never ends keeps the whole from ending; otherwise the latest end holds.</summary>
    public DateTime? GetExpireTimeUTC() =>
        sources.Count == 0 ? null : sources.Values.Select(static source => source.expireTime).Aggregate(Later);

    public int GetMultipliedAmount() => BenefitCfg.Multiply(percVal, countVal);

    /// <summary>
    /// Does nothing if no source of this type is present.
    /// </summary>
    public void OverrideSourcePercentVal(BenefitSourceType sourceType, float value) => GetSource(sourceType)?.percentVal = value;

    public void AddSource(BenefitEffectSource source)
    {
        if (GetSource(source.sourceType) is not { } known)
        {
            // The object itself is stored, so later additions of the same type change it in place.
            sources.Add(source.sourceType, source);
            return;
        }
        known.countVal += source.countVal;
        // Only the part above or below 1 is added, in step with percVal: 1.2 joined by 1.5 becomes
        // 1.7, whereas adding the whole factors would give 2.7.
        known.percentVal += source.percentVal - 1;
        known.expireTime = Later(known.expireTime, source.expireTime);
    }

    public void AddBenefitId(string id)
    {
        benefitIds.Add(id);
        // The ids are joined for display as one: a second id b turns a into a+b, while benefitIds
        // keeps them apart for the check in Combine.
        BenefitId = BenefitId == "" ? id : $"{BenefitId}+{id}";
    }

    public void Combine(BenefitEffect other)
    {
        foreach (var source in other.sources.Values)
            AddSource(source);
        // The sources are added in any case; this check only keeps a known id from being joined to
        // the name again.
        if (!benefitIds.Contains(other.BenefitId))
            AddBenefitId(other.BenefitId);
    }

    /// <summary>
    /// Null means no end and must be tested first. A comparison with null is false, so without the
    /// test a null in first place would lose to a date in second place.
    /// </summary>
    private static DateTime? Later(DateTime? one, DateTime? other) => one is null || other is null ? null : one > other ? one : other;
}
