/// <summary>
/// Gives the rest of the game access to the sanctuary settings and answers whether the feature is
/// on. Every getter reads the settings object anew from the globals, so nothing is cached here.
/// Only FeatureEnabled copes with missing settings; the other getters throw then, so DataLoaded
/// should be checked before them.
/// </summary>
public interface IAnimalSanctuaryCfgDbWrapper
{
    bool DataLoaded { get; }

    bool FeatureEnabled();

    int FeatureLevelRequirement();

    /// <summary>All of them.</summary>
    IAnimalSanctuaryShopItemConfig[] GetShopItemConfig();

    IAnimalSanctuaryDecoRewardIconsConfig DecoRewardIconsConfig { get; }

    int GetMaxHintsAllowed();

    float GetHintsDuration();

    string[] GetHints();

    AnimalSanctuaryHabitatStateInputConfig[] HabitatStateInputConfigs { get; }

    /// <summary>Null for a state in which nothing may be touched.</summary>
    IAnimalSanctuaryHabitatStateInputConfig? GetHabitatStateInputConfig(AnimalSanctuaryHabitatState state);

    bool IsMainHudFtueAllowed();
}

/// <inheritdoc cref="AnimalSanctuaryCfgDb"/>
public sealed class AnimalSanctuaryCfgDbWrapper : LiveOpsScriptableObjectConfigWrapper<IAnimalSanctuaryCfgDb>, IAnimalSanctuaryCfgDbWrapper, IPredictableFeature
{
    public const string GAME_MODE_KEY_BETUPV2 = GameModeKeys.AnimalSanctuary;

    /// <summary>
    /// The order matters: while the settings are not loaded, FeatureEnabled is not called and so
    /// logs no error.
    /// </summary>
    public bool DataLoaded => IsLoaded(true) && FeatureEnabled();

    public IAnimalSanctuaryDecoRewardIconsConfig DecoRewardIconsConfig => GlobalConfigObject!.DecoRewardIconsConfig;

    public AnimalSanctuaryHabitatStateInputConfig[] HabitatStateInputConfigs => GlobalConfigObject!.HabitatStateInputConfigs;

    /// <summary>
    /// Null while the globals do not exist yet.
    /// </summary>
    protected override IAnimalSanctuaryCfgDb? GlobalConfigObject => LorvaneGlobals.Inst?.animalSanctuaryConfigDb;

    public bool FeatureEnabled()
    {
        try
        {
            // Missing settings end in the catch below and count as a feature switched off, with an
            // error logged on each such call.
            return GlobalConfigObject!.FeatureEnabled;
        }
        catch (NullReferenceException e)
        {
            HOKU.Error("FeatureEnabled", HOKU.Topic.ANIMAL_SANCTUARY, e);
            return false;
        }
    }

    public int FeatureLevelRequirement() => GlobalConfigObject!.FeatureLevelRequirement;

    /// <summary>
    /// This is the settings' own array seen through array covariance, so storing another
    /// implementation of the interface in it would throw.
    /// </summary>
    public IAnimalSanctuaryShopItemConfig[] GetShopItemConfig() => GlobalConfigObject!.ShopItemCfgs;

    public int GetMaxHintsAllowed() => GlobalConfigObject!.MaxHintsAllowed;

    public float GetHintsDuration() => GlobalConfigObject!.HintsDuration;

    public string[] GetHints() => GlobalConfigObject!.AllHints;

    /// <summary>
    /// The first matching row wins, and a state without a row gives null.
    /// </summary>
    public IAnimalSanctuaryHabitatStateInputConfig? GetHabitatStateInputConfig(AnimalSanctuaryHabitatState state) =>
        Array.Find(HabitatStateInputConfigs, row => row.state == state);

    public bool IsMainHudFtueAllowed() => GlobalConfigObject!.AllowMainHudFtue;

    /// <summary>
    /// The switch is asked first, so with missing settings this returns false before the level
    /// requirement is read, which would throw.
    /// </summary>
    public bool IsFeatureActiveOrWillBeSoon(IPredictableFeatureLeeway? leeway) =>
        FeatureEnabled() && PredictableFeatureUtils.CheckLevel(FeatureLevelRequirement(), leeway, PlayfieldDataDB.MAIN_TRACK_ID);
}
