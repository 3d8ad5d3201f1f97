/// <summary>
/// Carries no splash screens; SeamReport finds it by its mark.
/// </summary>
[NotBuilt]
public class SplashScreenConfigDb : DataAsset;
