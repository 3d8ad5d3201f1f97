/// <summary>A level that counts for an event.</summary>
public sealed record EventLevelLocation(int TrackId, int LevelId) : IComparable<EventLevelLocation>
{
    public int CompareTo(EventLevelLocation? other) => other == null ? 1 : (TrackId, LevelId).CompareTo((other.TrackId, other.LevelId));
}
