public partial class DIPSCampaign
{
    public bool HasCustomEligibilityCode => !string.IsNullOrEmpty(customEligibilityCodeCheck);

    /// <summary>The live configuration may write another condition at any time.</summary>
    public Func<bool>? CustomEligibilityCodeFunc => CalculateCustomEligibilityCodeFunc();

    /// <summary>
    /// Null means that the campaign sets no condition of its own. The fallback evaluates the script
    /// anew whenever it is called.
    /// </summary>
    public Func<bool>? CalculateCustomEligibilityCodeFunc() =>
        HasCustomEligibilityCode ? CampaignConditions.Find(customEligibilityCodeCheck) ?? (() => ReflectionUtil.Eval<bool>(customEligibilityCodeCheck)) : null;

    /// <summary>
    /// Asks the eligibility rule instead of calling the delegate, and any answer but Eligible
    /// counts as not passed.
    /// </summary>
    public bool CustomEligibilityCodePasses() => Locator.Inst.GetRequiredService<CustomCodeDipsEligibilityRule>()
        .GetEligibility(this, "n/a", DipsEligibilityMode.Normal, false, DIPSTriggerType.NONE, out _, false) == DipsEligibility.Eligible;
}
