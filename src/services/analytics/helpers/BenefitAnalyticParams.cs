/// <summary>A benefit that was used, and the amount it changed.</summary>
public class BenefitAnalyticParams(BenefitType benefitType, int baseAmount)
{
    public readonly float baseAmount = baseAmount;

    /// <summary>
    /// Filled when Effects is first read and then kept, so later reads show the benefits of that
    /// moment. No list gives an empty array.
    /// </summary>
    private BenefitEffect[]? effects;

    public BenefitType SourceBenefitType { get; } = benefitType;

    /// <summary>Everything that gives the benefit, each by itself.</summary>
    public BenefitEffect[] Effects => effects ??= Services.Of<IUncombinedBenefitsList>().GetBenefits(SourceBenefitType) ?? [];

    /// <summary>
    /// Only a derived class can set these three, and only while the object is made; otherwise they
    /// stay empty.
    /// </summary>
    public string V2LegacyAttr36 { get; protected init; } = "";

    public string V2LegacyAttr37 { get; protected init; } = "";

    public string V2LegacyAttr38 { get; protected init; } = "";
}

public class GoldenMokuFirstBenefitAnalyticParams : BenefitAnalyticParams
{
    public readonly string position;
    public readonly string offset;
    public readonly string stockCardCount;

    public GoldenMokuFirstBenefitAnalyticParams(int position, int offset, int stockCardCount) : base(BenefitType.GOLDEN_MOKU_FIRST, 0)
    {
        // One text goes to both the field and the older attribute. The field needs "this", since
        // the parameter of the same name is a number.
        V2LegacyAttr36 = this.position = position.ToString();
        V2LegacyAttr37 = this.offset = offset.ToString();
        V2LegacyAttr38 = this.stockCardCount = stockCardCount.ToString();
    }
}
