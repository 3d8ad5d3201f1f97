/// <summary>A benefit that was used, and the amount it changed.</summary>
public class BenefitAnalyticParams(BenefitType benefitType, int baseAmount)
{
    /// <summary>
    /// Widened from the constructor's int; a float holds whole numbers exactly up to 16,777,216.
    /// </summary>
    public readonly float baseAmount = baseAmount;

    public BenefitType SourceBenefitType { get; } = benefitType;

    /// <summary>
    /// Only subclasses can fill these three, and only during construction; one left alone stays an
    /// empty text, not null.
    /// </summary>
    public string V2LegacyAttr36 { get; protected init; } = "";

    public string V2LegacyAttr37 { get; protected init; } = "";

    public string V2LegacyAttr38 { get; protected init; } = "";
}

/// <summary>
/// Passes 0 as the amount; its three numbers travel as text instead.
/// </summary>
public class GoldenMokuFirstBenefitAnalyticParams : BenefitAnalyticParams
{
    public GoldenMokuFirstBenefitAnalyticParams(int position, int offset, int stockCardCount) : base(BenefitType.GOLDEN_MOKU_FIRST, 0)
    {
        V2LegacyAttr36 = position.ToString();
        V2LegacyAttr37 = offset.ToString();
        V2LegacyAttr38 = stockCardCount.ToString();
    }
}
