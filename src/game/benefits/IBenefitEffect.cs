/// <summary>All running benefits of one type together.</summary>
public interface IBenefitEffect
{
    bool HasSourceType(BenefitSourceType sourceType);

    void AddSource(BenefitEffectSource source);

    DateTime? GetExpireTimeUTC();

    BenefitEffectSource? GetSource(BenefitSourceType sourceType);

    int GetTotalCountBySourceType(BenefitSourceType sourceType);

    int countVal { get; }

    float percVal { get; }

    string BenefitId { get; }

    string StrVal { get; }

    BenefitType BenefitType { get; }
}

/// <summary>What one kind of source adds to a benefit.</summary>
public class BenefitEffectSource(BenefitSourceType sourceType, int countVal, float percentVal)
{
    public BenefitSourceType sourceType = sourceType;
    public int countVal = countVal;
    public float percentVal = percentVal;
    public DateTime? expireTime;

    /// <summary>
    /// A percVal of 0 in the config becomes 1 and any other value stays, so 0.25 remains 0.25. This
    /// constructor sets no expireTime, which therefore stays null.
    /// </summary>
    public BenefitEffectSource(BenefitCfg config, BenefitSourceType sourceType)
        : this(sourceType, config.countVal, config.percVal == 0 ? 1 : config.percVal)
    {
    }

    /// <summary>
    /// The config constructor runs first, so 0 becomes 1 here too. Then the grant's own end time is
    /// taken over, and it may be null.
    /// </summary>
    public BenefitEffectSource(BenefitCfgInstance grant, BenefitSourceType sourceType) : this(grant.Cfg, sourceType) =>
        expireTime = grant.ExpireTimeUTC;
}

/// <summary>One benefit given to the player.</summary>
public record BenefitCfgInstance(BenefitCfg Cfg, DateTime? ExpireTimeUTC);
