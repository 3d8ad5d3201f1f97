/// <summary>The targets of levels, once the start-up barrier has passed.</summary>
public interface IPredeterminedGameDB
{
    bool IsFeatureEnabled();

    bool AreSimCalculationsEnabledOutsideOfBand();

    bool IsGameFinderV2Enabled();

    bool AreSimCalculationsEnabledForAllLevels();

    bool IsEnabledForFirstSessionDynamicWinRate();

    void SetSimCalculationsOutsideOfBand(bool isOn);

    void SetSimCalculationsForAllLevels(bool isOn);

    void SetGameFinderV2(bool isOn);

    void ClearCache();

    PredeterminedGameSpecificLevelConfig[]? GetSpecificLevelConfigs(int trackId, bool forFirstTime);

    PredeterminedGameFirstSessionWinRateConfig? GetFirstSessionWinRateConfig();
}

/// <summary>Copies of the configuration's values from their first use on, so that a list is checked once; switches may be set here only.</summary>
public sealed class PredeterminedGameDbCache : IPredeterminedGameConfigDBSO
{
    /// <summary>
    /// Keyed by property name. A missing key means that the value hasn't been read yet, so
    /// ClearCache makes the next read go to the source again.
    /// </summary>
    private readonly Dictionary<string, object> values = [];

    public bool isEnabled => Get(nameof(isEnabled), static source => source.isEnabled);

    public bool enableSimCalculationsOutsideOfBand
    {
        get => Get(nameof(enableSimCalculationsOutsideOfBand), static source => source.enableSimCalculationsOutsideOfBand);
        // Stored under the key that the getter looks up, so it hides the source's value until
        // ClearCache drops it.
        set => values[nameof(enableSimCalculationsOutsideOfBand)] = value;
    }

    public bool enableGameFinderV2
    {
        get => Get(nameof(enableGameFinderV2), static source => source.enableGameFinderV2);
        set => values[nameof(enableGameFinderV2)] = value;
    }

    public bool enabledSimCalculationsForAllLevels
    {
        get => Get(nameof(enabledSimCalculationsForAllLevels), static source => source.enabledSimCalculationsForAllLevels);
        set => values[nameof(enabledSimCalculationsForAllLevels)] = value;
    }

    public bool enabledForFirstSessionDynamicWinRate =>
        Get(nameof(enabledForFirstSessionDynamicWinRate), static source => source.enabledForFirstSessionDynamicWinRate);

    /// <summary>
    /// The same array and entries come back until ClearCache, which is what lets the validator
    /// recognise entries that it has already checked.
    /// </summary>
    public PredeterminedGameSpecificLevelCalendarEntryConfig[] specificLevelCalendarConfigs =>
        Get(nameof(specificLevelCalendarConfigs), static source => Copies(source.specificLevelCalendarConfigs));

    public PredeterminedGameLevelRideCalendarEntryConfig[] levelRideCalendarConfigs =>
        Get(nameof(levelRideCalendarConfigs), static source => Copies(source.levelRideCalendarConfigs));

    public PredeterminedGameSpecificLevelConfig[] specificLevelConfigs =>
        Get(nameof(specificLevelConfigs), static source => Copies(source.specificLevelConfigs));

    public PredeterminedGameLevelRideEntryConfig[] levelRideConfigs =>
        Get(nameof(levelRideConfigs), static source => Copies(source.levelRideConfigs));

    public PredeterminedGameFirstSessionWinRateConfig[] firstSessionWinRateConfigs =>
        Get(nameof(firstSessionWinRateConfigs), static source => Copies(source.firstSessionWinRateConfigs));

    /// <summary>
    /// Null as long as there is no globals object or it has no database.
    /// </summary>
    internal static IPredeterminedGameConfigDBSO? Source => LorvaneGlobals.Inst.OrNull()?.predeterminedGameDB;

    public void ClearCache() => values.Clear();

