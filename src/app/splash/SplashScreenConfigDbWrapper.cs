public sealed class SplashScreenConfigDbWrapper(ISplashScreenConfigAccess configAccess)
    : LiveOpsScriptableObjectConfigWrapper<ISplashScreenConfigDbSO>, ISplashScreenConfigDb
{
    protected override ISplashScreenConfigDbSO? GlobalConfigObject { get; } = SplashScreenConfigDb.Inst;

    public IReadOnlyList<ISplashScreenConfig>? SplashScreenConfigs => GlobalConfigObject?.SplashScreenConfigs;

    private bool CanCheckForConfigs => SplashScreenConfigs != null && IsFeatureEnabled();

    public bool IsFeatureEnabled() => GlobalConfigObject is { IsFeatureEnabled: true };

    public ISplashScreenConfig? GetActiveSplashScreenConfig(ISplashScreenConfigValidator? additionalValidator) =>
        CanCheckForConfigs ? configAccess.GetActiveSplashScreenConfig(this, additionalValidator) : null;

    public ISplashScreenConfig? GetSplashScreenConfigById(string? id) =>
        CanCheckForConfigs && !string.IsNullOrEmpty(id) ? configAccess.GetConfig(this, id) : null;

    public bool IsSplashScreenActive() => GetActiveSplashScreenConfig(null) != null;
}
