public class LorvaneOnboardingNetConfig : DataAsset
{
    public bool useNewOnboardingSequenceAndPf;
    public PlayfieldData[] tutorialPlayfields = [];
    public LorvaneFtueLevelConfig[] tutorialLevelConfigs = [];
    public string onboardingLevelOneTutorialPlayfieldName = "";

    public static LorvaneOnboardingNetConfig? Inst => LorvaneGlobals.Inst?.npOnboardingTutConfig;

    public LorvaneFtueLevelConfig? GetTutorialLevelConfigByLevelId(int levelId) =>
        Array.Find(tutorialLevelConfigs, config => config.levelId == levelId);
}
