/// <summary>Levels of the map that count for an event.</summary>
[GameService]
public interface IEventLevelService
{
    [WhenAbsent(true)]
    bool IsLevelEligibleForEventProgress(TrackAndLevel trackAndLevel);

    [WhenAbsent(true)]
    bool IsLevelEligibleForEventProgress(int trackId, int level);

    /// <summary>One of the marked levels, the latest more often than others.</summary>
    EventLevelLocation? GetRandomWeightedEventLevel(EventLevelLocation? toExclude);

    /// <summary>Chooses the levels anew where it has to.</summary>
    ICollection<EventLevelLocation>? CheckEligibilityAndProcessEventLevels();

    void RemoveEventLevelAndReplaceItWithNewOne(int trackId, int level);

    List<EventLevelLocation>? GetAllCurrentEventLevelsForActiveSpecialEvent();
}