    /// <summary>
    /// The first read of a name needs a source; later ones are answered from the dictionary alone.
    /// PredeterminedGameDbWrapper meets this by going through Loaded before it touches the cache.
    /// Each name must be used with one type only, as the stored object is cast back to T.
    /// </summary>
    private T Get<T>(string name, Func<IPredeterminedGameConfigDBSO, T> read) where T : notnull
    {
        if (!values.TryGetValue(name, out var known))
            values[name] = known = read(Source!);
        return (T)known;
    }

    /// <summary>
    /// The clones are shallow: numbers, flags and text are separate from the source, but a list
    /// inside an entry, such as winRatesForLevelsInSession, is still the same list. The cast holds
    /// because a clone keeps its runtime type.
    /// </summary>
    private static T[] Copies<T>(T[] entries) where T : PredeterminedGameEntry => [.. entries.Select(static entry => (T)entry.Clone())];
}

/// <summary>
/// Answers from the cache once the base class reports that the configuration is loaded. Until then
/// each switch reads as off, and the lookups return null.
/// </summary>
public sealed class PredeterminedGameDbWrapper(IPredeterminedGameSpecificLevelCalendarEntryConfigAccess specificLevelCalendarConfigAccess,
    IPredeterminedGameSpecificLevelConfigAccess specificLevelConfigAccess)
    : LiveOpsScriptableObjectConfigWrapper<IPredeterminedGameConfigDBSO>, IPredeterminedGameDB
{
    private readonly PredeterminedGameDbCache configCache = new();

    /// <summary>
    /// Hands the base class the cache in place of the asset, but null while there is no asset, as
    /// the cache couldn't read its values then.
    /// </summary>
    protected override IPredeterminedGameConfigDBSO? GlobalConfigObject => PredeterminedGameDbCache.Source == null ? null : configCache;

    public bool IsFeatureEnabled() => Loaded is { isEnabled: true };

    public bool AreSimCalculationsEnabledOutsideOfBand() => Loaded is { enableSimCalculationsOutsideOfBand: true };

    public bool IsGameFinderV2Enabled() => Loaded is { enableGameFinderV2: true };

    public bool AreSimCalculationsEnabledForAllLevels() => Loaded is { enabledSimCalculationsForAllLevels: true };

    public bool IsEnabledForFirstSessionDynamicWinRate() => Loaded is { enabledForFirstSessionDynamicWinRate: true };

    /// <summary>
    /// Does nothing before loading: the assignment is skipped when Loaded is null, and the value
    /// isn't kept for later.
    /// </summary>
    public void SetSimCalculationsOutsideOfBand(bool isOn) => Loaded?.enableSimCalculationsOutsideOfBand = isOn;

    public void SetSimCalculationsForAllLevels(bool isOn) => Loaded?.enabledSimCalculationsForAllLevels = isOn;

    public void SetGameFinderV2(bool isOn) => Loaded?.enableGameFinderV2 = isOn;

    public void ClearCache() => configCache.ClearCache();

    public bool CanCheckForConfigs() => IsFeatureEnabled();

    /// <summary>
    /// Goes in two steps. For track 2 and true, it finds the calendar row with that pair, then
    /// returns the targets whose group is the row's specificLevelGroupId. Null if the feature is
    /// off or no valid row with targets exists. Both steps read the same cache, so the second check
    /// of the group finds its entries already validated.
    /// </summary>
    public PredeterminedGameSpecificLevelConfig[]? GetSpecificLevelConfigs(int trackId, bool forFirstTime) =>
        CanCheckForConfigs() && specificLevelCalendarConfigAccess.GetConfig(configCache, trackId, forFirstTime) is { } entry
            ? specificLevelConfigAccess.GetConfigs(configCache, entry.specificLevelGroupId)
            : null;

    /// <summary>
    /// Needs its own switch but not isEnabled. An empty list gives null.
    /// </summary>
    public PredeterminedGameFirstSessionWinRateConfig? GetFirstSessionWinRateConfig() =>
        IsEnabledForFirstSessionDynamicWinRate() ? configCache.firstSessionWinRateConfigs.FirstOrDefault() : null;

    /// <summary>
    /// The one gate to the cache for the switches: going past it could read from a source that
    /// isn't there.
    /// </summary>
    private PredeterminedGameDbCache? Loaded => IsLoaded(true) ? configCache : null;
}
