/// <summary>On which islands there is a boomerang, and what charges it.</summary>
public partial class BoomerangCardCfg : ValidatedScriptableObject, IIslandFeatureConfigDb
{
    public bool featureEnabled;

    /// <summary>The charge has to be greater.</summary>
    public int minStreakCountForActivation = 2;
    public IslandFeatureConfig[] boomerangLevelActivationData = [];

    public static BoomerangCardCfg? Inst => LorvaneGlobals.Inst?.boomerangCardCfg;

    public IslandFeatureConfig[] Configs
    {
        get => boomerangLevelActivationData;
        set => boomerangLevelActivationData = value;
    }

    public bool PreferStripDisabledConfigs => true;

    /// <summary>
    /// The benefit is looked up only if the feature is on and checkBenefits is set. The lookup uses
    /// the cache, so a benefit that ends during a card game doesn't change the answer midway.
    /// </summary>
    public bool IsBoomerangCardAvailable(int trackId, int islandId, bool checkBenefits) => featureEnabled
        && this.IsIslandFeatureEnabled(trackId, islandId, checkBenefits && BenefitManager.Inst.TryGetTotalBenefit(BenefitType.BOOMERANG, out _, true));

    /// <summary>
    /// With the default of 2, a streak of 2 isn't enough and 3 is.
    /// </summary>
    public bool HasPassedLevelStreakRequirement(int currLevelStreak) => minStreakCountForActivation < currLevelStreak;
}
