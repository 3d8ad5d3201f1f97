/// <summary>Where the map marks a running chain: where its event of the day would.</summary>
public interface IChainedEventMapIndicatorController
{
    string GetEventIconUrlForActiveEvent();

    List<IMokuLevelNodeBase?> GetLevelNodesOnIslandToPlaceIndicator(int trackId, IIslandPanel islandPanel, IIslandManager islandManager);

    bool ShouldTryToShow(bool isEndOfWorld);

    bool ShouldShowForIsland(IIslandInfo islandInfo);

    bool ShouldShowOnLevel(TrackAndLevel trackAndLevel);
}

/// <summary>
/// Keeps no record of the running event: Logic asks the sync service again on each call, so the
/// answers follow the chain when its event changes.
/// </summary>
public sealed class ChainedEventMapIndicatorController(IChainedEventsSyncService sync, IEventHubFeatureConfig hubConfig, IQuestDisplaySnapshotManager snapshots,
    IFeatureIndicatorLogic sequential, IFeatureIndicatorLogic hunt, IFeatureIndicatorLogic whackAWin, IFeatureIndicatorLogic bingo,
    IFeatureIndicatorLogic bingoV2) : IChainedEventMapIndicatorController
{
    /// <summary>
    /// The indicator logic of the event now in progress, or null if there is none to use. The
    /// methods below turn null into an empty list or false, so callers don't see the difference.
    /// </summary>
    private IFeatureIndicatorLogic? Logic
    {
        get
        {
            // A null tuple fails the pattern as well, so past this line id and type are both set.
            if (!sync.HasCurrentActiveEvent() || sync.GetInProgressEventToTypeAsTuple() is not var (id, type))
                return null;
            switch (type)
            {
                case ChainedEventType.Sequential:
                    // A sequential event can change its logic from step to step. IsHunting looks
                    // at the first snapshot whose goal belongs to the event; without a config or
                    // such a snapshot it is false, and the sequential logic is used.
                    return IsHunting(id) ? hunt : sequential;
                case ChainedEventType.PYR:
                    return hunt;
                case ChainedEventType.Bingo:
                    return bingo;
                case ChainedEventType.Dozoduvez:
                    return whackAWin;
                case ChainedEventType.BingoV2:
                    return bingoV2;
                // These types are known to have no logic here, and are listed so that they don't
                // reach the error below.
                case ChainedEventType.Zuvday or ChainedEventType.Starbonus:
                    return null;
                default:
                    // An unknown type is logged and then treated like no event, so a type added
                    // without a case here loses its indicator but doesn't stop the caller.
                    HOKU.Error(" ChainedEventMapIndicatorController => GetFeatureIndicatorLogicForEventType => No feature indicator logic found for event type ",
                        HOKU.Topic.CHAINED_EVENT, type.ToString());
                    return null;
            }
        }
    }

    /// <summary>
    /// Takes the badge of the whole chain, not of the event of the day, and doesn't go through
    /// Logic, so a type without indicator logic can still have an icon. Empty if there is no
    /// current id or no config for it.
    /// </summary>
    public string GetEventIconUrlForActiveEvent() =>
        sync.GetCurrentEventId is { Length: > 0 } id && hubConfig.GetChainedEventConfigForId(id) is { } chain ? chain.BadgeIconImageUrl : "";

    public List<IMokuLevelNodeBase?> GetLevelNodesOnIslandToPlaceIndicator(int trackId, IIslandPanel islandPanel, IIslandManager islandManager) =>
        Logic?.GetLevelNodesOnIslandToPlaceIndicator(trackId, islandPanel, islandManager) ?? [];

    /// <summary>
    /// Comparing with true turns the null of a missing logic into false.
    /// </summary>
    public bool ShouldTryToShow(bool isEndOfWorld) => Logic?.ShouldTryToShow(isEndOfWorld) == true;

    public bool ShouldShowForIsland(IIslandInfo islandInfo) => Logic?.ShouldShowForIsland(islandInfo) == true;

    public bool ShouldShowOnLevel(TrackAndLevel trackAndLevel) => Logic?.ShouldShowOnLevel(trackAndLevel) == true;

    /// <summary>Whether the running step of a task in several steps is a hunt.</summary>
    private bool IsHunting(string id) => hubConfig.GetSequentialEventConfigForId(id) is { } steps
        && snapshots.GetAllSpecialEventSnapshots(true).Find(quest => steps.DoesContainGoal(quest.goalId))?.GetSpecialEventGoalData()?.IsScavengerHunt() == true;
}

/// <summary>
/// Lets a chain be used wherever an IFeatureIndicatorLogic is expected. It only forwards; the
/// controller picks the logic of the running event behind it.
/// </summary>
public sealed class ChainedEventsIndicatorLogic(IChainedEventMapIndicatorController controller) : IFeatureIndicatorLogic
{
    /// <summary>
    /// This and the next two answers are fixed for the chain as a feature; whether something is
    /// shown at a given moment is left to the ShouldShow methods.
    /// </summary>
    public bool DoesShowOnMap() => true;

    public bool DoesShowOnPreGame() => true;

    public bool DoesShowOnIslandSelector() => true;

    public bool ShouldTryToShow(bool isEndOfWorld) => controller.ShouldTryToShow(isEndOfWorld);

    public bool ShouldShowOnLevel(TrackAndLevel trackAndLevel) => controller.ShouldShowOnLevel(trackAndLevel);

    public bool ShouldShowForIsland(IIslandInfo islandInfo) => controller.ShouldShowForIsland(islandInfo);

    public FeatureIndicatorType GetIndicatorType() => FeatureIndicatorType.ChainedEvent;

    public List<IMokuLevelNodeBase?> GetLevelNodesOnIslandToPlaceIndicator(int trackId, IIslandPanel islandPanel, IIslandManager islandManager) =>
        controller.GetLevelNodesOnIslandToPlaceIndicator(trackId, islandPanel, islandManager);
}
