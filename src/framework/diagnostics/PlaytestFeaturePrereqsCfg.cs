/// <summary>What a play test of one feature needs to begin with.</summary>
[Serializable]
public sealed class PlaytestFeaturePrereqs
{
    public string name = "";
    public string requiredTrack = "";
    public int requiredLevel;
    public bool unlockAllLevels;
    public bool levelUnlocks;
    public string requiredExperiment = "";
    public string requiredTreatment = "";
    public string requiredDate = "";
    public bool useFakeStore;
    public string requiredClubId = "";
}

public sealed class PlaytestFeaturePrereqsCfg : GenericConfigAsset
{
    public PlaytestFeaturePrereqs[] featurePrereqs = [];
}

public sealed class PlaytestFeaturePrereqsCfgWrapper : LiveOpsScriptableObjectConfigWrapper<PlaytestFeaturePrereqsCfg>
{
    /// <summary>
    /// Null while there is no LorvaneGlobals instance or it holds no such config.
    /// </summary>
    protected override PlaytestFeaturePrereqsCfg? GlobalConfigObject => LorvaneGlobals.Inst?.playtestfeaturePrereqsCfg;

    /// <summary>
    /// IsLoaded has to be asked first, because the config is then used without a null check. When
    /// it answers false the result is an empty array, so callers can loop over it straight away.
    /// </summary>
    public PlaytestFeaturePrereqs[] GetAllPlaytestFeaturePrereqs() => IsLoaded(true) ? GlobalConfigObject!.featurePrereqs : [];
}
