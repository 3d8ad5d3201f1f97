/// <summary>The layouts of the first lessons, which the backend may exchange.</summary>
public class LorvaneOnboardingNetConfig : DataAsset
{
    public bool useNewOnboardingSequenceAndPf;
    public PlayfieldData[] tutorialPlayfields = [];
    public LorvaneFtueLevelConfig[] tutorialLevelConfigs = [];
    public string onboardingLevelOneTutorialPlayfieldName = "";

    /// <summary>Takes over what the backend says before it answers.</summary>
    public static LorvaneOnboardingNetConfig? Inst
    {
        // Reading has an effect: the server's values are first written into the shared asset, and
        // then that same asset is returned.
        get
        {
            ApplySettingsFromFtueNetConfig();
            return LorvaneGlobals.Inst?.npOnboardingTutConfig;
        }
    }

    /// <summary>
    /// Writes only if the asset exists and the configuration really holds server values. In any
    /// other state the asset keeps what it had.
    /// </summary>
    public static void ApplySettingsFromFtueNetConfig()
    {
        if (LorvaneGlobals.Inst?.npOnboardingTutConfig is not { } config
            || Services.Of<INetConfigMgr>().GetConfiguration<FtueNetConfig>() is not
                { ConfiguredState: ConfiguredState.ServerValues } server)
            return;
        config.useNewOnboardingSequenceAndPf = server.UseNewOnboardingSequenceAndPf;
        // If the asset has no entry for the level, the assignment is skipped; no entry is created
        // for the server's name.
        config.GetTutorialLevelConfigByLevelId(1)?.tutorialPlayfieldDataName = server.OnboardingLevel1Pf;
        config.GetTutorialLevelConfigByLevelId(2)?.tutorialPlayfieldDataName = server.OnboardingLevel2Pf;
        if (config.useNewOnboardingSequenceAndPf)
            FTUEAnalyticHelper.SendEventForParams(new OnboardingNewEnabledFTUEEventParams());
    }

    /// <summary>
    /// Returns the first match or null, which is why the callers above use a conditional
    /// assignment.
    /// </summary>
    public LorvaneFtueLevelConfig? GetTutorialLevelConfigByLevelId(int levelId) =>
        Array.Find(tutorialLevelConfigs, config => config.levelId == levelId);
}
