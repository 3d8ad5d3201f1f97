public partial class EventLevelLocation
{
    public int TrackId { get; set; }

    public int LevelId { get; set; }
}

/// <summary>Levels of the map that count for an event.</summary>
[GameService]
public interface IEventLevelService
{
    bool IsLevelEligibleForEventProgress(TrackAndLevel trackAndLevel);

    bool IsLevelEligibleForEventProgress(int trackId, int level);

    void RemoveEventLevelAndReplaceItWithNewOne(int trackId, int level);

    List<EventLevelLocation>? GetAllCurrentEventLevelsForActiveSpecialEvent();
}
