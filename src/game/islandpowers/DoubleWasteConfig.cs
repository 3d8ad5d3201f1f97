/// <summary>On which islands there is a second waste pile.</summary>
public partial class DoubleWasteConfig : ValidatedScriptableObject, IIslandFeatureConfigDb
{
    public bool doubleWasteFeatureEnabled;
    public IslandFeatureConfig[] doubleWasteIslandConfig = [];

    public static DoubleWasteConfig? Inst => LorvaneGlobals.Inst?.doubleWasteConfig;

    public IslandFeatureConfig[] Configs
    {
        get => doubleWasteIslandConfig;
        set => doubleWasteIslandConfig = value;
    }

    public bool PreferStripDisabledConfigs => true;

    /// <summary>
    /// The switch comes first, so neither rows nor benefits can turn the feature on while it is
    /// off. With checkBenefits false the benefit manager isn't asked, and the rows are judged with
    /// false.
    /// </summary>
    public bool IsDoubleWasteEnabled(int trackId, int islandId, bool checkBenefits) => doubleWasteFeatureEnabled
        && this.IsIslandFeatureEnabled(trackId, islandId, checkBenefits && BenefitManager.Inst.TryGetTotalBenefit(BenefitType.DOUBLE_WASTE, out _, true));
}
