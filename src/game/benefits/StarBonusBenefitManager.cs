public interface IStarBonusBenefitManager
{
    BenefitEffect? GetBenefitEffectForStarRewards();
}

/// <summary>Names the benefit that the star bonus event runs on.</summary>
public sealed class StarBonusBenefitManager : IStarBonusBenefitManager
{
    public BenefitEffect? GetBenefitEffectForStarRewards() =>
        StarRewardSpecialEventDBCfg.Inst is { } config && BenefitsDBCfg.Inst?.GetBenefitCfgById(config.benefitId) is { } benefit
            ? new BenefitEffect(benefit.benefitId, benefit.benefitType, benefit.strVal)
            : null;
}
