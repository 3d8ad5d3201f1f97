using static FeatureIndicatorType;

/// <summary>An event that marks the level which the player plays next.</summary>
public abstract class EventIndicatorLogic(FeatureIndicatorType type, IEventLevelService eventLevelService, ILorvaneApp app) : IFeatureIndicatorLogic
{
    public bool DoesShowOnMap() => true;

    public bool DoesShowOnPreGame() => true;

    public bool DoesShowOnIslandSelector() => true;

    public FeatureIndicatorType GetIndicatorType() => type;

    public abstract bool ShouldTryToShow(bool isEndOfWorld);

    public bool ShouldShowOnLevel(TrackAndLevel trackAndLevel) => app.GetOrCreateILevelStatus(trackAndLevel.trackId, trackAndLevel.level) is { } status && Counts(status);

    public virtual bool ShouldShowForIsland(IIslandInfo islandInfo) =>
        islandInfo.IsUnlocked && app.GetOrCreateILevelStatus(islandInfo.GetTrackID(), islandInfo.CurrentLevelNum) is { } status && Counts(status);

    public List<IMokuLevelNodeBase?> GetLevelNodesOnIslandToPlaceIndicator(int trackId, IIslandPanel islandPanel, IIslandManager islandManager) =>
        [eventLevelService.GetLatestLevelNotCompleteForTrackAndIsland(islandPanel)];

    protected abstract bool Counts(ILevelStatusData status);
}

/// <summary>Both kinds. A prize that waits comes first.</summary>
public class BaseBingoIndicatorLogic(FeatureIndicatorType type, IBaseBingoEventManager manager, IEventLevelService eventLevelService,
    IBaseBingoProgressionController progression, ILorvaneApp app) : EventIndicatorLogic(type, eventLevelService, app)
{
    private readonly IEventLevelService eventLevelService = eventLevelService;

    public override bool ShouldTryToShow(bool isEndOfWorld) => manager.IsBingoEventActiveAndEligible(isEndOfWorld) && !progression.IsRewardReadyToCollect();

    public override bool ShouldShowForIsland(IIslandInfo islandInfo) => eventLevelService.IsIslandPartOfBingoEvent(islandInfo);

    protected override bool Counts(ILevelStatusData status) => manager.IsEligibleToShowBingoIconOnPregame(status);
}

public sealed class BingoIndicatorLogic(IBingoEventManager manager, IEventLevelService eventLevelService, IBingoProgressionController progression, ILorvaneApp app)
    : BaseBingoIndicatorLogic(BingoLevel, manager, eventLevelService, progression, app);

public sealed class BingoV2IndicatorLogic(IBingoV2EventManager manager, IEventLevelService eventLevelService, IBingoV2ProgressionController progression, ILorvaneApp app)
    : BaseBingoIndicatorLogic(BingoV2Level, manager, eventLevelService, progression, app);

public sealed class PowerStreakIndicatorLogic(IPowerStreakEventSyncService sync, IEventLevelService eventLevelService, IPowerStreakProgressionController progression,
    ILorvaneApp app) : EventIndicatorLogic(PowerStreakLevel, eventLevelService, app)
{
    public override bool ShouldTryToShow(bool isEndOfWorld) => sync.CanUpdateStreakProgression();

    public override bool ShouldShowForIsland(IIslandInfo islandInfo) => !islandInfo.IsCompleted() && base.ShouldShowForIsland(islandInfo);

    protected override bool Counts(ILevelStatusData status) => progression.IsEligibleStreakLevel(status);
}

public sealed class DozoduVezIndicatorLogic(IDozodUVezEventSyncService sync, IEventLevelService eventLevelService, IDozodUVezProgressionController progression, ILorvaneApp app)
    : EventIndicatorLogic(DozoduVezLevel, eventLevelService, app)
{
    public override bool ShouldTryToShow(bool isEndOfWorld) => sync.CanUpdateStreakProgression();

    protected override bool Counts(ILevelStatusData status) => progression.IsEligibleStreakLevel(status);
}
