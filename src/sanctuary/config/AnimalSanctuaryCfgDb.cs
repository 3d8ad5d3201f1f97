/// <summary>
/// Holds the sanctuary settings that ship with the game, as public fields of a data asset, and
/// offers them to other code through read-only properties. The properties return the fields as they
/// are, without checks or copies, so an array handed out is the asset's own, and writing to it
/// would change the settings for all readers.
/// </summary>
public interface IAnimalSanctuaryCfgDb
{
    bool FeatureEnabled { get; }

    int FeatureLevelRequirement { get; }

    AnimalSanctuaryShopItemConfig[] ShopItemCfgs { get; }

    AnimalSanctuaryDecoRewardIconsConfig DecoRewardIconsConfig { get; }

    int MaxHintsAllowed { get; }

    float HintsDuration { get; }

    string[] AllHints { get; }

    AnimalSanctuaryHabitatStateInputConfig[] HabitatStateInputConfigs { get; }

    bool AllowMainHudFtue { get; }
}

/// <summary>The game's part of the sanctuary's settings. Animals, habitats and decorations come from the backend.</summary>
public class AnimalSanctuaryCfgDb : DataAsset, IAnimalSanctuaryCfgDb
{
    public bool featureEnabled;
    public int featureLevelRequirement;

    /// <summary>What the kibble shop sells, in its order.</summary>
    public AnimalSanctuaryShopItemConfig[] animalShopItemConfigs = [];
    public AnimalSanctuaryDecoRewardIconsConfig decoRewardIconsConfig = new();

    /// <summary>How often hints show in all.</summary>
    public int maxHintsAllowed;

    /// <summary>In seconds.</summary>
    public float hintsDuration;
    public string[] hints = [];
    /// <summary>
    /// The wrapper takes the first row whose state matches, so a second row for the same state has
    /// no effect.
    /// </summary>
    public AnimalSanctuaryHabitatStateInputConfig[] habitatStateInputConfig = [];
    public bool allowMainHudFtue;

    /// <summary>
    /// This and the properties below read their field on each call, so a value changed in the asset
    /// shows at once.
    /// </summary>
    public bool FeatureEnabled => featureEnabled;

    public int FeatureLevelRequirement => featureLevelRequirement;

    public AnimalSanctuaryShopItemConfig[] ShopItemCfgs => animalShopItemConfigs;

    public AnimalSanctuaryDecoRewardIconsConfig DecoRewardIconsConfig => decoRewardIconsConfig;

    public int MaxHintsAllowed => maxHintsAllowed;

    public float HintsDuration => hintsDuration;

    public string[] AllHints => hints;

    public AnimalSanctuaryHabitatStateInputConfig[] HabitatStateInputConfigs => habitatStateInputConfig;

    public bool AllowMainHudFtue => allowMainHudFtue;
}
