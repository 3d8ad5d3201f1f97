public partial class DIPSCampaign
{
    private Func<bool>? _customEligibilityCodeFunc;

    public bool HasCustomEligibilityCode => !string.IsNullOrEmpty(customEligibilityCodeCheck);

    public Func<bool>? CustomEligibilityCodeFunc => _customEligibilityCodeFunc ??= CalculateCustomEligibilityCodeFunc();

    public Func<bool>? CalculateCustomEligibilityCodeFunc() =>
        HasCustomEligibilityCode ? () => ReflectionUtil.Eval<bool>(customEligibilityCodeCheck) : null;

    public bool CustomEligibilityCodePasses() => CustomEligibilityCodeFunc?.Invoke() != false;
}
