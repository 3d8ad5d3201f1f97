public interface IClubSeasonalEventMvpPlayerData
{
    int LifetimeMvpCount { get; }

    int LastEventRank { get; }

    string? LastEventId { get; }

    string? LastEventClubId { get; }

    bool IsSeaStar(string? clubId, string? eventId);

    void TryIncrementLifetimeMvpCount(string? eventId, string? clubId, int eventRank);
}

/// <summary>How often the player was among the best of his club in one of its seasons, and when last.</summary>
public class ClubSeasonalEventMvpPlayerData : IClubSeasonalEventMvpPlayerData
{
    public int lifetimeMvpCount;
    public int lastEventRank;
    public string? lastEventId;
    public string? lastEventClubId;

    public int LifetimeMvpCount => lifetimeMvpCount;

    public int LastEventRank => lastEventRank;

    public string? LastEventId => lastEventId;

    public string? LastEventClubId => lastEventClubId;

    /// <summary>Whether the player was the best of that club in that event.</summary>
    public bool IsSeaStar(string? clubId, string? eventId) =>
        !string.IsNullOrWhiteSpace(clubId) && !string.IsNullOrWhiteSpace(eventId) && clubId == lastEventClubId && eventId == lastEventId;

    /// <summary>Each event counts once.</summary>
    public void TryIncrementLifetimeMvpCount(string? eventId, string? clubId, int eventRank)
    {
        if (string.IsNullOrWhiteSpace(eventId) || eventId == lastEventId)
            return;
        (lastEventId, lastEventClubId, lastEventRank) = (eventId, clubId, eventRank);
        lifetimeMvpCount++;
        Services.Of<IClubSeasonalEventAnalytics>().SendEventEndSeaStarAwarded(clubId ?? "", eventId, lifetimeMvpCount, eventRank);
    }
}
