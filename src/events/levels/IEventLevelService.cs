/// <summary>Levels of the map that count for an event.</summary>
public interface IEventLevelService
{
    ICollection<EventLevelLocation>? CheckEligibilityAndProcessEventLevels();

    List<EventLevelLocation>? GetAllCurrentEventLevelsForActiveSpecialEvent();

    List<IMokuLevelNodeBase> GetEventLevelNodesForTrack(int trackID, IIslandPanel islandPanel, IIslandManager islandManager);

    bool IsLevelEligibleForEventProgress(int trackId, int levelId);

    bool IsLevelEligibleForEventProgress(TrackAndLevel trackAndLevel);

    bool IsIslandPartOfSpecialEvent(IIslandInfo islandInfo);

    bool IsIslandPartOfBingoEvent(IIslandInfo islandInfo);

    IMokuLevelNodeBase? GetLatestLevelNotCompleteForTrackAndIsland(IIslandPanel islandPanel);

    void RefreshEventLevels();

    void RemoveEventLevelAndReplaceItWithNewOne(int trackId, int levelId);

    void ClearCachedEventLevels();

    /// <summary>One of the marked levels, the latest more often than others.</summary>
    EventLevelLocation? GetRandomWeightedEventLevel(EventLevelLocation? locToExclude);

    event Action? LevelUpdatedEvent;
}
