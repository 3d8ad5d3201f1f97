/// <summary>
/// Keeps in a configuration asset whether the kangaroo card is on, which moves charge it, how long
/// a row it needs and which islands have it. The properties of IKangarooCardCfg pass on the public
/// fields, while Configs opens the rows to the island lookup. IsKangarooCardAvailable brings the
/// switch, the rows and the player's benefit together.
/// </summary>
public interface IKangarooCardCfg
{
    bool IsFeatureEnabled { get; }

    bool IsStockChargeEnabled { get; }

    bool IsStreakChargeEnabled { get; }

    int RequiredProgress { get; }

    bool IsKangarooCardAvailable(int trackId, int islandId, bool checkBenefits);
}

/// <summary>On which islands the kangaroo stands beside the waste pile, and what charges it.</summary>
public partial class KangarooCardCfg : ValidatedScriptableObject, IKangarooCardCfg, IIslandFeatureConfigDb
{
    public bool featureEnabled;
    public bool isStockChargeEnabled = true;
    public bool isStreakChargeEnabled = true;

    /// <summary>So many cards in a row.</summary>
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
    /// With featureEnabled false the answer is no before rows or benefits are looked at. With
    /// checkBenefits false the benefit manager isn't asked, and the lookup gets false for the
    /// benefit.
    /// </summary>
    public bool IsKangarooCardAvailable(int trackId, int islandId, bool checkBenefits) => featureEnabled
        && this.IsIslandFeatureEnabled(trackId, islandId, checkBenefits && BenefitManager.Inst.TryGetTotalBenefit(BenefitType.KANGAROO_CARD, out _, true));
}
