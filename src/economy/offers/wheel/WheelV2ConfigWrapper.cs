/// <summary>The wheel's settings, and the tier that the present wheel has.</summary>
public interface IWheelV2ConfigWrapper
{
    bool IsFeatureFlagEnabled();

    WheelV2MapIndicatorLocation GetIndicatorLocation(int trackId, int islandId);

    /// <summary>The first wheel where none has that tier.</summary>
    WheelV2WheelContentConfig? TryGetFreeWheelContentConfig(int prizeTier);

    /// <inheritdoc cref="TryGetFreeWheelContentConfig"/>
    WheelV2WheelContentConfig? TryGetPaidWheelContentConfig(int prizeTier);

    string GetPaidSpinSku();

    int FreeSpinTier { get; set; }

    /// <summary>Larger islands have better wheels.</summary>
    void CalculateFreeSpinTier(int trackId, int islandId);

    int MaxFreeSpinCount { get; set; }

    int MaxReBuyCount { get; set; }
}

/// <inheritdoc cref="IWheelV2ConfigWrapper"/>
public class WheelV2ConfigWrapper(IIslandManager _islandManager, IWheelV2ConfigSO config, IWheelV2SyncDataService _wheelV2SyncDataService)
    : LiveOpsScriptableObjectConfigWrapper<IWheelV2ConfigSO>, IWheelV2ConfigWrapper
{
    /// <summary>
    /// Both limits are numbers of levels, and each is the first count that belongs to the next
    /// tier.
    /// </summary>
    private const int MiddleIsland = 37;
    private const int LargeIsland = 100;

    /// <summary>
    /// 0 until CalculateFreeSpinTier has found an island. If no wheel has that tier, the lookup
    /// answers with the first one.
    /// </summary>
    public int FreeSpinTier { get; set; }

    /// <summary>
    /// Setting this writes to the config object itself, so other readers of the same config see the
    /// new value.
    /// </summary>
    public int MaxFreeSpinCount { get => config.MaxFreeSpinCount; set => config.MaxFreeSpinCount = value; }

    public int MaxReBuyCount { get => config.MaxReBuyCount; set => config.MaxReBuyCount = value; }

    protected override IWheelV2ConfigSO GlobalConfigObject => config;

    public bool IsFeatureFlagEnabled() => config.IsFeatureEnabled;

    /// <summary>
    /// The first entry with both ids wins, and an island without an entry gets BottomRight.
    /// </summary>
    public WheelV2MapIndicatorLocation GetIndicatorLocation(int trackId, int islandId) =>
        Array.Find(config.MapIndicatorConfigs, one => one.trackId == trackId && one.islandId == islandId)?.location ?? WheelV2MapIndicatorLocation.BottomRight;

    public WheelV2WheelContentConfig? TryGetFreeWheelContentConfig(int prizeTier) => Find(config.FreeWheelContentConfigs, prizeTier);

    public WheelV2WheelContentConfig? TryGetPaidWheelContentConfig(int prizeTier) => Find(config.PaidWheelContentConfigs, prizeTier);

    public string GetPaidSpinSku() => config.PaidSpinSku;

    public void CalculateFreeSpinTier(int trackId, int islandId)
    {
        // For an unknown island the tier stays as it was, both here and in the stored data.
        if (_islandManager.TryGetIslandInfo(trackId, islandId) is not { } island)
            return;
        // The first and the last level both count, hence the + 1. Levels 101 to 136 make 36 and
        // give tier 1, 101 to 137 make 37 and give tier 2, and 101 to 200 make 100 and give tier
        // 3.
        FreeSpinTier = (island.endLevelNum - island.startLevelNum + 1) switch { < MiddleIsland => 1, < LargeIsland => 2, _ => 3 };
        // Stored as well as kept here; this method doesn't call Flush.
        _wheelV2SyncDataService.SetWheelV2FreeTier(FreeSpinTier);
    }

    /// <summary>
    /// Null comes back just for an empty array, since a missing tier falls back to the first wheel.
    /// </summary>
    private static WheelV2WheelContentConfig? Find(WheelV2WheelContentConfig[] wheels, int prizeTier) =>
        Array.Find(wheels, wheel => wheel.prizeTier == prizeTier) ?? wheels.FirstOrDefault();
}
