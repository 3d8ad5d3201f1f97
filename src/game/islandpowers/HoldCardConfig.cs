/// <summary>On which islands a card can be held aside.</summary>
public partial class HoldCardConfig : ValidatedScriptableObject, IIslandFeatureConfigDb
{
    private const int SkiesTrack = 4;

    public bool holdCardFeatureEnabled;
    public IslandFeatureConfig[] holdCardIslandConfig = [];

    public static HoldCardConfig? Inst => LorvaneGlobals.Inst?.holdCardConfig;

    public IslandFeatureConfig[] Configs
    {
        get => holdCardIslandConfig;
        set => holdCardIslandConfig = value;
    }

    public bool PreferStripDisabledConfigs => false;

    /// <summary>A benefit for a whole track counts on every island of it, whatever the rows say.</summary>
    public bool IsHoldCardEnabled(int trackId, int islandId, bool checkBenefits)
    {
        if (!holdCardFeatureEnabled)
            return false;
        var wholeTrack = GetTrackWideOverrideBenefitType(trackId);
        // There are two ways to a yes. An active benefit for the track is enough without a look at
        // the rows; otherwise the rows decide, told whether HOLD_CARD is active. With
        // checkBenefits false no benefit is looked up at all.
        return checkBenefits && wholeTrack != BenefitType.NONE && IsActive(wholeTrack)
            || this.IsIslandFeatureEnabled(trackId, islandId, checkBenefits && IsActive(BenefitType.HOLD_CARD));
    }

    /// <summary>
    /// Track 4 gives HOLD_CARD_SKIES. A track that is neither this nor the main one gives NONE,
    /// which the caller has to rule out before it asks for the benefit.
    /// </summary>
    public static BenefitType GetTrackWideOverrideBenefitType(int trackId) => trackId switch
    {
        PlayfieldDataDB.MAIN_TRACK_ID => BenefitType.HOLD_CARD_BEACHES,
        SkiesTrack => BenefitType.HOLD_CARD_SKIES,
        _ => BenefitType.NONE,
    };

    /// <summary>
    /// Only whether the benefit is found counts; the benefit itself is dropped.
    /// </summary>
    private static bool IsActive(BenefitType type) => BenefitManager.Inst.TryGetTotalBenefit(type, out _, true);
}
