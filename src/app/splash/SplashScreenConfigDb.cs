public interface ISplashScreenConfigDbSO
{
    bool IsFeatureEnabled { get; }

    SplashScreenConfig[] SplashScreenConfigs { get; }
}

public class SplashScreenConfigDb : DataAsset, ISplashScreenConfigDbSO
{
    public bool isFeatureEnabled;
    public SplashScreenConfig[] splashScreenConfigs = [];

    public static SplashScreenConfigDb? Inst => LorvaneGlobals.Inst.Exists() ? LorvaneGlobals.Inst.splashScreenConfigDb : null;

    public bool IsFeatureEnabled => isFeatureEnabled;

    public SplashScreenConfig[] SplashScreenConfigs => splashScreenConfigs;
}
