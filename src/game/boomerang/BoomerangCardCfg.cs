[NotBuilt]
public partial class BoomerangCardCfg : ValidatedScriptableObject, IIslandFeatureConfigDb
{
    public bool featureEnabled;
    public int minStreakCountForActivation = 2;
    public IslandFeatureConfig[] boomerangLevelActivationData = [];

    public static BoomerangCardCfg? Inst => LorvaneGlobals.Inst?.boomerangCardCfg;

    public IslandFeatureConfig[] Configs
    {
        get => boomerangLevelActivationData;
        set => boomerangLevelActivationData = value;
    }

    public bool PreferStripDisabledConfigs => true;

    public bool IsBoomerangCardAvailable(int trackId, int islandId, bool checkBenefits) => false;

    public bool HasPassedLevelStreakRequirement(int currLevelStreak) => minStreakCountForActivation < currLevelStreak;
}
