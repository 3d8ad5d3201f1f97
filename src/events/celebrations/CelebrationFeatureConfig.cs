/// <summary>
/// Answers which celebrations may be shown, from flags held in a config asset. The asset joins the
/// flag of a kind with the master flag, except for purchases. The wrapper fetches the asset through
/// LorvaneGlobals on each call and answers false while IsLoaded does, so its callers need no null
/// check of their own.
/// </summary>
public interface ICelebrationFeatureConfig
{
    bool IsFeatureActive();

    bool IsFirstTimeIslandClearCelebrationActive();

    bool IsInGameAccoladesActive();

    bool IsPurchaseCelebrationActive();
}

/// <summary>Which celebrations are held. Purchases are celebrated even if all others are off.</summary>
public class CelebrationFeatureConfig : DataAsset, ICelebrationFeatureConfig
{
    public bool featureActive;
    public bool firstTimeIslandClearCelebrationActive;
    public bool inGameAccoladesActive;
    public bool purchaseCelebrationActive;
    public bool onboardingCelebrationActive;

    public bool IsFeatureActive() => featureActive;

    public bool IsFirstTimeIslandClearCelebrationActive() => featureActive && firstTimeIslandClearCelebrationActive;

    public bool IsInGameAccoladesActive() => featureActive && inGameAccoladesActive;

    public bool IsPurchaseCelebrationActive() => purchaseCelebrationActive;

    /// <summary>
    /// Not part of ICelebrationFeatureConfig, so the wrapper, which sees the asset only through
    /// that interface, can't pass this answer on.
    /// </summary>
    public bool IsOnboardingCelebrationActive() => featureActive && onboardingCelebrationActive;
}

public class CelebrationFeatureConfigWrapper : LiveOpsScriptableObjectConfigWrapper<ICelebrationFeatureConfig>
{
    protected override ICelebrationFeatureConfig? GlobalConfigObject => LorvaneGlobals.Inst?.celebrationCfg;

    /// <summary>
    /// IsLoaded has to come first: when it is false the &amp;&amp; stops there, and
    /// GlobalConfigObject isn't touched.
    /// </summary>
    public bool IsFeatureActive() => IsLoaded(true) && GlobalConfigObject!.IsFeatureActive();

    public bool IsFirstTimeIslandClearCelebrationActive() => IsLoaded(true) && GlobalConfigObject!.IsFirstTimeIslandClearCelebrationActive();

    public bool IsInGameAccoladesActive() => IsLoaded(true) && GlobalConfigObject!.IsInGameAccoladesActive();

    public bool IsPurchaseCelebrationActive() => IsLoaded(true) && GlobalConfigObject!.IsPurchaseCelebrationActive();
}
