/// <summary>
/// Tells whether level tuning is switched on, and keeps the tunings received so far beside the one
/// report on the current game. Server answers fill the cache through LevelAutoTunerService and the
/// results reporter; the reporter and the analytics look tunings up by track and level. The feature
/// counts as off while LorvaneGlobals or its config is absent.
/// </summary>
public sealed class LevelAutoTunerFeatureConfigWrapper : ILevelAutoTunerFeatureConfig
{
    public bool IsLevelAutoTunerFeatureActive() =>
        LorvaneGlobals.Inst.OrNull()?.levelAutoTunerFeatureConfig is { levelAutoTunerFeatureActive: true };
}

/// <summary>Kept in memory only: tunings hold until the program ends or the server sends new ones.</summary>
public sealed class LevelAutoTunerLocalCache : ILevelAutoTunerLocalCache
{
    private readonly Dictionary<string, LevelAutoTunerLevelConfig> configs = [];
    private LevelAutoTunerGameResultsModel? results;

    /// <summary>
    /// The report is created on first use and stays the same object until the reset, so everyone
    /// who writes to it in between adds to one report.
    /// </summary>
    public LevelAutoTunerGameResultsModel GetLevelAutoTunerGameResultsModel() => results ??= new LevelAutoTunerGameResultsModel();

    public void ResetLevelAutoTunerGameResultsModel() => results = null;

    public bool HasCachedLevelConfig(int track, int level) => configs.ContainsKey(KeyOf(track, level));

    public LevelAutoTunerLevelConfig? FindCachedLevelConfig(int track, int level) => configs.GetValueOrDefault(KeyOf(track, level));

    public IReadOnlyDictionary<string, LevelAutoTunerLevelConfig> GetCachedLevelConfigs() => configs;

    public void CacheLevelConfig(LevelAutoTunerLevelModel? levelModel)
    {
        // Null is ignored, and a later tuning for the same track and level replaces the earlier
        // one.
        if (levelModel is not null)
            configs[KeyOf(levelModel.track, levelModel.gameLevel)] = new LevelAutoTunerLevelConfig(levelModel.layoutVersion, levelModel.tuningSet,
                levelModel.stockCardCountAdjust, levelModel.cardBonusMod, levelModel.expiresAt);
    }

    /// <summary>
    /// The colon keeps the two numbers apart: track 1, level 12 gives 1:12 and track 11, level 2
    /// gives 11:2, where both would otherwise be 112.
    /// </summary>
    private static string KeyOf(int track, int level) => $"{track}:{level}";
}
