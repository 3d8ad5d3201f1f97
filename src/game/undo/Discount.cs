/// <summary>What a benefit leaves of a price.</summary>
public static class Discount
{
    /// <summary>Half a coin goes to the even side.</summary>
    public static long Apply(IBenefitEffect benefit, long price) => (long)Math.Round((decimal)benefit.percVal * price);

    /// <param name="fraction">The part taken off.</param>
    public static string Describe(decimal fraction) => string.Format(Text.Inst.TranslateIfContains("percent_off"), Math.Round(fraction * 100));

    public static string Describe(IBenefitEffect benefit) => Describe(1 - (decimal)benefit.percVal);
}
