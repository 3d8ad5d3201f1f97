/// <summary>
/// Keeps the switches, the charge length and the island rows of the kangaroo card in a
/// configuration asset, read through IKangarooCardCfg. The properties pass on the public fields, so
/// a changed field is seen at the next read.
/// </summary>
[GameService]
public interface IKangarooCardCfg
{
    bool IsFeatureEnabled { get; }

    bool IsStockChargeEnabled { get; }

    bool IsStreakChargeEnabled { get; }

    int RequiredProgress { get; }

    bool IsKangarooCardAvailable(int trackId, int islandId, bool checkBenefits);
}

[NotBuilt]
public partial class KangarooCardCfg : ValidatedScriptableObject, IKangarooCardCfg, IIslandFeatureConfigDb
{
    public bool featureEnabled;
    public bool isStockChargeEnabled = true;
    public bool isStreakChargeEnabled = true;
    public int requiredProgress = 5;
    public IslandFeatureConfig[] kangarooLevelActivationData = [];

    /// <summary>
    /// Null while the globals are missing, so callers have to check.
    /// </summary>
    public static KangarooCardCfg? Inst => LorvaneGlobals.Inst?.kangarooCardCfg;

    public bool IsFeatureEnabled => featureEnabled;

    public bool IsStockChargeEnabled => isStockChargeEnabled;

    public bool IsStreakChargeEnabled => isStreakChargeEnabled;

    public int RequiredProgress => requiredProgress;

    public IslandFeatureConfig[] Configs
    {
        get => kangarooLevelActivationData;
        set => kangarooLevelActivationData = value;
    }

    public bool PreferStripDisabledConfigs => true;

    /// <summary>
    /// Asks neither featureEnabled nor the rows nor the benefits: setting the switch changes
    /// IsFeatureEnabled but not this answer.
    /// </summary>
    public bool IsKangarooCardAvailable(int trackId, int islandId, bool checkBenefits) => false;
}
