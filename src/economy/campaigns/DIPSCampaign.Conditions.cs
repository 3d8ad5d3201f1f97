public partial class DIPSCampaign
{
    private Func<bool>? _customEligibilityCodeFunc;

    public bool HasCustomEligibilityCode => !string.IsNullOrEmpty(customEligibilityCodeCheck);

    public Func<bool>? CustomEligibilityCodeFunc => _customEligibilityCodeFunc ??= CalculateCustomEligibilityCodeFunc();

    public Func<bool>? CalculateCustomEligibilityCodeFunc() =>
        HasCustomEligibilityCode ? CampaignConditions.Compile(customEligibilityCodeCheck) ?? (() => ReflectionUtil.Eval<bool>(customEligibilityCodeCheck)) : null;

    public bool CustomEligibilityCodePasses() => Locator.Inst.GetRequiredService<CustomCodeDipsEligibilityRule>()
        .GetEligibility(this, "n/a", DipsEligibilityMode.Normal, false, DIPSTriggerType.NONE, out _, false) == DipsEligibility.Eligible;
}
