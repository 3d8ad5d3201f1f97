/// <summary>
/// Tells whether the choice of languages is switched on, from a flag in a config asset that the
/// wrapper finds through LorvaneGlobals.
/// </summary>
public interface ILanguageSelectionConfigSO
{
    bool IsFeatureEnabled { get; }
}

public class LanguageSelectionConfig : DataAsset, ILanguageSelectionConfigSO
{
    public bool isFeatureEnabled;

    public bool IsFeatureEnabled => isFeatureEnabled;
}

public interface ILanguageSelectionConfigWrapper
{
    bool IsFeatureFlagEnabled(bool warnIfNotLoaded);
}

public class LanguageSelectionConfigWrapper : LiveOpsScriptableObjectConfigWrapper<LanguageSelectionConfig>, ILanguageSelectionConfigWrapper
{
    protected override LanguageSelectionConfig? GlobalConfigObject => LorvaneGlobals.Inst?.languageSelectionConfig;

    /// <summary>
    /// IsLoaded must be asked first, since GlobalConfigObject can be null; a config that isn't
    /// loaded counts as switched off.
    /// </summary>
    public bool IsFeatureFlagEnabled(bool warnIfNotLoaded) => IsLoaded(warnIfNotLoaded) && GlobalConfigObject!.IsFeatureEnabled;
}
