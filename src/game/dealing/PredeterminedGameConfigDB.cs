/// <summary>
/// Holds the authored switches and lists that steer deals with a target win rate. Readers go
/// through the interface, which the asset implements explicitly on top of its serialized fields.
/// The lists come out as arrays made on each read, but the entries in them are the asset's own
/// objects; PredeterminedGameDbCache therefore clones them and keeps the result. Three of the
/// switches can also be set through the interface.
/// </summary>
public interface IPredeterminedGameConfigDBSO
{
    bool isEnabled { get; }

    bool enableSimCalculationsOutsideOfBand { get; set; }

    bool enableGameFinderV2 { get; set; }

    bool enabledSimCalculationsForAllLevels { get; set; }

    bool enabledForFirstSessionDynamicWinRate { get; }

    PredeterminedGameSpecificLevelCalendarEntryConfig[] specificLevelCalendarConfigs { get; }

    PredeterminedGameLevelRideCalendarEntryConfig[] levelRideCalendarConfigs { get; }

    PredeterminedGameSpecificLevelConfig[] specificLevelConfigs { get; }

    PredeterminedGameLevelRideEntryConfig[] levelRideConfigs { get; }

    PredeterminedGameFirstSessionWinRateConfig[] firstSessionWinRateConfigs { get; }
}

/// <summary>Which levels get a deal of a wanted difficulty.</summary>
public class PredeterminedGameConfigDB : ValidatedScriptableObject, IPredeterminedGameConfigDBSO
{
    /// <summary>
    /// While this is off, PredeterminedGameDbWrapper.GetSpecificLevelConfigs returns null, whatever
    /// the lists hold.
    /// </summary>
    public bool isEnabled;

    /// <summary>The board's own level counts, not the one that the player is on.</summary>
    public bool enableSimCalculationsOutsideOfBand;

    /// <summary>Levels that were won already count as new.</summary>
    public bool enabledSimCalculationsForAllLevels;

    /// <summary>The best of many deals instead of the first that will do.</summary>
    public bool enableGameFinderV2;
    /// <summary>
    /// Read independently of isEnabled, so first-session win rates can be on while targets for
    /// levels are off.
    /// </summary>
    public bool enabledForFirstSessionDynamicWinRate;
    public List<PredeterminedGameSpecificLevelCalendarEntryConfig> specificLevelCalendarConfigs = [];
    public List<PredeterminedGameLevelRideCalendarEntryConfig> levelRideCalendarConfigs = [];
    public List<PredeterminedGameSpecificLevelConfig> specificLevelConfigs = [];
    public List<PredeterminedGameLevelRideEntryConfig> levelRideConfigs = [];
    /// <summary>
    /// PredeterminedGameDbWrapper takes the first entry alone, so order matters here.
    /// </summary>
    public List<PredeterminedGameFirstSessionWinRateConfig> firstSessionWinRateConfigs = [];

    /// <summary>
    /// Explicit, because the field already has this name; inside the class the name means the
    /// field, so the property doesn't call itself.
    /// </summary>
    bool IPredeterminedGameConfigDBSO.isEnabled => isEnabled;

    bool IPredeterminedGameConfigDBSO.enableSimCalculationsOutsideOfBand
    {
        get => enableSimCalculationsOutsideOfBand;
        // Changes the asset's own field, whereas the same setter on PredeterminedGameDbCache
        // leaves the asset alone.
        set => enableSimCalculationsOutsideOfBand = value;
    }

    bool IPredeterminedGameConfigDBSO.enableGameFinderV2
    {
        get => enableGameFinderV2;
        set => enableGameFinderV2 = value;
    }

    bool IPredeterminedGameConfigDBSO.enabledSimCalculationsForAllLevels
    {
        get => enabledSimCalculationsForAllLevels;
        set => enabledSimCalculationsForAllLevels = value;
    }

    bool IPredeterminedGameConfigDBSO.enabledForFirstSessionDynamicWinRate => enabledForFirstSessionDynamicWinRate;

    /// <summary>
    /// A null list reads as an empty one, so readers of the interface needn't check for null.
    /// </summary>
    PredeterminedGameSpecificLevelCalendarEntryConfig[] IPredeterminedGameConfigDBSO.specificLevelCalendarConfigs => [.. specificLevelCalendarConfigs ?? []];

    PredeterminedGameLevelRideCalendarEntryConfig[] IPredeterminedGameConfigDBSO.levelRideCalendarConfigs => [.. levelRideCalendarConfigs ?? []];

    PredeterminedGameSpecificLevelConfig[] IPredeterminedGameConfigDBSO.specificLevelConfigs => [.. specificLevelConfigs ?? []];

    PredeterminedGameLevelRideEntryConfig[] IPredeterminedGameConfigDBSO.levelRideConfigs => [.. levelRideConfigs ?? []];

    PredeterminedGameFirstSessionWinRateConfig[] IPredeterminedGameConfigDBSO.firstSessionWinRateConfigs => [.. firstSessionWinRateConfigs ?? []];
}
